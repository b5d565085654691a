/*
 * Draws the bids it is given, one row for each, and holds no state of its own. It shows a loading
 * state until the log has been answered, then either a note that there are no bids or the table.
 * The row's place decides between leading and out, unless the log has a payload, which is shown as
 * a prize instead.
 */
import { Component, input } from '@angular/core';
import type { AuctionBidLog } from '../../core/api/market';
import { publicName } from '../../core/util/texts';
import { formatDateMS } from '../../core/util/format-date';
import { StateComponent } from '../../framework/widgets/state.component';
import { yuan } from './change-rules';

/** The bids on a small-change lot, newest first: who leads, who is out, and which prizes were won. */
@Component({
  selector: 'bid-table',
  imports: [StateComponent],
  template: `
    @if (!loaded()) {
      <x-state [loading]="true" />
    } @else if (!logs().length) {
      <p class="note none">暂无出价</p>
    } @else {
      <div class="list">
        <div class="table">
          @for (log of logs(); track log.value) {
            <div class="tr" [class.mine]="isMine()(log)">
              <span class="cut">{{ nameOf(log.bidder) }}</span>
              <span class="num">{{ timeOf(log.createTimeMS) }}</span>
              @if (log.payload) {
                <span class="prize">中奖({{ log.payload }})</span>
              } @else {
                <span>{{ $first ? '领先' : '出局' }}</span>
              }
              <b class="num">{{ yuan(log.value).toFixed(2) }} 元</b>
            </div>
          }
        </div>
      </div>
    }
  `,
  styles: `
    .none {
      text-align: center;
    }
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
  `,
})
export class BidTableComponent {
  /**
   * Must come newest first, as the first row is taken for the leader. The value is the key of a
   * row, so it should differ from bid to bid.
   */
  readonly logs = input.required<AuctionBidLog[]>();
  /**
   * An empty list alone couldn't tell "not answered yet" from "no bids".
   */
  readonly loaded = input.required<boolean>();
  /**
   * The parent decides whose bid it is. On the player's own leading bid the accent colour wins, as
   * its style comes later, but the bold type stays.
   */
  readonly isMine = input.required<(log: AuctionBidLog) => boolean>();
  readonly yuan = yuan;
  readonly nameOf = publicName;
  readonly timeOf = (ms: number) => formatDateMS(ms, 'yyyy-MM-dd hh:mm:ss');
}
