/*
 * Pins down how logs become chart lines and which log counts as yesterday's, with logs given
 * newest first.
 */
import type { GuildLog } from '../../core/api/guild';
import { linesOf, yesterdayOf } from './figures';

const log = (time: string, dayGameCostValue: number) =>
  ({ createTimeMS: new Date(`${time}+08:00`).getTime(), dayGameCostValue, dayPlatformCostValue: 1 }) as GuildLog;

it('draws each log under the day before it was written, the oldest first', () => {
  const logs = [log('2026-01-02T00:00', 7), log('2026-01-01T00:00', 5)];
  expect(linesOf(logs)).toMatchObject({ dates: ['12-31', '01-01'], series: [{}, { data: [5, 7] }] });
  // `linesOf` must reverse a copy: in place, 5 would now stand first and `yesterdayOf` would take
  // the oldest log.
  expect(logs[0].dayGameCostValue).toBe(7);
});

it('takes only a log of today for yesterday', () => {
  const logs = [log('2026-01-02T00:30', 7), log('2026-01-01T00:30', 5)];
  expect(yesterdayOf(logs, new Date('2026-01-02T23:00+08:00').getTime())).toBe(logs[0]);
  // Ten minutes into 3 January the newest log is still of the 2nd, so yesterday is unknown.
  expect(yesterdayOf(logs, new Date('2026-01-03T00:10+08:00').getTime())).toBeUndefined();
  expect(yesterdayOf([], Date.now())).toEqual({});
});
