import type { WheelOption } from './wheel.component';

/** The choices that the columns allow: the last one where a choice is too high for them, and the first where none is. */
export const fitted = (columns: WheelOption[][], chosen: string[]): string[] =>
  columns.map((options, i) => {
    if (options.some(({ value }) => value === chosen[i])) return chosen[i];
    return options.at(chosen[i] ? -1 : 0)?.value ?? '';
  });
