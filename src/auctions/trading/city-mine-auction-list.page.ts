/*
 * Shows a searchable, paged list of auctioned items and keeps what it shows fresh. The text in the
 * search field and the text the list was last asked for are held apart: `search` copies the first
 * to the second and then restarts the list, whose fetch reads the second. Each fetched page also
 * sets off a lookup of place facts, which the rows don't wait for. A timer and each return to the
 * page refresh the rows already loaded.
 */
import { Component, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { AuctionItem } from '../../core/api/market';
import { answerOf } from '../../core/rpc/answer-of';
import { isKeyCodeEnter } from '../../core/util/document';
import { BLKComponent } from '../../framework/blk-component';
import { hideKeyboard } from '../../framework/hide-keyboard';
import { pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PagedScrollComponent } from '../../framework/widgets/paged-scroll.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { Icon } from '../../theme/icon';
import { AuctionCardComponent } from '../list/auction-card.component';
import { LiveItems } from '../list/live-items';
import { CityFacts } from './place-facts';

/**
 * Serves both the list and its request, which must agree on how long a page is.
 */
const pageSize = 10;
const refreshMS = 60_000;

/** Cities and mine pits that players auction. A city's own trading centre begins with a search for its name. */
@Component({
  selector: 'page-city-mine-auction-list',
  imports: [AuctionCardComponent, BlkHeaderComponent, FormsModule, Icon, PagedScrollComponent, PageWrapComponent],
  templateUrl: './city-mine-auction-list.page.html',
  styleUrl: './city-mine-auction-list.page.css',
})
export class CityMineAuctionListPage extends BLKComponent {
  override pageName = 'CityMineAuctionListPage';
  readonly params = pageParams<{ code?: string; name?: string } | undefined>();
  private readonly scroll = viewChild.required(PagedScrollComponent);
  searchName = this.params?.name ?? '';
  /** What the list was last asked for; the field may hold another text meanwhile. */
  searched = this.searchName;
  readonly facts = new CityFacts();
  readonly list = new PagedList<AuctionItem>(pageSize, async ({ pageNum }) => {
    // Spreading an empty string adds no key, so without a search the filter carries no `name` at
    // all.
    const filter = { official: false, ...(this.searched && { name: this.searched }) };
    const { items = [] } = await answerOf(api.market.auctionItems({ pageNo: pageNum, pageSize, filter }));
    // Not awaited: the rows appear at once, and `facts.of` gives null for them until the areas
    // have come.
    void this.facts.load(items);
    return items;
  });
  /**
   * Takes a function, not the rows themselves, so that each call finds the rows the list holds by
   * then.
   */
  readonly live = new LiveItems(() => this.list.rows);

  protected override onInit() {
    void this.list.more();
    this.setInterval(() => void this.live.refresh(), refreshMS);
  }
  /** One may have bid on the page that lay over this one. */
  willEnter() {
    void this.live.refresh();
  }

  dealSearchBarKeydown(event: KeyboardEvent) {
    // Enter in a blank field does nothing, whereas a direct call of `search` with a blank field
    // asks for the list without a name.
    if (isKeyCodeEnter(event) && this.searchName.trim()) this.search();
  }
  search() {
    hideKeyboard();
    // Must be set before the restart, since the list's fetch reads it for every page.
    this.searched = this.searchName.trim();
    this.scroll().toTop();
    void this.list.restart();
  }
  clearInput() {
    // Empties the field alone; the list keeps its last search until `search` runs.
    this.searchName = '';
  }
  goToDetail(goods: AuctionItem) {
    void pageHelp.push('AuctionDetailPage', { goods });
  }
}
