/*
 * Covers players who leave a page while the server's answer is still under way. Most walks hold
 * back one call, wait until it was asked, go elsewhere, wait until the old page is detached, and
 * then let the answer come. What is checked afterwards is that the player is told of the outcome
 * where he is now, that he is charged no more than once, and that a page he has opened since stays
 * as it is.
 */
import { expect, it } from 'vitest';
import { TokenType } from '../src/core/enums';
import { companiesOf } from './companies';
import { toMine } from './mine';
import { type Phone, usePhones } from './phone';
import { toPlatform } from './platform';
import { pay } from './sign-in';
import { hold } from './slow-answers';
import { toWallet, token } from './wallet-way';

const openPhone = usePhones();
const { QXS } = TokenType;

/** The call that the pay password has signed, or the one before, which the server answers by asking for it. */
const signed =
  (method: string, isSigned = true) =>
  (call: { method: string; signature?: object }) =>
    call.method === method && !!call.signature === isSigned;
/**
 * Writes an amount as the pages do, to look for it as text: 12345.5 becomes 12,345.5.
 */
const shown = (amount: number) => amount.toLocaleString('en', { maximumFractionDigits: 6 });

/** To a transfer of 200 QXS that only has to be confirmed. */
async function toTransfer(phone: Phone) {
  const { page, sandbox, signIn } = phone;
  const { button } = companiesOf(phone);
  const [me, friend] = sandbox.world.accounts.all;
  await signIn(me.phone);
  await toWallet(phone);
  await token(page, 'QXS').tap();
  await button('转 账').tap();
  await page.getByLabel('转账金额').fill('200');
  await page.getByLabel('转账到').fill(friend.phone);
  await page.locator('page-transfer .purse .yes').waitFor(); // once payee and balance are known
  return me;
}

it('asks nobody for the pay password who has left the transfer', async () => {
  const phone = await openPhone();
  const { page, sandbox } = phone;
  const { button } = companiesOf(phone);
  const me = await toTransfer(phone);
  const before = sandbox.world.wallets.balance(me.id, QXS);
  // Holds the first, unsigned call, whose answer would open the pay password page. Holding the
  // signed one would be too late, as the password is entered by then.
  const { asked, answer } = await hold(page, signed('wallet.transferAccount', false));
  await button('确认转账').tap();
  await asked;
  await button('返回').last().tap();
  // The answer may come once the page is really gone; during the transition it could still find
  // the page there.
  await page.locator('page-transfer').waitFor({ state: 'detached' });
  answer();
  await page.getByText('您已离开，没有扣款').waitFor();
  expect(await page.locator('page-paypwd-input').count()).toBe(0);
  expect(sandbox.world.wallets.balance(me.id, QXS)).toBe(before);
});

it('tells who has left a transfer that it arrived, over the right balance', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors, shot } = phone;
  const { button } = companiesOf(phone);
  const me = await toTransfer(phone);
  const before = sandbox.world.wallets.balance(me.id, QXS);
  const { asked, answer } = await hold(page, signed('wallet.transferAccount'));
  await button('确认转账').tap();
  await pay(page, me.payPassword!);
  await asked;
  await button('返回').last().tap();
  await page.locator('page-transfer').waitFor({ state: 'detached' });
  // The old balance must be on show before the answer is let through, or the new one found later
  // wouldn't prove that the page was updated.
  await page.locator('page-wallet-detail').getByText(shown(before)).first().waitFor();
  answer();
  await page.getByText('转账成功', { exact: true }).waitFor();
  // The transfer takes 2 QXS on top of the 200 sent: from 1,000 the balance goes to 798. The
  // ledger row still shows the 200 alone.
  await page
    .locator('page-wallet-detail')
    .getByText(shown(before - 202))
    .first()
    .waitFor();
  await shot('left-transfer');
  await page.locator('wallet-ledger .row', { hasText: '转账' }).getByText('-200').waitFor();
  expect(errors).toEqual([]);
});

it('tells who has left the accounts of a game that the new one is there', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { button } = companiesOf(phone);
  const [me] = sandbox.world.accounts.all;
  await signIn(me.phone);
  await toPlatform(phone, '我的游戏');
  await page.locator('my-games article', { hasText: '云上茶馆' }).getByText('今日已玩时长').tap();
  await button('管理').tap();
  await button('更多账号').tap();
  await button('创建新账号').tap();
  const { asked, answer } = await hold(page, signed('user.createGameUser'));
  await button('确认支付').tap();
  await pay(page, me.payPassword!);
  await asked;
  const accounts = page.locator('page-game-user-manage');
  await accounts.getByRole('button', { name: '返回' }).tap();
  // Gone before the answer, so the message can't come from this page still being open. The
  // accounts are then opened anew to count the new one.
  await accounts.waitFor({ state: 'detached' });
  answer();
  await page.getByText('新账号创建成功').waitFor();
  await button('更多账号').tap();
  await expect.poll(() => page.locator('.row.user').count()).toBe(3);
  expect(errors).toEqual([]);
});

