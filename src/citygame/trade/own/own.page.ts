/*
 * Shows the player's own retail listings on a page. No company is bound, so `companyId` stays 0
 * and the seller is the player himself; whenever the listings report `changed`, they are loaded
 * anew.
 */
import { Component } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { CgPageWrap } from '../../kit';
import { OwnListings } from './own-listings';

/** What the player himself has on sale. */
@Component({
  selector: 'city-game-putaway-mine',
  imports: [CgPageWrap, OwnListings, PageBarComponent],
  template: `
    <cg-page-wrap>
      <page-bar title="我的售卖" />
      <own-listings #own [retailOnly]="true" (changed)="own.reload()" />
    </cg-page-wrap>
  `,
})
export class CityGamePutawayMinePage extends BLKComponent {
  override pageName = 'CityGamePutawayMinePage';
}
