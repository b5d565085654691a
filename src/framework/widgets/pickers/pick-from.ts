import { mood } from '../../on-screen';
import { pageHelp } from '../../page-help';
import type { Args } from '../../pages';

/** Asks for a value in each of some columns, and gives them; nothing when cancelled. */
export const pickFrom = (params: Args<'WheelsPage'>[0]) =>
  pageHelp.modal('WheelsPage', params, { cssClass: ['modal_page', mood()].filter(Boolean) });
