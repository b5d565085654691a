/*
 * Follows what a player gets and gives away from the city's home page: packs, gift codes, task
 * rewards and presents. The first walk measures by the coins in the header, the second by the
 * closeness to another player. Both also take a wrong turn on purpose, with a changed price, an
 * unknown code or a dead connection, and go on from there on the same page.
 */
import { expect, it } from 'vitest';
import { packs } from '../sandbox/citygame/days/gifts';
import { change } from './change';
import { usePhones } from './phone';

const openPhone = usePhones();

it('takes a pack at the price on show, redeems a gift code, claims a reward once, and shows both in the header', async () => {
  const { page, signIn, errors } = await openPhone();
  await signIn('13812345678');
  const coins = async () => Number(await page.locator('page-city-game-home .pill').nth(1).innerText());
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('礼包码').waitFor();
  // The header may be drawn before the numbers are there; read too early, `before` would be no
  // base for the comparison below.
  await expect.poll(coins).toBeGreaterThan(0);
  const before = await coins();
  await button('礼包码').tap();

  const [, pack] = packs;
  await page.locator('.row', { hasText: pack.name }).getByText('领取').tap();
  await page.getByText('/100').waitFor();
  // The box shows a price of 100 by now. The first confirmation therefore meets a price of 200 and
  // brings a message, and the second one takes the pack.
  change(pack, { price: [{ id: 2, num: 200 }] });
  await button('确认领取').tap();
  await page.getByText('价格已变为200 金币').waitFor();
  await button('确认领取').tap();
  await page.getByText('领取成功！').waitFor();
  await button('确定').tap();

  await button('兑换礼包').tap();
  const code = page.getByLabel('CDK兑换码');
  await code.fill('没有这个码');
  await button('兑换').tap();
  await page.getByText('兑换码不存在').waitFor();
  // A code that was refused stays in the field, so that a slip can be mended without typing it all
  // again.
  expect(await code.inputValue()).toBe('没有这个码');
  await code.fill('SHANGTU888');
  await button('兑换').tap();
  await page.getByText('获得奖励：').waitFor();
  await button('确定').tap();
  await button('返回').tap();
  // 200 coins have been paid since `before`, so what came in must outweigh them, and the header
  // must show it without a reload.
  await expect.poll(coins).toBeGreaterThan(before);

  await button('任务').tap();
  const claim = button('领取');
  await claim.first().waitFor();
  const claims = await claim.count();
  await claim.first().dblclick();
  await page.getByText('领取成功').waitFor();
  await button('确定').tap();
  // Exactly one button fewer: the double click has claimed one reward and has not reached the next
  // in the list.
  await expect.poll(() => claim.count()).toBe(claims - 1);
  expect(errors).toEqual([]);
});

it('tries again after a lost connection, and gives a player of the ranking a present', async () => {
  // `errors` is left aside here, because the browser itself reports the aborted calls as errors.
  const { page, signIn } = await openPhone();
  await signIn('13812345678');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('排行榜').waitFor();
  await page.route('**/rpc/**', route => route.abort());
  await button('排行榜').tap();
  await page.getByText('网络连接失败').first().waitFor();
  await page.unroute('**/rpc/**');
  await button('重试').first().tap();

  await button('林溪').tap();
  const closeness = page.getByText('亲密度：').locator('..');
  // The label with its colon is four characters long; what follows is the number.
  const before = parseInt((await closeness.innerText()).slice(4), 10);
  await button('道具').tap();
  await button('使用').first().tap();
  await page.getByText('使用成功').waitFor();
  // Closed from the top down, each gone before the next tap, as a box still on its way out could
  // catch it.
  for (const box of ['道具列表', '玩家信息']) {
    await page.getByRole('dialog', { name: box }).getByLabel('关闭').tap();
    await page.getByRole('dialog', { name: box }).waitFor({ state: 'detached' });
  }
  // Opened afresh, so that the closeness comes from a new look at the player. The locator finds
  // the new box by itself.
  await button('林溪').tap();
  await expect.poll(async () => parseInt((await closeness.innerText()).slice(4), 10)).toBeGreaterThan(before);
});
