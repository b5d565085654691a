import { api } from '../../core/api';
import type { AuctionBidLog, AuctionItem } from '../../core/api/market';
import { mergeBids } from '../rules';

const idOf = ({ createTimeMS, value, bidder }: AuctionBidLog) => `${createTimeMS} ${value} ${bidder?.id}`;

/** All bids for an auction, the newest first. */
export class Bids {
  list: AuctionBidLog[] = [];
  /** They have been read at least once. */
  known = false;

  constructor(private readonly item: AuctionItem) {}

  /** Asks for what is newer than the newest known one. */
  async load(): Promise<boolean> {
    const [newest] = this.list;
    const since = newest && { startTimeMS: newest.createTimeMS };
    const { error, result } = await api.market.auctionBidLogs({ itemId: this.item.id, ...since });
    if (error) return false;
    this.known = true;
    this.add(result?.logs ?? []);
    return true;
  }
  add(logs: AuctionBidLog[]) {
    const known = new Set(this.list.map(idOf));
    const fresh = logs.filter(log => !known.has(idOf(log)));
    this.list = [...fresh, ...this.list].sort((a, b) => b.createTimeMS - a.createTimeMS || b.value - a.value);
    mergeBids(this.item, this.list);
  }
}
