/*
 * Ties the sell form to two lists: the market's offers for the same good and the seller's own
 * listings. The page params name the good and the seller, and the reads here take their arguments
 * from them. Whatever moves goods or money ends in one refresh, which reads stock and purse anew
 * and has the form and both lists do the same for their part.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { pageParams } from '../../../framework/pages';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { SlidesComponent } from '../../../framework/widgets/slides.component';
import { TabRowComponent } from '../../../framework/widgets/tab-row.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { type Purse, cityGameMethod } from '../../data';
import { CgPageWrap } from '../../kit';
import { MarketList } from '../offers/market-list';
import { MarketOffers } from '../offers/offers';
import { OwnListings } from '../own/own-listings';
import type { SellParams } from '../params';
import { onSale, retail, searchMarket } from '../search';
import { SellForm } from './sell-form';

/** Puts one good of a warehouse on sale, beside what others ask for it and what the seller has on sale already. */
@Component({
  selector: 'city-game-putaway-trade',
  imports: [
    CgPageWrap,
    MarketOffers,
    OwnListings,
    PageBarComponent,
    SellForm,
    SlidesComponent,
    TabRowComponent,
    StateComponent,
  ],
  templateUrl: './sell.page.html',
  styles: `
    x-slides {
      flex: 1;
      min-height: 0;
    }
  `,
})
export class CityGamePutawayTrade extends BLKComponent {
  override pageName = 'CityGamePutawayTrade';
  /** A link from the server opens the page without a good. */
  readonly params = pageParams<SellParams | undefined>();
  readonly tabs = ['上架商品', '市场行情', '已上架商品'];
  slideIndex = 0;
  /**
   * Shows the number that the opening page passed along until refureshResNum reads a newer one.
   */
  remainNum = this.params?.remainNum ?? 0;
  funds?: Purse;
  readonly list = new MarketList(({ keys, ...query }) => {
    const { resId, companyConfigId, companyLv, formPerson } = this.params!;
    // The list's own keys are kept beside the fixed ones, so its filters narrow the offers of this
    // good further; only a player selling for himself is limited to retail.
    const filters = [onSale, { key: 'resId' as const, value: resId }, ...keys, ...(formPerson ? [retail] : [])];
    return searchMarket({ ...query, keys: filters, resName: '' }, companyConfigId, companyLv);
  });
  private readonly readingStock = new Reading();
  private readonly form = viewChild.required(SellForm);
  private readonly offers = viewChild.required(MarketOffers);
  private readonly own = viewChild.required(OwnListings);

  protected override onInit() {
    // Without params nothing may be read: the list query and getGold both take them as given.
    if (!this.params) return;
    void this.list.more();
    void this.getGold();
  }
  /** After a sale, a purchase or a listing taken back. */
  putawaySucces() {
    // The five reads run side by side and none waits for another, so a slow or failed one doesn't
    // hold up the rest.
    void this.refureshResNum();
    void this.getGold();
    void this.form().initCompany().catch(console.error);
    void this.offers().reload();
    void this.own().reload();
  }
  /**
   * One id is asked for, so the first number is the answer; if it is missing, the number shown
   * stays.
   */
  private refureshResNum() {
    const { playerCompanyId, resId } = this.params!;
    return this.readingStock.run(
      () => answerOf(api.cityGameResource.getPlayerResNumsByIds({ playerCompanyId, resIds: [resId] })),
      ({ nums }) => (this.remainNum = nums?.[0] ?? this.remainNum),
    );
  }
  private async getGold() {
    // A failed read keeps the purse that was shown before, and nothing is reported.
    this.funds = await cityGameMethod.getGold(this.params!.playerCompanyId).catch(() => this.funds);
  }
}
