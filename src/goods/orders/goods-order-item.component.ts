/*
 * Shows one order as a card, worked out from the required `order` input. The goods come from a
 * snapshot that the order carries as JSON text, and the sign depends on both the seller and that
 * snapshot; both are computed again when the host passes another order. Helpers are kept as fields
 * because the template reaches them through the class.
 */
import { Component, computed, input } from '@angular/core';
import type { GoodsItem, GoodsOrder } from '../../core/api/goods-records';
import { GoodsOrderState } from '../../core/enums/market';
import { imageUrl } from '../../core/media/picture-data';
import { copysome } from '../../core/util/document';
import { formatDateMS } from '../../core/util/format-date';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { isRequest, priceOf } from '../words';
import { isOffice, stateTexts } from './order-steps';

/** An order: what was bought, then everything about its way. Buttons that the host puts in stand at its foot. */
@Component({
  selector: 'goods-order-item',
  templateUrl: './goods-order-item.component.html',
  styleUrl: './goods-order-item.component.css',
})
export class GoodsOrderComponent extends BLKComponent {
  override pageName = 'GoodsOrderComponent';
  readonly order = input.required<GoodsOrder>();
  readonly goods = computed(() => snapshotOf(this.order()));
  readonly isOffice = computed(() => isOffice(this.order()));
  /**
   * The seller goes before the kind of goods: an office order is 官方 even if its snapshot is a
   * request.
   */
  readonly sign = computed(() => (this.isOffice() ? '官方' : isRequest(this.goods()) ? '求购' : 'C2C'));
  protected readonly State = GoodsOrderState;
  protected readonly stateTexts = stateTexts;
  protected readonly formatDateMS = formatDateMS;
  protected readonly imageUrl = imageUrl;
  protected readonly priceOf = priceOf;

  copyOrderId(text: string) {
    pageHelp.alertMessage(copysome(text) ? `订单编号复制成功: ${text}` : '订单编号复制失败');
  }
}

type Snapshot = Pick<GoodsItem, 'name' | 'backImg' | 'subType'>;
function snapshotOf({ goodsSnapshot }: GoodsOrder): Snapshot {
  const unknown = { name: '商品', backImg: '', subType: '' };
  try {
    // Parsed fields lie over the defaults, so a snapshot with only a name still gets an empty
    // `backImg` and `subType`. The text `null` spreads to nothing, and text that isn't JSON ends
    // in the catch.
    return { ...unknown, ...(JSON.parse(goodsSnapshot) as Snapshot | null) };
  } catch {
    return unknown;
  }
}
