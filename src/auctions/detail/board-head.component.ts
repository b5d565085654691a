import { Component, input, output } from '@angular/core';
import { AuctionItemState, AuctionItemType, TokenType } from '../../core/enums';
import { pictureData } from '../../core/media/picture-data';
import { numberToComputeString } from '../../core/util/numbers';
import { CnyRates, yuanText } from '../rates';
import { countDownSpanMS, dutchCurrentValue, hasStarted, nextMomentMS, priceFalls } from '../rules';
import { TimeLeftComponent } from '../../framework/widgets/time-left.component';
import type { TakingPart } from './taking-part';

/** What is auctioned, how long it still runs, and its price now. */
@Component({
  selector: 'board-head',
  imports: [TimeLeftComponent],
  template: `
    <div class="what">
      <img [class.deed]="goods.type !== AuctionItemType.entity" [src]="picture" alt="" />
      <h2>{{ goods.name }}</h2>
      @if (isOver) {
        <p>距离结束还剩：<b class="num">00:00:00</b></p>
      } @else {
        <p>{{ countDownLabel }}<time-left [until]="until" [spanMS]="spanMS" (reached)="reached.emit()" /></p>
      }
    </div>
    <div class="price">
      <p class="note">
        当前价格
        @if (standing) {
          <strong [class.out]="['出局', '流拍'].includes(standing)">{{ standing }}</strong>
        }
      </p>
      <p>
        <b class="num">{{ priceText }}</b> {{ ticker }}
      </p>
      <p class="num">￥&nbsp;{{ cny }}</p>
    </div>
  `,
  styleUrl: './board-head.component.css',
})
export class BoardHeadComponent {
  readonly part = input.required<TakingPart>();
  /** The start, a step of the price, or the end has come. */
  readonly reached = output();
  private readonly rates = new CnyRates();
  readonly AuctionItemType = AuctionItemType;
  readonly until = (nowMS: number) => nextMomentMS(this.goods, nowMS);

  get goods() {
    return this.part().goods;
  }
  get isOver() {
    return ['over', 'pay', 'paid', 'closing'].includes(this.part().step);
  }
  private get started() {
    return hasStarted(this.goods, this.part().nowMS);
  }
  private get falling() {
    return priceFalls(this.goods, this.part().nowMS);
  }
  get countDownLabel() {
    if (!this.started) return '距离开始:';
    return this.falling ? '距离下次降价还剩：' : '距离结束还剩：';
  }
  get spanMS() {
    return countDownSpanMS(this.goods, this.part().nowMS);
  }
  private get price() {
    return dutchCurrentValue(this.goods, this.part().nowMS);
  }
  /**
   * Whoever has bid sees here, too, how he stands: on a small phone the list of bids lies below the screen. In the end
   * everybody reads what became of it: a winner who doesn't pay in time has led for nothing.
   */
  get standing() {
    const { bids, me } = this.part();
    if (this.goods.state === AuctionItemState.fail) return '流拍';
    if (this.goods.state === AuctionItemState.dealed) return '已成交';
    const own = me ? bids.list.findIndex(({ bidder }) => bidder?.id === me.id) : -1;
    if (own < 0) return '';
    return own ? '出局' : '领先';
  }
  get priceText() {
    return numberToComputeString(this.price);
  }
  get ticker() {
    return TokenType[this.goods.tokenType];
  }
  get cny() {
    return yuanText(this.price, this.rates.of(this.goods.tokenType));
  }
  get picture() {
    return pictureData.getPicture(this.goods.backImg);
  }
}
