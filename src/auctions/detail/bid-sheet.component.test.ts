/*
 * Opens the bid sheet at a price of 1000, lets the price jump to 5000 and then taps the button
 * twice in a row. The first tap only takes over the new price, and the second must not become a
 * bid, since the player has had no time to read the new amount.
 */
import { TestBed } from '@angular/core/testing';
import { AuctionItemState } from '../../core/enums';
import { fingerTap } from '../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../framework/box/second-tap';
import { BidSheetComponent } from './bid-sheet.component';

it('shows who takes the new price with a double tap what he would pay, and doesn’t bid it at once', () => {
  const rules = { minIncreaseValue: 1, minIncreaseRate: 0.05, maxIncreaseRate: 0.5 };
  const item = { state: AuctionItemState.bidding, topBidValue: 1000, startTimeS: 1, endTimeS: 9e9, ...rules };
  const fixture = TestBed.createComponent(BidSheetComponent);
  const element = fixture.nativeElement as HTMLElement;
  document.body.append(element);
  fixture.componentRef.setInput('item', item);
  fixture.componentRef.setInput('nowMS', 60_000);
  const bids: number[] = [];
  fixture.componentInstance.bid.subscribe(value => bids.push(value));
  fixture.detectChanges();
  item.topBidValue = 5000; // somebody else was faster
  // The item was changed in place, which the `item` input can't notice. A new `nowMS` is set as
  // well, and the sheet's `ngDoCheck` looks at the amount again.
  fixture.componentRef.setInput('nowMS', 61_000);
  fixture.detectChanges();
  const button = element.querySelector('.btn.yes')!;
  expect(button.textContent.trim()).toBe('按新价格加价');
  const tap = (sinceMS: number) => {
    fingerTap(button, sinceMS);
    fixture.detectChanges();
  };
  tap(DOUBLE_TAP_MS); // the sheet has stood there for a while
  expect(button.textContent.trim()).toBe('确认出价');
  tap(0);
  expect(bids).toEqual([]);
});
