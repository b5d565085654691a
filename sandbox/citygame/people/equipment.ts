import { Refusal } from '../../refusal';
import { equipment } from '../goods/goods';
import { amountIn } from '../goods/warehouses';
import type { Citizen } from './people';

/** Dresses a citizen in exactly these: what he owns, one thing for each place of the body. */
export function wear(citizen: Citizen, ids: number[]) {
  const places = ids.map(id => equipment.get(id)?.part);
  const owned = ids.every(id => equipment.has(id) && amountIn(citizen.house, id) > 0);
  if (!owned) throw new Refusal(2130, '没有这件装备');
  if (new Set(places).size < places.length) throw new Refusal(2131, '同一部位只能穿戴一件装备');
  citizen.worn = ids;
}

/** Puts one thing on, in the place of what is worn there. */
export function putOn(citizen: Citizen, id: number) {
  const place = equipment.get(id)?.part;
  wear(citizen, [...citizen.worn.filter(worn => equipment.get(worn)?.part !== place), id]);
}
