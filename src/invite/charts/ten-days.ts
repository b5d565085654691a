import { DeviceData } from '../../core/data/device-data';
import type { RewardDays } from '../../core/api/invite-rewards';
import { dayText, oneDayMS } from '../../core/util/time';
import { dayTotal } from '../levels';

export const DAYS = 10;

/** The server's days come newest first and may be fewer; charts run from old to new, and today always stands last. */
export function tenDays(logs: RewardDays, levels: number, nowMS = DeviceData.inst.timeOfServerMS()) {
  const days = Array.from({ length: DAYS }, (_, ago) => logs[ago] ?? {}).reverse();
  return {
    dates: days.map((_, index) => dayText(nowMS - (DAYS - 1 - index) * oneDayMS).slice(5)),
    totals: days.map(dayTotal),
    levels: Array.from({ length: levels }, (_, index) => days.map(day => day[index + 1] ?? 0)),
  };
}
