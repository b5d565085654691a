import type { Page } from 'playwright-core';
import type { Sandbox } from '../sandbox/server';

/** Signs in as one of the sandbox's players, or as a new one, through the page for sign-in or registration. */
export async function signIn(page: Page, sandbox: Sandbox, phone: string, code?: string) {
  await page.getByLabel('手机号', { exact: true }).fill(phone);
  await page.getByRole('button', { name: '获取验证码' }).click();
  await page.getByText('短信验证码已发送').waitFor();
  await page.getByLabel('验证码', { exact: true }).fill(code ?? sandbox.world.accounts.lastCode(phone) ?? '');
  await page.getByRole('button', { name: /^确\s*认$/ }).click();
}

/** Types six digits on the pay-password pad, once it is there with empty boxes. */
export async function pay(page: Page, digits: string) {
  const pad = page.locator('page-paypwd-input').last();
  await pad.getByRole('img', { name: '已输入0位' }).waitFor();
  for (const digit of digits) await pad.getByRole('button', { name: digit, exact: true }).click();
}
