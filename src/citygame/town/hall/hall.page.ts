/*
 * Shows the viewed city with its report, lets the mayor raise its level, and lets the player move
 * his home to another city. didEnter calls init, which reads the home and the list of cities
 * beside the city and its report; the upgrade costs follow when the player turns out to be the
 * mayor. Upgrading and moving each go through a Deed, whose outcome decides which popups close and
 * what is told. After a success the cached data is marked stale and read again.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { CityConfig } from '../../../core/api/city-game-player';
import { DeviceData } from '../../../core/data/device-data';
import { UserData } from '../../../core/data/user-data';
import { answerOf } from '../../../core/rpc/answer-of';
import { failureOf } from '../../../core/rpc/failure';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { atSeenPrice } from '../../../framework/seen-price';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { CityGameData, ClientGuidePageType, type CostRow, RoviVora, cityGameMethod, costText } from '../../data';
import { CgCostList, CgGuideWrap, CgPageWrap, CgPopup, CgPopupS, GuideSection } from '../../kit';
import { figuresOf } from './report';

/** The town hall of the viewed city. */
@Component({
  selector: 'city-game-city-visitor',
  imports: [CgCostList, CgGuideWrap, CgPageWrap, CgPopup, CgPopupS, Icon, PageBarComponent, StateComponent],
  templateUrl: './hall.page.html',
  styleUrl: './hall.page.css',
})
export class CityGameCityVisitorPage extends BLKComponent {
  override pageName = 'CityGameCityVisitorPage';
  city?: CityConfig;
  isMayor = false;
  /**
   * Without a report the figures are placeholders, so the page has its four rows before the first
   * answer.
   */
  report = figuresOf();
  readonly reading = new Reading();
  /** What the next level costs; empty: there is none; nothing: not known. */
  upCostList?: CostRow[];
  readonly readingCosts = new Reading();
  /** Where the player lives, and where he could. */
  userCity?: CityConfig;
  cityList: readonly CityConfig[] = [];
  readonly readingCities = new Reading();
  /** Tapped in this opening of the list, and not confirmed yet. */
  unsubmitCityId = 0;
  readonly upgrading = new Deed({ inForm: true, payment: 'cityLevel', what: '城市升级', pageTells: true });
  readonly moving = new Deed({ inForm: true, what: '更改户口' });
  /**
   * Unset until the first didEnter, in spite of its type, which is why the handlers that may run
   * earlier use ?. on it.
   */
  private guide!: GuideSection;
  private readonly popupsUp = viewChild.required<CgPopup>('up');
  private readonly popupCity = viewChild.required<CgPopup>('move');
  private readonly popupsNotices = viewChild.required(CgPopupS);
  private readonly overlay = viewChild.required(CgGuideWrap);

  protected override onInit() {
    this.addEventListener('resize', () => this.guide?.resized());
  }
  didEnter() {
    void this.init();
    // Created on the first entry and kept for later ones, while begins is asked on each entry.
    this.guide ??= new GuideSection(this.overlay(), ClientGuidePageType.cityWiki, ClientGuidePageType.compSell);
    void this.initGuide();
  }
  /** Before the next page runs a section of its own. */
  willLeave() {
    this.guide?.end();
  }
  protected override onDestroy() {
    this.guide?.leave();
  }

  init() {
    // Not awaited: it has a Reading of its own, so a failure there doesn't spoil the report.
    void this.initCurCity();
    return this.reading.run(
      async () => {
        // The report's cityId is read only after this has finished, and a failure in here counts
        // as a failure of the report's reading too.
        await this.loadCity();
        const query = { cityId: CityGameData.inst.userCity.getLocalCityId(), timeS: DeviceData.inst.timeOfServerS() };
        return answerOf(api.cityGameCity.getCityReportForms(query));
      },
      ({ report }) => (this.report = figuresOf(report)),
    );
  }
  private async loadCity() {
    const [city, user] = await Promise.all([
      CityGameData.inst.userCity.curLocalCity(),
      UserData.inst.userInfo.getData(),
    ]);
    this.city = city;
    // Both have to be there before the ids are compared; otherwise a missing user and a missing
    // mayor would be equal as undefined.
    this.isMayor = !!user && !!city && user.id === city.mayorId;
    if (this.isMayor) void this.getUpgrade();
  }
  private initCurCity() {
    const { userCity } = CityGameData.inst;
    return this.readingCities.run(
      () => Promise.all([userCity.curUserCity(), userCity.cities.getData()]),
      ([home, cities]) => {
        // When no home comes back, the one already known stays.
        this.userCity = home ?? this.userCity;
        this.cityList = cities ?? [];
      },
    );
  }
  /**
   * Reads the price of the next level into upCostList. It serves loadCity and, just before paying,
   * upConfirm. A failure doesn't reject here but is left in readingCosts, so callers have to look
   * at upCostList or at that failure afterwards.
   */
  async getUpgrade() {
    const cityId = CityGameData.inst.userCity.getLocalCityId();
    await this.readingCosts.run(
      async () => {
        const { resCosts = [] } = await answerOf(api.cityGameCity.getCityUpgradeConfig({ cityId }));
        return cityGameMethod.assemblyCostRes(await cityGameMethod.matchResUsual(resCosts));
      },
      costs => (this.upCostList = costs),
    );
    if (this.readingCosts.failure) this.upCostList = undefined; // an old price buys nothing
  }

