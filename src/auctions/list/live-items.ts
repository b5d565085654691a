import { api } from '../../core/api';
import type { AuctionItem } from '../../core/api/market';
import { isRunning, mergeItem } from '../rules';

/**
 * Keeps listed auctions up to date: others bid, and only the server knows when one is over. The records themselves are
 * changed, since a page that shows one of them holds the same.
 */
export class LiveItems {
  private readonly ending = new Set<number>();

  constructor(private readonly items: () => readonly AuctionItem[]) {}

  /** Gives whether the server has answered. */
  async refresh(items = this.items().filter(isRunning)): Promise<boolean> {
    if (!items.length) return true;
    const ids = items.map(({ id }) => id);
    const { result } = await api.market.auctionItems({ pageNo: 1, pageSize: ids.length, filter: { ids } });
    for (const fresh of result?.items ?? []) {
      const item = items.find(({ id }) => id === fresh.id);
      if (item) mergeItem(item, fresh);
    }
    return !!result?.items;
  }
  /** Its time is over: the server has to say whether a late bid has prolonged it. */
  async settle(item: AuctionItem) {
    if (this.ending.has(item.id)) return;
    this.ending.add(item.id);
    await this.refresh([item]);
    this.ending.delete(item.id);
  }
}
