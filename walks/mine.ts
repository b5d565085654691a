import type { Phone } from './phone';
import { toPlatform } from './platform';

/** Signs one of the sandbox's players in and goes to the mining tab. */
export async function toMine(phone: Phone, player = 0) {
  const me = phone.sandbox.world.accounts.all[player];
  await phone.signIn(me.phone);
  await toPlatform(phone, '挖矿');
  await phone.page.locator('energy-box canvas').waitFor();
  return me;
}
