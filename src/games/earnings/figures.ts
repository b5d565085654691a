import type { GameLevelConfig, MyGameRecord } from '../../core/api/game';
import type { DeepReadonly } from '../../core/data/data-item';
import { timeMSToFormat } from '../../core/util/format-date';
import { textOf, toFixed } from '../../core/util/numbers';
import { oneDayMS } from '../../core/util/time';

/** Server amounts in millionths of QXT. */
export const qxtOf = (wei: number | undefined) => (wei ?? 0) / 1e6;

export const playedTime = (ms = 0) => timeMSToFormat(ms, 'hh小时mm分');
/** A day or more, and a time that isn't said, mean no limit. */
export const remainingTime = (ms = oneDayMS) => (ms < oneDayMS ? playedTime(ms) : '无限');

type Shared = Pick<MyGameRecord, 'energyInfo' | 'GameTotalEnergy'>;
/** The player's part of all energy collected in the game today, in percent; cut, not rounded. */
export function energyShare({ energyInfo, GameTotalEnergy }: Shared): string {
  if (!energyInfo || !GameTotalEnergy) return '0';
  return `${Math.floor((energyInfo * 10_000) / GameTotalEnergy) / 100}%`;
}
/** The same part of the QXT that the game pays out today. */
export function expectedQxt({ energyInfo, GameTotalEnergy }: Shared, todayQxt: number): number {
  return energyInfo && GameTotalEnergy ? toFixed((energyInfo * todayQxt) / GameTotalEnergy, 2) : 0;
}

/** The QXT total at which a level is left for the next one; levels beyond the table are measured by its last row. */
export function levelTarget(levels: DeepReadonly<GameLevelConfig[]>, level: number): number | undefined {
  return levels.length ? qxtOf(levels[Math.min(level, levels.length) - 1].qxtWei) : undefined;
}
/** What a percentage adds to a speed, as "0.35". */
export const plus = (speed: number, percent: number) => textOf(((speed * percent) / 100).toFixed(2));

/** What the player's record of a game says, as the panel shows it. QXT amounts are in QXT. */
export const miningFigures = (
  record: DeepReadonly<MyGameRecord>,
  levels: DeepReadonly<GameLevelConfig[]>,
  todayQxt: number,
) => ({
  level: record.level || 1,
  experience: qxtOf(record.experience),
  next_qxs: levelTarget(levels, record.level || 1),
  energyMax: record.energyMax,
  today_energy: record.energyInfo ?? 0,
  energy_percent: energyShare(record),
  enshrinesSpeedM: record.enshrinesSpeedM,
  miningSpeedM: record.miningSpeedM,
  miningRemainTime: remainingTime(record.remainMineTimeMS),
  totla_income: qxtOf(record.totalIncome),
  yes_day_income: qxtOf(record.yesTotalQXT),
  expect_income: expectedQxt(record, todayQxt),
});
