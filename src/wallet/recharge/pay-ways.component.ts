/*
 * Lists the ways to pay as buttons and writes the tapped one to the chosen model, which the parent
 * shares. The rows are derived from the two inputs and the fold signal, so the template only walks
 * one list, in which the word 'more' stands for the row that unfolds the rest.
 */
import { Component, computed, input, model, signal } from '@angular/core';
import { Icon } from '../../theme/icon';
import { type PayWay, payTypeDatas } from './pay-ways';

/** The ways to pay, of which one is chosen; a row at their end unfolds more. */
@Component({
  selector: 'pay-ways',
  imports: [Icon],
  host: { class: 'list' },
  template: `
    @for (way of rows(); track way) {
      @if (way === 'more') {
        <button
          type="button"
          class="row entry"
          [attr.aria-expanded]="showOtherPayType()"
          (click)="choosePayOtherType()"
        >
          <img class="token" src="assets/icon/recharge/otherIcon.png" alt="" />
          <span class="main">其他方式支付</span>
          <x-icon name="down" />
        </button>
      } @else {
        <button type="button" class="row entry" [attr.aria-pressed]="way === chosen()" (click)="chosen.set(way)">
          <img class="token" [src]="'assets/icon/recharge/' + payTypeDatas[way].payIcon + 'Icon.png'" alt="" />
          <span class="main">{{ payTypeDatas[way].payTypeName }}</span>
          @if (way === chosen()) {
            <x-icon name="check" />
          }
        </button>
      }
    }
  `,
  styles: ':host { display: block }',
})
export class PayWaysComponent {
  readonly ways = input.required<PayWay[]>();
  readonly more = input<PayWay[]>([]);
  readonly chosen = model.required<PayWay>();
  protected readonly payTypeDatas = payTypeDatas;
  protected readonly showOtherPayType = signal(false);
  /**
   * With alipay and wechat as ways, the folded list is alipay, wechat, more; unfolding appends the
   * others after it. Without others there is no such row.
   */
  protected readonly rows = computed((): (PayWay | 'more')[] =>
    this.more().length ? [...this.ways(), 'more', ...(this.showOtherPayType() ? this.more() : [])] : this.ways(),
  );

  /** A way that is folded away isn't the one to pay by. */
  protected choosePayOtherType() {
    // The fold changes first, so that rows() below already shows the new list: a chosen web way
    // that has just vanished gives way to the first of ways.
    this.showOtherPayType.update(shown => !shown);
    if (!this.rows().includes(this.chosen())) this.chosen.set(this.ways()[0]);
  }
}
