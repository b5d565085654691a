/*
 * Lists the companies that the player owns in the viewed city, with totals and yesterday's income
 * and expense. Entering the page and returning to it both start two independent loads: the list,
 * which goes through `reading`, and yesterday's figures, which fill in by themselves. From a
 * listed company the player can go to its screen or open its manager's letter of appointment.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { numberToComputeString } from '../../../core/util/numbers';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { CommonLoading } from '../../../framework/common-loading';
import { onReturn } from '../../../framework/on-return';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { CityGameData, CompanyOpeningType } from '../../data';
import { type Appointment, CgLetter, CgMoneyMark, CgPageWrap, CgPopupS, appointmentOf } from '../../kit';
import { type CollectEntry, type CompanyOverviewTotals, collect, totalsOf } from './collect';

/** The player's own companies in the viewed city, with their figures and the sums of them. */
@Component({
  selector: 'city-game-company-collect',
  imports: [CgLetter, CgMoneyMark, CgPageWrap, CgPopupS, PageBarComponent, StateComponent],
  templateUrl: './companies.page.html',
})
export class CityGameCompanyCollectPage extends BLKComponent {
  override pageName = 'CityGameCompanyCollectPage';
  readonly CompanyOpeningType = CompanyOpeningType;
  /** Nothing until they were loaded once. */
  list?: CollectEntry[];
  statistic?: CompanyOverviewTotals;
  readonly reading = new Reading();
  companyData = { yesterdayTotalIncome: '--', yesterdayTotalExpend: '--' };
  /** The letter on show. */
  manageShare?: Appointment;
  private readonly notice = viewChild.required(CgPopupS);

  constructor() {
    super();
    onReturn(() => this.willEnter());
  }
  /** Who comes back from a company has changed it. */
  willEnter() {
    void this.getMineList();
    void this.getYesterday();
  }
  /**
   * Read afresh for each request, so a load after a change of city asks for the new one.
   */
  private get cityId() {
    return CityGameData.inst.userCity.getLocalCityId();
  }

  getMineList() {
    return this.reading.run(
      () => this.load(),
      list => {
        // List and sums are replaced together, so the totals belong to the companies on show.
        this.list = list;
        this.statistic = totalsOf(list);
      },
    );
  }
  private async load() {
    const userId = (await UserData.inst.userInfo.getData())!.id;
    // The request names the player both as owner and as manager; `collect` then keeps just those
    // that he owns.
    const asked = { bossId: userId, proManagerId: userId, cityId: this.cityId };
    // The two don't depend on each other and run side by side, but both are needed: `collect`
    // finds a company's entry through the type records. If either fails, the whole load fails and
    // the former list stays.
    const [{ manageCompany }, configs] = await Promise.all([
      answerOf(api.cityGameCompany.getManageCompanyList({ ...asked, order: [{ key: 'level', sort: 'DESC' }] })),
      CityGameData.inst.companyConfigs.getData(),
    ]);
    return collect(manageCompany ?? [], configs ?? [], userId);
  }
  /**
   * Yesterday's figures are an extra: without a user or without data in the answer this ends
   * silently, and the "--" or the last known figures remain.
   */
  async getYesterday() {
    const user = await UserData.inst.userInfo.getData().catch(() => null);
    if (!user) return;
    const { result } = await api.cityGameCompany.getOwnCompanyData({ cityId: this.cityId, bossId: user.id });
    if (!result?.companyData) return;
    const { yesterdayTotalPvpIncome: income, yesterdayTotalPvpExpend: expend } = result.companyData;
    this.companyData = {
      yesterdayTotalIncome: numberToComputeString(income),
      yesterdayTotalExpend: numberToComputeString(expend),
    };
  }

  toCompany({ cdata }: CollectEntry) {
    // Hands over the finished entry, so the company screen has a type, level and state to start
    // from.
    void pageHelp.push('CityGameFactory', { cdata });
  }
  async getContract({ company }: CollectEntry) {
    const load = () => appointmentOf(company, company.proManagerName ?? '');
    // The result is assigned even when it is empty, so a failed load takes away the letter of the
    // company opened before, and the notice explains why none appears.
    this.manageShare = await CommonLoading.inst.showLoading('CityGameCompanyCollectPageLoading', load);
    if (!this.manageShare) this.notice().openNoticeMsg('聘书加载失败，请稍后再试');
  }
}
