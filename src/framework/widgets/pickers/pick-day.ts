import { mood } from '../../on-screen';
import { pageHelp } from '../../page-help';
import type { Args } from '../../pages';

/** Asks for a day ("2026-07-03") from `min` to `max`, beginning with `day` or else the last one; nothing when cancelled. */
export const pickDay = (params: Args<'DayPage'>[0]) =>
  pageHelp.modal('DayPage', params, { cssClass: ['modal_page', mood()].filter(Boolean) });
