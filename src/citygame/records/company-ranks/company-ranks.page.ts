import { Component, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import type { CompanyConfig } from '../../../core/api/city-game-company';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { Veil } from '../../../framework/box/veil.directive';
import { pageHelp } from '../../../framework/page-help';
import { type Page, PagedList, pageOf, type PageQuery } from '../../../framework/paged-list';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { Icon } from '../../../theme/icon';
import { CityGameData, cityGameMethod } from '../../data';
import { CgPageWrap, CgRankItem, type RankRow, companyThing } from '../../kit';

const PAGE_SIZE = 10;
/** Below that a place is no place: the own company isn't looked for any further. */
const MOST_ROWS = 200;

interface CompanyTypeTab {
  /** 0: all types. */
  configId: number;
  name: string;
}
type RankedFigure = 'productPower' | 'robotNum' | 'level';

/** The companies of the viewed city by one of three figures, of all types or of one. */
@Component({
  selector: 'city-game-company-rank',
  imports: [FormsModule, CgPageWrap, CgRankItem, PageBarComponent, PagedScrollComponent, Icon, Veil],
  templateUrl: './company-ranks.page.html',
  styleUrl: './company-ranks.page.css',
})
export class cityGameCompanyRankPage extends BLKComponent {
  override pageName = 'cityGameCompanyRankPage';
  readonly sorts: { key: RankedFigure; label: string }[] = [
    { key: 'productPower', label: '生产力' },
    { key: 'robotNum', label: '员工人数' },
    { key: 'level', label: '等级' },
  ];
  tabs: CompanyTypeTab[] = [{ configId: 0, name: '默认' }];
  curCompany = this.tabs[0];
  showTabs = false;
  sort = this.sorts[0];
  /** What is typed, and what the list is narrowed to: the names loaded so far, since the server doesn't search. */
  searchName = '';
  searched = '';
  readonly list = new PagedList(PAGE_SIZE, page => this.load(page));
  private readonly ownIds = ownCompanies().catch(() => new Set<number>());
  private readonly scroll = viewChild.required(PagedScrollComponent);

  protected override onInit() {
    void this.getTabs();
    void this.showRank();
  }
  get rows() {
    return this.list.rows.filter(({ name }) => name.includes(this.searched));
  }
  /** The best place of the player's own companies; nothing while none of them has come. */
  get ownPlace() {
    return this.list.rows.find(({ own }) => own);
  }
  searchRank() {
    this.searched = this.searchName.trim();
    this.scroll().toTop();
    void this.fillSearch();
  }
  changeShowTab() {
    this.showTabs = !this.showTabs;
    if (this.showTabs && this.tabs.length === 1) void this.getTabs(); // they didn't come before
  }
  changeTabs(tab: CompanyTypeTab) {
    this.curCompany = tab;
    this.showTabs = false;
    this.updateRank();
  }
  changeSort(sort: (typeof this.sorts)[number]) {
    this.sort = sort;
    this.updateRank();
  }
  toStrange({ id }: RankRow) {
    void pageHelp.push('CityGameFactoryVisitorPage', { playerCompanyId: id });
  }

  private updateRank() {
    this.scroll().toTop();
    void this.showRank();
  }
  private async fillSearch() {
    if (this.searched) await this.list.seek(() => this.rows.length >= PAGE_SIZE);
  }
  /** Whoever has companies here sees where they stand, however far below. */
  private async showRank() {
    await this.list.restart();
    void this.fillSearch();
    const own = await this.ownIds;
    if (own.size) await this.list.seek(() => !!this.ownPlace || this.list.rows.length >= MOST_ROWS);
  }
  private async getTabs() {
    // One record per type and level: a type is offered once.
    const configs = await this.types;
    const types = new Map(configs.map(({ id, name }) => [id, { configId: id, name }]));
    this.tabs = [this.tabs[0], ...types.values()];
  }
  private get types(): Promise<readonly CompanyConfig[]> {
    const configs = CityGameData.inst.companyConfigs.getData().catch(() => null); // the ranking stands without them
    return configs.then(found => found ?? []);
  }
  private async load(page: PageQuery): Promise<Page<RankRow>> {
    const { key } = this.sort;
    const { configId } = this.curCompany;
    const [{ companyList = [] }, types, own] = await Promise.all([
      answerOf(
        api.cityGameCompany.getCompanyRank({
          order: [{ key, sort: 'DESC' }],
          ...page,
          cityId: CityGameData.inst.userCity.getLocalCityId(),
          ...(configId && { companyId: configId }),
        }),
      ),
      this.types,
      this.ownIds,
    ]);
    return pageOf(companyList, row => ({
      ...row,
      name: row.name ?? '--',
      value: row[key],
      own: own.has(row.id),
      thing: companyThing(types.find(({ id }) => id === (row.companyId ?? configId))),
    }));
  }
}

async function ownCompanies(): Promise<Set<number>> {
  const { factories } = await cityGameMethod.getPlayerCompanies();
  return new Set(factories.flatMap(({ player }) => player?.id ?? []));
}
