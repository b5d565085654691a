/*
 * Presents one type of company: a ranking by a chosen measure, the goods it trades, and the
 * player's own company of that type. didEnter starts up to three independent reads, each with its
 * own Reading, so one that fails leaves the others usable. The company's answer may start the
 * guide, which points at the button that opens the company. Until that answer arrives, the picture
 * and the opening state come from the page's parameters where they were passed.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { CompanyRankType } from '../../../core/enums/city-game';
import { pictureData } from '../../../core/media/picture-data';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { pageParams } from '../../../framework/pages';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { SlidesComponent } from '../../../framework/widgets/slides.component';
import { TabRowComponent } from '../../../framework/widgets/tab-row.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import {
  CityGameData,
  ClientGuidePageType,
  type CompanyEntry,
  CompanyOpeningType,
  type ResourceRow,
  RoviVora,
  SpecialCompanyType,
  cityGameMethod,
  companyEntry,
} from '../../data';
import {
  CgChoices,
  CgGuideWrap,
  CgNameLink,
  CgPageWrap,
  CgRankItem,
  CgWarehouseSolt,
  GuideSection,
  type RankRow,
} from '../../kit';
import { goodsOf } from '../types/goods';

/**
 * The first entry is the measure that the page starts with.
 */
const measures = [
  { label: '总销售额', type: CompanyRankType.TotalTradeNum },
  { label: '日销售额', type: CompanyRankType.DailyTradeNum },
  { label: '生产力', type: CompanyRankType.ProductPower },
  { label: '品牌度', type: CompanyRankType.BrandAwareness },
];
/**
 * Filtered from measures and not written out again, so it stays an array of the same type and
 * label. It is the whole choice for a bank.
 */
const brand = measures.filter(({ type }) => type === CompanyRankType.BrandAwareness);

/** A type of company in the viewed city: who leads, what it trades, and the way to one's own. */
@Component({
  selector: 'city-game-ad-trade',
  imports: [
    CgChoices,
    CgGuideWrap,
    CgNameLink,
    CgPageWrap,
    CgRankItem,
    CgWarehouseSolt,
    Icon,
    PageBarComponent,
    SlidesComponent,
    TabRowComponent,
    StateComponent,
  ],
  templateUrl: './showcase.page.html',
  styleUrl: './showcase.page.css',
})
export class CityGameAdTradePage extends BLKComponent {
  override pageName = 'CityGameAdTradePage';
  readonly params = pageParams<{
    detailBg?: string;
    configId: number;
    title?: string;
    state?: CompanyOpeningType;
  }>({ configId: '公司类型' });
  /**
   * The fields below are derived from this one in turn: isBank, then measures, then measure. Their
   * order has to stay.
   */
  readonly configId = this.params.configId;
  readonly isBank = this.configId === SpecialCompanyType.bank;
  title = this.params.title ?? '企业';
  /** The player's company of the type or, until there is one, the type at its first level. */
  comp?: CompanyEntry;
  readonly readingCompany = new Reading();
  readonly measures = this.isBank ? brand : measures;
  /**
   * Brand awareness for a bank, total sales for other types.
   */
  measure = this.measures[0];
  openSearchBox = false;
  rankList?: RankRow[];
  readonly readingRanks = new Reading();
  slideIndex = 0;
  comodityList?: { row: ResourceRow; sale: boolean }[];
  readonly readingGoods = new Reading();
  private curResName = '';
  private guide!: GuideSection;
  private readonly overlay = viewChild.required(CgGuideWrap);
  private readonly card = viewChild.required(CgNameLink);

  didEnter() {
    // Has to come before initComany, whose answer can call initGuide, which uses guide without a
    // check.
    this.guide ??= new GuideSection(this.overlay(), ClientGuidePageType.adTradToComp);
    void this.initCompanyRank();
    void this.initComany();
    // A bank's goods are not read, so comodityList stays undefined for it.
    if (!this.isBank) void this.getSellList();
  }
  /** Before the next page runs a section of its own. */
  willLeave() {
    this.guide?.end();
  }
  protected override onDestroy() {
    this.guide?.leave();
  }
  protected override onInit() {
    this.addEventListener('resize', () => this.guide?.resized());
  }

