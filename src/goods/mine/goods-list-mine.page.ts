/*
 * Lists the goods that the player has published, ten to a page, and narrows them by a search word.
 * Confirming a search copies the trimmed draft into the word that the queries read, then starts
 * the list over. Entering the page reloads the same way but keeps the confirmed word, so changes
 * made elsewhere show up within the current search.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../core/api';
import type { GoodsItem } from '../../core/api/goods-records';
import { GoodsState } from '../../core/enums/market';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { PagedList, sliceOf } from '../../framework/paged-list';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedScrollComponent } from '../../framework/widgets/paged-scroll.component';
import { Icon } from '../../theme/icon';
import { GoodsComponent } from '../goods-item.component';
import { GoodsSearchComponent } from '../goods-search.component';

/** What the player has published, on sale or not. */
@Component({
  selector: 'goods-list-mine',
  imports: [
    ...[BlkHeaderComponent, GoodsComponent, GoodsSearchComponent, Icon, PageWrapComponent],
    PagedScrollComponent,
  ],
  templateUrl: './goods-list-mine.page.html',
  styleUrls: ['../shelf.css', './goods-list-mine.page.css'],
})
export class GoodsListMinePage extends BLKComponent {
  override pageName = 'GoodsListMinePage';
  /** As typed, and as confirmed. */
  searchKey = '';
  searched = '';
  readonly goodsList = new PagedList<GoodsItem>(10, async page => {
    // Uses the confirmed word, so pages loaded by scrolling belong to the search that began the
    // list even while a new word is being typed.
    const query = { ...sliceOf(page), searchKey: this.searched };
    return (await answerOf(api.market.getMyGoods(query))).goods ?? [];
  });
  private readonly box = viewChild(PagedScrollComponent);
  /**
   * Every state other than `hide` counts as on sale.
   */
  protected readonly isOnSale = ({ state }: GoodsItem) => state !== GoodsState.hide;

  /** Also on return from the form. */
  willEnter() {
    this.reload();
  }
  search() {
    this.searched = this.searchKey.trim();
    this.reload();
  }
  private reload() {
    // The box is undefined until the view has been rendered; then there is nothing to scroll.
    this.box()?.toTop();
    void this.goodsList.restart();
  }
  toOrderPage() {
    void pageHelp.push('GoodsOrderListPage', { info: 'soldLogs' });
  }
}
