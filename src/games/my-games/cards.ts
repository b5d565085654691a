import type { GameActivateData, GameRecord, MyGameRecord } from '../../core/api/game';
import type { DeepReadonly } from '../../core/data/data-item';
import { pictureData } from '../../core/media/picture-data';
import { expectedQxt, playedTime, qxtOf, remainingTime } from '../earnings/figures';

/** A game of the collection, as its card shows it. */
export interface MyGameCard extends Progress {
  id: number;
  name: string;
  iconImg: string;
  /** QXT that the game pays out today. */
  todayTokenNum: number;
  /** Where it runs, and under which names Android has it. */
  android: boolean;
  ios: boolean;
  packageNames: readonly string[];
}
interface Progress {
  level: number;
  minedTime: string;
  miningRemainTime: string;
  /** What today's energy will bring. */
  totalEarn: number;
  /** QXT that the player has earned there so far. */
  totalIncome: number;
}

/** What changes while the player plays, and at midnight. */
export const progressOf = (record: DeepReadonly<MyGameRecord> | null, todayTokenNum: number): Progress => ({
  level: record?.level || 1,
  minedTime: playedTime(record?.gameRuntimeMS),
  miningRemainTime: remainingTime(record?.remainMineTimeMS),
  totalEarn: record ? expectedQxt(record, todayTokenNum) : 0,
  totalIncome: qxtOf(record?.totalIncome),
});

/** A game that has left the catalogue keeps its card: only there its slot can be given up. */
export function gameCard(
  id: number,
  record: DeepReadonly<MyGameRecord> | null,
  game?: DeepReadonly<GameRecord> | null,
  activate?: DeepReadonly<GameActivateData> | null,
): MyGameCard {
  const todayTokenNum = qxtOf(game?.qxtWei);
  return {
    id,
    name: game?.name ?? '--',
    iconImg: pictureData.getPicture(game?.introduceImg),
    todayTokenNum,
    ...progressOf(record, todayTokenNum),
    android: !!game?.android,
    ios: !!game?.ios,
    packageNames: activate?.packageNames ?? [],
  };
}

/** A free slot, or the next one to buy. */
export interface SlotCard {
  slotId: number;
  isLock: boolean;
}
export function slotCards(free: number, slots: number, canBuyNext: boolean): SlotCard[] {
  const cards = Array.from({ length: Math.max(0, free) }, (_, i) => ({ slotId: slots - free + i + 1, isLock: false }));
  return canBuyNext ? [...cards, { slotId: slots + 1, isLock: true }] : cards;
}
