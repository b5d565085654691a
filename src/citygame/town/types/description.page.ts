/*
 * Shows one type of company with its name, its description and three groups of resources. Entering
 * the page starts a reading that finds the type by the id in the page's parameters, then fetches
 * its production and its goods together. The groups reach the page in one piece once both have
 * arrived.
 */
import { Component, viewChild } from '@angular/core';
import { Failure } from '../../../core/rpc/failure';
import { BLKComponent } from '../../../framework/blk-component';
import { pageParams } from '../../../framework/pages';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { CityGameData, type ResourceRow } from '../../data';
import { CgNameLink, CgPageWrap, CgWarehouseSolt } from '../../kit';
import { goodsOf, productionOf } from './goods';

/** What a type of company is, makes, needs and sells. */
@Component({
  selector: 'city-game-table-company-desc',
  imports: [CgNameLink, CgPageWrap, CgWarehouseSolt, PageBarComponent, StateComponent],
  templateUrl: './description.page.html',
})
export class CityGameCityTableCompanyDescPage extends BLKComponent {
  override pageName = 'CityGameCityTableCompanyDescPage';
  readonly params = pageParams<{ id: number }>({ id: '公司类型' });
  title = '企业介绍';
  companyDesc = '';
  /**
   * Undefined until a load has succeeded.
   */
  showItems?: { title: string; costList: ResourceRow[] }[];
  readonly reading = new Reading();
  private readonly card = viewChild.required(CgNameLink);

  willEnter() {
    void this.init();
  }
  init() {
    return this.reading.run(
      () => this.load(),
      items => (this.showItems = items),
    );
  }
  private async load() {
    // An id that matches no config ends the load with a Failure, which goes to the reading.
    const config = (await CityGameData.inst.companyConfigs.getData())?.find(({ id }) => id === this.params.id);
    if (!config) throw new Failure('没有找到这类企业的资料');
    // Name and description are set before the next wait, so they can show while the resources are
    // still on their way.
    this.title = config.name;
    this.companyDesc = config.desc ?? '';
    // Both requests run at once, and if either fails no group is built. Goods that are merely sold
    // wholesale are left out of the third group below.
    const [{ made, taken }, goods] = await Promise.all([productionOf(config.id), goodsOf(config.id)]);
    return [
      { title: '可生产资源', costList: made },
      { title: '生产需求资源', costList: taken },
      { title: '可零售资源', costList: goods.filter(({ sale }) => sale).map(({ row }) => row) },
    ];
  }
  showItem({ resId }: ResourceRow) {
    this.card().openResDesc(resId);
  }
}
