import { textOf } from '../../../core/util/numbers';
import { dayText, oneDayMS } from '../../../core/util/time';

/** The server counts a day at its end, so each time stands for the day before. Its lists begin with the newest. */
export const dayLabels = (times: readonly number[]): string[] =>
  times.map(time => dayText(time - oneDayMS).slice(-5)).reverse();

/** 1500 → 1.5K, 2500000 → 2.5M, 3000000000 → 3G. */
export function shortLabel(value: number): string {
  for (const [size, unit] of [[1e9, 'G'] as const, [1e6, 'M'] as const, [1e3, 'K'] as const])
    if (value >= size) return textOf(value / size) + unit;
  return textOf(value);
}

/** 1234.5 → 1,234.50: cut to two decimals, never rounded. */
export function formatNumber(text: string): string {
  if (/[^\d.]/.test(text)) return 'invalid value';
  const [whole, fraction = ''] = text.split('.');
  return `${(whole || '0').replace(/\B(?=(\d{3})+$)/g, ',')}.${`${fraction}00`.slice(0, 2)}`;
}

/** 15000 → 1.5万, 20000000 → 2千万; smaller ones with two decimals when they are long, parts of one with all they have. */
export function chineseLabel(value: number): string {
  if (value >= 1e7) return `${textOf(value / 1e7)}千万`;
  if (value >= 1e4) return `${textOf(value / 1e4)}万`;
  const text = textOf(value);
  if (text.length <= 4 || Math.abs(value) < 1) return text;
  return value < 0 ? `-${formatNumber(text.slice(1))}` : formatNumber(text);
}

/** 25000 → 25K, 30000000 → 3千万. */
export function costLabel(value: number): string {
  if (value >= 1e7) return `${textOf(value / 1e7)}千万`;
  return value >= 1000 ? `${textOf(value / 1000)}K` : textOf(value);
}
