import { TestBed } from '@angular/core/testing';
import { api } from '../../core/api';
import { AuctionItemState, TokenType } from '../../core/enums';
import { fingerTap } from '../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../framework/box/second-tap';
import { pageHelp } from '../../framework/page-help';
import { ChangeLot } from './change-lot';
import { LuckDrawComponent } from './luck-draw.component';

it('shows who bids with a double tap the price that has moved meanwhile, and doesn’t bid it at once', async () => {
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null);
  const told = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  const bid = vi.spyOn(api.market, 'bidForAuction').mockResolvedValue({ result: {} });
  const item = {
    id: 7,
    state: AuctionItemState.bidding,
    tokenType: TokenType.HZM,
    topBidValue: 100,
    minIncreaseValue: 10,
  };
  const lot = new ChangeLot(7, { ...item, startTimeS: 0, endTimeS: 9e9 } as never);
  Object.assign(lot, { balance: 9999, myBidInfo: { bidValue: 0, numberOfBidChips: 5, numberOfFullBidChips: 5 } });
  vi.spyOn(lot, 'loadMine').mockResolvedValue();
  vi.spyOn(lot, 'updateItem').mockImplementation(async () => {
    lot.item!.topBidValue = 500; // somebody else was faster
    return true;
  });
  const fixture = TestBed.createComponent(LuckDrawComponent);
  const element = fixture.nativeElement as HTMLElement;
  document.body.append(element);
  fixture.componentRef.setInput('lot', lot);
  fixture.detectChanges();
  const button = element.querySelectorAll('.ways .btn')[1];
  fingerTap(button, DOUBLE_TAP_MS);
  await vi.waitFor(() => expect(told).toHaveBeenCalledWith('价格刚刚变了，请看过新价格再出价', 2500));
  await vi.waitFor(() => expect(fixture.componentInstance.isBusy).toBe(false));
  fingerTap(button, 0);
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(bid).not.toHaveBeenCalled();
});
