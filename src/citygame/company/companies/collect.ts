import type { CompanyConfig, ManageCompanyInfo, PlayerCompany } from '../../../core/api/city-game-company';
import { safeAdd } from '../../../core/util/decimals';
import { numberToComputeString, toFixed } from '../../../core/util/numbers';
import { type CompanyEntry, SpecialCompanyType, companyEntry, companyItems } from '../../data';

/** A company's figures; all but the employees in 钻石. */
const figures = ['robotNum', 'companyValue', 'companyResValue', 'pvpCoinNum', 'loanPvpCoinNum'] as const;
type Figures = Record<(typeof figures)[number], string>;

export interface CollectEntry {
  id: number;
  cdata: CompanyEntry;
  company: ManageCompanyInfo;
  /** The owner runs it himself as general manager. */
  isManage: boolean;
  curdata: Figures;
}
export type CompanyOverviewTotals = Figures & { num: string };

const whole = (figure: number) => toFixed(figure, 0);
const textsOf = (figure: (name: (typeof figures)[number]) => number) =>
  Object.fromEntries(figures.map(name => [name, numberToComputeString(figure(name))])) as Figures;

/** Somebody's own companies but the banks; first those that he runs as general manager. */
export function collect(
  companies: ManageCompanyInfo[],
  configs: readonly CompanyConfig[],
  userId: number,
): CollectEntry[] {
  const entries = companies
    .filter(({ bossId, companyId }) => bossId === userId && companyId !== SpecialCompanyType.bank)
    .flatMap((company): CollectEntry[] => {
      // The company's page asks for what this record doesn't tell.
      const item = companyItems(configs, [company as unknown as PlayerCompany]).find(({ player }) => player);
      if (!item) return [];
      const isManage = company.proManagerId === userId;
      const curdata = textsOf(name => whole(company[name]));
      return [{ id: company.id, cdata: companyEntry(item), company, isManage, curdata }];
    });
  return [...entries.filter(({ isManage }) => isManage), ...entries.filter(({ isManage }) => !isManage)];
}

/** The sums of what the companies show; a figure that isn't known adds nothing. */
export const totalsOf = (entries: CollectEntry[]): CompanyOverviewTotals => ({
  num: numberToComputeString(entries.length),
  ...textsOf(name => entries.reduce((sum, { company }) => safeAdd(sum, whole(company[name]) || 0), 0)),
});
