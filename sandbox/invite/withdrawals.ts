/*
 * Pays players a nightly bonus in CNY and lets them withdraw it. A withdrawal takes the money
 * first, waits in the list, and is settled by the sandbox's clock as a success or with the money
 * returned. The list is only ever appended to; ids and the order of `of` depend on that.
 */
import type { WithdrawLogRecord } from '../../src/core/api/wallet';
import { TokenType, TransferEventCode, WithdrawState } from '../../src/core/enums';
import { type Accounts, officialAccount } from '../accounts/accounts';
import type { Clock } from '../clock';
import type { Wallets } from '../platform/wallet/wallets';
import { Refusal } from '../refusal';

export type Withdrawal = WithdrawLogRecord & { playerId: number };
const [workMS, dayMS] = [12_000, 86_400_000];
/**
 * The explanation stands in `err_code_des`; `return_code` says SUCCESS even for a failure.
 */
const reason = (text: string) => `<xml><return_code>SUCCESS</return_code><err_code_des>${text}</err_code_des></xml>`;
const { CNY } = TokenType;

/** The holding bonus: comes every night, and goes out to WeChat. */
export class Withdrawals {
  private readonly list: Withdrawal[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly books: { accounts: Accounts; wallets: Wallets },
  ) {
    // The first account gets three old withdrawals, entered oldest first. They are records only
    // and move no money here.
    const playerId = books.accounts.all[0].id;
    const before = (daysAgo: number, value: number, state: WithdrawState, desc = '') =>
      this.list.push({ id: this.nextId, playerId, value, state, desc, createTimeMS: clock.nowMS - daysAgo * dayMS });
    before(61, 100, WithdrawState.Success);
    before(48, 20, WithdrawState.Exception, reason('真实姓名不一致'));
    before(37, 66, WithdrawState.Success);
    clock.everyNight(() => this.payBonus());
  }
  private get nextId() {
    // Unique only as long as nothing is removed from the list.
    return this.list.length + 1;
  }

  of(playerId: number): Withdrawal[] {
    return this.list.filter(withdrawal => withdrawal.playerId === playerId).reverse();
  }
  /** Leaves the balance at once. The channel takes a while, and every third one it gives back. */
  start(playerId: number, value: number) {
    if (!Number.isInteger(value) || value < 1) throw new Refusal(1001, '提现金额必须为整数，且不小于1元');
    if (!this.books.accounts.isBound(playerId, [officialAccount])) throw new Refusal(1008, '请先验证微信公众号');
    const reasonOf = (event: TransferEventCode) => ({ event, desc: '提现到微信' });
    // Comes before the record, so if the wallets throw, no withdrawal is listed.
    this.books.wallets.change(playerId, CNY, -value, reasonOf(TransferEventCode.TOKEN_WITHDRAW));
    const state = WithdrawState.Waiting;
    const withdrawal = { id: this.nextId, playerId, value, state, desc: '', createTimeMS: this.clock.nowMS };
    this.list.push(withdrawal);
    // Counts the player's withdrawals of the last 24 hours, this one included, so the second and
    // the fifth fail. It is settled now; withdrawals started during the wait change nothing.
    const fails =
      this.of(playerId).filter(({ createTimeMS }) => this.clock.nowMS - createTimeMS < dayMS).length % 3 === 2;
    this.clock.after(workMS, () => {
      // Changes the listed object itself, so the next `of` shows the new state.
      if (!fails) return void Object.assign(withdrawal, { state: WithdrawState.Success });
      Object.assign(withdrawal, { state: WithdrawState.Reverted, desc: reason('收款账户暂时无法收款') });
      this.books.wallets.change(playerId, CNY, value, reasonOf(TransferEventCode.TOKEN_WITHDRAW_REVERT));
    });
  }
  private payBonus() {
    const { accounts, wallets } = this.books;
    for (const { id } of accounts.all) {
      // One percent of the whole QXT, in CNY: 250.9 gives 2.5. Less than 1 QXT gives 0 and no
      // entry.
      const bonus = Math.floor(wallets.balance(id, TokenType.QXT)) / 100;
      if (bonus) wallets.change(id, CNY, bonus, { event: TransferEventCode.SYSTEM_GRANT, desc: '持币福利' });
    }
  }
}
