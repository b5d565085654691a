/** So little that it only keeps a progress from standing still. */
export const minNumber = 1e-14;

/** NaN for what is no number, also for a value that is missing or empty, of which `Number` makes 0. */
export const numberOf = (x: unknown): number =>
  typeof x === 'number' || (typeof x === 'string' && x.trim()) ? Number(x) : NaN;

/** The number as people write it, never as "1e-7"; "--" when there is none to show. */
export function textOf(x: number | string | null | undefined): string {
  const number = numberOf(x);
  if (!Number.isFinite(number)) return '--';
  return /e-/.test(String(x)) ? number.toFixed(20).replace(/\.?0+$/, '') : String(x);
}

/** Rounds to so many decimals. */
export const toFixed = (x: number, decimals: number): number => Number(numberOf(x).toFixed(decimals));
export const overDecimal = (x: number, decimals: number): boolean => toFixed(x, decimals) !== Number(x);
/** How many decimals a number has. */
export const decimalDigit = (x?: number | string | null): number => (x ? (textOf(x).split('.')[1]?.length ?? 0) : 0);

/** At least so many decimals; more are not cut. */
export function fillZero(x: number | string, decimals: number): string {
  const text = textOf(x);
  if (decimals < 1 || text === '--') return text;
  const [whole, fraction = ''] = text.split('.');
  return `${whole}.${fraction.padEnd(decimals, '0')}`;
}

/** Whether an input holds an amount. The text "0" counts as one, the number 0 and an empty input don't. */
export function isPositiveNumber(value: unknown, integerOnly = false): boolean {
  if (value == null || value === '' || value === 0) return false;
  const number = Number(value);
  return number >= 0 && (!integerOnly || Number.isInteger(number));
}

/**
 * The amount that a player typed: plain digits, above 0, with no more decimals than allowed. Nothing for all else, also
 * for more digits than a number holds: another amount would be sent.
 */
export function amountOf(typed: string | number | null | undefined, decimals: number): number | undefined {
  const text = String(typed ?? '').trim();
  const amount = /^\d*\.?\d*$/.test(text) ? Number(text) : NaN;
  const fraction = text.split('.')[1] ?? '';
  const digits = text.replace('.', '').replace(/^0+/, '').length;
  return amount > 0 && fraction.length <= decimals && digits <= 15 ? amount : undefined;
}

/** 1234567.8 → "1,234,567.8"; "--" when there is no number to show. */
export function numberToComputeString(x: number | null | undefined): string {
  const [whole, ...fraction] = textOf(x).split('.');
  return [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.');
}
