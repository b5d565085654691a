/*
 * Checks the helpers for days, hours, periods and formats with fixed moments. Where a day in China
 * counts, moments are written in UTC, so the result doesn't hang on the machine's own zone. The
 * formatting cases build a local date instead and expect its local figures back.
 */
import { formatDate, formatDateMS, momentOf, timeMSToFormat, timeMan } from './format-date';
import { formatValidPeriods, hourInPeriod, nowInHourPeriod } from './hour-periods';
import { isToday, nextDay0MS, timeDay0MS, timeHour } from './time';

const utc = (text: string) => Date.parse(`${text}Z`);

it.each([
  // a day begins at 16:00 UTC, which is midnight in China
  ['2026-03-05T15:59:59.999', '2026-03-04T16:00', 23],
  ['2026-03-05T16:00', '2026-03-05T16:00', 0],
  ['2026-03-06T04:30', '2026-03-05T16:00', 12],
  ['1970-01-01T00:00', '1969-12-31T16:00', 8],
  ['1969-12-31T10:00', '1969-12-30T16:00', 18],
])('knows the Chinese day and hour of %s UTC', (moment, start, hour) => {
  // 1969-12-31T10:00 is 14 hours before zero; with the offset of 8 that makes -6, and a day added
  // to the negative remainder gives hour 18.
  expect(timeDay0MS(utc(moment))).toBe(utc(start));
  expect(nextDay0MS(utc(moment))).toBe(utc(start) + 86_400_000);
  expect(timeHour(utc(moment) / 1000)).toBe(hour);
});

it('tells today from tomorrow at midnight in China', () => {
  vi.useFakeTimers({ now: utc('2026-03-05T15:59:59') });
  expect(isToday(utc('2026-03-04T16:00'))).toBe(true);
  expect(isToday(utc('2026-03-05T16:00'))).toBe(false);
  expect(nowInHourPeriod(22, 6)).toBe(true);
  expect(nowInHourPeriod(0, 12, 0)).toBe(false);
  vi.useRealTimers();
});

it.each([
  [23, 22, 6, true],
  [2, 22, 6, true],
  [6, 22, 6, false],
  [12, 0, 8, false],
  [12, 5, 5, true],
])('hour %i in the period from %i to %i: %s', (hour, from, to, inside) => {
  // The end hour lies outside already, as 6 does for 22 to 6, while equal ends leave 12 inside 5
  // to 5.
  expect(hourInPeriod(hour, from, to)).toBe(inside);
});
it('compares an hour in China with a period in UTC', () => {
  // 10 o'clock at offset 8 is 2 o'clock at offset 0, inside 0 to 8; unshifted it would lie
  // outside.
  expect(hourInPeriod(10, 0, 8, 8, 0)).toBe(true);
  expect(hourInPeriod(2, 16, 20, 8, 0)).toBe(true); // 18:00 the day before
  expect(hourInPeriod(12, 22, 2, 8, 0)).toBe(false);
});
it('writes periods', () => {
  expect(formatValidPeriods([[22, 6], [8, 12]])).toBe('22:00-次日6:00, 8:00-12:00'); // prettier-ignore
});

it.each([
  ['yyyy-MM-dd hh:mm:ss:S', '2026-03-05 07:08:09:0'],
  ['yyyy.MM.dd hh:mm:ss', '2026.03.05 07:08:09'],
  ['hh:mm:ss:SSS', '07:08:09:045'],
  ['MM-dd', '03-05'],
  ['于M月', '于M月'],
])('formats a date as %s', (format, text) => {
  // Months count from 0, so 2 is March. The 45 milliseconds become 0 with one S and 045 with
  // three.
  const date = new Date(2026, 2, 5, 7, 8, 9, 45);
  expect(formatDate(date, format)).toBe(text);
  expect(timeMan(date.getTime() / 1000, format)).toBe(text);
});

it.each([
  [3_723_000, 'hh小时mm分钟ss秒', '1小时2分钟3秒'],
  [90_000_000, 'hh小时mm分', '1小时0分'],
])('writes the duration %i as %s', (ms, format, text) => {
  // 90,000,000 ms are 25 hours: whole days are left out of the hours, which leaves 1.
  expect(timeMSToFormat(ms, format)).toBe(text);
});

it.each([undefined, null, NaN])('writes "--" for the date or duration %s, as a record without it has', none => {
  const missing = none as number;
  expect([momentOf(missing), formatDateMS(missing, 'MM-dd'), timeMSToFormat(missing, 'hh小时')]).toEqual(
    Array(3).fill('--'),
  );
});
