import { Pipe, PipeTransform } from '@angular/core';
import { textOf } from '../../core/util/numbers';

/** Cuts, never rounds: nobody is shown more than they have. */
function cut(text: string, unit = ''): string {
  const point = text.indexOf('.');
  if (text.length <= 7 || point < 0) return text;
  return (point >= 5 ? text.slice(0, point) : text.slice(0, 6)) + unit;
}

/** An amount in short: 12.345K from ten thousand on, 1.5 M from a million on; nothing while there is none. */
export function calculateQxt(amount: number | string | null | undefined): string {
  if (amount == null || amount === '') return '';
  const value = Number(amount);
  if (value >= 1_000_000) return cut(`${textOf(value / 1_000_000)} M`, 'M');
  if (value >= 10_000 && value <= 999_999) return cut(`${textOf(value / 1000)}K`, 'K');
  return cut(textOf(amount));
}

@Pipe({ name: 'calculateQxt' })
export class CalculateQxtPipe implements PipeTransform {
  transform = calculateQxt;
}
