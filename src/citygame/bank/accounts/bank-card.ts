/*
 * Draws one bank card from a row that is already prepared, and copies its number on demand. The
 * outcome of copying is shown for two and a half seconds; a request for the card's log is passed
 * on to the parent.
 */
import { Component, input, output } from '@angular/core';
import { copysome } from '../../../core/util/document';
import { SpecialResType } from '../../data';
import { CgMoneyMark } from '../../kit';
import type { BankCardRow } from './rows';

/** A card of the player, with its number to copy. */
@Component({
  selector: 'bank-card',
  imports: [CgMoneyMark],
  template: `
    @let it = card();
    <img [src]="'assets/imgs/cityGame/player/card-' + it.face + '.webp'" alt="" />
    <header class="line">
      <b class="main name">银行：{{ it.bankName }}</b>
      <button type="button" class="link" (click)="toLog.emit()">资金记录</button>
    </header>
    <p class="num">开户时间：{{ it.starTtime }}</p>
    <div class="line wrap no num">
      @for (group of it.creditIds; track $index) {
        <span>{{ group }}</span>
      }
      <span class="main"></span>
      <button type="button" class="link" (click)="copyCredit()">复制</button>
    </div>
    <dl class="cols num">
      <div>
        <dt>账户余额</dt>
        <dd class="name"><cg-money-mark [resId]="diamond" /> {{ it.restNumStr }}</dd>
      </div>
      <div>
        <dt>累积利息</dt>
        <dd class="name">{{ it.interest }}</dd>
      </div>
    </dl>
    @if (copy) {
      <p role="status">{{ copy }}</p>
    }
  `,
  styleUrl: './bank-card.css',
})
export class BankCard {
  readonly card = input.required<BankCardRow>();
  /**
   * The card opens nothing itself: the parent knows which card it has drawn and decides where to
   * go.
   */
  readonly toLog = output();
  /** What came of copying the number, for a moment. */
  copy = '';
  protected readonly diamond = SpecialResType.diamond;
  /**
   * The timer that will clear the message, kept so that another tap can cancel it.
   */
  private end?: number;

  copyCredit() {
    // Copies the whole number, not the groups of four in which it is shown.
    this.copy = copysome(this.card().cardId) ? '复制成功' : '复制失败';
    // Without this, an earlier timer would cut the new message short: after taps at 0 and 2000 ms
    // the text would go at 2500 instead of 4500.
    clearTimeout(this.end);
    this.end = window.setTimeout(() => (this.copy = ''), 2500);
  }
}
