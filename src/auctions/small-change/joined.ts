import { api } from '../../core/api';
import { AuctionItemType } from '../../core/enums';
import { answerOf } from '../../core/rpc/answer-of';

const limit = 50;

/** The player's small-change lots, so many from a place in the server's list on. */
export async function myJoinedAuctionIds(offset: number, count: number): Promise<number[]> {
  const types = [AuctionItemType.asymmetry];
  return (await answerOf(api.market.myJoinedAuctionIds({ offset, limit: count, types }))).ids ?? [];
}
/** All of them: rows far down are marked as well. */
export async function allJoinedAuctionIds(): Promise<Set<number>> {
  const ids = new Set<number>();
  for (let offset = 0; ; offset += limit) {
    const more = await myJoinedAuctionIds(offset, limit);
    more.forEach(id => ids.add(id));
    if (more.length < limit) return ids;
  }
}
