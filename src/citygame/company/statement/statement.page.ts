import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { DeviceData } from '../../../core/data/device-data';
import { UserData } from '../../../core/data/user-data';
import { failureText } from '../../../core/rpc/failure';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { pageParams } from '../../../framework/pages';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { QrCodeComponent } from '../../../framework/widgets/qr-code.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { pickDay } from '../../../framework/widgets/pickers/pick';
import { Icon } from '../../../theme/icon';
import { CityGameData, RoviVora, SpecialResType, cityGameMethod } from '../../data';
import { CgChoices, CgMoneyMark, CgPageWrap, CgPopupS } from '../../kit';
import { type CompanyFormEntry, settledDays, statementOf, timeOfDay } from './report';
import { StatementTrend } from './trend';

interface CompanyTitleEntry {
  /** The name of its type. */
  label: string;
  playerCompanyId: number;
  mode: RoviVora.CompanyMode;
}
/** Up to this id a type isn't an ordinary company: the bank is 101. */
const LAST_SPECIAL_TYPE = 1000;
const NOT_THERE = '数据加载失败！（或当日结算未完成，请稍后重试）';

/** A day of one of the player's companies in figures, against the day before. */
@Component({
  selector: 'city-game-company-statement',
  imports: [
    ...[CgChoices, CgMoneyMark, CgPageWrap, CgPopupS],
    ...[Icon, PageBarComponent, QrCodeComponent, StateComponent, StatementTrend],
  ],
  templateUrl: './statement.page.html',
  styleUrl: './statement.page.css',
})
export class CityGameCompanyStatement extends BLKComponent {
  override pageName = 'CityGameCompanyStatement';
  /** The company that is shown first. */
  readonly params = pageParams<{ id: number } | undefined>();
  timeString = settledDays(DeviceData.inst.timeOfServerMS()).max;
  companyTitleList: CompanyTitleEntry[] = [];
  curCompany?: CompanyTitleEntry;
  showList = false;
  failed = '';
  finacialTip = '';
  inviteUrl = '';
  /** The statements that were loaded, by company and day. */
  private readonly companyForm: CompanyFormEntry[] = [];
  private readonly notice = viewChild.required(CgPopupS);

  protected override onInit() {
    void this.getMyCompanyList();
    cityGameMethod.getQRCodeInvitation().then(
      url => (this.inviteUrl = url),
      error => console.error(error),
    );
  }
  /** The statement of the chosen company and day, once it is there. */
  get curForm() {
    return this.companyForm.find(
      ({ playerCompanyId, time }) =>
        playerCompanyId === this.curCompany?.playerCompanyId && time === timeOfDay(this.timeString),
    );
  }
  get money() {
    return this.curForm?.companyMode === RoviVora.CompanyMode.PVP ? SpecialResType.diamond : SpecialResType.coin;
  }

  /** The sun over the city rises and sets with the sales. */
  get sky() {
    const isRise = this.curForm?.sell.change?.isRise;
    return isRise == null ? 'even' : isRise ? 'rise' : 'fall';
  }

  private async getMyCompanyList() {
    this.failed = '';
    void this.drawTip();
    try {
      const user = await UserData.inst.userInfo.getData();
      const companies = user ? await cityGameMethod.getCompanyAndConfigList(user.id) : [];
      this.companyTitleList = companies
        .filter(({ companyConfigId }) => companyConfigId > LAST_SPECIAL_TYPE)
        .map(({ companyConfigName: label, playerCompanyId, mode }) => ({ label, playerCompanyId, mode }));
    } catch (error) {
      console.error(error);
    }
    const list = this.companyTitleList;
    const first = list.find(({ playerCompanyId }) => playerCompanyId === this.params?.id) ?? list[0];
    if (first) await this.setCompanyForm(first);
    else this.failed = NOT_THERE;
  }
  /** Shows the company's statement for the chosen day; what was loaded before isn't asked for again. */
  async setCompanyForm(company: CompanyTitleEntry) {
    this.curCompany = company;
    this.failed = '';
    void this.drawTip();
    if (this.curForm) return;
    const { playerCompanyId, mode: companyMode } = company;
    const day = this.timeString;
    const time = timeOfDay(day);
    try {
      const { report } = await answerOf(api.cityGameCompany.getCompanyReportForms({ playerCompanyId, timeS: time }));
      if (report) this.companyForm.push({ playerCompanyId, time, companyMode, ...statementOf(report, companyMode) });
      else this.fail(company, day);
    } catch (error) {
      this.fail(company, day, failureText(error));
    }
  }
  /** Only what is still chosen is worth a word. */
  private fail(company: CompanyTitleEntry, day: string, why = '') {
    if (company !== this.curCompany || day !== this.timeString || this.curForm) return;
    this.failed = NOT_THERE;
    this.notice().openNoticeMsg(`数据加载失败！${why}`);
  }
  retry() {
    void (this.curCompany ? this.setCompanyForm(this.curCompany) : this.getMyCompanyList());
  }
  private async drawTip() {
    const tips = await CityGameData.financialKonwledge();
    this.finacialTip = tips[Math.floor(Math.random() * tips.length)];
  }

  async openDateTime() {
    // anew each time: at midnight one more day is settled, also for a page that stays open
    const days = settledDays(DeviceData.inst.timeOfServerMS());
    const day = await pickDay({ ...days, day: this.timeString });
    if (!day) return;
    this.timeString = day;
    if (this.curCompany) void this.setCompanyForm(this.curCompany);
  }
  chnageTitle(company: CompanyTitleEntry) {
    this.showList = false;
    void this.setCompanyForm(company);
  }
}
