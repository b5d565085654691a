import type { WheelOption } from './wheel.component';

/** The choices that the columns allow: the last one where a choice is too high for them, and the first where none is. */
export function fitted(options: WheelOption[][], chosen: string[]) {
  const values = options.map((column, i) => {
    if (column.some(({ value }) => value === chosen[i])) return chosen[i];
    return column.at(chosen[i] ? -1 : 0)?.value ?? '';
  });
  return { options, values };
}
