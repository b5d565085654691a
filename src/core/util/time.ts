export const oneMinMS = 60_000;
export const oneHourMS = 3_600_000;
export const oneDayMS = 86_400_000;

/** Milliseconds of a moment (a count or a date text); of now when none is given. */
export const timeUnixMS = (moment?: number | string): number =>
  moment === undefined ? Date.now() : new Date(moment).getTime();
export const timeUnix = (moment?: number | string): number => Math.floor(timeUnixMS(moment) / 1000);

// A day runs from midnight to midnight at a fixed offset from UTC in hours: China's, whatever the phone is set to.

const sinceDay0 = (ms: number, offset: number) => {
  const local = (ms + offset * oneHourMS) % oneDayMS;
  return local < 0 ? local + oneDayMS : local; // moments before 1970 belong to the day they lie in, too
};
export const timeDay0MS = (ms: number, offset = 8): number => ms - sinceDay0(ms, offset);
export const timeDay0S = (s: number, offset = 8): number => timeDay0MS(s * 1000, offset) / 1000;
export const nextDay0MS = (ms: number, offset = 8): number => timeDay0MS(ms, offset) + oneDayMS;
export const nextDay0S = (s: number, offset = 8): number => nextDay0MS(s * 1000, offset) / 1000;
export const isToday = (ms: number, offset = 8): boolean => timeDay0MS(ms, offset) === timeDay0MS(Date.now(), offset);
/** A moment's day, as "2026-03-05". */
export function dayText(ms: number, offset = 8): string {
  const date = new Date(ms + offset * oneHourMS);
  return Number.isNaN(date.getTime()) ? '--' : date.toISOString().slice(0, 10);
}
/** The hour of the day, 0 to 23, of a moment in seconds. */
export const timeHour = (s: number, offset = 8): number => Math.floor((s - timeDay0S(s, offset)) / 3600);
