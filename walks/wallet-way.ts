import type { Page } from 'playwright-core';
import { companiesOf } from './companies';
import type { Phone } from './phone';

/** An icon of the home tab leads to the wallet, as the platform's operators can set it. */
export async function toWallet(phone: Phone) {
  const { page } = phone;
  const { arrived, tapBuilding } = companiesOf(phone);
  await page.route('**/rpc/v0', async route => {
    if (!route.request().postData()?.includes('picture.imageLinks')) return route.fallback();
    const response = await route.fetch();
    const { result, ...reply } = await response.json();
    const [first, ...rest] = result.query.filter(({ groupName }: { groupName: string }) => groupName === 'newhomeIcon');
    const icon = { ...first, name: '我的钱包', linkType: 0, link: 'WalletPage' };
    await route.fulfill({ response, json: { ...reply, result: { query: [icon, ...rest] } } });
  });
  await arrived();
  await tapBuilding('启明星港');
  await page.getByRole('button', { name: '首页' }).tap();
  await page.getByRole('button', { name: '我的钱包' }).tap();
  await page.getByRole('heading', { name: '我的钱包' }).waitFor();
}
export const token = (page: Page, name: string) => page.locator('page-wallet .row', { hasText: name }).first();
