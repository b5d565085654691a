/*
 * Works out what inviters get from the acts of those below them, and keeps it in one book in order
 * of time. The constructor fills the book from the made-up past without paying; `past` hands those
 * sums over as moves for the wallets. Later acts come in through `noticed` and `collected`, and
 * `did` both books and pays them. `shareOf` does the arithmetic for old and new alike.
 */
import { TokenType, TransferEventCode as Event } from '../../src/core/enums';
import { safeAdd, safeMul } from '../../src/core/util/decimals';
import type { Accounts } from '../accounts/accounts';
import { type Clock, dayOf } from '../clock';
import type { GameCollections } from '../platform/games/game-collections';
import type { LedgerEntry, Move, Reason } from '../platform/wallet/ledger';
import { exchangeRate } from '../platform/wallet/tokens';
import type { Vips } from '../platform/vip/vip';
import type { Wallets } from '../platform/wallet/wallets';
import type { Act, Stream } from './act';
import type { Family } from './family';
import { pastActs } from './rewards-past';

export interface Reward extends Act {
  inviterId: number;
  /** The friend's distance, 1 to 8. */
  gap: number;
  value: number;
}

/** The share for each distance, in percent. */
const shares: Record<Stream, number[]> = {
  energy: [10, 5, 3, 2, 1, 1, 1, 1],
  game: [5, 2],
  platform: [5, 2],
  mining: [10, 5],
  spending: [1, 0.5],
};
/** From which VIP level on a distance pays; the common configuration tells the app. */
export const rewardConfig = {
  cpOrderInviterReward: [{ minVipLevel: 0 }, { minVipLevel: 0 }],
  energyInviterReward: shares.energy.map((_, index) => ({ minVipLevel: index })),
};
/**
 * Payments with an event that is missing here bring inviters nothing.
 */
const spent: Partial<Record<Event, Stream>> = {
  [Event.COST_CP_GAME]: 'game',
  [Event.BUY_VIP]: 'platform',
  [Event.BUY_POSITON]: 'platform',
  [Event.BUY_GUILD]: 'platform',
  [Event.GAME_BUY_LEVEL]: 'platform',
};
/**
 * One event for each distance, the nearest first.
 */
const events = {
  mining: [Event.SYSTEM_MINE_INVITE_EXTRA_1, Event.SYSTEM_MINE_INVITE_EXTRA_2],
  other: [Event.SYSTEM_COST_INVITE_EXTRA_1, Event.SYSTEM_COST_INVITE_EXTRA_2],
};

interface Books {
  accounts: Accounts;
  collections: GameCollections;
  family: Family;
  vip: Vips;
  wallets: Wallets;
}

/** Everything that invitations have brought anybody. Totals, charts, lists and the wallet's entries are made of it. */
export class Rewards {
  private readonly book: Reward[];

  constructor(
    private readonly clock: Clock,
    private readonly books: Books,
  ) {
    // The past counts everybody as VIP 1, so its energy pays at distances 1 and 2 only, and no
    // real VIP level is read while the sandbox is being built.
    this.book = pastActs(books.family, books.accounts, clock).flatMap(act => this.shareOf(act, () => 1));
  }

  /** What the wallets hold of them from the start. */
  past(): Move[] {
    const { nowMS } = this.clock;
    // Energy is no wallet token, so it has no move here.
    return this.book
      .filter(({ stream }) => stream !== 'energy')
      .map(reward => ({
        ...reasonOf(reward),
        ...{ playerId: reward.inviterId, type: tokenOf(reward), by: reward.value },
        ago: (nowMS - reward.timeMS) / 86_400_000,
      }));
  }
  /** An inviter's rewards of one stream, the newest first. */
  of(inviterId: number, ...streams: Stream[]): Reward[] {
    // Reversing is enough because the book only grows at its end. `filter` has made a new array,
    // so the book itself keeps its order.
    return this.book.filter(reward => reward.inviterId === inviterId && streams.includes(reward.stream)).reverse();
  }
  /** One day's, by distance. */
  ofDay(inviterId: number, stream: Stream, daysAgo: number): Record<number, number> {
    const day = dayOf(this.clock.nowMS) - daysAgo;
    const levels: Record<number, number> = {};
    // Distances without a reward that day get no key.
    for (const { gap, value, timeMS } of this.of(inviterId, stream))
      if (dayOf(timeMS) === day) levels[gap] = safeAdd(levels[gap] ?? 0, value);
    return levels;
  }

