/*
 * Changes a price in the sandbox while the phone still shows the old one, and checks what the
 * player is then asked to pay. In the three purchases the first confirmation must bring a message
 * with the new price and no keypad, and the second one leads to the keypad with that price. The
 * balance is read straight from the sandbox's world, which the walk shares with the server behind
 * the page. The last walk changes a condition instead of a price and expects that no purchase is
 * sent.
 */
import { expect, it } from 'vitest';
import { gameById } from '../sandbox/platform/games/catalogue';
import { transferConfig } from '../sandbox/platform/wallet/transfers';
import { levels } from '../sandbox/platform/vip/vip-levels';
import { TokenType } from '../src/core/enums';
import { change } from './change';
import { companiesOf } from './companies';
import { toMine } from './mine';
import { doubleTap } from './fingers';
import { type Phone, usePhones } from './phone';
import { toPlatform } from './platform';
import { pay } from './sign-in';
import { toWallet, token } from './wallet-way';

const openPhone = usePhones();

/**
 * A locator looks anew at every use, so this serves both to find no keypad and, later, to wait for
 * one.
 */
const keypad = ({ page }: Phone) => page.locator('page-paypwd-input');

it('sells a VIP level only at the price that the player has seen, also when it has just changed', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors, shot } = phone;
  const { id } = await toMine(phone, 0);
  // A function, as the balance has to be read again after the purchase.
  const held = () => sandbox.world.wallets.balance(id, TokenType.QXS);
  const before = held();
  await page.locator('user-balances .rank').getByText('白银').tap();
  const center = page.locator('page-vip-center');
  await center.getByRole('tab', { name: '黄金会员' }).tap();
  await center.getByText('白银会员抵扣9800QXS').waitFor();
  // The sheet's code is loaded at the tap, so aborting scripts makes the first try fail. The same
  // button must work once the route is gone.
  await page.route('**/*.js', route => route.abort());
  await center.getByRole('button', { name: '升级会员' }).tap();
  await page.getByText('页面没有加载成功').waitFor(); // the sheet's file didn't come
  await page.unroute('**/*.js');
  await page.keyboard.press('Escape'); // where the note's didn't either, a box has said so
  // The aborted loads have been noted as errors of the page; left in, they would fail the check at
  // the end, which is about what follows.
  errors.splice(0);
  // The level list on the phone was loaded before this, so the sheet still opens with 20000. With
  // 1500 more on the level's value, the price after the deduction is 21500.
  change(levels[2], { value: levels[2].value + 1500 });
  await center.getByRole('button', { name: '升级会员' }).tap();
  const sheet = page.locator('page-modal-content');
  await sheet.getByText('20000 QXS').waitFor();
  const confirm = sheet.getByRole('button', { name: '确认支付' });
  const { x, y } = (await confirm.boundingBox())!;
  // A double tap is one decision: its second half must not pass for a yes to the price that has
  // just appeared.
  await doubleTap(confirm, [x + 50, y + 20]);
  await sheet.getByText('价格已变为21500 QXS，请确认后再继续').waitFor();
  await shot('price-changed');
  // count() doesn't wait, so this stands after the message, when the tap has had its effect.
  expect(await keypad(phone).count()).toBe(0);
  await sheet.getByRole('button', { name: '确认支付' }).tap();
  await keypad(phone).getByText('黄金会员购买：21500 QXS').waitFor();
  await shot('price-keypad');
  await pay(page, '123456');
  await center.getByRole('img', { name: '黄金会员' }).waitFor();
  // The new price was taken, and once: 21500 for two confirmations.
  expect(held()).toBe(before - 21_500);
  expect(errors).toEqual([]);
});

