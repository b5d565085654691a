/*
 * Shows three lists of lots side by side, with a row of tabs above them. The tab row and the
 * slides are both bound to one index, so a tap and a swipe move each other. A lot chosen in a list
 * opens its detail page, and coming back renews the lists.
 */
import { Component, viewChildren } from '@angular/core';
import type { AuctionItem } from '../../core/api/market';
import { localStorageDefine } from '../../core/storage/local-storage';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { SlidesComponent } from '../../framework/widgets/slides.component';
import { TabRowComponent } from '../../framework/widgets/tab-row.component';
import { Icon } from '../../theme/icon';
import { SaymmetryListComponent, TabItemType } from './saymmetry-list.component';

/** The hall of the small-change auctions: running lots, sold ones, and those in which the player takes part. */
@Component({
  selector: 'page-asymmetry',
  imports: [BlkHeaderComponent, Icon, PageWrapComponent, SaymmetryListComponent, SlidesComponent, TabRowComponent],
  template: `
    <page-wrap>
      <blk-header title="零钱拍">
        <button type="button" aria-label="关于我们" (click)="toAboutPage()"><x-icon name="help" /></button>
      </blk-header>
      <tab-row [tabs]="tabs" [(index)]="index" />
      <x-slides [(index)]="index">
        @for (tabType of data; track tabType) {
          <saymmetry-list [tabType]="tabType" (customerClcik)="goToDetail($event)" />
        }
      </x-slides>
    </page-wrap>
  `,
  styles: `
    x-slides {
      flex: 1;
      min-height: 0;
    }
  `,
})
export class AsymmetryPage extends BLKComponent {
  override pageName = 'AsymmetryPage';
  /**
   * Stands in the same order as the tabs below: the index picks from both.
   */
  readonly data = [TabItemType.auction, TabItemType.newDeal, TabItemType.myPartake];
  readonly tabs = ['竞拍', '最新成交', '我的参与'];
  /**
   * Entering the page doesn't reset it, which keeps the tab.
   */
  index = 0;
  /**
   * False only until the first entry, which therefore renews nothing.
   */
  private isBack = false;
  private readonly lists = viewChildren(SaymmetryListComponent);

  /** Back from a lot all lists are renewed, and the same tab is on show. */
  willEnter() {
    localStorageDefine.setRedDotOnce('asymmetry', 'true');
    // The lists are renewed at the same time, and none is waited for.
    if (this.isBack) this.lists().forEach(({ list }) => void list.renew());
    this.isBack = true;
  }
  goToDetail(item: AuctionItem) {
    // The whole item goes along, so the detail page has something to show before its own request
    // is answered.
    void pageHelp.push('AsymmetricAuctionDetailPage', { item });
  }
  toAboutPage() {
    void pageHelp.push('AboutUsPage');
  }
}
