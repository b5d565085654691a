import type { GameLevelConfig, MyGameRecord } from '../../core/api/game';
import type { DeepReadonly } from '../../core/data/data-item';
import { levelPrice } from '../../core/data/level-price';

/** The next level of a game: what it brings, and its price in QXS. */
export interface Upgrade {
  level_now: number;
  level_next: number;
  enshring_speed: number;
  mining_speed: number;
  energy_max: number;
  cost: number;
}

/** Beyond the table the last row serves; nothing without a table or a price. */
export function upgradeOf(
  record: Pick<MyGameRecord, 'level' | 'experience'>,
  levels: DeepReadonly<GameLevelConfig[]>,
): Upgrade | undefined {
  const level_now = record.level || 1;
  const last = levels.at(-1);
  const [now, next] = level_now < levels.length ? levels.slice(level_now - 1) : [last, last];
  const cost = now && levelPrice(now, record.experience);
  if (!next || cost === undefined || Number.isNaN(cost)) return undefined;
  return {
    level_now,
    level_next: level_now + 1,
    enshring_speed: next.enshrinesSpeedM,
    mining_speed: next.miningSpeedM,
    energy_max: next.energyMax,
    cost,
  };
}
