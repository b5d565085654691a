/*
 * Keeps players' claims on banks in step with the diamonds that lie in the warehouses. Saving,
 * taking out and transferring follow one path: check the input, move the diamonds, then change the
 * account's balances and note a record. A refusal thrown on the way therefore leaves balances and
 * records as they were. Banks are derived from the companies of one type and wrapped on first use.
 * Once a night the clock sets off the interest settlement.
 */
import type { BankMoneyRecord } from '../../../src/core/api/city-game-company';
import { BankOperaType, TransferEventCode } from '../../../src/core/enums/city-game';
import { safeAdd, safeMul, safeSub } from '../../../src/core/util/decimals';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import type { Companies } from '../companies/companies';
import type { Warehouses } from '../goods/warehouses';
import type { People } from '../people/people';
import { Account, Bank, balanceOf, diamonds } from './bank';

interface BankRecord extends BankMoneyRecord {
  account: Account;
}

const bankTypeId = 101;
/** Banks take deposits from this level on. */
const depositLevel = 5;

/** What players keep at banks, and all that they did with it. */
export class Banks {
  /** Newest first. */
  readonly records: BankRecord[] = [];
  /**
   * Accounts live inside the Bank object, so a company must keep getting the same one; a second
   * wrapper would start with no accounts. The check for open banks also compares by identity.
   */
  private readonly known = new Map<number, Bank>();
  /**
   * Counts over all banks, so it goes up with each account opened anywhere.
   */
  private cards = 0;
  constructor(
    private readonly clock: Clock,
    private readonly warehouses: Warehouses,
    private readonly companies: Companies,
    private readonly people: People,
  ) {
    clock.everyNight(() => this.payInterest());
  }

  get all(): Bank[] {
    return this.companies.all.filter(({ companyId }) => companyId === bankTypeId).map(({ id }) => this.byId(id));
  }
  /**
   * Also refuses an unknown id, because the missing company then has no type to match. The first
   * call for a bank creates it.
   */
  byId(playerCompanyId: number): Bank {
    const company = this.companies.byId(playerCompanyId);
    if (company?.companyId !== bankTypeId) throw new Refusal(2300, '没有找到该银行');
    const bank = this.known.get(company.id) ?? new Bank(company, this.warehouses);
    this.known.set(company.id, bank);
    return bank;
  }
  /** Banks that take deposits. */
  get open() {
    // Worked out anew on each call, so a bank counts as open as soon as its company reaches the
    // level. Only saving asks for this; taking out and transferring don't.
    return this.all.filter(({ company }) => company.level >= depositLevel);
  }
  account(userId: number, playerCompanyId: number): Account {
    const account = this.byId(playerCompanyId).accounts.find(account => account.userId === Number(userId));
    if (!account) throw new Refusal(2302, '没有找到该账户');
    return account;
  }

  save(userId: number, playerCompanyId: number, amount: number) {
    checkAmount(amount);
    const bank = this.byId(playerCompanyId);
    if (!this.open.includes(bank)) throw new Refusal(2301, '该银行尚未开放储蓄业务');
    const { house } = this.people.citizen(userId);
    const desc = `存入${bank.company.name}`;
    this.warehouses.move(house, bank.vault, diamonds(amount), desc, TransferEventCode.BANK_SAVE);
    // Looked up after the move, so a player who can't pay doesn't end up with an empty account.
    const known = bank.accounts.find(account => account.userId === Number(userId));
    const account = known ?? this.openAccount(Number(userId), bank);
    account.justSaved = safeAdd(account.justSaved, amount);
    this.note(account, BankOperaType.Save, `${known ? '' : '开户并'}存入 ${amount} 钻石。`);
  }
  private openAccount(userId: number, bank: Bank): Account {
    // For company 12 the number starts with 612 and 13 digits are left. The very first card gets
    // 0000028741907 there, which makes 16 digits in all.
    const start = `6${bank.company.id}`;
    const digits = 16 - start.length;
    // Multiplied by a prime, so that the numbers of two cards aren't a slip of the finger apart.
    const cardNumber = start + String((++this.cards * 28_741_907) % 10 ** digits).padStart(digits, '0');
    const account = { bank, userId, cardNumber, openedS: this.clock.nowS, amount: 0, justSaved: 0, interest: 0 };
    bank.accounts.push(account);
    return account;
  }

