/*
 * Goes through the purchase of QXS twice by way of a pay page: first coming back unpaid, then with
 * success. The orders and the balance in the sandbox show what the server made of it, the wallet
 * shows what the player sees.
 */
import { expect, it } from 'vitest';
import { TokenType } from '../src/core/enums';
import { companiesOf } from './companies';
import { usePhones } from './phone';
import { toWallet, token } from './wallet-way';

const openPhone = usePhones();

it('buys QXS on a pay page once; whoever comes back hears that they are there, or says that he hasn’t paid', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { button, ok } = companiesOf(phone);
  const { accounts, wallets, moneyOrders } = sandbox.world;
  const [me] = accounts.all;
  await signIn(me.phone);
  await toWallet(phone);
  const before = wallets.balance(me.id, TokenType.QXS);
  await token(page, 'QXS').tap();
  await button('充值').tap();
  await button('其他数额').tap();
  await page.getByLabel('其他数额').fill('');
  // Typed key by key, as a player would, into the emptied field. 100 QXS cost 1.00, so 5001 make
  // 50.01; the .50 adds nothing to the price.
  await page.getByLabel('其他数额').pressSequentially('5001.50');
  await page.locator('.purse', { hasText: '立即充值' }).getByText('50.01').waitFor(); // for which nobody pays
  await button('立即充值').tap();
  await page.getByRole('link', { name: '返回商户' }).tap();
  // The way out for somebody who returns without paying: it leads back to the choice of amounts.
  await button('没有支付，重新下单').tap();
  await page.getByText('1000 QXS').tap();
  await page.locator('.purse', { hasText: '立即充值' }).getByText('10.00').waitFor();
  await button('立即充值').dblclick();
  await page.getByRole('link', { name: '返回商户' }).tap();
  await page.getByText('恭喜您,1000 QXS充值成功!').waitFor();
  expect(wallets.balance(me.id, TokenType.QXS)).toBe(before + 1000);
  // The unpaid order and the paid one. A third would mean that the double click had ordered twice.
  expect(moneyOrders.states.size).toBe(2);
  await ok();
  await button('返回').last().tap();
  // The wallet must show the new balance by itself, written with commas between the thousands.
  await token(page, 'QXS')
    .getByText((before + 1000).toLocaleString('en'))
    .waitFor();
  await button('返回').last().tap();
  await page.locator('page-contact').getByText('我的钱包').waitFor();
  expect(errors).toEqual([]);
});
