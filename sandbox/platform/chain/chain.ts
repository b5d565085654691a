import { createHash } from 'node:crypto';
import type { ChainTransferRecord } from '../../../src/core/api/block-chain';
import { BlockChainWithdrawTransferState as State, TokenType, TransferEventCode } from '../../../src/core/enums';
import { safeAdd } from '../../../src/core/util/decimals';
import type { Clock } from '../../clock';
import type { Reason } from '../wallet/ledger';
import type { Wallets } from '../wallet/wallets';

type Kind = 'deposit' | 'withdrawal';
interface Transfer extends ChainTransferRecord {
  playerId: number;
  kind: Kind;
}
const dayMS = 86_400_000;
/** What a transfer passes through, and the seconds after which it does. */
const stations: Record<Kind, [State, number][]> = {
  withdrawal: [
    [State.Verified, 20],
    [State.WaitingStartBlockChainWithdraw, 40],
    [State.WaitingCreateBlockChainTransfer, 55],
    [State.BlockChainWithdrawing, 70],
    [State.Successed, 130],
  ],
  deposit: [
    [State.Verified, 60],
    [State.Successed, 120],
  ],
};
/** Nobody has this address: what goes there comes back. */
const isNobodys = (address: string) => /^0x0+$/.test(address);

const hex = (seed: string, digits: number) => `0x${createHash('sha256').update(seed).digest('hex').slice(0, digits)}`;
/** Where a player sends tokens to pay them in. */
export const addressOf = (playerId: number, type: TokenType) => hex(`address ${playerId} ${type}`, 40);

/** What players moved between the platform and the chain. */
export class Chain {
  private readonly transfers: Transfer[] = [];
  private readonly known = new Set<number>();

  constructor(
    private readonly clock: Clock,
    private readonly wallets: Wallets,
  ) {}

  /** A player's transfers, the newest first. */
  of(playerId: number, kind?: Kind): Transfer[] {
    this.recall(playerId);
    const his = this.transfers.filter(his => his.playerId === playerId && (!kind || his.kind === kind));
    return his.sort((a, b) => b.createTimeMS - a.createTimeMS);
  }

  /** Takes amount and fee at once; the chain follows step by step. */
  withdraw(playerId: number, type: TokenType, value: number, fee: number, to: string) {
    const all = safeAdd(value, fee);
    this.wallets.change(playerId, type, -all, { event: TransferEventCode.TOKEN_WITHDRAW, desc: `提币到 ${to}` });
    const transfer = this.add(playerId, 'withdrawal', { type, value, to });
    if (!isNobodys(to)) return this.start(transfer);
    this.clock.after(20_000, () => {
      this.moveTo(transfer, State.Cancelled);
      this.pay(transfer, all, { event: TransferEventCode.TOKEN_WITHDRAW_REVERT, desc: '提币已撤销' });
    });
  }
  private start(transfer: Transfer) {
    for (const [state, afterS] of stations[transfer.kind])
      this.clock.after(afterS * 1000, () => {
        this.moveTo(transfer, state);
        if (transfer.kind === 'deposit' && state === State.Successed)
          this.pay(transfer, transfer.value, { event: TransferEventCode.SYSTEM_GRANT, desc: '区块链充币' });
      });
  }
  private pay({ playerId, type }: Transfer, value: number, reason: Reason) {
    this.wallets.change(playerId, type, value, reason);
  }
  private moveTo(transfer: Transfer, state: State) {
    Object.assign(transfer, { state, updateTimeMS: this.clock.nowMS });
    if ([State.BlockChainWithdrawing, State.Successed].includes(state)) transfer.transId = hex(`t${transfer.id}`, 64);
    if (state === State.Successed) transfer.block = 18_250_364 + transfer.id;
  }
  private add(playerId: number, kind: Kind, what: Pick<Transfer, 'type' | 'value' | 'to'>): Transfer {
    const { nowMS } = this.clock;
    const id = 1001 + this.transfers.length;
    const times = { createTimeMS: nowMS, updateTimeMS: nowMS };
    const transfer: Transfer = { id, playerId, kind, state: State.WaitingVerify, ...times, ...what };
    this.transfers.push(transfer);
    return transfer;
  }

  /** Everybody has moved something before the month that the ledgers tell of, and a deposit is on its way. */
  private recall(playerId: number) {
    if (this.known.has(playerId)) return;
    this.known.add(playerId);
    const type = TokenType.QXT;
    const own = { type, to: addressOf(playerId, type) };
    const outside = { type, to: hex(`outside ${playerId}`, 40) };
    const past = (daysAgo: number, kind: Kind, value: number, state = State.Successed) =>
      this.clock.at(this.clock.nowMS - daysAgo * dayMS, () => {
        const transfer = this.add(playerId, kind, { ...(kind === 'deposit' ? own : outside), value });
        this.clock.at(transfer.createTimeMS + 2_400_000, () => this.moveTo(transfer, state));
      });
    for (let week = 18; week > 0; week--) past(30 + 7 * week, 'deposit', 5 + (week % 4) * 2.5);
    past(64.2, 'withdrawal', 20.5);
    past(51.6, 'withdrawal', 8, State.Exception);
    past(33.4, 'withdrawal', 15, State.Cancelled);
    this.start(this.add(playerId, 'deposit', { ...own, value: 12.5 }));
  }
}