  upgradeCityHd() {
    // An empty list means there is no further level and gives a notice. An undefined one means the
    // price isn't known yet, and the popup still opens.
    if (this.upCostList && !this.upCostList.length) this.popupsNotices().openNoticeMsg('当前城市无法升级！');
    else this.popupsUp().open();
  }
  async upConfirm() {
    // Taken out once, because getUpgrade replaces this.upCostList while the deed runs. The local
    // list stays the price that the player saw, and city.level the level he wanted to raise.
    const { city, upCostList } = this;
    // Stops both the unknown price and the empty one.
    if (!city || !upCostList?.length) return;
    const done = await this.upgrading.run(
      () =>
        atSeenPrice(
          costText(upCostList),
          async () => {
            // Reads the price again, so that the seen text can be compared with the present one.
            await this.getUpgrade();
            // getUpgrade swallowed the error, so it is raised again here to make the deed fail.
            // Otherwise there would be no price text to hand back.
            if (!this.upCostList) throw failureOf(this.readingCosts.failure);
            return costText(this.upCostList);
          },
          () => api.cityGameCity.upgrade({ cityId: city.cityId, curLevel: city.level }),
        ),
      () => {
        cityGameMethod.updateResState();
        // The cached cities still hold the old level, so they are marked before init reads them
        // again.
        CityGameData.inst.userCity.cities.setModified();
        this.upCostList = undefined; // the next level has a price of its own
        void this.init();
      },
    );
    // A silent deed leaves the popup and the notices untouched.
    if (this.upgrading.silent) return;
    if (this.upgrading.isHere) this.popupsUp().close();
    if (done) this.popupsNotices().openNoticeMsg('城市升级成功！');
    else this.popupsNotices().tellFault(this.upgrading, '', '升级出错');
  }
  buyItem({ name, id }: CostRow) {
    const type = RoviVora.TradeType.Retailsale;
    void pageHelp.push('CityGameTradePage', { type, search: name, back: true, directResId: id });
  }

  get marked() {
    // 0 means that nothing has been tapped, so the mark falls back to the home city.
    return this.unsubmitCityId || this.userCity?.cityId;
  }
  openChangeUserCity() {
    // A choice left over from an earlier opening must not be confirmed by accident.
    this.unsubmitCityId = 0;
    this.popupCity().open();
  }
  async updateNativeCity() {
    const { userCity } = CityGameData.inst;
    const cityId = this.unsubmitCityId;
    // Nothing is sent without a choice, before the home is known, or when the choice is the home
    // already.
    if (!cityId || !this.userCity || cityId === this.userCity.cityId) return;
    const done = await this.moving.run(
      () => api.cityGamePlayer.moveToOtherCity({ cityId }),
      () => {
        userCity.userCityId = 0; // to be asked for anew
        void this.initCurCity();
      },
    );
    if (this.moving.silent) return;
    // Shows the new home from the list at once, without waiting for initCurCity to answer.
    if (done) this.userCity = this.cityList.find(city => city.cityId === cityId);
    if (this.moving.isHere) this.popupCity().close();
    if (done) this.popupsNotices().openNoticeMsg('更改成功');
    else this.popupsNotices().tellFault(this.moving, '', '更改失败');
  }

  toDemondPage(type: 'life' | 'product') {
    void pageHelp.push('CityGameMarketDemand', { type });
  }
  toSetRatePage() {
    void pageHelp.push('CityGameCityRatePage');
  }
  toCompanyPage() {
    void pageHelp.push('CityGameCityTableCompanyPage');
  }

  private async initGuide() {
    // The target is passed as a function, so the element can be looked up when it is needed and
    // not just now.
    if (await this.guide.begins()) this.guide.pointAt(() => this.host.querySelector('[data-control="company-types"]'));
  }
  /** The finger's target was tapped. */
  guideHandle() {
    // A tap counts as a step of the guide only while the guide runs. The guide is ended before the
    // page is left for the next one.
    if (!this.guide.running) return;
    this.guide.end();
    this.toCompanyPage();
  }
}
