/*
 * Puts the `auction` list on a page of its own, under a title bar. The list loads and refreshes
 * itself; as no `goodsType` is passed, it asks for no single type.
 */
import { Component } from '@angular/core';
import { AuctionComponent } from './auction.component';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/** The platform's own auctions. */
@Component({
  selector: 'page-auction-list',
  imports: [AuctionComponent, PageBarComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <page-bar title="拍卖" />
      <main><auction /></main>
    </page-wrap>
  `,
})
export class AuctionListPage {
  readonly pageName = 'AuctionListPage';
}
