/*
 * Reads what the town wants to buy and at what price, for residents or for the market as the
 * page's parameter says. onInit starts getList, which runs load in a Reading and sets pool and
 * list together once both are known. load joins the prices from the server with the resource data
 * of the game.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { decimal } from '../../../core/util/decimals';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { pageParams } from '../../../framework/pages';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { CityGameData, type ResourceRow, cityGameMethod } from '../../data';
import { CgNameLink, CgPageWrap, CgWarehouseSolt } from '../../kit';

const kinds = {
  life: { title: '居民需求', info: '小镇居民对生活物资', none: '居民生活比较满足' },
  product: { title: '市场需求', info: '市场对生产物资', none: '市场需求已平衡' },
};

/** What the town's residents, or its companies, would buy, and what they would pay. */
@Component({
  selector: 'city-game-market-demand',
  imports: [CgNameLink, CgPageWrap, CgWarehouseSolt, PageBarComponent, StateComponent],
  templateUrl: './demand.page.html',
  styleUrl: './demand.page.css',
})
export class CityGameMarketDemand extends BLKComponent {
  override pageName = 'CityGameMarketDemand';
  readonly params = pageParams<{ type?: 'life' | 'product' } | undefined>();
  /**
   * Any value but 'product', a missing parameter included, falls back to 'life', so kind below has
   * an entry to find. Fields are set from top to bottom: params, demandType and kind must keep
   * this order.
   */
  readonly demandType = this.params?.type === 'product' ? 'product' : 'life';
  readonly kind = kinds[this.demandType];
  /** What they have to spend, in whole 钻石. */
  pool = 0;
  list?: { info: ResourceRow; price: string }[];
  readonly reading = new Reading();
  private readonly card = viewChild.required(CgNameLink);

  protected override onInit() {
    void this.getList();
  }
  getList() {
    return this.reading.run(
      () => this.load(),
      ({ pool, list }) => {
        this.pool = pool;
        this.list = list;
      },
    );
  }
  private async load() {
    const cityId = CityGameData.inst.userCity.getLocalCityId();
    const call = api.cityGameTrade.getResPriceOfRobot({ cityId, type: this.demandType });
    const { pool = 0, resAndPrices = [] } = await answerOf(call);
    // The lookup wants an amount with each id. There is none here, so 0 stands in.
    const goods = await cityGameMethod.matchResUsual(resAndPrices.map(({ resId: id }) => ({ id, num: 0 })));
    const list = resAndPrices.flatMap(({ resId, price }) => {
      // Matched by id and not by index, because goods can be shorter than resAndPrices when a
      // resource isn't known. Such a resource is then dropped by the empty array that flatMap
      // flattens away.
      const info = goods.find(row => row.resId === resId);
      return info ? [{ info, price: decimal(price).toFixed(1) }] : [];
    });
    // Rounded down so that the page doesn't promise more than there is: 1234.9 shows as 1234.
    return { pool: Math.floor(pool), list };
  }
  showItem({ resId }: ResourceRow) {
    this.card().openResDesc(resId);
  }
}
