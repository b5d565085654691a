/*
 * Shows the schedule and the bidding rules of an auction in a section that folds. The three
 * numbered lines are worked out from the item whenever the view is checked, while the longer rule
 * text is loaded once and appears when it arrives. The parent's `open` decides about the fold only
 * until the player has used it.
 */
import { Component, OnInit, effect, input } from '@angular/core';
import type { AuctionItem } from '../../core/api/market';
import { ruleText } from '../../core/data/rule-text';
import { AuctionItemType, TokenType } from '../../core/enums';
import { appConfig } from '../../core/settings/app-config';
import { percent } from '../../core/util/decimals';
import { formatDateMS } from '../../core/util/format-date';
import { textOf } from '../../core/util/numbers';
import { FoldComponent } from '../../framework/widgets/fold.component';
import { HtmlPipe } from '../../framework/pipes/html.pipe';

const weekS = 7 * 86_400;
/** "2小时30分钟"; empty below a minute. */
function durationText(seconds: number): string {
  // Seconds are cut off, not rounded: 9000 gives 2 hours and 30 minutes, 3659 gives 1 hour, 59
  // gives an empty text.
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60)];
  return `${hours ? `${hours}小时` : ''}${minutes ? `${minutes}分钟` : ''}`;
}
const dateText = (seconds: number) => formatDateMS(seconds * 1000, 'MM-dd hh:mm:ss');

/** When an auction runs, and by which rules. */
@Component({
  selector: 'auction-plan',
  imports: [FoldComponent, HtmlPipe],
  template: `
    <section class="card">
      <x-fold heading="拍卖计划" [open]="introduceShow" (openChange)="introduceShow = $event; touched = true">
        @for (line of lines; track $index) {
          <p>{{ line }}</p>
        }
        @if (rule) {
          <h3>拍卖规则：</h3>
          <div [innerHTML]="rule | html"></div>
        }
      </x-fold>
    </section>
  `,
  styles: `
    p {
      margin-top: var(--s2);
    }
    h3 {
      margin-top: var(--s3);
      font-size: var(--t-md);
    }
  `,
})
export class PlanComponent implements OnInit {
  readonly item = input.required<AuctionItem>();
  /** Whether it is open, until the player opens or closes it himself. */
  readonly open = input(false);
  introduceShow = false;
  touched = false;
  rule = '';

  constructor() {
    effect(() => {
      // After the first touch `open` isn't read here any more, so the effect no longer depends on
      // it and the parent can't undo the player's choice.
      if (!this.touched) this.introduceShow = this.open();
    });
  }
  /**
   * Not in the constructor: a required input has no value there yet, and reading it would throw.
   */
  ngOnInit() {
    const isGoods = this.item().type === AuctionItemType.entity;
    const url = isGoods ? appConfig.goodsAuctionRuleUrl : appConfig.offlineAuctionRuleUrl;
    void ruleText(url).then(({ content = '' }) => (this.rule = content));
  }

  get lines(): string[] {
    const item = this.item();
    // The latest end is told only for auctions shorter than a week; one of exactly 604800 seconds
    // goes without it.
    const end = item.endTimeS - item.startTimeS < weekS ? `，最晚结束时间：${dateText(item.endTimeS)}。` : '';
    const [day, night] = [item.bidCountTimeS, item.nightBidCountTimeS].map(durationText);
    // The texts are compared, not the seconds: 3600 and 3630 both read as 1 hour and so count as
    // one duration for day and night.
    const wait = day === night ? `（${day}）` : `（白天${day}，夜晚${night}）。`;
    const raise =
      item.maxIncreaseRate > 0
        ? `最低${textOf(item.minIncreaseValue)}或当前价格${percent(item.minIncreaseRate)}% 最高${percent(item.maxIncreaseRate)}%。`
        : `固定${textOf(item.minIncreaseValue)}${TokenType[item.tokenType] ?? ''}`;
    return [
      `1、该拍卖于${dateText(item.startTimeS)}开始${end}`,
      `2、出价后一段时间没有更高出价者那么该拍卖将成交${wait}`,
      `3、该拍卖加价: ${raise}`,
    ];
  }
}
