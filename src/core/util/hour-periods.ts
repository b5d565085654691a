import { timeHour, timeUnix } from './time';

/** From an hour to an hour of the day, the end not included; across midnight when it ends before it starts. */
export type HourPeriod = [from: number, to: number];

/** Equal bounds mean the whole day. The hour and the period may be given at different offsets from UTC. */
export function hourInPeriod(hour: number, from: number, to: number, hourOffset = 8, periodOffset = 8): boolean {
  const x = (((hour - hourOffset + periodOffset) % 24) + 24) % 24;
  return from < to ? from <= x && x < to : x >= from || x < to;
}
export const hourInPeriods = (hour: number, periods: HourPeriod[], hourOffset = 8, periodOffset = 8): boolean =>
  periods.some(([from, to]) => hourInPeriod(hour, from, to, hourOffset, periodOffset));
export const nowInHourPeriod = (from: number, to: number, offset = 8): boolean =>
  nowInHourPeriods([[from, to]], offset);
export const nowInHourPeriods = (periods: HourPeriod[], offset = 8): boolean =>
  hourInPeriods(timeHour(timeUnix(), offset), periods, offset, offset);

/** "22:00-次日6:00, 8:00-12:00" */
export function formatValidPeriods(periods: HourPeriod[], toOffset = 8, fromOffset = 8): string {
  const shift = (hour: number) => hour + toOffset - fromOffset;
  return periods.map(([from, to]) => `${shift(from)}:00-${from > to ? '次日' : ''}${shift(to)}:00`).join(', ');
}
