/*
 * Follows a stopped company from the overview through the payment of its rent and back, where the
 * sign of standstill has to be gone.
 */
import { expect, it } from 'vitest';
import { companiesOf } from './companies';
import { usePhones } from './phone';

const openPhone = usePhones();

it('enters a stopped company from the overview, pays its rent there, and finds it open on the way back', async () => {
  const phone = await openPhone();
  const { page, signIn, errors } = phone;
  const { arrived, button, ok } = companiesOf(phone);
  await signIn('13812345678');
  await arrived();
  await button('公司管理').tap();
  await button('企业总览').tap();
  const bakery = page.getByRole('article').filter({ hasText: '知意食品' });
  await bakery.getByText('已停业').waitFor();
  expect(await page.getByRole('article').filter({ hasText: '银行' }).count()).toBe(0);
  await bakery.getByRole('button', { name: '进入' }).tap();
  await page.getByText('公司运营已到期').waitFor();
  await ok();
  await button('支出').tap();
  await page.getByRole('button', { name: '确认支付' }).tap();
  await page.getByText('公司增加运营1天成功').waitFor();
  await ok();
  await button('返回').tap();
  // The locator is looked up anew while waiting, so this lasts until the overview itself shows the
  // change, without a reload.
  await bakery.getByText('已停业').waitFor({ state: 'detached' });
  expect(errors).toEqual([]);
});
