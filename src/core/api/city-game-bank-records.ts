import type { BankOperaType, LoanState } from '../enums/city-game';

export interface BankConfig {
  companyId: number;
  level: number;
  /** Loans that a bank of this level may run at once. */
  maxLoanNum: number;
}

/** Rates of a bank, as fractions: 0.0015 is 0.15 %. */
interface BankRates {
  /** Interest a day. */
  rate: number;
  /** Fees of a transfer to a card of the same bank, and of another one. */
  transferFeeRate: number;
  crossBankTransferFeeRate: number;
}

/** The interest that a bank's owner has set for later, and when it begins in seconds. */
interface NextBankRate {
  nextRate: number;
  nextRateExecuteTimeS: number;
}

/** A bank that takes deposits. */
export interface BankListItem extends BankRates {
  /** The bank's id. */
  playerCompanyId: number;
  companyName: string;
  customerNum: number;
  /** All deposits, in 钻石. */
  totalAmount: number;
}

/** What a bank's owner sees. Amounts are in 钻石. */
export interface BankInfo extends BankRates, NextBankRate {
  /** The bank's own money at hand. */
  flowAmount: number;
  /** Running loans, what is lent out in them, and what can still be lent. */
  loaningNum: number;
  sumLoanAmount: number;
  canLoanAmount: number;
  /** All customers' deposits, and the part of them that may not be lent. */
  customerSaveAmount: number;
  noMoveAmount: number;
}

/** A player's account at a bank. Amounts are in 钻石. */
export interface BankUser extends BankRates, NextBankRate {
  /** The bank's id. */
  playerCompanyId: number;
  companyName: string;
  userId: number;
  nickName: string;
  createTimeS: number;
  /** Card number: 16 digits, "6" and the bank's id in front. */
  bankCardIdStr: string;
  /** The balance is the sum of both; only `amount` earns interest yet. */
  amount: number;
  justSaveAmount: number;
  /** Interest so far. */
  totalInterest: number;
}

export interface BankMoneyRecord {
  operaType: BankOperaType;
  desc: string;
  timeS: number;
}

/** A loan, or a company's request for one. Amounts are in 钻石. */
export interface LoanDetail {
  /** The borrowing company, its type, level, name and chairman. 0: the company asked about has no such loan. */
  playerCompanyId: number;
  companyId: number;
  companyLevel: number;
  companyName: string;
  nickName: string;
  bossId: number;
  /** The lending bank. */
  acceptCompanyId?: number;
  acceptCompanyName?: string;
  amount: number;
  loanDays: number;
  /** Seconds; 0 until a bank accepts. */
  acceptTimeS?: number;
  /** To be paid at the end. */
  loanInterest?: number;
  /** Interest over the whole term and per day, as fractions: 0.05 is 5 %. */
  rate: number;
  dayRate: number;
  state: LoanState;
  /** Value of the borrower's pledge. */
  companyValue: number;
  /** What the company may ask for now: the amount, and the total interest as a fraction. */
  canLoanMaxAmount?: number;
  maxLoanRate?: number;
}
