import type { VipConfigRecord } from '../../core/api/vip-system';
import { VIPData } from '../../core/data/vip-data';
import { TokenType } from '../../core/enums/token-type';
import { decimal, safeMul, safeSub } from '../../core/util/decimals';
import { textOf } from '../../core/util/numbers';

export interface VipRebateRuleRow {
  title?: string;
  upPrice: string;
  ticker: string;
  /** Nothing ("-") comes back of a level without days of payback. */
  reward: string;
  days: string;
  income: string;
}

/** What comes back of each level's price, which is what it costs more than the level below. */
export function rebateRules(levels: VipConfigRecord[]): VipRebateRuleRow[] {
  let below = 0;
  return levels
    .filter(({ level }) => level > 0)
    .sort((a, b) => a.level - b.level)
    .map(({ level, value, type, rebateRatio, rebateDays: days }) => {
      const upPrice = safeSub(value, below);
      below = value;
      const row = { title: VIPData.inst.nameForLevel(level), upPrice: textOf(upPrice), ticker: TokenType[type] };
      if (!days) return { ...row, reward: '-', days: '-', income: '-' };
      const reward = decimal(upPrice).times(rebateRatio).div(10_000).div(days).integerValue(3).toNumber();
      return { ...row, reward: textOf(reward), days: textOf(days), income: textOf(safeMul(reward, days)) };
    });
}
