import type { BankInfo } from '../../../src/core/api/city-game-company';
import { TransferEventCode } from '../../../src/core/enums/city-game';
import { safeAdd, safeMul, safeSub } from '../../../src/core/util/decimals';
import { toFixed } from '../../../src/core/util/numbers';
import { Refusal } from '../../refusal';
import type { Company } from '../companies/companies';
import { Warehouse, Warehouses, amountIn } from '../goods/warehouses';

type Fees = Pick<BankInfo, 'transferFeeRate' | 'crossBankTransferFeeRate'>;
type Terms = Fees & Pick<BankInfo, 'rate' | 'nextRate' | 'nextRateExecuteTimeS'>;

/** A player's money at one bank: a claim. Where the money lies is the bank's affair. */
export interface Account {
  bank: Bank;
  userId: number;
  cardNumber: string;
  openedS: number;
  /** Earns interest; what was paid in since midnight doesn't yet. */
  amount: number;
  justSaved: number;
  interest: number;
}

/** The part of the deposits that stays in the vault. */
const reserve = 0.2;
export const diamonds = (num: number) => [{ id: 1, num }];
const sum = (values: number[]) => values.reduce(safeAdd, 0);
export const balanceOf = ({ amount, justSaved }: Account) => safeAdd(amount, justSaved);

/** A company whose trade is money. */
export class Bank {
  readonly accounts: Account[] = [];
  /** The customers' 钻石. The bank's own are in the company's warehouse, so that nobody pays rent with deposits. */
  readonly vault: Warehouse;
  readonly terms: Terms = {
    rate: 0.001,
    nextRate: 0.001,
    nextRateExecuteTimeS: 0,
    transferFeeRate: 0.001,
    crossBankTransferFeeRate: 0.005,
  };
  constructor(
    readonly company: Company,
    private readonly warehouses: Warehouses,
  ) {
    this.vault = warehouses.open(0);
  }

  get own() {
    return amountIn(this.company.house, 1);
  }
  get deposits() {
    return sum(this.accounts.map(balanceOf));
  }
  get reserved() {
    return toFixed(safeMul(this.deposits, reserve), 2);
  }
  get lendable() {
    return safeAdd(this.own, this.spare);
  }
  /** Deposits that may be lent. */
  private get spare() {
    return Math.max(0, safeSub(amountIn(this.vault, 1), this.reserved));
  }

  /** Deposits go first, as far as they may leave the vault. */
  lend(to: Company, amount: number) {
    const { company, vault } = this;
    const deposits = diamonds(Math.min(amount, this.spare));
    const code = TransferEventCode.BANK_DEDUCT;
    this.warehouses.settle([
      { from: vault, to: company.house, items: deposits, desc: '动用客户存款放贷', code },
      { from: company.house, to: to.house, items: diamonds(amount), desc: `${company.name}向${to.name}放贷`, code },
    ]);
  }
  /** What was lent of the deposits goes back to the vault, the rest is the bank's. */
  takeBack(from: Company, loan: number, interest: number) {
    const { company, vault } = this;
    const missing = Math.max(0, safeSub(this.deposits, amountIn(vault, 1)));
    const back = diamonds(safeAdd(loan, interest));
    const code = TransferEventCode.BANK_SAVE;
    this.warehouses.settle([
      { from: from.house, to: company.house, items: back, desc: `${from.name}偿还${company.name}贷款`, code },
      { from: company.house, to: vault, items: diamonds(Math.min(loan, missing)), desc: '归还客户存款', code },
    ]);
  }
  /** The move that brings enough for a payment into the vault, out of the bank's own money. */
  cover(amount: number) {
    const short = Math.max(0, safeSub(amount, amountIn(this.vault, 1)));
    if (short > this.own) throw new Refusal(2304, '银行资金不足，请稍后再试');
    const code = TransferEventCode.BANK_DEDUCT;
    return { from: this.company.house, to: this.vault, items: diamonds(short), desc: '垫付客户存款', code };
  }

  /** Begins at `fromS`, so that customers hear of it before. */
  setRate(rate: number, fromS: number) {
    checkRate(rate);
    Object.assign(this.terms, { nextRate: rate, nextRateExecuteTimeS: fromS });
  }
  setFees(fees: Partial<Fees>) {
    Object.values(fees).forEach(checkRate);
    Object.assign(this.terms, fees);
  }

  /** Pays for the day that is over, at the old rate, and says what each account got. What it lacks it still owes. */
  payInterest(nowS: number): [Account, number][] {
    const { accounts, company, terms, vault } = this;
    const paid = accounts.map((account): [Account, number] => {
      const interest = toFixed(safeMul(account.amount, terms.rate), 2);
      account.amount = safeAdd(balanceOf(account), interest);
      account.justSaved = 0;
      account.interest = safeAdd(account.interest, interest);
      return [account, interest];
    });
    const num = Math.min(sum(paid.map(([, interest]) => interest)), this.own);
    this.warehouses.move(company.house, vault, diamonds(num), '支付存款利息', TransferEventCode.BANK_SAVE);
    if (nowS >= terms.nextRateExecuteTimeS) terms.rate = terms.nextRate;
    return paid.filter(([, interest]) => interest);
  }
}

function checkRate(rate: number) {
  if (!(rate >= 0 && rate <= 1)) throw new Refusal(2001, '设置的利率为无效值');
}
