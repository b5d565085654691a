/*
 * Opens one company and ties its parts together. The frame, loader and stock are provided here, so
 * an opened page has its own set and the components beneath it share them. Data starts as the
 * entry in the page params, is copied into the frame, and is loaded whenever the page is entered;
 * only after that are a lock and an expired lease looked at. Without an entry the page loads
 * nothing itself.
 */
import { Component, inject, viewChild } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { onReturn } from '../../framework/on-return';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { Dot } from '../../framework/widgets/dot.directive';
import { SlidesComponent } from '../../framework/widgets/slides.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { CityGameData, type CompanyEntry, CompanyOpeningType } from '../data';
import { CgNameLink, CgPageWrap, CgPopupS } from '../kit';
import { CompanyBank } from './bank/bank';
import { CompanyFrame } from './company-frame';
import { CompanyLoader } from './company-loader';
import { CompanyStock } from './company-stock';
import { CompanyEvents } from './events/events';
import { CompanyFinance } from './finance/finance';
import { CompanyFounding } from './founding/founding';
import { CompanyHouse } from './house/house';
import { CompanyMarket } from './market/market';
import { CompanyOverview } from './overview/overview';
import { CompanyProduction } from './production/production';
import { CompanyStaff } from './staff/staff';
import { CompanyTutorial } from './tutorial/tutorial';

/** A company for those who run it, or the empty room of one that is still to be founded. */
@Component({
  selector: 'city-game-factory',
  imports: [
    ...[CgPageWrap, CgPopupS, CgNameLink, Dot, Icon, SlidesComponent, StateComponent],
    ...[CompanyHouse, CompanyFounding, CompanyEvents, CompanyTutorial],
    ...[CompanyOverview, CompanyProduction, CompanyBank, CompanyFinance, CompanyMarket, CompanyStaff],
  ],
  providers: [CompanyFrame, CompanyLoader, CompanyStock],
  templateUrl: './company.page.html',
  styleUrl: './company.page.css',
})
export class CityGameFactory extends BLKComponent {
  override pageName = 'CityGameFactory';
  readonly params = pageParams<{ cdata: CompanyEntry } | undefined>();
  readonly frame = inject(CompanyFrame);
  readonly loader = inject(CompanyLoader);
  private readonly popupsNotices = viewChild.required(CgPopupS);
  private readonly nameLink = viewChild.required(CgNameLink);

  constructor() {
    super();
    // Only the top level is copied; nested objects are still shared with the entry.
    if (this.params?.cdata) this.frame.source = { ...this.params.cdata.data }; // the lists it came from keep theirs
    // Taken here and not inside the callback, because inject() works only while the component is
    // being created and the callback runs later.
    const stock = inject(CompanyStock);
    // Short-circuits from left to right, so a company that is unknown or not yet founded never
    // asks for its warehouse.
    onReturn(() => this.isKnown && this.frame.isFounded && stock.refresh()); // much is sold meanwhile
  }
  /** A link from the server names no company. */
  get isKnown() {
    return !!this.params?.cdata;
  }
  /**
   * The constructor is too early for this: a required view query throws when it is read before the
   * view exists. From here on the frame can open the page's popups for its other users.
   */
  protected override onInit() {
    this.frame.popupsNotices = this.popupsNotices();
    this.frame.nameLink = this.nameLink();
  }
  /**
   * A lock is told on each visit, the expired lease only until the page was left once. The lock
   * goes first, so a company that is both locked and expired gets one popup, not two.
   */
  async didEnter() {
    if (!this.isKnown) return;
    await this.loader.updateAll();
    if (this.loader.failed) return; // the page says so, and has no button to pay with
    // Read after the load and not before it, so that the decision below rests on the state as it
    // is now.
    const { leaved, roles, source } = this.frame;
    if (roles.isFreezing) this.tellLocked();
    else if (source.state === CompanyOpeningType.stop && !leaved)
      this.frame.openNoticeMsg('公司运营已到期，请点击红色支出按钮，进行续租');
  }
  didLeave() {
    // Set before the others are told, so whoever reacts to it already finds it true. CompanyEvents
    // relies on the flag to ask nobody again after a first visit.
    this.frame.leaved = true;
    this.frame.tell('left');
  }

  private tellLocked() {
    this.popupsNotices().open({
      msg: '公司已被锁定，请咨询客服详情',
      title: '温馨提示',
      btns: [{ str: '确定', flag: 1 }],
      // Confirming takes the player off the page, as nothing can be done with a locked company.
      callBack: () => void pageHelp.pop(),
      close: true,
    });
  }
  goBack() {
    // During the guide the button does nothing, so the player can't step out of it here.
    if (!CityGameData.isGuide) void pageHelp.pop();
  }
  toCompanyEventPage() {
    void pageHelp.push('cityGameCompanyEventPage', { playerCompanyId: this.frame.playerCompanyId });
  }
}
