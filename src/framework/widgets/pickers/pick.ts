import { mood } from '../../on-screen';
import { pageHelp } from '../../page-help';
import type { Args } from '../../pages';

/** A sheet in the look of the page under it. */
const asSheet = () => ({ cssClass: ['modal_page', mood()].filter(Boolean) });

/** Asks for a day ("2026-07-03") from `min` to `max`, beginning with `day` or else the last one; nothing when cancelled. */
export const pickDay = (params: Args<'DayPage'>[0]) => pageHelp.modal('DayPage', params, asSheet());

/** Asks for a value in each of some columns, and gives them; nothing when cancelled. */
export const pickFrom = (params: Args<'WheelsPage'>[0]) => pageHelp.modal('WheelsPage', params, asSheet());

/** Asks for a place in linked columns (provinces, their cities …) and gives the value chosen in each; nothing when cancelled. */
export const pickRegion = (params: Args<'RegionPage'>[0]) => pageHelp.modal('RegionPage', params, asSheet());
