import { Component, computed, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import {
  ClientGuidePageType,
  type CompanyEntry,
  CompanyOpeningType,
  RoviVora,
  cityGameMethod,
  companyEntry,
} from '../../data';
import { type Appointment, CgLetter, CgPopup, CompanyTiles, appointmentOf, hasNews } from '../../kit';
import { HomeFrame, HomeHooks, ManageRoom } from '../home-frame';
import { optional } from '../loading/progress';
import { HomePlayer } from '../player';

const UNKNOWN = '企业资料还没有加载完成，请稍后再试';

/** The company that the player runs for another one, with the letter of appointment, and the player's own companies. */
@Component({
  selector: 'home-manage',
  imports: [CgLetter, CgPopup, CompanyTiles],
  templateUrl: './home-manage.html',
  styleUrl: './home-manage.css',
})
export class HomeManage extends BLKComponent implements ManageRoom, HomeHooks {
  readonly frame = inject(HomeFrame);
  /** Id of the managed company, also when it lies in another city. */
  manageCompanyId = 0;
  manageCompany?: CompanyEntry;
  /** Why none is shown. */
  note = UNKNOWN;
  protected readonly unknown = UNKNOWN;
  private unread = false;
  manageShare: Appointment = { comName: '', uName: '', time: '' };
  showManageShare = false;
  readonly player = inject(HomePlayer);
  readonly mineCompanylist = computed(() =>
    this.player.factories().filter(({ state }) => state !== CompanyOpeningType.unaware),
  );
  private readonly popupMag = viewChild.required(CgPopup);
  private run = 0;

  constructor() {
    super();
    this.frame.manage = this;
    this.frame.join(this);
  }
  initLoadData() {
    void this.getManagerCompany();
  }
  leaveCity() {
    this.manageCompany = undefined;
    this.note = UNKNOWN;
  }
  left() {
    this.popupMag().show = false;
  }

  /** Only what can be read from here. */
  get news() {
    return this.unread && !!this.manageCompany;
  }
  /** The city whose companies are listed. */
  get here() {
    const { cityName } = this.player.curCity ?? {};
    return cityName ? `在${cityName}` : '';
  }

  toCompanyByManage(): void {
    void this.getManagerCompany(); // somebody may have hired him meanwhile
    this.popupMag().open();
  }
  toCompanyStatistic(): void {
    void pageHelp.push('CityGameCompanyCollectPage');
  }

  /** Answers of an earlier run come too late once the next one has begun. */
  async getManagerCompany(): Promise<void> {
    const run = ++this.run;
    const user = await optional(UserData.inst.userInfo.getData());
    if (!user) return;
    const { error, result } = await api.cityGameCompany.getProManagerCompanyInfo({ proManagerId: user.id });
    if (error || run !== this.run) return;
    const company = result?.company;
    this.manageCompanyId = company?.id ?? 0;
    if (!company) {
      this.manageCompany = undefined;
      this.note = '没有管理的企业，赶快去BOSS亲聘应聘总经理吧';
      return;
    }
    void this.getManageDot();
    const ofBoss = await optional(cityGameMethod.getPlayerCompanies(company.bossId));
    if (run !== this.run || !ofBoss) return;
    const item = ofBoss.factories.find(({ player }) => player?.id === company.id);
    this.manageCompany = item && companyEntry({ ...item });
    this.note = '你管理的企业在另一座城市，切换过去即可查看';

    const letter = await appointmentOf(company, user.nickName ?? '');
    if (letter && run === this.run) this.manageShare = letter;
  }
  async getManageDot(): Promise<void> {
    this.unread = await hasNews(this.manageCompanyId, RoviVora.StoreHouseType.Company, this.unread);
  }

  async toShare(): Promise<void> {
    if (!this.manageCompany) return this.frame.openNoticeMsg('当前没有在任何一家公司担任总经理，任职可查看任职书');
    this.popupMag().show = false;
    this.setManageShare(true);
    const guideId = ClientGuidePageType.shareBook;
    const { result } = await api.cityGameSystem.getGuide({ guideIds: [guideId] });
    if (!result?.noFinishGuideIds?.includes(guideId)) return;
    await api.cityGameSystem.completeGuide({ guideId });
    this.frame.openNoticeMsg('可以手动截屏分享给好友，和好友驰骋于商途星火，缔造属于你们的商业帝国。', '分享提示');
  }
  setManageShare(show: boolean): void {
    this.showManageShare = show;
  }
}
