import type { Page } from 'playwright-core';
import type { Phone } from './phone';
import { toPlatform } from './platform';

/** From the city to the platform, and there through the player's own tab. */
export async function toWallet(phone: Phone) {
  const { page } = phone;
  await toPlatform(phone, '个人');
  await page.getByRole('button', { name: '我的钱包' }).tap();
  await page.getByRole('heading', { name: '我的钱包' }).waitFor();
}
export const token = (page: Page, name: string) => page.locator('page-wallet .row', { hasText: name }).first();
