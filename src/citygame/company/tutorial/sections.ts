import { ClientGuidePageType } from '../../data';
import { Department, buttonOf } from '../departments';

const { compCreate, compDeposit, compEmploy, compProduct, compSell, end } = ClientGuidePageType;

/** In their order: what the server calls them, and the button without which they can't begin. */
export const sections = {
  create: { id: compCreate, first: 'found' },
  deposit: { id: compDeposit, first: buttonOf(Department.finance) },
  employ: { id: compEmploy, first: 'recruit' },
  produce: { id: compProduct, first: 'line-switch' },
  sell: { id: compSell, first: buttonOf(Department.market) },
};
export type CompanySection = keyof typeof sections;
const afterFounding = ['deposit', 'employ', 'produce', 'sell'] as const;

/** What the choice depends on. */
export const guideIds = [...Object.values(sections).map(({ id }) => id), end];

/** The sections that are still to come for a farm at a level, 0 before its founding. */
export function sectionsToCome(unfinished: readonly number[], level: number): CompanySection[] {
  if (!unfinished.includes(end)) return [];
  const names: readonly CompanySection[] = level ? afterFounding : ['create'];
  // Who has brought a farm up a level knows how it produces.
  return names.filter(name => unfinished.includes(sections[name].id) && !(name === 'produce' && level > 1));
}