  get adImgSrc() {
    // The parameter wins over the loaded company's picture, so a picture passed in doesn't change
    // when the company arrives.
    const picture = this.params.detailBg ?? this.comp?.data.detailBg;
    // Without a picture name there is no path to build, and the empty value itself is returned.
    return picture && pictureData.getPicture(`cityGame/other/${picture}.jpg`);
  }
  get unaware() {
    // The loaded company decides first, then the state passed to the page, and with neither the
    // type counts as unaware. ?? passes over null and undefined alone, so a state whose value is 0
    // would still be respected.
    return (this.comp?.state ?? this.params.state ?? CompanyOpeningType.unaware) === CompanyOpeningType.unaware;
  }
  /**
   * Reads the ranking for the current measure. The companyId of the query carries the type of
   * company, not a single company; those come back as playerCompanyId and become the ids of the
   * rows, which toVisitCompany passes on.
   */
  initCompanyRank() {
    const cityId = CityGameData.inst.userCity.getLocalCityId();
    const query = { cityId, companyId: this.configId, rankType: this.measure.type };
    return this.readingRanks.run(
      () => answerOf(api.cityGameCompany.getCompanyRankList(query)),
      ({ rankList = [] }) => {
        this.rankList = rankList.map(({ rank, companyName: name, params, playerCompanyId: id }) => ({
          rank,
          name,
          value: parseInt(params, 10) || 0,
          id,
        }));
      },
    );
  }
  initComany() {
    return this.readingCompany.run(
      () => cityGameMethod.getPlayerCompanies(),
      ({ factories }) => {
        const company = factories.find(({ id }) => id === this.configId);
        // Without a match comp keeps its value, and toCompany will ask again.
        if (!company) return;
        // The entry is made from a shallow copy, so fields set on that copy don't reach the object
        // in factories.
        this.comp = companyEntry({ ...company });
        // The guide on this page belongs to the farm. It waits until comp is set, so that
        // toCompany has something to open when the target is tapped.
        if (this.configId === SpecialCompanyType.farm) void this.initGuide();
      },
    );
  }
  getSellList() {
    return this.readingGoods.run(
      () => goodsOf(this.configId),
      goods => (this.comodityList = goods),
    );
  }

  changeSearch(measure: (typeof measures)[number]) {
    this.openSearchBox = false;
    this.measure = measure;
    // Emptied before the new read, so that rows of the old measure don't stand under the new
    // label. The measure has to be set first, since initCompanyRank puts it in its query.
    this.rankList = undefined;
    void this.initCompanyRank();
  }
  toVisitCompany({ id }: RankRow) {
    void pageHelp.push('CityGameFactoryVisitorPage', { playerCompanyId: id });
  }
  showItem({ row, sale }: { row: ResourceRow; sale: boolean }) {
    // Remembered for buyItem, which gets no argument and searches the trade page by this name.
    this.curResName = row.resName;
    this.card().openResDesc(row.resId, sale);
  }
  buyItem() {
    void pageHelp.push('CityGameTradePage', { type: RoviVora.TradeType.Retailsale, search: this.curResName });
  }
  toDesc() {
    void pageHelp.push('CityGameCityTableCompanyDescPage', { id: this.configId });
  }
  toCompany() {
    // A copy is passed, so the next page can't replace fields of comp here. Without a company the
    // tap retries the read instead of opening a page with no data.
    if (this.comp) void pageHelp.push('CityGameFactory', { cdata: { ...this.comp } });
    else void this.initComany();
  }
  private async initGuide() {
    if (await this.guide.begins()) this.guide.pointAt(() => this.host.querySelector('[data-control="to-company"]'));
  }
  /** The finger's target was tapped. */
  guideHandle() {
    // Without a running guide the tap is ignored here, so the company isn't opened by this
    // handler.
    if (!this.guide.running) return;
    this.guide.end();
    this.toCompany();
  }
}