it.each([
  ['comes late', false],
  ['is lost', true],
])('sells a level once when its answer %s, and says that it is bought', async (_, isLost) => {
  const phone = await openPhone();
  const { page, sandbox } = phone;
  const { button } = companiesOf(phone);
  const { id } = await toMine(phone, 0);
  const before = sandbox.world.wallets.balance(id, QXS);
  await page.locator('user-balances .rank').getByText('白银').tap();
  const center = page.locator('page-vip-center');
  await center.getByRole('tab', { name: '黄金会员' }).tap();
  await center.getByRole('button', { name: '升级会员' }).tap();
  const sheet = page.locator('page-modal-content');
  const { asked, answer } = await hold(page, signed('vipSystem.buyVip'), { early: true });
  await button('确认支付').tap();
  await pay(page, '123456');
  await asked;
  await sheet.getByRole('button', { name: '返回' }).tap();
  await sheet.waitFor({ state: 'detached' });
  // Opens the purchase a second time while the first is unanswered. Its button has to be busy, or
  // the player could pay again for the same level.
  await center.getByRole('button', { name: '升级会员' }).tap();
  await expect.poll(() => button('确认支付').getAttribute('aria-busy')).toBe('true');
  // The one difference between the two rows: the answer arrives late, or it is lost and the app
  // has to find out by other means that the level was bought.
  answer(isLost);
  await page.getByText('购买成功').first().waitFor();
  await sheet.waitFor({ state: 'detached' });
  await center.getByRole('img', { name: '黄金会员' }).waitFor();
  // One price of 20,000, although the purchase was opened twice.
  expect(sandbox.world.wallets.balance(id, QXS)).toBe(before - 20_000);
});

it('tells who has left a recharge that the tokens came, and the purchase beneath goes on', async () => {
  const phone = await openPhone('', { app: {} });
  const { page, sandbox, errors, shot } = phone;
  const { button, ok } = companiesOf(phone);
  const { id } = await toMine(phone, 0);
  const { wallets } = sandbox.world;
  // Adds the difference, whatever the balance was, to arrive at exactly 19,500. That is 500 short
  // of the level's price, so the sheet has to offer a recharge.
  wallets.change(id, QXS, 19_500 - wallets.balance(id, QXS), { event: 1, desc: '' } as never);
  // Stands in for the payment plugin and reports success at once, without leaving the page.
  await page.evaluate(() =>
    Object.assign((window as unknown as { plugins: object }).plugins, {
      alipay: { pay: (_: string, done: () => void) => done() },
    }),
  );
  await page.locator('user-balances .rank').getByText('白银').tap();
  const center = page.locator('page-vip-center');
  await center.getByRole('tab', { name: '黄金会员' }).tap();
  await center.getByRole('button', { name: '升级会员' }).tap();
  const sheet = page.locator('page-modal-content');
  await sheet.getByText('余额不足: 19500').waitFor();
  await button('确认支付').tap();
  await button('去充值').tap();
  const recharge = page.locator('page-recharge');
  await recharge.locator('.purse').getByText('10.00').waitFor();
  await shot('recharge');
  await recharge.getByRole('button', { name: '立即充值' }).tap();
  await recharge.getByText('已支付,待处理中').waitFor();
  await recharge.getByRole('button', { name: '返回' }).tap();
  await recharge.waitFor({ state: 'detached' });
  await page.getByText('恭喜您,1000 QXS充值成功!').waitFor();
  await ok();
  // The sheet was open beneath the recharge all the time and must take up the new balance by
  // itself: 19,500 and the 1,000 recharged make 20,500.
  await sheet.getByText('(余额: 20500)').waitFor();
  await shot('left-recharge');
  expect(errors).toEqual([]);
});

it('tells who has left the market that he has bought', async () => {
  const phone = await openPhone();
  const { page, signIn, errors } = phone;
  const { button } = companiesOf(phone);
  await signIn('13812345678');
  await button('仓库').tap();
  await button(/^新米 .*60$/).tap();
  await button('采购').tap();
  await button('购买').last().tap();
  const amount = page.getByLabel('购买数量');
  await amount.waitFor();
  const { asked, answer } = await hold(page, signed('cityGameTrade.buyWithCount', false), { early: true });
  await button('购买').last().tap();
  await asked;
  // Going back in the history closes the amount dialog first; the market itself is left by its own
  // button after that.
  await page.goBack();
  await amount.waitFor({ state: 'detached' });
  await button('返回').last().tap();
  await page.locator('city-game-trade').waitFor({ state: 'detached' });
  answer();
  await page.getByText('购买商品成功').waitFor();
  expect(errors).toEqual([]);
});

it('leaves the next clothes open to who has gone on to them, when the first ones are on', async () => {
  const { page, signIn, errors } = await openPhone();
  const house = page.locator('city-game-warehouse');
  const box = (name: string) => page.getByRole('dialog', { name });
  await signIn('13812345678');
  await page.getByRole('button', { name: '仓库' }).tap();
  await house.getByRole('button', { name: '装备', exact: true }).tap();
  await house.getByRole('button', { name: '绅士礼帽' }).tap();
  const { asked, answer } = await hold(page, 'cityGamePlayer.wearSingleEquip');
  await box('绅士礼帽').getByRole('button', { name: '装备' }).tap();
  await asked;
  await page.goBack();
  await house.getByRole('button', { name: '招财橘猫' }).tap();
  await box('招财橘猫').waitFor();
  answer();
  await page.getByText('装备成功').waitFor();
  await page.getByRole('button', { name: '确定' }).tap();
  // Confirming the message about the hat must not close the box of the cat, which was opened while
  // the hat's answer was held.
  await box('招财橘猫').waitFor();
  expect(errors).toEqual([]);
});
