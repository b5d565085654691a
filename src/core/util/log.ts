import { formatDate } from './format-date';

export const log = (...values: unknown[]): void =>
  console.log(formatDate(new Date(), 'hh:mm:ss:SSS'), 'help.log:', ...values);
/** A line that stands out while something is being looked into. */
export const slog = (...values: unknown[]): void =>
  console.log(`%c控制台调试-${formatDate(new Date(), 'hh:mm:ss')}\n`, 'color: purple', ...values);
