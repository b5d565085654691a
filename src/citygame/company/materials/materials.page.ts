/*
 * Works out for one production line what a run makes, what it uses up and how many runs the stock
 * allows. `init` loads all of it through `reading` and replaces `supply` in one step, so text,
 * costs and number of runs belong to the same moment. From a missing material `buyItem` leads to
 * the trade page.
 */
import { Component } from '@angular/core';
import type { ProductionConfig } from '../../../core/api/city-game-company';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { pageParams } from '../../../framework/pages';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { type CostRow, cityGameMethod } from '../../data';
import { CgCostList, CgPageWrap, type Thing, goodThing } from '../../kit';
import { type ProdText, outputText } from './output-text';

interface Supply {
  prodTextList: ProdText[];
  /** What the line makes first. */
  product?: Thing;
  costData: CostRow[];
  /** Whole runs that the stock covers. */
  costimeS: number;
}

/** What a production line needs for a run, how far the stock goes, and the way to buy more. */
@Component({
  selector: 'city-game-product-cost',
  imports: [CgCostList, CgPageWrap, PageBarComponent, StateComponent],
  templateUrl: './materials.page.html',
})
export class CityGameCityProductCostPage extends BLKComponent {
  override pageName = 'CityGameCityProductCostPage';
  readonly params = pageParams<{
    playerCompanyId: number;
    /** The production line. */
    conf: ProductionConfig;
    /**
     * May be left out; `load` then reckons without a manager.
     */
    hasManage?: boolean;
    level: number;
    /**
     * The words in the argument below belong to the parameters a caller must give; `hasManage` has
     * none, as it is optional.
     */
    companyConfigId: number;
  }>({ playerCompanyId: '公司', conf: '生产线', level: '公司', companyConfigId: '公司' });
  readonly conf = this.params.conf;
  /** Nothing until it was loaded once. */
  supply?: Supply;
  readonly reading = new Reading();

  didEnter() {
    void this.init();
  }
  /** Also after a purchase. */
  init() {
    return this.reading.run(
      () => this.load(),
      supply => (this.supply = supply),
    );
  }
  private async load(): Promise<Supply> {
    const { playerCompanyId, hasManage = false } = this.params;
    // Products and recipe both come as text in the configuration and become rows in the same way.
    const rowsOf = (text: string) => cityGameMethod.matchResUsual(cityGameMethod.parseResStr(text));
    // None of the three needs another's result, so they load side by side; if one fails, the whole
    // load fails.
    const [{ res: stock }, products, recipe] = await Promise.all([
      cityGameMethod.getResourcesAndConifgs(playerCompanyId),
      rowsOf(this.conf.productResStr),
      rowsOf(this.conf.productCostStr),
    ]);
    // Costs and runs are reckoned from the same `stock`, so they can't contradict each other. A
    // line without products leaves `product` undefined.
    return {
      prodTextList: outputText(products, hasManage),
      product: products[0] && goodThing(products[0]),
      costData: await cityGameMethod.assemblyCostRes(recipe, playerCompanyId, stock),
      costimeS: cityGameMethod.canProducetTime(stock, recipe),
    };
  }

  /**
   * Passes the name as the search text and the id for the resource itself, together with the
   * company that is to receive the goods.
   */
  buyItem({ resId: directResId, name: search }: CostRow) {
    const { playerCompanyId: companyId, companyConfigId, level: companyLv } = this.params;
    void pageHelp.push('CityGameTradePage', { search, directResId, companyId, companyConfigId, companyLv });
  }
}
