/*
 * Finds the player's own cities and mine pits in two steps each: first the codes or ids, then the
 * records for them. When the first answer is empty, the second request is left out and the list is
 * empty.
 */
import { api } from '../../core/api';
import { areaData } from '../../core/data/area-data';
import { answerOf } from '../../core/rpc/answer-of';
import type { Place } from './terms';

export interface OwnPlace extends Place {
  code: string;
}

export async function myCities(): Promise<OwnPlace[]> {
  const { codes = [] } = await answerOf(api.area.areaCodes({ pageSize: 400, filters: [{ my: true }] }));
  if (!codes.length) return [];
  const { areas } = await answerOf(api.area.areasForCodes({ codes }));
  // An area without an id is dropped, as an item must carry one; a missing name is looked up by
  // the code.
  return (areas ?? []).flatMap(area =>
    area?.id ? [{ id: area.id, code: area.code, name: area.name || areaData.nameForCode(area.code) }] : [],
  );
}
/** One of the player's mine pits in each city. */
export async function myMinePits(): Promise<OwnPlace[]> {
  const filter = { my: true, uniqueAreaCode: true } as const;
  const { ids = [] } = await answerOf(api.area.minePitIds({ pageSize: 400, filter }));
  if (!ids.length) return [];
  const { pits } = await answerOf(api.area.minePitsForIds({ ids }));
  return (pits ?? []).map(({ id, areaCode }) => ({ id, code: areaCode, name: areaData.nameForCode(areaCode) }));
}
