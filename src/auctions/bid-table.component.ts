/*
 * Lists the bids it is given, a slice at a time, and marks those of the player. It does not sort
 * them: the order of the input decides who is shown as leading. A row with a payload shows its
 * prize instead of leading or out. Without a player's id no row is marked, not even one whose
 * bidder is missing.
 */
import { Component, input } from '@angular/core';
import type { AuctionBidLog } from '../core/api/market';
import { formatDateMS } from '../core/util/format-date';
import { publicName } from '../core/util/texts';

/** A lot may have thousands of bids, and all rows at once would hold up the phone. */
const atOnce = 50;

/** The bids for an auction, newest first: who leads, who is out, and which prizes were won. */
@Component({
  selector: 'bid-table',
  template: `
    <div class="list">
      <div class="table">
        @for (log of logs().slice(0, shown); track log) {
          <div class="tr" [class.mine]="myId() && log.bidder?.id === myId()">
            <span class="cut">{{ nameOf(log.bidder) }}</span>
            <span class="num">{{ timeOf(log.createTimeMS) }}</span>
            @if (log.payload) {
              <span class="prize">中奖({{ log.payload }})</span>
            } @else {
              <span>{{ $first ? '领先' : '出局' }}</span>
            }
            <b class="num">{{ amountOf()(log.value) }}</b>
          </div>
        }
      </div>
      @if (logs().length > shown) {
        <button type="button" class="note" (click)="showMore()">更早的出价</button>
      }
    </div>
  `,
  styles: `
    .table {
      --cols: minmax(0, 1fr) auto auto;
    }
    .tr {
      min-height: calc(56px * var(--zoom));
      padding: var(--s2) var(--s4);
    }
    .tr:last-child {
      border: 0;
    }
    /* the time stands below the name */
    .tr > :nth-child(1) {
      align-self: end;
      font-size: var(--t-md);
    }
    .tr > :nth-child(2) {
      grid-area: 2 / 1;
      font-size: var(--t-xs);
      font-weight: 400;
    }
    .tr > :nth-child(n + 3) {
      grid-row: 1 / span 2;
      text-align: right;
    }
    b {
      font-size: var(--t-md);
    }
    .tr:first-child {
      color: var(--bad);
      font-weight: 600;
    }
    .tr.mine {
      color: var(--accent);
    }
    .prize {
      color: var(--bad);
      font-weight: 600;
    }
    .note {
      width: 100%;
      min-height: var(--tap);
      border-top: 1px solid var(--hair);
    }
  `,
})
export class BidTableComponent {
  /**
   * Must come newest first, for the first row without a prize is labelled as leading and the
   * others as out.
   */
  readonly logs = input.required<AuctionBidLog[]>();
  /**
   * The caller turns a value into text, so the table need not know in which token the auction is
   * held.
   */
  readonly amountOf = input.required<(value: number) => string>();
  /** The player's own bids are marked. */
  readonly myId = input<number>();
  /**
   * Grows with each tap and does not shrink when new logs come in. For 120 bids the table shows
   * 50, then 100, then all, and the button goes once the limit of 150 exceeds the number of logs.
   */
  protected shown = atOnce;
  protected readonly nameOf = publicName;
  protected readonly timeOf = (ms: number) => formatDateMS(ms, 'yyyy-MM-dd hh:mm:ss');

  protected showMore() {
    this.shown += atOnce;
  }
}
