import { Component } from '@angular/core';
import { DrawnGuideComponent } from '../../framework/widgets/drawn-guide.component';

/** How cities are auctioned. */
@Component({
  selector: 'page-auction-introduce',
  imports: [DrawnGuideComponent],
  template: `<drawn-guide title="城市拍卖介绍" picture="assets/imgs/auction_introduce.webp" words="城市拍卖怎么玩" />`,
})
export class AuctionIntroducePage {}
