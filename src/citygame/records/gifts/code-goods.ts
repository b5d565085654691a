import type { ResNum } from '../../../core/api/city-game-resource';
import { CityGameData, type ResourceRow, cityGameMethod } from '../../data';

/** "金币*888，伴手礼盒*1" as goods, out of those that the player holds; `rest` is what isn't one of them, in words. */
export function goodsIn(text: string, held: Pick<ResourceRow, 'resId' | 'resName'>[]) {
  const goods: ResNum[] = [];
  const rest: string[] = [];
  for (const part of text.split(/[，,、；;]/)) {
    const [name, num] = part.split('*').map(piece => piece.trim());
    const id = held.find(({ resName }) => resName === name)?.resId;
    if (id && Number(num) > 0) goods.push({ id, num: Number(num) });
    else rest.push(part.trim());
  }
  return { goods, rest: rest.filter(Boolean).join('，') };
}

/** A server only says in words what a code was good for; by now it lies in the player's warehouse. */
export async function goodsOfCode(text: string) {
  const held = (await CityGameData.inst.PlayerResources.getData())?.resources ?? [];
  return goodsIn(text, await cityGameMethod.matchResUsual(held.map(({ resId, num }) => ({ id: resId, num }))));
}
