import type { LinkedColumn } from '../../../core/data/map-files';

/** What each column offers under the choices before it, and the choice there: what was chosen, or else the first. */
export function offered(columns: LinkedColumn[], chosen: string[] = []) {
  const values: string[] = [];
  const options = columns.map((column, i) => {
    const under = i ? column.options.filter(({ parentVal }) => parentVal === values[i - 1]) : column.options;
    const value = under.some(({ value }) => value === chosen[i]) ? chosen[i] : (under[0]?.value ?? '');
    values.push(value);
    return under;
  });
  return { options, values };
}
