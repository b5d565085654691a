/*
 * Plays a bid of 105 that slips in between the last reading (100) and the player's own bid (111),
 * and checks that the next reading still finds it. That works because `add` leaves the reading
 * mark at 100.
 */
import type { AuctionBidLog, AuctionItem } from '../../core/api/market';
import { AuctionItemState } from '../../core/enums';
import { fakeServer } from '../../core/rpc/fake-server';
import { Bids } from './bids';

it('also reads the bids that others made right before the player’s own', async () => {
  const logs: AuctionBidLog[] = [];
  const bid = (value: number) => {
    const log = { value, createTimeMS: value, bidder: { id: value } } as AuctionBidLog;
    logs.unshift(log);
    return log;
  };
  // The start is inclusive, so the second reading brings 100 and 111 again; `Bids` has to drop
  // both as known.
  fakeServer({
    'market.auctionBidLogs': ({ startTimeMS = 0 }) => ({ logs: logs.filter(log => log.createTimeMS >= startTimeMS) }),
  });
  const bids = new Bids({ id: 7, state: AuctionItemState.bidding, topBidValue: 0 } as AuctionItem);
  bid(100);
  await bids.load();
  bid(105);
  bids.add([bid(111)]); // the answer to his own
  await bids.load();
  expect(bids.list.map(({ value }) => value)).toEqual([111, 105, 100]);
});
