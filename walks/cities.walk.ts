/*
 * Walks through the city map that lies behind the mining tab: finding a city, entering it,
 * settling, and selling the own one. `toCities` leads to the map feature, `find` opens a city's
 * tip on the map and `enter` goes on from there into the city, so both need the map to be on show.
 * Results are checked on the page and in the sandbox's world. The second test disturbs the loading
 * of the map and leaves it while a call is still open.
 */
import { expect, it } from 'vitest';
import { tapAt } from './fingers';
import { toMine } from './mine';
import { type Phone, usePhones } from './phone';
import { hold } from './slow-answers';

const openPhone = usePhones();
const map = 'page-city-mine';
const scene = 'page-city-building';
/**
 * Pages that were left can stay in the document, so of several matches the last one is used.
 */
const button = ({ page }: Phone, where: string, name: string) =>
  page.locator(where).last().getByRole('button', { name, exact: true });
const back = (phone: Phone, from: string) => button(phone, from, '返回').tap();

/** The map lies behind an icon of the mining tab. */
async function toCities(phone: Phone, player = 0) {
  // The player's record is handed on, so that a test can compare it after the page has changed
  // something.
  const me = await toMine(phone, player);
  await phone.page.getByRole('button', { name: '城市地图' }).tap();
  return me;
}
/**
 * Gives a locator and doesn't wait for the tip; that happens with the caller's first action on it.
 */
async function find(phone: Phone, city: string) {
  const field = phone.page.locator(map).getByLabel('城市名');
  await field.fill(city);
  await field.press('Enter');
  return phone.page.locator('city-tip', { hasText: city });
}
async function enter(phone: Phone, city: string) {
  await (await find(phone, city)).getByRole('button', { name: '进入城市' }).tap();
  // Without this wait, the next tap could come before the city has been entered.
  await phone.page.locator(scene).getByRole('heading', { name: city }).waitFor();
}

it('finds a city, settles there, and puts the own one up for auction', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { areas, auctions, clock } = sandbox.world;
  const me = await toCities(phone);
  await page.locator(scene).getByRole('heading', { name: '绍兴' }).waitFor();

  await button(phone, scene, '市政大厅').tap();
  await button(phone, 'city-notice', '编辑').tap();
  await page.locator('city-notice textarea').fill('今晚八点，古桥边见。');
  await button(phone, 'city-notice', '保存').tap();
  await page.locator('city-notice .said', { hasText: '今晚八点，古桥边见。' }).waitFor();
  // A second player in the same world: he has to see the notice but may not edit it.
  const other = await openPhone('', { sandbox });
  await toCities(other, 1);
  await enter(other, '绍兴');
  await button(other, scene, '市政大厅').tap();
  await other.page.locator('city-notice', { hasText: '今晚八点，古桥边见。' }).waitFor();
  // `count` doesn't wait. It means something only because the notice has already been seen.
  expect(await button(other, 'city-notice', '编辑').count()).toBe(0);

  await back(phone, 'page-city-mine-municipal-hall');
  await button(phone, scene, '地图').tap();
  await button(phone, map, '排行').tap();
  await page.getByRole('tab', { name: '昨日矿产' }).tap();
  await page.locator('city-ranks li').first().getByAltText('第1名').waitFor();
  // A spot at the left edge of the veil, beside the ranking, to shut it.
  await page.locator('city-ranks .veil').tap({ position: { x: 10, y: 400 } });
  await enter(phone, '杭州');
  // The number before settling; afterwards it must be exactly one more, and the player's address
  // the code of 杭州.
  const people = areas.city('330100').days.users;
  await button(phone, scene, '民政大厅').tap();
  const settle = button(phone, 'page-city-mine-people', '入 驻');
  await settle.tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByText('已成功入驻杭州').waitFor();
  await page.getByRole('button', { name: '确定' }).tap();
  await settle.waitFor({ state: 'detached' });
  expect([me.address, areas.city('330100').days.users]).toEqual(['330100', people + 1]);

  await back(phone, 'page-city-mine-people');
  await button(phone, scene, '地图').tap();
  // The mark of the player's home has moved to 杭州. It is enough that the image is in the document,
  // visible or not.
  await (await find(phone, '杭州')).locator('img[src*=home]').waitFor({ state: 'attached' });
  await enter(phone, '绍兴');
  await button(phone, scene, '财务中心').tap();
  await button(phone, 'page-city-mine-financial', '拍 卖').tap();
  const form = page.locator('page-city-mine-auction');
  await form.getByLabel('拍卖描述').fill('茶香之城');
  await back(phone, 'page-city-mine-auction'); // what he wrote waits for him
  await button(phone, 'page-city-mine-financial', '拍 卖').tap();
  await expect.poll(() => form.getByLabel('拍卖描述').inputValue()).toBe('茶香之城');
  await form.getByRole('button', { name: '城市', exact: true }).tap();
  await form.getByRole('button', { name: '绍兴' }).waitFor();
  await form.getByLabel('初始价').fill('5000');
  // The double click must open one question only: with two of them the wait below would fail, as a
  // locator has to match a single element.
  await form.getByRole('button', { name: '拍 卖' }).dblclick();
  await page.getByText('确定拍卖: 城市 - 绍兴').waitFor();
  await page.getByRole('button', { name: '确认' }).tap();
  await page.getByText('上架拍卖品成功').waitFor();
  await page.getByRole('button', { name: '确定' }).tap();
  await button(phone, 'page-city-mine-financial', '返回').tap();

  await button(phone, scene, '地图').tap();
  const tip = await find(phone, '绍兴');
  await tip.locator('img[src*=inSale]').waitFor({ state: 'attached' });
  // 3,660,000 ms are 61 minutes, one more than the hour until the auction starts.
  clock.pass(3_660_000); // it begins an hour later
  // Waits until somebody has bid, since the lot's page is expected to show a leading bid at the
  // end.
  await expect.poll(() => auctions.ofCity(areas.city('330600').id)?.topBidderId).toBeTruthy();
  await tip.getByRole('button', { name: '进入城市' }).tap();
  await button(phone, scene, '交易中心').tap();
  await page.locator('auction-card', { hasText: '城市 - 绍兴' }).tap();
  await page.locator('page-auction-detail').getByText('这是您的拍品').waitFor();
  await page.locator('page-auction-detail bid-table .tr', { hasText: '领先' }).waitFor();
  expect(errors).toEqual([]);
});

