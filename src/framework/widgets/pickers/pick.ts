import type { LinkedColumn } from '../../../core/data/map-files';
import { mood } from '../../on-screen';
import { pageHelp } from '../../page-help';
import type { Args } from '../../pages';
import { type DayRange, dayWheels } from './days';
import { fitted } from './fitted';
import { offered } from './linked';
import type { WheelOption } from './wheel.component';

/** On a sheet in the look of the page under it. */
const pick = (params: Args<'WheelsPage'>[0]) =>
  pageHelp.modal('WheelsPage', params, { cssClass: ['modal_page', mood()].filter(Boolean) });

/** Asks for a day ("2026-07-03") from `min` to `max`, beginning with `day` or else the last one; nothing when cancelled. */
export async function pickDay({ day, ...range }: DayRange & { day?: string; title?: string; ok?: string }) {
  const { min, max, title = '选择日期', ok } = range;
  const chosen = (day || max).split('-');
  return (await pick({ title, ok, chosen, wheels: chosen => dayWheels(chosen, { min, max }) }))?.join('-');
}

/**
 * Asks for a value in each of some columns, and gives them; nothing when cancelled. What a column offers may depend on what
 * is chosen in the others.
 */
export const pickFrom = (params: { title: string; chosen: string[]; columns: (chosen: string[]) => WheelOption[][] }) =>
  pick({ ...params, wheels: chosen => fitted(params.columns(chosen), chosen) });

/** Asks for a place in linked columns (provinces, their cities …) and gives the value chosen in each; nothing when cancelled. */
export const pickRegion = (params: { columns: LinkedColumn[]; chosen?: string[]; title?: string }) => {
  const { columns, chosen = [], title = '地区' } = params;
  return pick({ title, ok: '确认', chosen, wheels: chosen => offered(columns, chosen) });
};