it('makes no game account for another price than the player has seen', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { button } = companiesOf(phone);
  const [me] = sandbox.world.accounts.all;
  const held = () => sandbox.world.wallets.balance(me.id, TokenType.QXS);
  // Read before the sign-in, so whatever the whole way to the sheet might cost would show in the
  // sum at the end, too.
  const before = held();
  await phone.signIn(me.phone);
  await toPlatform(phone, '我的游戏');
  await page.locator('my-games article', { hasText: '云上茶馆' }).getByText('今日已玩时长').tap();
  await button('管理').tap();
  await button('更多账号').tap();
  await button('创建新账号').tap();
  const sheet = page.locator('page-pay-confirm-modal');
  await sheet.getByText('120 QXS').waitFor();
  // The sheet with 120 is already open; the change has to come after that wait, or the phone would
  // show 500 from the start.
  change(gameById(1)!, { createUserCostValue: 500 });
  await sheet.getByRole('button', { name: '确认支付' }).tap();
  await sheet.getByText('价格已变为500 QXS').waitFor();
  // The first confirmation was for 120 and has led no further than the message.
  expect(await keypad(phone).count()).toBe(0);
  await sheet.getByRole('button', { name: '确认支付' }).tap();
  await keypad(phone).getByText('创建新账号：500 QXS').waitFor();
  await pay(page, me.payPassword!);
  // Polled, because the list is drawn again some time after the payment.
  await expect.poll(() => page.locator('.row.user').count()).toBe(3);
  expect(held()).toBe(before - 500);
  expect(errors).toEqual([]);
});

it('sends a transfer only for the fee that the player has seen', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors, shot } = phone;
  const { button, ok } = companiesOf(phone);
  const { accounts, wallets } = sandbox.world;
  const [me, friend] = accounts.all;
  // Taken before the sign-in, as the base for the sum of amount and fee below.
  const before = wallets.balance(me.id, TokenType.QXS);
  await phone.signIn(me.phone);
  await toWallet(phone);
  await token(page, 'QXS').tap();
  await button('转 账').tap();
  await page.getByLabel('转账金额').fill('200');
  await page.getByLabel('转账到').fill(friend.phone);
  const order = page.locator('.purse', { hasText: '确认转账' });
  // At first the fee is 1%: 2 for 200.
  await order.getByText('手续费:2').waitFor();
  await order.locator('.yes').waitFor(); // once payee and balance are known
  // From here the server reckons with 5%, 10 for 200, while the order on the phone still says 2.
  // Amount and fee together make the 210 of the message.
  change(
    transferConfig.tokens.find(({ tokenType }) => tokenType === TokenType.QXS)!,
    { feeRate: 0.05 },
  );
  await button('确认转账').tap();
  await page.getByText('价格已变为210 QXS（含手续费10 QXS）').waitFor();
  await shot('fee-changed');
  // The message lies in a box of its own; closed, it gives way to the order, which must now show
  // the new fee before the player confirms again.
  await ok();
  await order.getByText('手续费:10').waitFor();
  expect(await keypad(phone).count()).toBe(0);
  await button('确认转账').tap();
  await keypad(phone).getByText(`转账给${friend.nickName}：210 QXS（含手续费10 QXS）`).waitFor();
  await page.keyboard.type(me.payPassword!);
  await page.getByText('转账成功', { exact: true }).waitFor();
  // The payer bears the fee on top: 200 go to the friend, 210 leave the wallet.
  expect(wallets.balance(me.id, TokenType.QXS)).toBe(before - 210);
  expect(errors).toEqual([]);
});

it('asks for no money when a page opens: friends who sufficed yesterday don’t buy the next level', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { world } = sandbox;
  const { id } = await toMine(phone, 1);
  // The balance to compare with is read before the friends come and before the page opens.
  const before = world.wallets.balance(id, TokenType.QXS);
  const center = page.locator('page-vip-center');
  await page.locator('user-balances .rank').tap(); // loads the levels
  await center.getByRole('tab', { name: '白银会员' }).waitFor();
  await center.getByLabel('返回').tap();
  // Counts up to three from whatever the world starts with, so it holds for any number of friends
  // already there.
  while (world.family.playingFriendsOf(id) < 3) world.tasks.friendCame(id);
  // The phone loaded the levels before this and has not been told. By its old list three friends
  // may be enough, by the server's they are not: hence 3/5 on the page.
  change(levels[1], { inviteNum: 5 });
  // The method of each POST from here on; the listener must be there before the tap that opens the
  // page.
  const asked: string[] = [];
  page.on('request', request => request.method() === 'POST' && asked.push(request.postDataJSON()?.method));
  await page.locator('page-mining .lift').getByRole('button', { name: '1888元礼包' }).tap();
  await page.locator('page-active-task').getByText('进度：3/5').waitFor();
  // Nothing on the page tells that a call was not made, so a late one gets half a second to turn
  // up.
  await page.waitForTimeout(500);
  expect(asked).not.toContain('vipSystem.buyVip');
  expect(world.wallets.balance(id, TokenType.QXS)).toBe(before);
  expect(errors).toEqual([]);
});
