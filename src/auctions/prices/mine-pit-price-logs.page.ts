/*
 * Loads the deals of one city page by page and shows the same rows as a list and as a line. The
 * server answers with prices and times in two arrays, which the loader joins by index into deals.
 * onInit asks for the first page, and the scroll area gets the list itself. The chart gets it
 * through a getter that holds it back while nothing is known.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import { areaData } from '../../core/data/area-data';
import { formatDateMS } from '../../core/util/format-date';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { PagedList, sliceOf } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedScrollComponent } from '../../framework/widgets/paged-scroll.component';
import { Deal, PricesChartComponent } from './prices-chart.component';

/** The prices at which the mine pits of a city changed hands. */
@Component({
  selector: 'mine-pit-price-logs',
  imports: [BlkHeaderComponent, CalculateQxtPipe, PageWrapComponent, PagedScrollComponent, PricesChartComponent],
  template: `
    <page-wrap>
      <blk-header [title]="areaName + ' - 矿井历史价格'" />
      <paged-scroll [list]="deals" end="没有更多">
        <div class="stack">
          <section class="card graph"><prices-chart [deals]="known" /></section>
          <section>
            <h2 class="head over">历史价格</h2>
            <div class="list">
              @for (deal of deals.rows; track deal.id) {
                <div class="row entry">
                  <span class="main num">{{ timeText(deal.timeMS) }}</span>
                  <b class="num">{{ deal.price | calculateQxt }}</b>
                </div>
              }
            </div>
          </section>
        </div>
      </paged-scroll>
    </page-wrap>
  `,
  styles: `
    .stack {
      padding: var(--s3) var(--s3) 0;
    }
    .graph {
      padding: var(--s3) 0 0;
    }
    .over {
      padding: 0 var(--s1) var(--s2);
    }
  `,
})
export class MinePitPriceLogsPage extends BLKComponent {
  override pageName = 'MinePitPriceLogsPage';
  readonly params = pageParams<{ areaCode: string } | undefined>();
  readonly areaCode = this.params?.areaCode ?? '';
  /**
   * Needs areaCode, so the order of these fields matters: params first, then the code, then the
   * name.
   */
  readonly areaName = areaData.nameForCode(this.areaCode);
  readonly timeText = (timeMS: number) => formatDateMS(timeMS, 'yyyy-MM-dd hh:mm:ss');
  /** The newest first. */
  readonly deals = new PagedList<Deal>(30, async page => {
    const answer = await answerOf(api.area.pitPriceLogs({ areaCode: this.areaCode, ...sliceOf(page) }));
    // Entry i of both arrays belongs to one deal, and times come in seconds. Price 500 at
    // 1700000000 gets the id "1700000000 500" and timeMS 1700000000000. An answer that leaves the
    // arrays out counts as an empty page.
    const { prices = [], dealTimeSArray = [] } = answer;
    // a deal made meanwhile pushes the others down: with a name of its own none shows twice
    const rows = prices.map((price, i) => ({
      id: `${dealTimeSArray[i]} ${price}`,
      price,
      timeMS: dealTimeSArray[i] * 1000,
    }));
    // The number of prices in this answer, so an empty page reports 0.
    return { rows, came: prices.length };
  });
  /** Before the first ones have come, nobody knows whether there are any. */
  get known() {
    // An empty list goes to the chart only once noMore is set; until then it gets undefined and
    // draws nothing. The chart reverses a copy, so the rows keep their order for the list.
    const { rows, noMore } = this.deals;
    return rows.length || noMore ? rows : undefined;
  }

  /**
   * Without this first call the getter above would stay undefined until something else asks for
   * more.
   */
  protected override onInit() {
    void this.deals.more();
  }
}
