import type { InviterRewardLevelMap } from '../core/api/invite-rewards';
import { decimal, safeAdd } from '../core/util/decimals';

/** A friend's distance in words. */
export const levelNumeral = (level: number): string => ' 一二三四五六七八'[level]?.trim() ?? '';
/** Each distance has the colour of the VIP level that unlocks it. */
export const levelColours = ['#7f95b4', '#c07d00', '#067a80', '#454da8', '#1c6410', '#ad3f04', '#8a4fe0', '#ae0613'];

export interface LevelRow {
  level: number;
  /** Nothing: a higher VIP level unlocks it. */
  value?: number;
}
/** How many distances pay the player, of how many. */
export interface OpenLevels {
  open: number;
  all: number;
}
const levelsOf = (day: InviterRewardLevelMap) => Object.keys(day).map(Number);

/** A day's rewards, a row for each distance that pays; with `tease` also for the next one that would. */
export function levelRows(day: InviterRewardLevelMap, { open, all }: OpenLevels, tease = false): LevelRow[] {
  const levels = new Set(levelsOf(day).filter(level => day[level] != null));
  for (let level = 1; level <= open; level++) levels.add(level);
  const rows: LevelRow[] = [...levels].map(level => ({
    level,
    value: decimal(day[level] ?? 0)
      .decimalPlaces(4)
      .toNumber(),
  }));
  if (tease && open < all && !levels.has(open + 1)) rows.push({ level: open + 1 });
  return rows.sort((a, b) => a.level - b.level);
}
export const dayTotal = (day: InviterRewardLevelMap): number =>
  levelsOf(day).reduce((sum, level) => safeAdd(sum, day[level] ?? 0), 0);
export const rowsTotal = (rows: LevelRow[]): number => rows.reduce((sum, { value = 0 }) => safeAdd(sum, value), 0);
