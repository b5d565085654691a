/*
 * Renders a `DeliveryChoice` as one button row: a chosen address goes before a failure, a failure
 * before loading, and with none of them the row asks for an address.
 */
import { Component, input } from '@angular/core';
import { Icon } from '../../theme/icon';
import type { DeliveryChoice } from './delivery-choice';

/** Where the goods will go; a tap leads to the player's addresses. */
@Component({
  selector: 'delivery-row',
  imports: [Icon],
  template: `
    @let to = of();
    <button type="button" class="card row">
      <span class="main">
        收货信息：
        @if (to.chosen; as it) {
          <span class="note">温馨提示，请仔细核对您的收货信息</span>
          <br />送至：{{ it.name }} {{ it.phone }} {{ it.address }}
        } @else if (to.failed) {
          <span class="bad">获取收货地址失败！</span>
        } @else {
          <span class="note">{{ to.loading ? '加载中…' : '请填写收货信息' }}</span>
        }
      </span>
      <x-icon name="next" />
    </button>
  `,
  styles: `
    .main {
      overflow-wrap: anywhere;
    }
  `,
})
export class DeliveryRowComponent {
  /**
   * The choice itself, not a copy. The button has no handler of its own, so whoever places the row
   * reacts to the tap.
   */
  readonly of = input.required<DeliveryChoice>();
}
