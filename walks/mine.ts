import { companiesOf } from './companies';
import type { Phone } from './phone';

/** Signs one of the sandbox's players in and goes to the mining tab. */
export async function toMine(phone: Phone, player = 0) {
  const { arrived, tapBuilding } = companiesOf(phone);
  const me = phone.sandbox.world.accounts.all[player];
  await phone.signIn(me.phone);
  await phone.page.getByRole('button', { name: '任务' }).waitFor({ timeout: 60_000 });
  await arrived();
  await tapBuilding('启明星港');
  await phone.page.locator('.footer_tabs').getByText('挖矿').tap();
  await phone.page.locator('energy-box canvas').waitFor();
  return me;
}