  takeOut(account: Account, amount: number) {
    checkAmount(amount);
    if (balanceOf(account) < amount) throw new Refusal(2302, '存款不足');
    const { bank, userId } = account;
    const { house } = this.people.citizen(userId);
    const desc = `从${bank.company.name}取款`;
    // The vault may hold less than the customers are owed, since deposits get lent. So the bank's
    // own money fills the gap first: with 60 in the vault and 100 asked for, 40 are moved in. If
    // the bank lacks them too, cover throws before anything is settled.
    this.warehouses.settle([
      bank.cover(amount),
      { from: bank.vault, to: house, items: diamonds(amount), desc, code: TransferEventCode.BANK_DEDUCT },
    ]);
    deduct(account, amount);
    this.note(account, BankOperaType.TakeOut, `取出 ${amount} 钻石到个人仓库。`);
  }

  /** The fee comes on top of the amount and goes to the sender's bank. */
  transfer(from: Account, to: Account, amount: number) {
    checkAmount(amount);
    if (from === to) throw new Refusal(2303, '不能向自己账户进行转账');
    const { bank } = from;
    const inside = to.bank === bank;
    // Sending 1000 at the starting rates costs 1 within the bank and 5 to another, so the sender
    // needs 1001 or 1005.
    const fee = safeMul(amount, inside ? bank.terms.transferFeeRate : bank.terms.crossBankTransferFeeRate);
    const total = safeAdd(amount, fee);
    if (balanceOf(from) < total) throw new Refusal(2302, '账户余额不足以支付转账金额和手续费');
    // Within one bank only the claims change hands and the diamonds stay in the vault, so just the
    // fee has to be covered.
    const leaves = inside ? 0 : amount;
    const code = TransferEventCode.BANK_TRANSFER;
    this.warehouses.settle([
      bank.cover(safeAdd(leaves, fee)),
      { from: bank.vault, to: bank.company.house, items: diamonds(fee), desc: '转账手续费', code },
      { from: bank.vault, to: to.bank.vault, items: diamonds(leaves), desc: '跨行转账', code },
    ]);
    deduct(from, total);
    // Counts as freshly paid in, so the receiver earns interest on it only after the next
    // settlement.
    to.justSaved = safeAdd(to.justSaved, amount);
    const name = ({ userId, bank }: Account) => `${this.people.nameOf(userId)}（${bank.company.name}）`;
    this.note(from, BankOperaType.Transfer, `向${name(to)}转账 ${amount} 钻石，手续费 ${fee} 钻石。`);
    this.note(to, BankOperaType.Transfer, `收到${name(from)}转账 ${amount} 钻石。`);
  }

  payInterest() {
    // Every bank has settled before the first record is written. Accounts whose interest came to
    // zero are left out by the bank and get no record.
    for (const [account, interest] of this.all.flatMap(bank => bank.payInterest(this.clock.nowS)))
      this.note(account, BankOperaType.InterestSettlement, `结算利息 ${interest} 钻石。`);
  }

  private note(account: Account, operaType: BankOperaType, desc: string) {
    this.records.unshift({ account, operaType, desc, timeS: this.clock.nowS });
  }
}

/** What came last goes first: it earns nothing yet. */
function deduct(account: Account, amount: number) {
  // Taking 100 from an account with 80 earning and 50 fresh uses up the 50 first and leaves 30
  // earning. Callers must have checked the balance, as nothing here stops it from going below
  // zero.
  const fresh = Math.min(account.justSaved, amount);
  account.justSaved = safeSub(account.justSaved, fresh);
  account.amount = safeSub(account.amount, safeSub(amount, fresh));
}
function checkAmount(amount: number) {
  // Written as a negation so that NaN is refused too.
  if (!(amount > 0)) throw new Refusal(2001, '输入的金额为无效值');
}
