/*
 * Bids for lots in the hall of the mining tab with a phone's taps and swipes, and compares what
 * the page tells with what the sandbox's world holds: bids, balances and ledger. The world's clock
 * is moved by hand, and calls are held back to bring about moved prices, lost answers and late
 * ones. A test signs in, goes to the hall with `toHall` and opens a lot from a row; the last one
 * instead starts from a shared link.
 */
import { expect, it } from 'vitest';
import { AuctionItemState, TokenType } from '../src/core/enums';
import { moveFingers } from './fingers';
import { type Phone, usePhones } from './phone';
import { toPlatform } from './platform';
import { shareLink } from './share-link';
import { hold } from './slow-answers';

const openPhone = usePhones();
const detail = 'asymmetric-auction-detail';

/** The hall lies behind an icon of the mining tab. */
async function toHall(phone: Phone) {
  const { page } = phone;
  await toPlatform(phone, '挖矿');
  await page.getByRole('button', { name: '零钱拍' }).tap();
  // The rows come from the server after the page itself, and the tests tap them next.
  await page.locator('page-asymmetry change-row').first().waitFor();
}
/**
 * The tests keep this record and read its bids and state again after later steps, so they count on
 * it being the world's own and not a snapshot.
 */
const lotOf = ({ sandbox }: Phone, name: string) => sandbox.world.auctions.all.find(({ item }) => item.name === name)!;
const tab = ({ page }: Phone, name: string) => page.locator('page-asymmetry .tabs').getByText(name, { exact: true });
/** Of the list that is on show. */
const row = ({ page }: Phone, slide: number, name: string) =>
  page.locator('saymmetry-list').nth(slide).locator('change-row', { hasText: name });
const back = ({ page }: Phone) => page.locator(detail).getByRole('button', { name: '返回' }).tap();

it('raises at the price shown, gets the prize on which the wheel stops, and is outbid', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { clock, accounts, wallets } = sandbox.world;
  const [me] = accounts.all;
  const hzm = () => wallets.balance(me.id, TokenType.HZM);
  await signIn(me.phone);
  await toHall(phone);

  // One finger going 290 px to the left, which brings the list to the right of the present one.
  const swipe = () => moveFingers(page, [{ from: [350, 500], to: [60, 500] }]);
  await tab(phone, '竞拍').tap(); // the page has come to rest
  await row(phone, 1, '复古留声机').waitFor(); // rows that come beside the list would end the swipe
  await row(phone, 2, '大红袍紫砂壶').waitFor();
  await swipe();
  // The lists are numbered in the order of the swipes: 1 is 最新成交 and 2 is 我的参与.
  await page.locator('page-asymmetry .tabs .on', { hasText: '最新成交' }).waitFor();
  await row(phone, 1, '复古留声机').getByAltText('我拍到了').waitFor();
  const swipeOn = async () => {
    await swipe();
    return page.locator('page-asymmetry .tabs .on', { hasText: '我的参与' }).isVisible();
  };
  // `isVisible` answers at once instead of waiting, so a swipe that didn't count gives false and
  // the poll swipes again.
  await expect.poll(swipeOn).toBe(true); // the list may still be moving under the finger
  await row(phone, 2, '大红袍紫砂壶').getByAltText('他人拍得').waitFor();
  await row(phone, 2, '云雀头戴式耳机').tap();

  const lot = lotOf(phone, '云雀头戴式耳机');
  const before = hzm();
  // Counted anew at each call, since the bids grow while the test runs.
  const mine = () => lot.bids.filter(({ bidderId }) => bidderId === me.id).length;
  const bids = mine();
  const wheel = page.locator('luck-draw');
  await page.locator(`${detail} .foot`).getByRole('button', { name: '竞拍' }).tap();
  const raise = wheel.getByRole('button', { name: /^加价\s*\(/ });
  await wheel.getByText('加价需要花费：20 HZM').waitFor();
  // Two quick clicks must make one bid; the count below would show a second.
  await raise.dblclick();
  await page.getByText('拿走奖池20%的奖金！').waitFor();
  expect(mine()).toBe(bids + 1);
  // The prize is a share of a pool whose size the test doesn't know, so it is read from the
  // ledger. With 100 HZM before and a share of 30, the balance has to be 100 - 20 + 30 = 110.
  const share = wallets.ledger(me.id, TokenType.HZM).find(({ desc }) => desc.endsWith('奖池'))!.value;
  expect(hzm()).toBe(before - 20 + share);
  await page.getByRole('button', { name: '确认' }).tap();
  await page
    .locator(`${detail} .foot`)
    .getByText(`${hzm().toFixed(2)} HZM`)
    .waitFor();

  // Fifteen seconds in the world, not in the test: by then another player has bid higher. The own
  // bid no longer leads, but its row still names the prize.
  clock.pass(15_000);
  await wheel.getByRole('button', { name: '关闭' }).tap();
  await page.locator('bid-table .tr').first().getByText('领先').waitFor();
  await page.locator('bid-table .mine').first().getByText('中奖(20%奖池)').waitFor();
  expect(lot.item.topBidderId).not.toBe(me.id);

  // After two more hours the lot is sold. The list has to show that on return, and still be at the
  // tab from which the lot was opened.
  clock.pass(2 * 3_600_000);
  expect(lot.item.state).toBe(AuctionItemState.dealed);
  await back(phone);
  await row(phone, 2, '云雀头戴式耳机').getByAltText('他人拍得').waitFor();
  expect(await tab(phone, '我的参与').getAttribute('aria-current')).toBe('true');
  await row(phone, 2, '云雀头戴式耳机').tap();
  // The topmost bid is the winning one, so its name has to be the one given as the lot's owner.
  const winner = await page.locator('bid-table .tr .cut').first().textContent();
  await page.getByText(`拍主: ${winner}`).waitFor();
  expect(errors).toEqual([]);
});

