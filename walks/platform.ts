import type { Page } from 'playwright-core';
import { companiesOf } from './companies';
import type { Phone } from './phone';

/** Goes to one of the platform's tabs, once the bar is there. */
export const toTab = (page: Page, name: string) => page.locator('.footer_tabs').getByText(name, { exact: true }).tap();

/** From the city, as soon as it has come, through its lighthouse to a tab of the platform. */
export async function toPlatform(phone: Phone, tab: string) {
  const { arrived, tapBuilding } = companiesOf(phone);
  await phone.page.getByRole('button', { name: '任务' }).waitFor({ timeout: 60_000 }); // the sign-in page has gone
  await arrived();
  await tapBuilding('启明星港');
  await toTab(phone.page, tab);
}
