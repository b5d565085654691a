import { api } from '../../core/api';
import type { AuctionItem } from '../../core/api/market';
import { isRunning } from '../rules';

/**
 * Keeps listed auctions up to date: others bid, and only the server knows when one is over. The records themselves are
 * changed, since a page that shows one of them holds the same.
 */
export class LiveItems {
  private asked = 0;
  private shown = 0;

  constructor(private readonly items: () => readonly AuctionItem[]) {}

  /** Answers may overtake each other: an older one than what is shown is dropped. */
  async refresh(items = this.items().filter(isRunning)): Promise<void> {
    if (!items.length) return;
    const turn = ++this.asked;
    const ids = items.map(({ id }) => id);
    const { result } = await api.market.auctionItems({ pageNo: 1, pageSize: ids.length, filter: { ids } });
    if (turn < this.shown || !result?.items) return;
    this.shown = turn;
    for (const fresh of result.items) {
      const item = items.find(({ id }) => id === fresh.id);
      if (item) Object.assign(item, fresh);
    }
  }
}
