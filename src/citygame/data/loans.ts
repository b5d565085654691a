import type { CompanyConfig, LoanDetail } from '../../core/api/city-game-company';
import { formatDateMS } from '../../core/util/format-date';
import { safeMul } from '../../core/util/decimals';
import { toFixed } from '../../core/util/numbers';
import { CityGameData } from './city-game-data';
import { RoviVora } from './enums';

export interface LoanRow {
  /** The lending bank. */
  bankName?: string;
  bankId?: number;
  /** The borrowing company and its chairman. */
  companyName: string;
  companyId: number;
  level: number;
  bossName: string;
  bossId: number;
  num: number;
  days: number;
  /** The day on which the bank accepted, "" before. */
  time: string;
  interest?: number;
  /** What the company is worth, and the resources pledged as text. */
  pledgeNum: number;
  pledgeRes?: string;
  state: RoviVora.LoanState;
  stateStr: string;
  /** Percent. */
  rate: number;
  dayRate: number;
}

export async function assemblyDebtList(loans: LoanDetail[]): Promise<LoanRow[]> {
  return loanRows(loans, (await CityGameData.inst.companyConfigs.getData()) ?? []);
}

/** Loans of company types or levels that the configuration lacks are left out. */
export function loanRows(loans: LoanDetail[], configs: readonly CompanyConfig[]): LoanRow[] {
  return loans.flatMap(loan => {
    const config = configs.find(({ id, level }) => id === loan.companyId && level === loan.companyLevel);
    if (!config) return [];
    return {
      bankName: loan.acceptCompanyName,
      bankId: loan.acceptCompanyId,
      companyName: loan.companyName,
      companyId: loan.playerCompanyId,
      level: loan.companyLevel,
      bossName: loan.nickName,
      bossId: loan.bossId,
      num: loan.amount,
      days: loan.loanDays,
      time: loan.acceptTimeS ? formatDateMS(loan.acceptTimeS * 1000, 'yyyy-MM-dd') : '',
      interest: loan.loanInterest,
      pledgeNum: loan.companyValue,
      pledgeRes: config.companyValueStr,
      state: loan.state,
      stateStr: STATES[loan.state] ?? '申请中',
      rate: safeMul(100, loan.rate),
      dayRate: safeMul(100, toFixed(loan.dayRate, 6)),
    };
  });
}

const STATES: { [state: number]: string | undefined } = {
  [RoviVora.LoanState.Loaning]: '贷款中',
  [RoviVora.LoanState.RepayComplete]: '已完成',
  [RoviVora.LoanState.Violate]: '已违约',
};