it('shuts a city’s tip by a tap beside it while the map’s outline can’t be had, and stays silent once the map is left', async () => {
  const phone = await openPhone();
  const { page } = phone;
  // Collects uncaught exceptions of the page. A request that is cut off isn't one by itself.
  const crashes: Error[] = [];
  page.on('pageerror', error => crashes.push(error));
  // Set up before the map is opened, or its outline could already have been loaded.
  await page.route('**/maps/china.json', route => route.abort());
  const marks = await hold(page, 'area.areaCodes');
  await toCities(phone);
  await page.locator(scene).getByRole('heading', { name: '绍兴' }).waitFor();
  await button(phone, scene, '地图').tap();
  const tip = await find(phone, '杭州');
  await tip.getByText('人数').waitFor();
  await tapAt(page, 20, 780);
  await tip.waitFor({ state: 'detached' });

  // The map waits for the cities' marks, but not for ever, and what it shows is still on its way when the player goes.
  await page.unroute('**/maps/china.json');
  await page.locator(map).getByRole('button', { name: '重试' }).tap();
  await page.locator(map).locator('canvas').waitFor();
  // The cities' marks are still held back here and are answered only afterwards, so the map has to
  // show itself without them.
  await page.locator(map).locator('x-state').waitFor({ state: 'detached' });
  marks.answer();
  const { answer } = await hold(page, 'area.areasForCodes');
  await enter(phone, '杭州');
  // Listens before the tap, because a request sent in between would be missed. The same goes for
  // the response further down, which is awaited before the held call is let go.
  const asked = page.waitForRequest(request => !!request.postData()?.includes('area.areasForCodes'));
  await button(phone, scene, '地图').tap();
  await asked;
  // Leaves while the call is open, so that its answer finds no map any more.
  await back(phone, map);
  await page.locator(map).waitFor({ state: 'detached' });
  const last = page.waitForResponse(response => !!response.request().postData()?.includes('area.areasForCodes'));
  answer();
  await last;
  // The page before the map is drawn again, which gives a late exception time to show up before
  // the check.
  await expect.poll(() => page.locator('energy-box canvas').isVisible()).toBe(true);
  expect(crashes).toEqual([]);
});
