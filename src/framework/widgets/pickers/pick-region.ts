import { mood } from '../../on-screen';
import { pageHelp } from '../../page-help';
import type { Args } from '../../pages';

/** Asks for a place in linked columns (provinces, their cities …) and gives the value chosen in each; nothing when cancelled. */
export const pickRegion = (params: Args<'RegionPage'>[0]) =>
  pageHelp.modal('RegionPage', params, { cssClass: ['modal_page', mood()].filter(Boolean) });
