/*
 * Pays a player when others open his share link. `visit` finds the sharer by his code, and the set
 * of today's visitors serves both to refuse repeats and to work out the day's sum, so no separate
 * total has to be kept.
 */
import { TokenType, TransferEventCode } from '../../src/core/enums';
import type { Accounts } from '../accounts/accounts';
import { type Clock, dayOf } from '../clock';
import type { Family } from './family';
import type { Wallets } from '../platform/wallet/wallets';

const forEachVisit = 20;
/** What they bring a day at most. */
export const aDay = 200;

/** HZM for players whose share links others open: each visitor counts once a day. */
export class ShareGifts {
  /** By day and player: who came. */
  private readonly visitors = new Map<string, Set<string>>();

  constructor(
    private readonly clock: Clock,
    private readonly books: { accounts: Accounts; family: Family; wallets: Wallets },
  ) {}

  today(playerId: number): number {
    return this.comers(playerId).size * forEachVisit;
  }
  visit(inviteCode: string, visitor: string) {
    const { accounts, family, wallets } = this.books;
    const sharer = accounts.all.find(({ id }) => family.codeOf(id) === inviteCode);
    // Unknown codes and one's own visits are passed over without an error.
    if (!sharer || visitor === String(sharer.id)) return;
    const comers = this.comers(sharer.id);
    // With 20 for each visit the tenth visitor fills the 200, and the eleventh brings nothing.
    if (comers.has(visitor) || this.today(sharer.id) >= aDay) return;
    comers.add(visitor);
    const reason = { event: TransferEventCode.SYSTEM_GRANT, desc: '好友打开了你的分享' };
    wallets.change(sharer.id, TokenType.HZM, forEachVisit, reason);
  }
  private comers(playerId: number): Set<string> {
    // The day is part of the key, so each day starts with an empty set.
    const key = `${dayOf(this.clock.nowMS)} ${playerId}`;
    const comers = this.visitors.get(key) ?? new Set();
    // Stored even while empty, because `visit` adds to the very set returned here.
    this.visitors.set(key, comers);
    return comers;
  }
}
