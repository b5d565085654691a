import { safeSub } from '../../../core/util/decimals';
import { numberOf } from '../../../core/util/numbers';
import type { Works } from './rows';

/** Productive power as the manager types it for a line. */
export type Power = number | null;

/** What is left for another line when those that are off get what was typed for them. */
export const freePower = (unused: number, typed: Power[]): number =>
  typed.reduce<number>((rest, power) => safeSub(rest, Math.max(0, Math.trunc(numberOf(power)) || 0)), unused);

/** Why a line can't be switched on; nothing: it can. `rest` is what is left once it has its power. */
export function whyNotStart({ isPvp, productPower }: Works, power: number, rest: number): string | undefined {
  if (productPower <= 0) return '公司没有任何生产力，请招募员工维持公司运行';
  if (!isPvp) return undefined;
  if (!(Number.isInteger(power) && power > 0)) return '请设置正整数的生产力';
  return rest < 0 ? '生产力不足或未设置生产力！' : undefined;
}
