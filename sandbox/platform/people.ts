import type { Person } from '../../src/core/api/people';
import type { Accounts } from '../accounts/accounts';
import { residents } from '../citygame/people/residents';
import type { Vips } from './vip/vip';

/** The residents have no accounts; this is what they would show on the platform. All levels occur. */
const levels = [3, 8, 4, 2, 1, 6, 5, 7, 2, 0];
const asPerson = (index: number): Person => {
  const { id, nickName, headImg } = residents[index];
  const person = { phone: `1360000${id}`, headImg, vipLevel: levels[index % levels.length] };
  return index > 9 && index % 9 === 1 ? person : { ...person, nickName }; // some never chose a name
};
export const residentPeople = residents.map((_, index) => asPerson(index));

/** Whether somebody has an account, and so a purse; residents and the platform itself have none. */
export const isPlayer = (id: number) => id > 10_000;

/** Who somebody is today: names and pictures change. */
export function personOf({ accounts, vip }: { accounts: Accounts; vip: Vips }, id: number): Person {
  const player = accounts.all.find(player => player.id === id);
  if (!player) return residentPeople[residents.findIndex(resident => resident.id === id)] ?? { phone: '', vipLevel: 0 };
  const { phone, nickName, headImg } = player;
  return { phone, nickName, headImg, vipLevel: vip.levelOf(id) };
}