  /** A player paid or earned something. */
  noticed({ fromId, toId, event, type: tokenType, value: amount, payload, desc, createTimeMS: timeMS }: LedgerEntry) {
    const isMined = event === Event.SYSTEM_MINE;
    const stream = isMined ? 'mining' : spent[event];
    // Mining pays the friend, so he is the receiver; in the other events he is the payer.
    const friendId = isMined ? toId : fromId;
    // The rewards that `did` pays carry events that lead to no stream, so they end here and never
    // earn rewards themselves.
    if (!stream || !friendId) return;
    const act = { friendId, amount, tokenType, desc, gameId: Number(payload) || undefined, timeMS };
    this.did({ ...act, stream });
    // A payment in QXS gives a second reward, in QXS: for 680 spent, 6.8 at distance 1 and 3.4 at
    // distance 2.
    if (tokenType === TokenType.QXS) this.did({ ...act, stream: 'spending' });
  }
  /** A player collected energy in a game. */
  collected(friendId: number, gameId: number, amount: number) {
    const act = { friendId, gameId, amount, tokenType: TokenType.QXT, desc: '', timeMS: this.clock.nowMS };
    this.did({ ...act, stream: 'energy' });
  }
  private did(act: Act) {
    for (const reward of this.shareOf(act, id => this.books.vip.levelOf(id))) {
      this.book.push(reward);
      const { inviterId, gameId = 0, stream, value } = reward;
      // Energy lands in the inviter's collection for that game, everything else in his wallet.
      if (stream === 'energy') this.books.collections.receive(inviterId, gameId, value);
      else this.books.wallets.change(inviterId, tokenOf(reward), value, reasonOf(reward));
    }
  }
  private shareOf(act: Act, vipLevelOf: (playerId: number) => number): Reward[] {
    // Somebody in the chain without an account gets nothing but still counts as a step, so those
    // above him keep their distance.
    const isPlayer = (id: number) => this.books.accounts.all.some(player => player.id === id);
    // Energy, mining and spending are shared in their own unit; purchases are first converted to
    // QXT.
    const rate = act.stream === 'energy' || act.stream === 'mining' || act.stream === 'spending' ? 1 : qxtFor(act);
    return this.books.family.above(act.friendId).flatMap((inviterId, index) => {
      // Energy at distance n needs VIP level n - 1: with level 2, distances 1 to 3 pay.
      const isOpen =
        act.stream !== 'energy' || rewardConfig.energyInviterReward[index]?.minVipLevel <= vipLevelOf(inviterId);
      const share = shares[act.stream][index];
      // Rounding can leave nothing: 1 % of 4 energy is 0.04, becomes 0.0 and is dropped below. The
      // other streams keep four decimals.
      const value = Number(
        safeMul(safeMul(act.amount, rate), (share ?? 0) / 100).toFixed(act.stream === 'energy' ? 1 : 4),
      );
      return share && isOpen && value > 0 && isPlayer(inviterId) ? [{ ...act, inviterId, gap: index + 1, value }] : [];
    });
  }
}

/**
 * A negative rate counts as 0, so such a payment brings no reward instead of a debt.
 */
const qxtFor = ({ tokenType }: Act) =>
  tokenType === TokenType.QXT ? 1 : Math.max(0, exchangeRate(tokenType, TokenType.QXT));
const tokenOf = ({ stream }: Reward) => (stream === 'spending' ? TokenType.QXS : TokenType.QXT);
/**
 * Serves distances 1 and 2 only. A third share for any stream but energy would also need a third
 * event and a third numeral here.
 */
const reasonOf = ({ stream, gap, desc }: Reward): Reason => ({
  event: events[stream === 'mining' ? 'mining' : 'other'][gap - 1],
  desc: `${'一二'[gap - 1]}级好友：${desc}`,
});
