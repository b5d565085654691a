import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { CommonLoading } from '../../../framework/common-loading';
import { pageHelp } from '../../../framework/page-help';
import { BLKComponent } from '../../../framework/blk-component';
import { CityGameData, type CompanyEntry, RoviVora, cityGameMethod } from '../../data';
import { CgPopup, CompanyTiles } from '../../kit';
import { BuildingsRoom, HomeFrame } from '../home-frame';
import type { MapBuilding } from '../map/scenery';
import { HomePlayer } from '../player';

/** What a tapped building opens: a page, or the list of the companies that one can found there. */
@Component({
  selector: 'home-buildings',
  imports: [CgPopup, CompanyTiles],
  template: `
    <cg-popup [title]="CompanylistTitle">
      @if (curCompanylist().length) {
        <company-tiles [companies]="curCompanylist()" (opened)="openCompany($event)" />
      } @else {
        <p class="state">企业资料还没有加载完成，请稍后再试</p>
      }
    </cg-popup>
  `,
})
export class HomeBuildings extends BLKComponent implements BuildingsRoom {
  CompanylistTitle = '';
  private readonly frame = inject(HomeFrame);
  private readonly player = inject(HomePlayer);
  /** The company types of the building that was tapped last. */
  private readonly types = signal<number[]>([]);
  readonly curCompanylist = computed(() =>
    this.player.factories().filter(({ configId }) => this.types().includes(configId)),
  );
  private readonly popup = viewChild.required(CgPopup);

  constructor() {
    super();
    this.frame.buildings = this;
  }

  async open(building: MapBuilding): Promise<void> {
    const { name, params = '' } = building;
    if (!building.animation) return; // nothing to be opened
    if (!building.open && !(await this.askAgain(building))) return;
    if (!building.open) return this.frame.openNoticeMsg('您所在城市的等级尚不支持该项目运作');
    switch (building.entry) {
      case RoviVora.BuildEntryType.comanys:
        return this.getCompanyPop(building);
      case RoviVora.BuildEntryType.dircom:
        return this.openShowcase(this.companyOf(params));
      case RoviVora.BuildEntryType.market:
        return void this.toMarketByBuildding(params, name);
      case RoviVora.BuildEntryType.other:
        return void this.toPage(params);
      case RoviVora.BuildEntryType.partner: {
        const [background, company] = params.split(',');
        return void this.buildingToCompany(company, background);
      }
    }
  }

  /** Its city may have gone up a level since the map was drawn. Whether there was an answer. */
  private async askAgain(building: MapBuilding): Promise<boolean> {
    const scene = await CommonLoading.inst.showLoading('HomeBuildings', () => cityGameMethod.getBuiddingByData());
    building.open = scene?.build.find(({ name }) => name === building.name)?.open;
    return !!scene;
  }

  getCompanyPop({ name, params = '' }: MapBuilding): void {
    this.types.set(params.split(',').map(Number));
    if (!this.curCompanylist().length) void this.player.initCompany();
    this.CompanylistTitle = name;
    this.popup().open();
  }
  cancelCompanyBox(): void {
    this.popup().close();
  }
  openCompany(company: CompanyEntry): void {
    this.frame.toCompany(company, 1);
    setTimeout(() => this.cancelCompanyBox(), 2000); // once the new page covers it
  }
  toPage(selector: string): Promise<boolean> {
    const playerCompanyId = this.frame.manage?.manageCompany?.data.player?.id ?? -1;
    const talents = selector === 'city-game-employee-rank';
    return pageHelp.openSelector(selector, talents ? { playerCompanyId, showBoth: true } : {});
  }

  private companyOf(id: string): CompanyEntry | undefined {
    return this.player.factories().find(({ configId }) => configId === Number(id));
  }
  private openShowcase(company?: CompanyEntry): void {
    if (company) return this.frame.toCompany(company, 1);
    void this.player.initCompany();
    this.frame.openNoticeMsg('企业资料还没有加载完成，请稍后再试');
  }
  private async toMarketByBuildding(resource: string, title: string): Promise<void> {
    const [config] = await CityGameData.inst.resConfigs.getDatasByKeys([resource]).catch(() => []);
    if (!config) return this.frame.openNoticeMsg('商品资料加载失败，请稍后再试');
    const params = { type: RoviVora.TradeType.Retailsale, search: config.name, nonstop: true, title };
    void pageHelp.push('CityGameTradePage', params);
  }
  private async buildingToCompany(id: string, detailBg: string): Promise<void> {
    const company = this.companyOf(id);
    if (!company) return this.openShowcase();
    const { configId, state, data } = company;
    void pageHelp.push('CityGameAdTradePage', { detailBg, configId, title: data.name, state });
  }
}
