import { Component, inject, viewChild } from '@angular/core';
import { DomSanitizer, SafeHtml } from '@angular/platform-browser';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { timeFormatToDay } from '../../../core/util/format-date';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { Icon } from '../../../theme/icon';
import {
  ClientGuidePageType,
  type CompanyEntry,
  CompanyOpeningType,
  RoviVora,
  cityGameMethod,
  companyEntry,
} from '../../data';
import { CgPopup } from '../../kit';
import { CompanyTiles } from '../companies/company-tiles';
import { HomeFrame, HomeHooks, ManageRoom } from '../home-frame';
import { optional } from '../loading/progress';
import { hasNews } from '../red-dots';

/** The company that the player runs for another one, with the letter of appointment, and the player's own companies. */
@Component({
  selector: 'home-manage',
  imports: [CgPopup, CompanyTiles, Icon],
  templateUrl: './home-manage.html',
  styleUrl: './home-manage.css',
})
export class HomeManage extends BLKComponent implements ManageRoom, HomeHooks {
  readonly frame = inject(HomeFrame);
  /** Id of the managed company, also when it lies in another city. */
  manageCompanyId = 0;
  manageCompany?: CompanyEntry;
  mineCompanylist: CompanyEntry[] = [];
  /** What the letter says: company, manager, first day. */
  manageShare = { comName: '', uName: '', time: '' };
  qrCodeSvg?: SafeHtml;
  showManageShare = false;
  private readonly sanitizer = inject(DomSanitizer);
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
  }
  left() {
    this.popupMag().show = false;
  }

  toCompanyByManage(): void {
    this.mineCompanylist = this.frame.factories.filter(({ state }) => state !== CompanyOpeningType.unaware);
    this.popupMag().open();
  }
  closeMag(): void {
    this.popupMag().close();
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
      this.frame.redDots.manage = false;
      return;
    }
    void this.getManageDot();
    const ofBoss = await optional(cityGameMethod.getPlayerCompanies(company.bossId));
    if (run !== this.run) return;
    const item = ofBoss?.factories.find(({ player }) => player?.id === company.id);
    this.manageCompany = item && companyEntry({ ...item });

    const { result: record } = await api.cityGameCompany.getProManagerExpRecord({
      managerUserId: company.proManagerId,
      workPlayerCompanyId: company.id,
    });
    const [job] = record?.expDetailInfos ?? [];
    if (!job || run !== this.run) return;
    const time = timeFormatToDay(job.joinedCompanyTimeS);
    this.manageShare = { comName: company.name, uName: user.nickName ?? '', time };
  }
  async getManageDot(): Promise<void> {
    const { redDots } = this.frame;
    redDots.manage = await hasNews(this.manageCompanyId, RoviVora.StoreHouseType.Company, redDots.manage);
  }

  async toShare(): Promise<void> {
    if (!this.manageCompany) return this.frame.openNoticeMsg('当前没有在任何一家公司担任职总经理，任职可查看任职书');
    this.popupMag().show = false;
    this.setManageShare(true);
    void this.initQRCode();
    const guideId = ClientGuidePageType.shareBook;
    const { result } = await api.cityGameSystem.getGuide({ guideIds: [guideId] });
    if (!result?.noFinishGuideIds?.includes(guideId)) return;
    await api.cityGameSystem.completeGuide({ guideId });
    this.frame.openNoticeMsg('可以手动截屏分享给好友，和好友驰骋与—商途星火，缔造属于你们的商业帝国。', '分享提示');
  }
  private async initQRCode(): Promise<void> {
    const svg = await optional(cityGameMethod.getQRCodeInvitation());
    if (svg) this.qrCodeSvg = this.sanitizer.bypassSecurityTrustHtml(svg); // drawn by our own encoder
  }
  setManageShare(show: boolean): void {
    this.showManageShare = show;
  }
}