it('sends nothing when the price has moved, and finds out what became of a bid without an answer', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn } = phone;
  const { change, accounts } = sandbox.world;
  await signIn(accounts.all[0].phone);
  await toHall(phone);
  await row(phone, 0, '玩具小跑车').tap();
  const lot = lotOf(phone, '玩具小跑车');
  await page.locator(`${detail} .foot`).getByRole('button', { name: '竞拍' }).tap();
  const wheel = page.locator('luck-draw');
  const full = wheel.getByRole('button', { name: '全额出价' });
  // The wheel asks 10 more than the highest bid. From a price of 100 it shows 110, and once the
  // other player has raised by 10, it shows 120.
  const price = lot.item.topBidValue;
  await wheel.getByText(`出价需要花费：${price + 10} HZM`).waitFor();

  const log = await hold(page, 'market.auctionBidLogs'); // the page doesn't hear of the other bid by itself,
  await log.asked; // nor from a call that was on its way already
  const bid = await hold(page, 'market.bidForAuction', { early: true });
  change.bid(lot, 1009, { addValue: 10 });
  // Taken after the other player's bid, so an unchanged count means that the tap sent nothing.
  const count = lot.bids.length;
  await full.tap();
  await page.getByText('价格刚刚变了').waitFor();
  expect(lot.bids).toHaveLength(count);

  await wheel.getByText(`出价需要花费：${price + 20} HZM`).waitFor();
  await full.tap();
  // The call has to be under way before its answer can be lost.
  await bid.asked;
  await page.locator('luckydraw-turntable.turning').waitFor();
  log.answer();
  bid.answer(true);
  await page.getByText('没有收到回复，操作可能已经完成').waitFor();
  await page.locator('luckydraw-turntable:not(.turning)').waitFor();
  await page.getByText('刚才的出价已经成功').waitFor();
  // One bid out of two taps: the first stopped at the moved price, and the second wasn't sent
  // again when its answer failed to come.
  expect(lot.bids.filter(({ bidderId }) => bidderId === accounts.all[0].id)).toHaveLength(1);
  await wheel.getByRole('button', { name: '关闭' }).tap();
  await wheel.waitFor({ state: 'detached' });
});

