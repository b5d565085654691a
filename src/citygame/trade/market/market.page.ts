/*
 * Joins the offers of other sellers with those of the system shop in one paged list, and shows the
 * funds to buy with. The list asks load for each page, and load works from the search as it was
 * last submitted, not from the text in the field. Submitting fixes the new search first and then
 * reloads. The offers component reports changes and purchases back, upon which the funds are read
 * again or the page closes.
 */
import { Component, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { isLost } from '../../../core/rpc/error-text';
import { failureOf } from '../../../core/rpc/failure';
import { toFixed } from '../../../core/util/numbers';
import { BLKComponent } from '../../../framework/blk-component';
import { hideKeyboard } from '../../../framework/hide-keyboard';
import { pageHelp } from '../../../framework/page-help';
import type { Page } from '../../../framework/paged-list';
import { pageParams } from '../../../framework/pages';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { Icon } from '../../../theme/icon';
import { type MarketRow, type Purse, SpecialCompanyType, cityGameMethod } from '../../data';
import { CgNameLink, CgPageWrap } from '../../kit';
import { MarketList, type MarketPage } from '../offers/market-list';
import { MarketOffers } from '../offers/offers';
import type { Purchase } from '../offers/purchase';
import type { MarketParams } from '../params';
import { onSale, retail, searchMarket } from '../search';

/** Where the player, or a company that he runs, buys what others and the system shop sell. */
@Component({
  selector: 'city-game-trade',
  imports: [CgNameLink, CgPageWrap, FormsModule, Icon, MarketOffers, PageBarComponent],
  template: `
    <cg-page-wrap>
      <page-bar [title]="params.title || '采购中心'" />
      @if (!params.nonstop) {
        <form class="band" (ngSubmit)="search()">
          <label class="field">
            <x-icon name="search" />
            <input
              type="search"
              name="search"
              enterkeyhint="search"
              aria-label="搜索"
              placeholder="输入您想找的材料"
              [(ngModel)]="searchStr"
              (ngModelChange)="edited()"
            />
          </label>
        </form>
      }
      <market-offers
        [list]="list"
        [companyId]="params.companyId"
        [funds]="funds"
        (changed)="getGold()"
        (bought)="goBackWhenDone($event)"
        (showDesc)="showItem($event)"
      />
      <name-link needwrap />
    </cg-page-wrap>
  `,
})
export class CityGameTradePage extends BLKComponent {
  override pageName = 'CityGameTradePage';
  readonly params = pageParams<MarketParams | undefined>() ?? {};
  /**
   * This field and the next must stand above asked, whose initial value is built from both while
   * the fields are being set up.
   */
  searchStr = this.params.search ?? '';
  directResId = this.params.directResId;
  /** What the list was asked for; the next page belongs to it, whatever has been typed since. */
  private asked = this.wanted;
  funds?: Purse;
  readonly list = new MarketList(query => this.load(query));
  private readonly readingFunds = new Reading();
  private readonly offers = viewChild.required(MarketOffers);
  private readonly card = viewChild.required(CgNameLink);

  protected override onInit() {
    void this.list.more();
    void this.getGold();
  }
  private get wanted() {
    return { resName: this.searchStr.trim(), resId: this.directResId };
  }

  /**
   * The page's own conditions are put before the keys that the list sends: goods on sale in every
   * case, then the one resource and the retail filter where they apply.
   */
  private async load({ keys, ...query }: MarketPage): Promise<Page<MarketRow>> {
    const { companyConfigId, companyLv, formPerson, tag } = this.params;
    const { resName, resId } = this.asked;
    const filters = [
      onSale,
      ...(resId ? [{ key: 'resId' as const, value: resId }] : []),
      ...(formPerson ? [retail] : []),
    ];
    // The tag is left out altogether when there is none, instead of being sent as undefined.
    const search = { ...query, keys: [...filters, ...keys], resName, ...(tag && { tag }) };
    // Not awaited yet, so that on the first page the shop is asked at the same time.
    const market = searchMarket(search, companyConfigId, companyLv);
    // The shop's offers belong to the first page; added to later ones, they would appear again
    // each time.
    if (query.pageNum > 1) return market;
    const shop = cityGameMethod.addSystemSellTradeRes(resName, this.list.coinLimit, resId).catch((failure: unknown) => {
      // A lost answer says nothing about what the shop sells, so it fails the page rather than
      // passing for an empty shop. Other errors count as no offers.
      if (isLost(failureOf(failure).error)) throw failure;
      return []; // the shop refuses, the others still sell
    });
    const [{ rows, came }, offers] = await Promise.all([market, shop]);
    // The shop's offers come first, but came is passed on from the market search alone. With 3
    // offers and 10 market rows the page has 13 rows, and came stays as the search gave it.
    return { rows: [...offers, ...rows], came };
  }

  /** Who looks for something else no longer wants the one resource that he came for. */
  edited() {
    // Once dropped, the resource doesn't come back when the first text is typed again.
    if (this.searchStr !== (this.params.search ?? '')) this.directResId = undefined;
  }
  search() {
    hideKeyboard();
    // Must precede the reload, because load reads asked and would otherwise repeat the former
    // search.
    this.asked = this.wanted;
    void this.offers().reload();
  }
  showItem({ resId }: MarketRow) {
    this.card().openResDesc(resId);
  }

  getGold() {
    const { companyId, companyConfigId } = this.params;
    return this.readingFunds.run(
      async () => {
        const { pve, pvp } = await cityGameMethod.getGold(companyId);
        // A bank's pvp comes from a second request; for other companies, and for the player
        // himself, the figure from getGold stands.
        const isBank = companyId && companyConfigId === SpecialCompanyType.bank;
        return { pve, pvp: isBank ? await this.bankMoney(companyId) : pvp };
      },
      funds => (this.funds = funds),
    );
  }
  /** A bank may spend what its customers don't need. */
  private async bankMoney(playerCompanyId: number) {
    const { result } = await api.cityGameCompany.getBankInfo({ playerCompanyId });
    // Without bank details in the answer the last known figure is kept, which is undefined if
    // there hasn't been one.
    return result?.bankInfo ? toFixed(result.bankInfo.flowAmount, 2) : this.funds?.pvp;
  }
  /** Back to who needed it, once he has enough. */
  goBackWhenDone({ num }: Purchase) {
    const { back, needNum = 0 } = this.params;
    // Looks at the number in this one purchase. With a needNum of 20, a purchase of 20 closes the
    // page and one of 19 doesn't; without a needNum the page stays open.
    if (back && needNum > 0 && num >= needNum) void pageHelp.pop();
  }
}
