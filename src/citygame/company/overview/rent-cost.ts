import { safeMul } from '../../../core/util/decimals';
import { numberOf } from '../../../core/util/numbers';
import type { CostRow } from '../../data';

/** Whole days from 1 on; nothing while the field holds none. */
export function daysOf(typed: unknown): number | undefined {
  const days = numberOf(typed);
  return days > 0 ? Math.max(1, Math.floor(days)) : undefined;
}

/** What so many days cost, from the rows of one day. */
export const rentFor = (oneDay: CostRow[], days: number): CostRow[] =>
  oneDay.map(row => ({ ...row, cost: safeMul(row.cost, days) }));