it('tells the prize of a bid that is answered after 18 seconds, and pays it once', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn } = phone;
  const { accounts, wallets } = sandbox.world;
  const [me] = accounts.all;
  const hzm = () => wallets.balance(me.id, TokenType.HZM);
  await signIn(me.phone);
  await toHall(phone);
  const lot = lotOf(phone, '云雀头戴式耳机');
  await row(phone, 0, lot.item.name).tap();
  const foot = page.locator(`${detail} .foot`);
  await foot.getByRole('button', { name: '竞拍' }).tap();
  const raise = page.locator('luck-draw').getByRole('button', { name: /^加价\s*\(/ });
  await page.getByText('加价需要花费：20 HZM').waitFor();

  const mine = () => lot.bids.filter(({ bidderId }) => bidderId === me.id).length;
  // Both are noted before the bid, as the checks at the end compare with them.
  const [before, bids] = [hzm(), mine()];
  const { answer } = await hold(page, 'market.bidForAuction', { early: true });
  await raise.tap();
  await page.locator('luckydraw-turntable.turning').waitFor();
  // Moves the page's own clock 18 seconds ahead, so the test needn't wait that long. Timers in the
  // page keep their pace, and the world's clock stays where it is.
  await page.evaluate(() => {
    const now = Date.now;
    Date.now = () => now() + 18_000;
  });
  await page.getByText('出价还在等服务器的回复').waitFor();
  await page.locator('luckydraw-turntable:not(.turning)').waitFor();
  // A tap would first wait until the button can be pressed. The event goes straight to the
  // element, so this tries a second bid while the first is unanswered; it must not count.
  await raise.dispatchEvent('click');
  answer();
  await page.getByText('拿走奖池20%的奖金！').waitFor();
  expect(mine()).toBe(bids + 1);
  const share = wallets.ledger(me.id, TokenType.HZM).find(({ desc }) => desc.endsWith('奖池'))!.value;
  expect(hzm()).toBe(before - 20 + share);
  await page.getByRole('button', { name: '确认' }).tap();
  await foot.getByText(`${hzm().toFixed(2)} HZM`).waitFor();
});

it('sells the HZM that a bid lacks, and knows the new balance on the way back', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn } = phone;
  const { accounts, wallets } = sandbox.world;
  const [me] = accounts.all;
  const gain = (value: number) => wallets.change(me.id, TokenType.HZM, value);
  // Brings the balance to exactly 5, whatever it was: from 300 it takes 295. Done before signing
  // in, so that the page starts with this value.
  gain(5 - wallets.balance(me.id, TokenType.HZM));
  await signIn(me.phone);
  await toHall(phone);
  await row(phone, 0, '口袋星球掌机').tap();
  const foot = page.locator(`${detail} .foot`);
  await foot.getByRole('button', { name: '竞拍' }).tap();
  await page
    .locator('luck-draw')
    .getByRole('button', { name: /全额出价\s*\(\d/ })
    .tap();
  await page.getByRole('button', { name: '去充值' }).tap();
  await page.locator('page-recharge').getByText('售价10.00元').waitFor();
  // Nothing is bought: the wallet is filled directly while the recharge page is open. Going back
  // has to fetch 5 + 1000 = 1005.
  gain(1000);
  await page.locator('page-recharge').getByRole('button', { name: '返回' }).tap();
  await foot.getByText('1005.00 HZM').waitFor();
});

it('opens a shared lot, which gives the friend HZM once a day', async () => {
  const host = await openPhone();
  const { accounts, family, shareGifts } = host.sandbox.world;
  const [me] = accounts.all;
  const itemId = lotOf(host, '海风腕表 · 牛皮表带礼盒装').item.id;
  const link = shareLink({ n: detail, p: { itemId }, i: family.codeOf(me.id) });
  // The guest shares the host's sandbox, otherwise the gift would land in another world. He isn't
  // signed in, which is why bidding leads him to the sign-in page further down.
  const guest = await openPhone(link, { sandbox: host.sandbox });
  await guest.page.locator(detail).getByText('三针一日历').waitFor();
  // The gift may be booked only after the lot is on show, hence the poll.
  await expect.poll(() => shareGifts.today(me.id)).toBe(20);
  // A second opening on the same day: the gift has to stay at 20 and not become 40.
  await guest.page.reload();
  await guest.page.locator(detail).getByText('三针一日历').waitFor();
  await guest.page.locator(`${detail} .foot`).getByRole('button', { name: '竞拍' }).tap();
  await guest.page.locator('page-login').first().waitFor();
  expect(shareGifts.today(me.id)).toBe(20);
});
