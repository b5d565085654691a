import { decimal } from '../../core/util/decimals';
import { textOf } from '../../core/util/numbers';
import type { ResourceRow } from './resources';
import { getResourcesAndConifgs } from './warehouse';

/** One line of a cost, with the amount that is there to pay it. */
export interface CostRow {
  id: number;
  resId: number;
  resName: string;
  name: string;
  /** Amount needed. */
  cost: number;
  /** Amount owned. */
  my: number;
  icon: string;
  grade: number;
  desc?: string;
  canPvpSell?: boolean;
}

/**
 * Sets what is owned beside a cost: in the given rows of that company, or else in the company's warehouse or, without
 * one, in the player's.
 */
export async function assemblyCostRes(
  costs: ResourceRow[],
  playerCompanyId?: number,
  owned?: ResourceRow[],
): Promise<CostRow[]> {
  const stock = playerCompanyId && owned ? owned : (await getResourcesAndConifgs(playerCompanyId)).res;
  return costs.map(({ resId, resName, remainNum, icon, grade, desc, canPvpSell }) => ({
    id: resId,
    resId,
    resName,
    name: resName,
    cost: remainNum,
    my: stock.find(row => row.resId === resId)?.remainNum ?? 0,
    icon,
    grade,
    desc,
    canPvpSell,
  }));
}

/** "300 金币、20 木材": what the player agrees to pay. */
export const costText = (rows: readonly CostRow[] = []): string =>
  rows.map(({ name, cost }) => `${textOf(cost)} ${name}`).join('、');

export const costResEnough = (rows: readonly CostRow[]): boolean => rows.every(({ my, cost }) => my >= cost);

type Amount = Pick<ResourceRow, 'resId' | 'remainNum'>;
/** How many runs of a recipe the stock allows; 0 for a recipe that needs nothing. */
export function canProducetTime(stock?: Amount[], recipe?: Amount[]): number {
  const runs = (recipe ?? [])
    .filter(({ remainNum }) => remainNum > 0)
    .map(({ resId, remainNum }) => {
      const held = stock?.find(row => row.resId === resId)?.remainNum ?? 0;
      return decimal(held).idiv(remainNum).toNumber();
    });
  return runs.length ? Math.max(0, Math.min(...runs)) : 0;
}

/** Whole seconds that a job takes a worker: less with more strength and intelligence, but never below the least. */
export function computedCostTime(
  settings: { baseTimeS: number; baseStrength: number; baseIntell: number; minTimeS: number },
  worker: { strength: number; intell: number },
): number {
  const { baseTimeS, baseStrength, baseIntell, minTimeS } = settings;
  const time = baseTimeS * (baseStrength / worker.strength) * (baseIntell / worker.intell);
  return Math.round(Math.max(time, minTimeS));
}
