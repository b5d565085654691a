/*
 * Draws one lot as a button with picture, price, a countdown or closing words, and a stamp for how
 * the player stands to it. The phase comes from the item and a server time kept in the row, and
 * picks the line below the price. The row changes nothing in the lot: it reports a click and the
 * end of the countdown to its parent.
 */
import { Component, input, output } from '@angular/core';
import type { AuctionItem } from '../../core/api/market';
import { DeviceData } from '../../core/data/device-data';
import { AuctionItemState } from '../../core/enums';
import { pictureData } from '../../core/media/picture-data';
import { formatDateMS } from '../../core/util/format-date';
import { TimeLeftComponent } from '../../framework/widgets/time-left.component';
import { phaseOf, yuan } from './change-rules';

/** A small-change lot in the lists of the hall. */
@Component({
  selector: 'change-row',
  imports: [TimeLeftComponent],
  template: `
    <button type="button" class="row" (click)="chosen.emit()">
      <span class="shot">
        <img [src]="picture" alt="" loading="lazy" />
        @if (showLimit()) {
          <span>最高限价：{{ yuan(item().maxTopBidValue) }}元</span>
        }
      </span>
      <span class="main">
        <b class="two">{{ item().name }}</b>
        <span
          >当前竞价：<b class="num">{{ yuan(item().topBidValue) }}</b
          >元</span
        >
        @switch (phase) {
          @case ('coming') {
            <span class="note">距开始：<time-left [until]="untilStart" (reached)="reached()" /></span>
          }
          @case ('over') {
            @if (isSold) {
              <span class="note num">成交时间：{{ dealTime }}</span>
            } @else {
              <span class="note">{{ item().state === AuctionItemState.fail ? '已流拍' : '已结束' }}</span>
            }
          }
          @default {
            <span class="note">距结束：<time-left [until]="untilEnd" (reached)="over.emit()" /></span>
          }
        }
      </span>
      @if (standing; as standing) {
        <img class="standing" [src]="'assets/imgs/' + standing.picture + '.png'" [alt]="standing.words" />
      }
    </button>
  `,
  styleUrl: './change-row.component.css',
})
export class ChangeRowComponent {
  readonly item = input.required<AuctionItem>();
  readonly showLimit = input(false);
  /** The player has made a bid. */
  readonly joined = input(false);
  /**
   * With 0, for a user not known, no sold lot counts as won.
   */
  readonly userId = input(0);
  readonly chosen = output();
  /** Its time is over: the server has to say how it went on. */
  readonly over = output();
  readonly yuan = yuan;
  /**
   * A template sees only members of its class, so the enum is made one.
   */
  readonly AuctionItemState = AuctionItemState;
  /**
   * Taken when the row is made and renewed only by reached(), so the phase doesn't change by the
   * mere passing of time.
   */
  private nowMS = DeviceData.inst.timeOfServerMS();

  get phase() {
    return phaseOf(this.item(), this.nowMS);
  }
  get isSold() {
    return this.item().state === AuctionItemState.dealed;
  }
  get picture() {
    return pictureData.getPicture(this.item().backImg);
  }
  /**
   * Asked for by the template only when the lot is sold.
   */
  get dealTime() {
    return formatDateMS((this.item().dealTimeS ?? 0) * 1000, 'yyyy-MM-dd hh:mm');
  }
  /**
   * Handed to the countdown as a function; being an arrow function, it keeps the row as its
   * "this".
   */
  readonly untilStart = () => this.item().startTimeS * 1000;
  readonly untilEnd = () => this.item().endTimeS * 1000;
  /**
   * Called when the countdown to the start has run out, to judge the phase by the present time.
   * The end emits over instead.
   */
  reached() {
    this.nowMS = DeviceData.inst.timeOfServerMS();
  }

  /**
   * The order decides: a sale comes first, whoever has bid, and having joined goes before not
   * started or running.
   */
  get standing(): { picture: string; words: string } | undefined {
    const { topBidder } = this.item();
    if (this.isSold)
      return topBidder?.id && topBidder.id === this.userId()
        ? { picture: 'test4', words: '我拍到了' }
        : { picture: 'test5', words: '他人拍得' };
    // Has to stand before the check of joined, or an unsold lot that is over would still be
    // stamped as one the player takes part in.
    if (this.phase === 'over') return undefined;
    if (this.joined()) return { picture: 'test3', words: '已参与' };
    return this.phase === 'coming' ? { picture: 'test', words: '未开始' } : { picture: 'test2', words: '竞拍中' };
  }
}
