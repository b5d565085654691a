/*
 * Lists finished orders of one side of the trade, five to a page. Whoever opens the page chooses
 * the side through `info`: 'soldLogs' asks for sales, 'buyLogs' for purchases. The first page is
 * asked for on init, and the scroll box gets the same list to show and to word its end note.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { GoodsOrder } from '../../core/api/goods-records';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { PagedList, sliceOf } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedScrollComponent } from '../../framework/widgets/paged-scroll.component';
import { GoodsOrderComponent } from './goods-order-item.component';

/** Orders that have come to their end: what the player bought, or what he sold. */
@Component({
  selector: 'goods-order-list',
  imports: [BlkHeaderComponent, GoodsOrderComponent, PageWrapComponent, PagedScrollComponent],
  template: `
    <page-wrap>
      <blk-header title="订单记录" />
      <paged-scroll
        [list]="orders"
        [end]="orders.rows.length ? '没有更多' : '还没有完成的订单，进行中的在商城的“待处理订单”里'"
      >
        @for (order of orders.rows; track order.id) {
          <goods-order-item [order]="order" />
        }
      </paged-scroll>
    </page-wrap>
  `,
  styleUrl: './orders.css',
})
export class GoodsOrderListPage extends BLKComponent {
  override pageName = 'GoodsOrderListPage';
  readonly params = pageParams<{ info: 'buyLogs' | 'soldLogs' } | undefined>();
  readonly orders = new PagedList<GoodsOrder>(5, async page => {
    // Both functions are taken off `api.market` and called on their own, so they mustn't rely on
    // `this`.
    const { myCompleteGoodsOrders: bought, mySoldGoodsOrders: sold } = api.market;
    const info = this.params?.info;
    const call = info === 'soldLogs' ? sold(sliceOf(page)) : info === 'buyLogs' ? bought(sliceOf(page)) : undefined;
    // With any other `info`, or no params, `call` is undefined and no request goes out. That case
    // and an answer without orders both give an empty page.
    return (call && (await answerOf(call)).orders) ?? [];
  });

  protected override onInit() {
    void this.orders.more();
  }
}
