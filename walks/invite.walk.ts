/*
 * Follows money and invitations between players and checks both what the pages show and what the
 * sandbox's world has stored. A second phone is opened on the first one's sandbox, so the link
 * that one player sends leads the other into the same accounts and packets. Payments and
 * withdrawals come due as the world's clock is moved by hand, and double taps on the buttons that
 * spend are followed by checks that it happened once.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { TokenType, TransferEventCode, WithdrawState } from '../src/core/enums';
import { toMine } from './mine';
import { usePhones } from './phone';
import { pay, signIn } from './sign-in';

const openPhone = usePhones();
/**
 * Takes the last match in the document, because pages beneath the current one may still hold a
 * button of the same name.
 */
const buttonsOf = (page: Page) => (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
/** What the friend receives, with its link; then it is sent. */
async function sendToFriend(page: Page): Promise<string> {
  const link = await page.locator('.stand-in a').getAttribute('href');
  await page.locator('.stand-in').getByText('发送', { exact: true }).tap();
  return link!;
}

it('opens the channel with the third friend, and pays for what he spends', async () => {
  const inviter = await openPhone();
  const { page, sandbox, errors } = inviter;
  const { world } = sandbox;
  const button = buttonsOf(page);
  const me = await toMine(inviter, 1); // has two friends
  await page.locator('page-mining').getByText('渠道', { exact: true }).tap();
  await page.getByText('推荐进度 2/3').waitFor();
  await button(/推荐好友助你开通全民渠道/).tap();
  await button('一键分享').tap();
  await button('微信').tap();
  const link = await sendToFriend(page);
  await button('取消').tap();

  const friend = await openPhone('', { sandbox });
  await friend.page.goto(link);
  await friend.page.getByText('注册并进入').tap();
  const phone = '18600000021';
  await signIn(friend.page, sandbox, phone);
  // The account appears in the world some time after the form was sent, so its id can't be read at
  // once.
  await expect.poll(() => world.accounts.byPhone(phone)?.id).toBeTruthy();
  const { id } = world.accounts.byPhone(phone)!;
  expect(world.family.inviterOf(id)).toBe(me.id);
  // Booked straight into the world, without a game to spend it in. These 20 QXT must show up on
  // the inviter's reward page as 1.00.
  world.wallets.change(id, TokenType.QXT, -20, {
    ...{ event: TransferEventCode.COST_CP_GAME, payload: '1', desc: '灯油礼包' },
  });

  await button('返回').tap();
  await page.getByText('我的推荐记录').tap();
  // a resident may have accepted the invitation, too, and stand above him
  const row = page.locator('.invited > .tr', { hasText: '186*****021' });
  await row.getByRole('button', { name: '游戏充值' }).tap();
  await page.getByText('灯油礼包').waitFor();
  await page.locator('page-channel-reward').getByText('1.00', { exact: true }).waitFor();
  expect(errors).toEqual([]);
});

it('puts what was confirmed into one red packet, of which a friend takes a part', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { world } = sandbox;
  const button = buttonsOf(page);
  const me = await toMine(phone);
  const packets = page.locator('page-mining').getByText('红包', { exact: true });
  await packets.tap();
  await page.getByLabel('留言').fill('灯火相伴');
  // Leaves the form and comes back on purpose: the message isn't typed again, yet the stored
  // packet must carry it.
  await button('返回').tap();
  await packets.tap();
  await button('CNY').tap();
  await button('QXT').tap();
  await page.getByLabel('总金额(拼)').fill('20');
  await page.getByLabel('红包个数').fill('5');
  await button('塞币进红包').dblclick();
  await page.getByText('红包总金额:20 QXT').waitFor();
  await button('确认').dblclick();
  await pay(page, '123456');
  await button('分享给微信好友').tap();
  const link = await sendToFriend(page);
  await page.getByText('分享发红包成功').waitFor();
  await button('确定').tap();
  // An array given to toMatchObject must agree in length, too, so a second packet from one of the
  // double taps would fail here.
  expect(world.packets.of(me.id)).toMatchObject([{ totalValue: 20, totalSize: 5, message: '灯火相伴' }]);

  const friend = await openPhone('', { sandbox });
  await friend.page.goto(link);
  await friend.page.getByLabel('手机号').fill('18600000022');
  await friend.page.getByRole('button', { name: '打开红包' }).tap();
  await friend.page.getByText('注册并进入QXORA').waitFor();
  expect(world.packets.of(me.id)[0].openedBy).toContain('18600000022');
  await button('关闭').tap();
  await button('确定').tap();
  await page.getByText(/领取 [1-3] \/ 5/).waitFor();
  expect(errors).toEqual([]);
});

it('withdraws the bonus once, after the account was verified', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { world } = sandbox;
  const button = buttonsOf(page);
  const me = await toMine(phone);
  const cny = world.wallets.balance(me.id, TokenType.CNY);
  await page.getByRole('img', { name: '福利' }).tap();
  await page.getByPlaceholder('请输入提现金额').fill('10');
  await button('确认提现').tap();
  await button('确认').dblclick();
  // The same button is tapped twice with different outcomes: the first time no code has arrived,
  // and after 20 seconds on the world's clock the second try succeeds.
  for (const outcome of ['还没有收到您的验证码', '微信验证成功']) {
    await button('我已确认验证成功').tap();
    await page.getByText(outcome).waitFor();
    await button('确定').tap();
    world.clock.pass(20_000);
  }
  await button('确认提现').dblclick();
  await button('确认').dblclick();
  await page.getByText('恭喜您，申请微信提现').waitFor();
  // Exactly 10 less than before, although both buttons were tapped twice. A second withdrawal
  // would leave 20 less.
  expect(world.wallets.balance(me.id, TokenType.CNY)).toBe(cny - 10);
  await button('关闭').tap();
  await page.getByText('等待中').waitFor();
  world.clock.pass(15_000);
  await page.getByText('等待中').waitFor({ state: 'detached' });
  expect(world.withdrawals.of(me.id)[0].state).toBe(WithdrawState.Success);
  expect(errors).toEqual([]);
});
