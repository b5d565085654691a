import type { ResNum } from '../../../core/api/city-game-resource';
import { CityGameData, type ResourceRow, cityGameMethod } from '../../data';

/** "金币*888，伴手礼盒*1" as goods, out of those that the player holds; nothing unless all of them are known. */
export function goodsIn(text: string, held: Pick<ResourceRow, 'resId' | 'resName'>[]): ResNum[] {
  const goods = text.split(/[，,、；;]/).flatMap(part => {
    const [name, num] = part.split('*').map(piece => piece.trim());
    const id = held.find(({ resName }) => resName === name)?.resId;
    return id && Number(num) > 0 ? [{ id, num: Number(num) }] : [undefined];
  });
  return goods.every(good => good) ? (goods as ResNum[]) : [];
}

/** A server only says in words what a code was good for; by now it lies in the player's warehouse. */
export async function goodsOfCode(text: string): Promise<ResNum[]> {
  const held = (await CityGameData.inst.PlayerResources.getData())?.resources ?? [];
  return goodsIn(text, await cityGameMethod.matchResUsual(held.map(({ resId, num }) => ({ id: resId, num }))));
}
