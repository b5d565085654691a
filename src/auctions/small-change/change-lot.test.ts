/*
 * Runs ChangeLot against a fake server in two cases where timing matters: an auction that ends
 * between two looks at it, and two answers that arrive in the wrong order.
 */
import { expect, it, vi } from 'vitest';
import type { AuctionItem } from '../../core/api/market';
import { UserData } from '../../core/data/user-data';
import { AuctionItemState, TokenType } from '../../core/enums';
import { fakeServer } from '../../core/rpc/fake-server';
import { ChangeLot } from './change-lot';

// The bid of 120 is news, so the lot is fetched again; it turns from bidding to sold, and that
// loads the player's share.
it('shows what the player got of the jackpots when somebody else has ended the auction', async () => {
  const lasting = { id: 7, tokenType: TokenType.HZM, endTimeS: Date.now(), startTimeS: 0 };
  const before = { ...lasting, state: AuctionItemState.bidding, topBidValue: 110 } as AuctionItem;
  const sold = { ...lasting, state: AuctionItemState.dealed, topBidValue: 120 };
  fakeServer({
    'system.getServerTimeMS': () => Date.now(),
    'user.isLogin': () => ({ state: true }),
    'market.auctionItems': () => ({ items: [sold] }),
    'market.auctionBidLogs': () => ({ logs: [{ value: 120, createTimeMS: 5, bidder: { id: 2 } }] }),
    'market.auctionJackpots': () => ({ jackpots: [] }),
    'market.asymmetricBidInfo': () => ({ info: { bidValue: 110 } }),
    'wallet.getUserTokensByTokenTypes': () => ({ tokens: [{ type: TokenType.HZM, balance: 950 }] }),
  });
  UserData.inst.userChanged();
  const lot = new ChangeLot(7, before);
  // An old balance, so that 950 can only come from the new load.
  lot.balance = 490;
  await lot.loadBidLogs();
  // loadBidLogs doesn't wait for the share, hence the waiting here.
  await vi.waitFor(() => expect(lot.balance).toBe(950));
});

it('keeps what the player has bid when an answer from before that bid comes late', async () => {
  // Keeps the requests open, so that the test chooses the order of the answers.
  const answers: ((bidValue: number) => void)[] = [];
  fakeServer({
    'system.getServerTimeMS': () => Date.now(),
    'user.isLogin': () => ({ state: true }),
    'market.asymmetricBidInfo': () => new Promise(resolve => answers.push(bidValue => resolve({ info: { bidValue } }))),
    'wallet.getUserTokensByTokenTypes': () => ({ tokens: [{ type: TokenType.HZM, balance: 950 }] }),
  });
  UserData.inst.userChanged();
  const lot = new ChangeLot(7);
  const loads = [lot.loadMine(), lot.loadMine()];
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  answers[1](460);
  // The earlier load is answered last, with 0; it is no longer the current one and must not
  // overwrite 460.
  answers[0](0);
  await Promise.all(loads);
  expect(lot.myBidInfo?.bidValue).toBe(460);
});
