import type { VipConfigRecord } from '../../core/api/vip-system';
import type { DeepReadonly } from '../../core/data/data-item';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { Failure } from '../../core/rpc/failure';
import { safeSub } from '../../core/util/decimals';

export type Levels = DeepReadonly<VipConfigRecord[]>;
/** What a level costs a player who has another one already: `price` of `full`, in `type`. */
export interface LevelPrice {
  price: number;
  full: number;
  type: TokenType;
}

const find = (levels: Levels, level: number) => levels.find(record => record.level === level);

/** Levels that are paid in different tokens differ by what they are worth in yuan. */
export async function priceOf(levels: Levels, from: number, to: number): Promise<LevelPrice> {
  const [current, target] = [find(levels, from), find(levels, to)];
  if (!current || !target) throw new Failure('这个等级还没有价格');
  const { type, value: full } = target;
  const value = safeSub(target.originCNY, current.originCNY);
  const price =
    type === current.type
      ? safeSub(full, current.value)
      : await TokenData.inst.exchangeRateValue({ value, typeA: TokenType.CNY, typeB: type, digit: 0 });
  if (Number.isNaN(price)) throw new Failure('这个等级还没有价格');
  return { price, full, type };
}

/** The level to offer first: the highest one whose whole price the player holds, and at least the next one. */
export function suggestedLevel(levels: Levels, current: number, balanceOf: (type: TokenType) => number): number {
  const next = current + 1;
  if (next > (levels.at(-1)?.level ?? 0)) return current;
  return levels.reduce(
    (best, { level, value, type }) => (level > best && balanceOf(type) >= value ? level : best),
    next,
  );
}
