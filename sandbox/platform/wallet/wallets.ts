import { BusinessReturnCode, TokenType, TransferEventCode } from '../../../src/core/enums';
import { safeAdd } from '../../../src/core/util/decimals';
import type { Accounts } from '../../accounts/accounts';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import type { LedgerEntry, Move, Reason } from './ledger';
import { pastMoves, welcomeGifts } from './wallets-past';

/** The account on the other side when no player is there. */
const platformId = 0;

/** What every player holds, and how it came and went. Methods that let somebody pay or gain go through `change`. */
export class Wallets {
  private readonly held = new Map<string, number>();
  private readonly entries: LedgerEntry[] = [];
  private readonly opened = new Set<number>([platformId]);

  constructor(
    private readonly clock: Clock,
    accounts: Accounts,
    /** Who invited others gets a share of what they earn and spend. */
    private readonly rewards: { past(): Move[]; noticed(entry: LedgerEntry): void },
  ) {
    for (const { id } of accounts.all) this.opened.add(id);
    for (const { playerId, type, by, ago, ...reason } of pastMoves(clock, accounts, rewards.past()))
      clock.at(clock.nowMS - ago * 86_400_000, () => this.change(playerId, type, by, reason));
    this.isSettled = true;
  }
  private readonly isSettled: boolean = false;

  balance(playerId: number, type: TokenType): number {
    this.open(playerId);
    return this.held.get(`${playerId} ${type}`) ?? 0;
  }
  /** Refuses a payment that the balance doesn't cover. Each call is an entry of the ledger. */
  change(playerId: number, type: TokenType, by: number, reason?: Reason) {
    const {
      event,
      from = platformId,
      payload = '',
      desc = '',
    } = reason ?? {
      event: by < 0 ? TransferEventCode.SYSTEM_DEDUCT : TransferEventCode.SYSTEM_GRANT,
    };
    if (!Number.isFinite(by)) throw new Refusal(BusinessReturnCode.BuyFail, '数量不正确');
    const [fromId, toId] = by < 0 ? [playerId, from] : [from, playerId];
    const value = Math.abs(by);
    const left = safeAdd(this.balance(fromId, type), -value);
    if (fromId !== platformId && left < 0)
      throw new Refusal(BusinessReturnCode.InsufficientBalance, `${TokenType[type]}余额不足`);
    this.held.set(`${fromId} ${type}`, left);
    this.held.set(`${toId} ${type}`, safeAdd(this.balance(toId, type), value));
    if (!value) return;
    const entry = { type, value, fromId, toId, event, payload, desc, createTimeMS: this.clock.nowMS };
    this.entries.push(entry);
    if (this.isSettled) this.rewards.noticed(entry);
  }
  /** A player's entries of one token, the newest first. */
  ledger(playerId: number, type: TokenType): LedgerEntry[] {
    this.open(playerId);
    const isHis = ({ fromId, toId }: LedgerEntry) => fromId === playerId || toId === playerId;
    const his = this.entries.filter(entry => entry.type === type && isHis(entry)).reverse();
    return his.sort((a, b) => b.createTimeMS - a.createTimeMS);
  }

  /** Who registers later begins with the welcome gift. */
  private open(playerId: number) {
    if (this.opened.has(playerId)) return;
    this.opened.add(playerId);
    for (const [type, value] of welcomeGifts)
      this.change(playerId, type, value, { event: TransferEventCode.SYSTEM_GRANT, desc: '新人礼包' });
  }
}
