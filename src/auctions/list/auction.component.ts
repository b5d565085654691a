/*
 * Lists the platform's auctions page by page and keeps the loaded rows up to date. `PagedList`
 * holds the rows, and `LiveItems` works on those same rows, every ten seconds and also when a card
 * reports that its time is over. A tap on a card opens the detail page.
 */
import { Component, input } from '@angular/core';
import { api } from '../../core/api';
import type { AuctionItem } from '../../core/api/market';
import { AuctionItemType } from '../../core/enums';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { CnyRates } from '../rates';
import { AuctionCardComponent } from './auction-card.component';
import { LiveItems } from './live-items';

const pageSize = 10;
const refreshMS = 10_000;

/** What the platform auctions: goods, cities and mine pits. The server may place it on the home tab, too. */
@Component({
  selector: 'auction',
  imports: [AuctionCardComponent, PagedEndComponent],
  template: `
    <div class="stack">
      @for (item of list.rows; track item.id) {
        <auction-card
          [item]="item"
          [rate]="rates.of(item.tokenType)"
          (chosen)="itemClick(item)"
          (over)="live.settle(item)"
        />
      }
    </div>
    <paged-end auto [list]="list" [end]="list.rows.length ? '没有更多' : '暂无数据'" />
  `,
  styles: ':host { display: block }',
})
export class AuctionComponent extends BLKComponent {
  override pageName = 'AuctionComponent';
  readonly goodsType = input<AuctionItemType>();
  readonly rates = new CnyRates();
  readonly list = new PagedList<AuctionItem>(pageSize, async ({ pageNum }) => {
    const types = [AuctionItemType.entity, AuctionItemType.mine, AuctionItemType.minePit];
    // `goodsType` is read anew for each page, and `pageSize` must be the same number that the list
    // was given above.
    const query = { pageNo: pageNum, pageSize, type: this.goodsType(), filter: { official: true, types } };
    return (await answerOf(api.market.auctionItems(query))).items ?? [];
  });
  /**
   * A function, not the array: whenever it is called it gives the rows of that moment, including
   * pages loaded later.
   */
  readonly live = new LiveItems(() => this.list.rows);

  protected override onInit() {
    this.setInterval(() => void this.live.refresh(), refreshMS);
  }
  itemClick(goods: AuctionItem) {
    // The row object itself goes along, not just its id.
    void pageHelp.push('AuctionDetailPage', { goods });
  }
}
