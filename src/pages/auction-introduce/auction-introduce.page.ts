import { Component } from '@angular/core';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/** How cities are auctioned, as one drawn explanation. */
@Component({
  selector: 'page-auction-introduce',
  imports: [PageBarComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <page-bar title="城市拍卖介绍" />
      <main><img src="assets/imgs/auction_introduce.webp" alt="城市拍卖怎么玩" /></main>
    </page-wrap>
  `,
  styles: `
    main {
      padding: 0;
    }
    img {
      display: block;
      width: 100%;
    }
  `,
})
export class AuctionIntroducePage {}
