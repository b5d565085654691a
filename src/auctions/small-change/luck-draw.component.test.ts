/*
 * Taps a bid button of the real component and looks at what reaches the server. One test replaces
 * the lot's loading methods to move the price between tap and bid, the other lets them run against
 * a fake server. Both wait for outcomes instead of looking at once, since the checks before a bid
 * are asynchronous.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import { AuctionItemState, TokenType } from '../../core/enums';
import { fakeServer } from '../../core/rpc/fake-server';
import { fingerTap } from '../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../framework/box/second-tap';
import { pageHelp } from '../../framework/page-help';
import { ChangeLot } from './change-lot';
import { LuckDrawComponent } from './luck-draw.component';

const item = {
  id: 7,
  state: AuctionItemState.bidding,
  tokenType: TokenType.HZM,
  topBidValue: 100,
  minIncreaseValue: 10,
  startTimeS: 0,
  endTimeS: 9e9,
};
const told = vi.spyOn(pageHelp, 'toast');
beforeEach(() => {
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  // Without a drawing context the wheel skips its painting.
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null);
  told.mockReset().mockReturnValue();
});
/**
 * The second button bids the whole price. It can be looked up only after the lot is set and the
 * first rendering is done.
 */
function open(lot: ChangeLot) {
  const fixture = TestBed.createComponent(LuckDrawComponent);
  const element = fixture.nativeElement as HTMLElement;
  document.body.append(element);
  fixture.componentRef.setInput('lot', lot);
  fixture.detectChanges();
  return { draw: fixture.componentInstance, button: element.querySelectorAll('.ways .btn')[1] };
}

it('shows who bids with a double tap the price that has moved meanwhile, and doesn’t bid it at once', async () => {
  const bid = vi.spyOn(api.market, 'bidForAuction').mockResolvedValue({ result: {} });
  const lot = new ChangeLot(7, { ...item } as never);
  // Balance and chips suffice for the new price of 510 too, so they can't be what holds the second
  // bid back.
  Object.assign(lot, { balance: 9999, myBidInfo: { bidValue: 0, numberOfBidChips: 5, numberOfFullBidChips: 5 } });
  vi.spyOn(lot, 'loadMine').mockResolvedValue();
  vi.spyOn(lot, 'updateItem').mockImplementation(async () => {
    lot.item!.topBidValue = 500; // somebody else was faster
    return true;
  });
  const { draw, button } = open(lot);
  fingerTap(button, DOUBLE_TAP_MS);
  await vi.waitFor(() => expect(told).toHaveBeenCalledWith('价格刚刚变了，请看过新价格再出价', 2500));
  // A busy component drops taps anyway, so a second tap sent earlier would prove nothing.
  await vi.waitFor(() => expect(draw.isBusy).toBe(false));
  fingerTap(button, 0);
  // Leaves a bid that was wrongly let through the time to get past its awaited checks.
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(bid).not.toHaveBeenCalled();
  // The next test needs the real call, which its fake server records.
  bid.mockRestore();
});

it('takes the first bid of a player of whom the server has no record in this auction', async () => {
  const { asked } = fakeServer({
    'system.getServerTimeMS': () => Date.now(),
    'user.isLogin': () => ({ state: true }),
    'market.auctionItems': () => ({ items: [item] }),
    'market.asymmetricBidInfo': () => ({ info: null }),
    'market.bidForAuction': () => ({}),
    'wallet.getUserTokensByTokenTypes': () => ({ tokens: [{ type: TokenType.HZM, balance: 950 }] }),
  });
  UserData.inst.userChanged();
  const lot = new ChangeLot(7, { ...item } as never);
  // A tap does nothing while the lot has no bid info, so this has to be finished first. The server
  // answers null, and the lot itself must put something in its place.
  await lot.loadMine();
  fingerTap(open(lot).button, DOUBLE_TAP_MS);
  // The top bid of 100 plus the raise of 10, sent as a whole price and not as an added value.
  await vi.waitFor(() => expect(asked('market.bidForAuction')).toEqual([{ itemId: 7, value: 110 }]));
});
