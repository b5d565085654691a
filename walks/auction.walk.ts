/*
 * Takes players through auctions in the city game: deposit, bids, the countdown, the final payment
 * and what the wallet says afterwards. The pages are worked by touch, while the test reaches into
 * the sandbox's world to move its clock, hold back the rival bidders or act as a second device.
 * Two phones may share one sandbox, so that what one does must appear on the other. Steps that
 * cost money are often tapped twice in a row, and the balances, bids and ledger rows then show
 * whether they counted once.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { TokenType } from '../src/core/enums';
import { toMine } from './mine';
import { Phone, usePhones } from './phone';
import { toTab } from './platform';
import { pay } from './sign-in';

const openPhone = usePhones();
const { QXS } = TokenType;
const minuteMS = 60_000;
const password = '123456';

const detail = (page: Page) => page.locator('page-auction-detail');
const press = (page: Page, name: string) => detail(page).getByRole('button', { name, exact: true });
/**
 * A page left beneath the current one can have a back button too, so the last one is taken.
 */
const back = (page: Page) => page.getByRole('button', { name: '返回' }).last().tap();
const bids = (page: Page) => detail(page).locator('bid-table .tr');

async function toLot({ page }: Phone, name: string) {
  await page.getByRole('button', { name: '竞拍大厅' }).tap();
  await page.locator('auction-card', { hasText: name }).tap();
}
/**
 * Needs the auction's page to be open and the account to have the common password above. Both
 * buttons get a double tap, yet only one deposit may be taken.
 */
async function payDeposit(page: Page) {
  await press(page, '支付保证金').dblclick();
  await page.getByRole('button', { name: '确认', exact: true }).dblclick();
  await pay(page, password);
  await page.getByText('保证金支付成功').waitFor();
}
/** Seconds until the auction ends, as the phone shows it. */
async function secondsLeft(page: Page) {
  // Reads hours, minutes and seconds: 01:02:05 gives 3600 + 120 + 5 = 3725.
  const text = await detail(page).locator('time-left b').textContent();
  const [hours, minutes, seconds] = text!.split(':').map(Number);
  return hours * 3600 + minutes * 60 + seconds;
}
const toOwnTab = (page: Page) => toTab(page, '个人');
/**
 * Expects the player's own tab. Opens the QXS row of the wallet and returns a finder for ledger
 * rows by their text.
 */
async function ledger(page: Page) {
  await page.locator('page-contact .entry', { hasText: '我的钱包' }).tap();
  await page.locator('page-wallet .row', { hasText: 'QXS' }).first().tap();
  return (text: string) => page.locator('wallet-ledger .row', { hasText: text });
}

it('wins a city against others who watch, pays each step once, and is its lord', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { accounts, auctions, areas, clock, wallets } = sandbox.world;
  const me = await toMine(phone);
  // The second player gets the same pay password, since payDeposit() types that one for everybody.
  const friend = Object.assign(accounts.all[1], { payPassword: password });
  // Shares the first phone's sandbox, so both players bid in the same world.
  const other = await openPhone('', { sandbox });
  await toMine(other, 1);
  const [before, friendBefore] = [me, friend].map(({ id }) => wallets.balance(id, QXS));
  const lot = auctions.all.find(({ item }) => item.name === '城市 - 嘉兴')!;
  const { depositValue } = lot.item;
  await toLot(phone, lot.item.name);
  await toLot(other, lot.item.name);
  await payDeposit(page);
  await payDeposit(other.page);
  // One deposit is gone, not two, despite the double taps.
  expect(wallets.balance(me.id, QXS)).toBe(before - depositValue);

  await press(page, '出价').dblclick();
  await page.getByRole('button', { name: '确认出价' }).dblclick();
  await bids(page).filter({ hasText: me.nickName }).getByText('领先').waitFor();
  // Lets enough time go by for the residents to answer. Their limit falls to 0 only after that, so
  // one bid of theirs stands and no more follow.
  clock.pass(lot.crowd.paceS * 1000);
  lot.crowd.limit = 0; // the residents give up
  await bids(page).filter({ hasText: me.nickName }).getByText('出局').waitFor();
  expect(lot.bids.filter(({ bidderId }) => bidderId === me.id)).toHaveLength(1);

  // Their last bid has stood for long when the next raise comes, while the other phone watches.
  await press(page, '出价').tap();
  const sheet = page.locator('bid-sheet');
  await sheet.getByLabel('金额').first().fill('2000');
  const total = await sheet.locator('.sum b').textContent();
  lot.bids[0].timeMS -= 4 * minuteMS;
  // The countdown is set to what the bid has already stood plus a minute: after 245 seconds it
  // becomes 305, which leaves 60. Day and night values are both set, so the hour of the run
  // doesn't matter.
  const standsForS = clock.nowS - Math.floor(lot.bids[0].timeMS / 1000);
  Object.assign(lot.item, { bidCountTimeS: standsForS + 60, nightBidCountTimeS: standsForS + 60 });
  await back(other.page); // a page reads only the newest bids: it would never hear of this one's new time
  await other.page.locator('auction-card', { hasText: lot.item.name }).tap();
  await expect.poll(() => secondsLeft(other.page)).toBeLessThan(90);
  await sheet.getByRole('button', { name: '确认出价' }).dblclick();
  // The raise starts the countdown afresh. With at least four minutes in it, more than 180 seconds
  // must show, where fewer than 90 did before.
  await expect.poll(() => secondsLeft(other.page)).toBeGreaterThan(180);
  await bids(other.page).filter({ hasText: me.nickName }).getByText('领先').waitFor();
  // The sheet writes thousands with commas, which Number() can't read: 12,000 has to become 12000
  // first.
  expect(lot.item.topBidValue).toBe(Number(total!.replace(/,/g, '')));

  // Longer than the countdown of about five minutes, so the raise wins.
  clock.pass(10 * minuteMS);
  await other.page.getByRole('button', { name: '拍卖已结束' }).waitFor();
  // The loser has the whole deposit back.
  expect(wallets.balance(friend.id, QXS)).toBe(friendBefore);
  await press(page, '支付尾款').dblclick();
  await page.locator('mine-auction-confirm-modal').getByRole('button', { name: '确认' }).dblclick();
  await pay(page, password);
  await page.getByText('支付尾款成功!').waitFor();
  await page.getByRole('button', { name: '确定' }).tap();
  expect(areas.city('330400').lordId).toBe(me.id);

  await back(page);
  await back(page);
  await toOwnTab(page);
  await page.locator('page-contact .entry', { hasText: '我的资产' }).tap();
  await page.locator('fixed-asset .lot', { hasText: '嘉兴' }).getByText(me.nickName).waitFor();
  await back(page);
  const entry = await ledger(page);
  // Waits for a row first, because count() doesn't wait and would find 0 in a ledger still
  // loading.
  await entry('支付拍卖尾款').first().waitFor();
  expect(await entry('缴纳押金').count()).toBe(1);

  await back(other.page);
  await back(other.page);
  await toOwnTab(other.page);
  await (await ledger(other.page))('退还押金').getByText(`+${depositValue}`).waitFor();
  expect([...errors, ...other.errors]).toEqual([]);
});

