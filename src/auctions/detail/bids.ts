import { api } from '../../core/api';
import type { AuctionBidLog, AuctionItem } from '../../core/api/market';
import { mergeBids } from '../rules';

const idOf = ({ createTimeMS, value, bidder }: AuctionBidLog) => `${createTimeMS} ${value} ${bidder?.id}`;

/** All bids for an auction, the newest first. */
export class Bids {
  list: AuctionBidLog[] = [];
  /** They have been read at least once. */
  known = false;
  /** Up to here all are known. The player's own bid comes by itself, before those that others made meanwhile. */
  private readUntilMS?: number;

  constructor(private readonly item: AuctionItem) {}

  /** Asks for what is newer than the newest one that was read. */
  async load(): Promise<boolean> {
    const since = this.readUntilMS && { startTimeMS: this.readUntilMS };
    const { error, result } = await api.market.auctionBidLogs({ itemId: this.item.id, ...since });
    if (error) return false;
    const { logs = [] } = result ?? {};
    this.known = true;
    this.readUntilMS = Math.max(this.readUntilMS ?? 0, logs[0]?.createTimeMS ?? 0);
    this.add(logs);
    return true;
  }
  add(logs: AuctionBidLog[]) {
    const known = new Set(this.list.map(idOf));
    const fresh = logs.filter(log => !known.has(idOf(log)));
    this.list = [...fresh, ...this.list].sort((a, b) => b.createTimeMS - a.createTimeMS || b.value - a.value);
    mergeBids(this.item, this.list);
  }
}
