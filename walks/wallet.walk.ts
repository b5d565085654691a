/*
 * Two walks tap through the wallet in a browser and hold the page against the balances of the
 * sandbox's world, which the test reads directly. Each notes the balances before any tokens move,
 * so what it expects later is a difference and no fixed sum. Both also double-tap the confirming
 * button, and the sums come out right only if a single order went through.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { TokenType } from '../src/core/enums';
import { companiesOf } from './companies';
import { usePhones } from './phone';
import { pay } from './sign-in';
import { toWallet, token } from './wallet-way';

const openPhone = usePhones();
const { QXT, QXS } = TokenType;

/**
 * Must match the page's own way of writing amounts, as its text is searched for the result: 1234.5
 * becomes 1,234.5.
 */
const shown = (amount: number) => amount.toLocaleString('en', { maximumFractionDigits: 6 });
/** Nothing lies over its lower edge. */
const isInSight = (field: Element) => {
  // Runs inside the page, so it can use nothing from this module. A point outside the viewport
  // yields null, so a field scrolled out of view fails as well.
  const { left, bottom } = field.getBoundingClientRect();
  return document.elementFromPoint(left + 9, bottom - 3) === field;
};
const entry = (page: Page, text: string) => page.locator('wallet-ledger .row', { hasText: text });

it('redeems a gift code once, and finds its tokens in the wallet and among what came in', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { button } = companiesOf(phone);
  const [me] = sandbox.world.accounts.all;
  await signIn(me.phone);
  await toWallet(phone);
  const before = sandbox.world.wallets.balance(me.id, QXT);
  await token(page, 'QXT').getByText(shown(before)).waitFor();
  await button('礼包兑换').tap();
  await button('确认兑换').tap();
  await page.getByText('兑换码不能为空!').waitFor();
  await button('关闭').last().tap();
  await page.getByLabel('兑换码').fill('xinghuo2026');
  await button('确认兑换').dblclick();
  await page.getByText('QXT*500').waitFor();
  await button('关闭').last().tap();
  await token(page, 'QXT')
    .getByText(shown(before + 500))
    .waitFor();

  await token(page, 'QXT').tap();
  // Seeing a spending row first proves that the filter removes it later. The count below does not
  // wait, hence the income row is awaited before it.
  await entry(page, '游戏内消费').first().waitFor();
  await button('筛选').tap();
  await button('收入').tap();
  await entry(page, 'XINGHUO2026').getByText('+500').waitFor();
  expect(await entry(page, '游戏内消费').count()).toBe(0);
  expect(errors).toEqual([]);
});

it('sends tokens to a friend once, whatever the fingers do; both ledgers have it', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { button, ok } = companiesOf(phone);
  const { accounts, wallets } = sandbox.world;
  const [me, friend] = accounts.all;
  const before = [me, friend].map(({ id }) => wallets.balance(id, QXS));
  await signIn(me.phone);
  await toWallet(phone);
  await token(page, 'QXS').tap();
  await button('转 账').tap();
  const { width, height } = page.viewportSize()!;
  await page.setViewportSize({ width: 360, height: 330 }); // a small phone with its keyboard
  await page.getByLabel('转账金额').focus();
  await expect.poll(() => page.getByLabel('转账金额').evaluate(isInSight)).toBe(true);
  await page.setViewportSize({ width, height });
  await page.getByLabel('转账金额').fill('200');
  // A slip of the finger: the name belongs to the number that stands there.
  await page.getByLabel('转账到').fill(accounts.all[3].phone);
  await page.getByLabel('转账到').fill(friend.phone);
  const order = page.locator('.purse', { hasText: '确认转账' });
  await order.getByText(friend.nickName).waitFor();
  await order.getByText('手续费:2').waitFor();
  await order.locator('.yes').waitFor(); // once his balance is known, too
  await button('确认转账').dblclick();
  await pay(page, me.payPassword!);
  await page.getByText('转账成功', { exact: true }).waitFor();
  await ok();
  await page.locator('transfer-log .row', { hasText: friend.phone }).first().getByText('200 QXS').waitFor();
  // The sender bears the fee: 200 + 2 leave him, 200 arrive. A second transfer would make it 404
  // and 400.
  expect([me, friend].map(({ id }) => wallets.balance(id, QXS))).toEqual([before[0] - 202, before[1] + 200]);

  await button('返回').last().tap();
  await entry(page, '转账').getByText('-200').waitFor();
  // Without the exact match, -2 would also be found in amounts such as -20 or -200.
  await entry(page, '转账手续费').getByText('-2', { exact: true }).waitFor();
  await button('返回').last().tap();
  await token(page, 'QXS')
    .getByText(shown(before[0] - 202))
    .waitFor();

  // The same sandbox is passed on, so the friend's phone sees the world in which the transfer took
  // place.
  const other = await openPhone('', { sandbox });
  await other.signIn(friend.phone);
  await toWallet(other);
  await token(other.page, 'QXS').tap();
  await entry(other.page, me.nickName).getByText('+200').waitFor();
  expect([...errors, ...other.errors]).toEqual([]);
});
