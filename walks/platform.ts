import type { Page } from 'playwright-core';
import { companiesOf } from './companies';
import type { Phone } from './phone';

/** Goes to one of the platform's tabs, once the bar is there. */
export const toTab = (page: Page, name: string) => page.locator('.footer_tabs').getByText(name, { exact: true }).tap();

/** From the city, as soon as it has come, through its lighthouse to a tab of the platform. */
export async function toPlatform(phone: Phone, tab: string) {
  const { arrived, tapBuilding } = companiesOf(phone);
  await phone.page.getByRole('button', { name: '任务' }).waitFor(); // the sign-in page has gone
  await arrived();
  await tapBuilding('启明星港');
  await toTab(phone.page, tab);
}

/** To the tabs without a sign-in. For an unknown WeChat account the registration is the first page, and its way back leads there. */
export async function guestToTabs(phone: Phone) {
  const { page } = phone;
  await page.getByRole('heading', { name: '登录' }).waitFor();
  await page.evaluate(() => sessionStorage.setItem('wechatTrip', 'ours')); // it comes back from a trip of its own
  await page.goto(`${new URL(page.url()).origin}/?trip=ours&code=new&state=${btoa('{}')}`);
  await page.getByRole('button', { name: '返回' }).click();
  return phone;
}
