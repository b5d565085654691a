/*
 * Leads a company's loan from request to repayment. A single list holds the loan objects, which
 * are changed in place: a request adds one, a withdrawal removes it, and a grant ties it to a bank
 * and sets a timer that collects the debt. Finished loans stay in the list with their outcome as
 * state. The diamonds themselves are moved by the bank.
 */
import type { BankConfig } from '../../../src/core/api/city-game-company';
import { EventRecordType, LoanState } from '../../../src/core/enums/city-game';
import { safeAdd, safeMul } from '../../../src/core/util/decimals';
import { toFixed } from '../../../src/core/util/numbers';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import type { Company } from '../companies/companies';
import { bankConfigs, companyValue, configOf } from '../companies/company-configs';
import type { Events } from '../days/events';
import { amountIn } from '../goods/warehouses';
import type { Bank } from './bank';

/**
 * Until it is granted, a loan has no bank and its accept time is 0.
 */
export interface Loan {
  borrower: Company;
  bank?: Bank;
  amount: number;
  loanDays: number;
  /** Over the whole term, and what it comes to. */
  rate: number;
  interest: number;
  acceptTimeS: number;
  state: LoanState;
}

const terms = [1, 3, 5, 7];
/** The part of its pledge that a company may borrow, and the most that it may offer for it. */
const lendingLimit = 0.8;
/**
 * Still allowed itself. As the rate covers the whole term, 1000 diamonds at 0.1 cost 100 in
 * interest, whether for one day or seven.
 */
export const highestRate = 0.1;

/** What a company is worth, and how much it may borrow for it. */
export function pledge({ companyId, level }: Company) {
  // The limit is rounded down: a value of 1234 allows 987. Without a companyValueStr in its
  // configuration a company has a limit of 0, so each request of it is refused.
  const value = companyValue({ companyId, level });
  return { value, limit: configOf(companyId, level)?.companyValueStr ? Math.floor(value * lendingLimit) : 0 };
}
const maxLoans = ({ company }: Bank) =>
  bankConfigs.find(({ level }: BankConfig) => level === company.level)?.maxLoanNum ?? 0;

/** Companies ask, banks grant, and time takes back. */
export class Loans {
  /** Newest first. */
  readonly all: Loan[] = [];
  /** Told of every request, and of every loan that begins. */
  onRequest: (loan: Loan) => void = () => undefined;
  /**
   * Runs once the money is lent and the state changed, but before repayment is scheduled, so a
   * listener must not throw.
   */
  onGrant: (loan: Loan) => void = () => undefined;
  constructor(
    private readonly clock: Clock,
    private readonly events: Events,
  ) {}

  of(borrower: Company, state: LoanState) {
    return this.all.find(loan => loan.borrower === borrower && loan.state === state);
  }
  runningAt(bank: Bank) {
    return this.all.filter(loan => loan.bank === bank && loan.state === LoanState.Loaning);
  }

  request(borrower: Company, amount: number, loanDays: number, rate: number) {
    // With at most one open loan per company, the borrower alone is enough to find it when
    // cancelling or granting.
    if (this.of(borrower, LoanState.LoanRequest) || this.of(borrower, LoanState.Loaning))
      throw new Refusal(2310, '每个公司只能有一笔进行中的贷款业务');
    const sound = Number.isInteger(amount) && amount > 0 && terms.includes(loanDays) && rate > 0 && rate <= highestRate;
    if (!sound) throw new Refusal(2001, '贷款条件有误');
    if (amount > pledge(borrower).limit) throw new Refusal(2311, '超出可贷款额度');
    const interest = toFixed(safeMul(amount, rate), 4);
    const loan = { borrower, amount, loanDays, rate, interest, acceptTimeS: 0, state: LoanState.LoanRequest };
    this.all.unshift(loan);
    this.onRequest(loan);
  }
  cancel(borrower: Company) {
    // The lookup throws when no request waits, so the index is never -1, which would cut off the
    // oldest loan instead.
    this.all.splice(this.all.indexOf(this.waiting(borrower)), 1);
  }
  private waiting(borrower: Company): Loan {
    const loan = this.of(borrower, LoanState.LoanRequest);
    if (!loan) throw new Refusal(2312, '该贷款申请已经结束');
    return loan;
  }

  grant(bank: Bank, borrower: Company) {
    const loan = this.waiting(borrower);
    // Both checks come before lending, so a refused request goes on waiting and another bank can
    // still grant it.
    if (bank.lendable < loan.amount) throw new Refusal(2313, '可放贷金额不足');
    if (this.runningAt(bank).length >= maxLoans(bank)) throw new Refusal(2314, '放贷笔数已达到上限');
    bank.lend(borrower, loan.amount);
    // Changes the object that is already in the list, so whoever holds the loan sees its new
    // state.
    Object.assign(loan, { bank, acceptTimeS: this.clock.nowS, state: LoanState.Loaning });
    this.tell(borrower, `${bank.company.name}发放了 ${loan.amount} 钻石贷款，${loan.loanDays}天后自动还款。`);
    this.onGrant(loan);
    this.clock.after(loan.loanDays * 86_400_000, () => this.fallDue(loan, bank));
  }
  /** A company that can't pay everything loses what it has. */
  private fallDue(loan: Loan, bank: Bank) {
    const { borrower, amount, interest } = loan;
    const money = amountIn(borrower.house, 1);
    const owed = safeAdd(amount, interest);
    const repaid = money >= owed;
    // The loan is served before the interest. With 1000 lent and 50 interest, a borrower holding
    // 1020 gives 1000 and 20; one holding 600 gives 600 and no interest. The split matters because
    // the bank refills its vault from the loan part only.
    if (repaid) bank.takeBack(borrower, amount, interest);
    else bank.takeBack(borrower, Math.min(money, amount), Math.max(0, money - amount));
    loan.state = repaid ? LoanState.RepayComplete : LoanState.Violate;
    const outcome = repaid
      ? `偿还了 ${amount} 钻石贷款和 ${interest} 钻石利息`
      : `应还${bank.company.name} ${owed} 钻石，只还了 ${money} 钻石，已违约`;
    for (const company of [borrower, bank.company]) this.tell(company, `${borrower.name}${outcome}。`);
  }
  private tell(company: Company, desc: string) {
    this.events.tellBoss(company, EventRecordType.Bank, desc);
  }
}
