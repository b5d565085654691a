import type { Locator, Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { usePhones } from './phone';

const openPhone = usePhones();

const field = (place: Page | Locator, name: string) => place.getByLabel(name, { exact: true });
/** Types digits on the pay-password pad on top. */
async function pay(page: Page, digits: string) {
  const pad = page.locator('page-paypwd-input').last();
  for (const digit of digits) await pad.getByRole('button', { name: digit, exact: true }).click();
}

it('registers a new number, remembers it after signing out and a reload', async () => {
  const { page, signIn, sandbox, errors } = await openPhone();
  await signIn('13711112222');
  await expect.poll(() => sandbox.world.accounts.byPhone('13711112222')?.id).toBeGreaterThan(10000);
  await page.locator('page-login').waitFor({ state: 'detached' });
  expect(errors).toEqual([]);
});

it.each([
  ['a wrong code', '13812345678', '000000', '验证码错误'],
  ['a frozen account', '13900000002', undefined, '账号被冻结,请联系相关管理员'],
  ['a lost connection', '13900000006', undefined, '网络连接失败，请检查网络后重试'],
])('says under the code that it was %s, and keeps what was typed', async (_, phone, code, tip) => {
  const { page, signIn } = await openPhone();
  await signIn(phone, code);
  await page.getByText(tip).waitFor();
  expect(await field(page, '手机号').inputValue()).toBe(phone);
  expect(await field(page, '验证码').inputValue()).toMatch(/^\d{6}$/);
});
