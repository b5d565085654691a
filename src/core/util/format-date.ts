import { oneDayMS, oneHourMS, oneMinMS } from './time';

const digits = (value: number, length = 2) => String(value).padStart(length, '0');

/** Fills in yyyy, MM, dd, hh, mm, ss, SSS and S (tenths), each once, by the phone's own clock and time zone; "--" for no date. */
export function formatDate(date: Date, format: string): string {
  if (Number.isNaN(date.getTime())) return '--';
  const ms = digits(date.getMilliseconds(), 3);
  return format
    .replace('yyyy', digits(date.getFullYear(), 4))
    .replace('MM', digits(date.getMonth() + 1))
    .replace('dd', digits(date.getDate()))
    .replace('hh', digits(date.getHours()))
    .replace('mm', digits(date.getMinutes()))
    .replace('ss', digits(date.getSeconds()))
    .replace('SSS', ms)
    .replace('S', ms[0]);
}
export const formatDateMS = (ms: number | null | undefined, format: string): string =>
  formatDate(new Date(ms ?? NaN), format);
/** The moment of a record, in seconds; "--" where the record has none. */
export const momentOf = (s: number | null | undefined, format = 'yyyy-MM-dd hh:mm:ss'): string =>
  formatDateMS(s == null ? s : s * 1000, format);
/** The same, but now where there is none: not for records, which would claim to be of this moment. */
export const timeMan = (s?: number | null, format = 'yyyy-MM-dd hh:mm:ss'): string =>
  formatDateMS(s == null ? Date.now() : s * 1000, format);
export const timeFormatToDay = (s?: number | null): string => timeMan(s, 'yyyy-MM-dd');

/** A duration in hours (hh), minutes (mm) and seconds (ss), without leading zeros; whole days are dropped. */
export const timeMSToFormat = (ms: number, format: string): string =>
  Number.isFinite(ms)
    ? format
        .replace('hh', String(Math.floor((ms % oneDayMS) / oneHourMS)))
        .replace('mm', String(Math.floor((ms % oneHourMS) / oneMinMS)))
        .replace('ss', String(Math.floor((ms % oneMinMS) / 1000)))
    : '--';
