// Days are texts like "2026-07-03": as texts they also stand in the order of time.

export interface DayRange {
  min: string;
  max: string;
}
const two = (n: number) => String(n).padStart(2, '0');
const upTo = (last: number) => Array.from({ length: last }, (_, i) => two(i + 1));
const lastOf = (year: number, month: number) => new Date(Date.UTC(year, month, 0)).getUTCDate();

/** The day nearest to what was chosen that exists and lies in the range. */
export function dayWithin([year, month, day]: string[], { min, max }: DayRange): string {
  const chosen = `${year}-${month}-${two(Math.min(Number(day), lastOf(Number(year), Number(month))))}`;
  if (chosen < min) return min;
  return chosen > max ? max : chosen;
}

/** Years of the range, months of the day's year, days of its month. */
export function columnsOf(day: string, { min, max }: DayRange): string[][] {
  const within = (texts: string[]) =>
    texts.filter(text => text >= min.slice(0, text.length) && text <= max.slice(0, text.length));
  const [year, month] = day.split('-');
  const first = Number(min.slice(0, 4));
  const years = Array.from({ length: Number(max.slice(0, 4)) - first + 1 }, (_, i) => String(first + i));
  const months = within(upTo(12).map(m => `${year}-${m}`));
  const days = within(upTo(lastOf(Number(year), Number(month))).map(d => `${year}-${month}-${d}`));
  return [years, months.map(text => text.slice(5)), days.map(text => text.slice(8))];
}

const units = ['年', '月', '日'];
/** What a player may turn to, and the day that he is at. */
export function dayWheels(chosen: string[], range: DayRange) {
  const day = dayWithin(chosen, range);
  const options = columnsOf(day, range).map((column, i) =>
    column.map(value => ({ value, text: Number(value) + units[i] })),
  );
  return { options, values: day.split('-') };
}
