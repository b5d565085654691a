import { Component, DoCheck, input, output } from '@angular/core';
import type { AuctionItem } from '../../core/api/market';
import { DeviceData } from '../../core/data/device-data';
import { AuctionItemState, TokenType } from '../../core/enums';
import { pictureData } from '../../core/media/picture-data';
import { publicName } from '../../core/util/texts';
import { calculateQxt } from '../../framework/pipes/calculate-qxt.pipe';
import {
  countDownSpanMS,
  dutchCurrentValue,
  hasStarted,
  isRunning,
  leaderOf,
  nextMomentMS,
  priceFalls,
} from '../rules';
import { yuanText } from '../rates';
import { TimeLeftComponent } from '../../framework/widgets/time-left.component';

/** What is known of the place that is sold, or in which the mine pit lies. */
export interface PlaceFacts {
  userNumber?: number;
  guildNumber?: number;
  totalMine?: { value: number };
}
const seals: Partial<Record<AuctionItemState, string>> = {
  [AuctionItemState.dealed]: 'solded',
  [AuctionItemState.fail]: 'liupai1',
  [AuctionItemState.waitPay]: 'over',
};

/** An auction in a list. With a `rate` its prices are in CNY; with `place` it tells of the city, too. */
@Component({
  selector: 'auction-card',
  imports: [TimeLeftComponent],
  templateUrl: './auction-card.component.html',
})
export class AuctionCardComponent implements DoCheck {
  readonly item = input.required<AuctionItem>();
  /** What one token is worth in CNY; undefined: not known. */
  readonly rate = input<number>();
  readonly place = input<PlaceFacts | null>();
  readonly chosen = output();
  /** Its time is over: the server has to say how it went on. */
  readonly over = output();
  private nowMS = 0;

  readonly amount = calculateQxt;
  readonly until = (nowMS: number) => nextMomentMS(this.item(), nowMS);

  /** Once for all that is drawn, so that it agrees. */
  ngDoCheck() {
    this.nowMS = DeviceData.inst.timeOfServerMS();
  }
  get started() {
    return hasStarted(this.item(), this.nowMS);
  }
  get running() {
    return isRunning(this.item());
  }
  get falling() {
    return priceFalls(this.item(), this.nowMS);
  }
  get countDownLabel() {
    if (!this.started) return '距离开始:';
    return this.falling ? '距离下次降价:' : '距离结束：';
  }
  get spanMS() {
    return countDownSpanMS(this.item(), this.nowMS);
  }
  get standing() {
    if (this.running) return this.started ? '正在拍卖' : '即将开始';
    const leader = leaderOf(this.item());
    return leader ? `拍主：${leader}` : '无人出价';
  }
  get supplier() {
    return publicName(this.item().supplier);
  }
  get isSold() {
    return this.item().state === AuctionItemState.dealed;
  }
  get seal() {
    const seal = seals[this.item().state];
    return seal && `assets/icon/${seal}.png`;
  }
  get picture() {
    return pictureData.getPicture(this.item().backImg);
  }
  get price() {
    return dutchCurrentValue(this.item(), this.nowMS);
  }
  priceText(value: number) {
    if (this.place() === undefined) return `￥\u00a0${yuanText(value, this.rate())}`;
    return `${calculateQxt(value) || '--'}\u00a0${TokenType[this.item().tokenType] ?? ''}`;
  }

  /** A step of the price redraws the card by itself. */
  reached() {
    const nowMS = DeviceData.inst.timeOfServerMS();
    if (nextMomentMS(this.item(), nowMS) <= nowMS) this.over.emit();
  }
}