it('finds an auction of another player by its name', async () => {
  const phone = await openPhone();
  const { page, errors } = phone;
  await toMine(phone);
  await page.getByRole('button', { name: '交易中心' }).tap();
  const trading = page.locator('page-city-mine-auction-list');
  const cards = trading.locator('auction-card');
  // Shows that the list is full before the search, so that the single card afterwards is the
  // search's doing.
  await expect.poll(() => cards.count()).toBeGreaterThan(5);
  await trading.getByRole('searchbox').fill('苏州');
  await trading.getByRole('searchbox').press('Enter');
  await expect.poll(() => cards.count()).toBe(1);
  await cards.getByText('城市 - 苏州').tap();
  await press(page, '支付保证金').waitFor();
  await back(page);
  // Emptying the field and searching again must bring the whole list back.
  await trading.getByRole('button', { name: '清空' }).tap();
  await trading.getByRole('button', { name: '搜索' }).tap();
  await expect.poll(() => cards.count()).toBeGreaterThan(5);
  expect(errors).toEqual([]);
});

it('asks for a deposit once, and ends the price history of a city’s pits with the deal just made', async () => {
  const phone = await openPhone();
  const { page, errors } = phone;
  const { auctions, clock } = phone.sandbox.world;
  const me = await toMine(phone);
  await page.getByRole('button', { name: '交易中心' }).tap();
  await page.locator('auction-card', { hasText: '矿井 - 上海' }).tap();
  await press(page, '支付保证金').waitFor();

  const lot = auctions.all.find(({ item }) => item.name === '矿井 - 上海')!;
  // Keeps the residents from outbidding the one bid made below.
  lot.crowd.limit = 0;
  await press(page, '支付保证金').tap();
  const agree = page.getByRole('button', { name: '确认', exact: true });
  await agree.waitFor();
  auctions.deposit(lot, me.id); // with his other phone
  // The page must have learned of the other deposit while the box is still open. Only then does
  // agreeing test a confirmation that comes too late.
  await detail(page).getByText('支付保证金', { exact: true }).waitFor({ state: 'detached' });
  await agree.tap();
  await page.getByText('这次没有扣款').waitFor();
  // Bid, end and payment are done in the world directly, as only the price history matters here.
  // The value returned by the bid is what its newest entry must show.
  const { value } = auctions.bid(lot, me.id, 5432);
  clock.pass(3 * 60 * minuteMS);
  auctions.payRest(lot, me.id);
  await press(page, '历史价格').tap();
  const deals = page.locator('mine-pit-price-logs .entry');
  await deals.first().getByText(String(value)).waitFor();
  expect(await deals.count()).toBeGreaterThan(5);
  expect(errors).toEqual([]);
});
