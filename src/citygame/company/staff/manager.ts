import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { RecruitDetail } from '../../../core/api/city-game-company';
import { UserData } from '../../../core/data/user-data';
import { pictureData } from '../../../core/media/picture-data';
import type { RpcResult } from '../../../core/rpc/rpc';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { CityGameData, RoviVora, cityGameMethod } from '../../data';
import { CompanyFrame, type CompanyHooks } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { worded } from '../worded';
import { type SkillTag, skillTags } from './skills';
import { CompanyVacancyBox } from './vacancy-box';
import { CompanyWageBox } from './wage-box';

/** Who runs a company in the competitive mode, or the search for somebody. */
@Component({
  selector: 'company-manager',
  imports: [CompanyVacancyBox, CompanyWageBox],
  host: { class: 'stack' },
  templateUrl: './manager.html',
  styleUrl: './manager.css',
})
export class CompanyManager implements CompanyHooks {
  readonly frame = inject(CompanyFrame);
  /** The published vacancy; nothing: there is none, or it isn't known yet. */
  vacancy?: RecruitDetail;
  /** What the company's level asks of its manager, and what of that the manager can do. */
  manageSkills: SkillTag[] = [];
  manageCurSkills: SkillTag[] = [];
  /** In 钻石 a day. */
  manageCurSalary?: number;
  readonly face = pictureData.getPicture('icon.png');
  /** One decision at a time. */
  readonly deciding = new Deed({ inForm: true });
  private readonly loader = inject(CompanyLoader);
  private readonly wageBox = viewChild.required(CompanyWageBox);

  constructor() {
    this.frame.join(this);
  }
  loaded() {
    if (!this.frame.isPvp) return;
    void this.getMangeSkillsNext();
    if (this.frame.roles.hasManage) void this.getManageInfo();
    else void this.getCompanyRecruit();
  }

  private get needs() {
    return cityGameMethod.parseResStr(this.frame.source.skillStrs).map(({ id, num }) => ({ id, level: num }));
  }
  private async getMangeSkillsNext() {
    this.manageSkills = skillTags(this.needs, await this.skillConfigs());
  }
  private async skillConfigs() {
    return (await CityGameData.inst.skillConfigs.getData().catch(() => null)) ?? [];
  }
  private async getCompanyRecruit() {
    const { error, result } = await api.cityGameCompany.getProManagerRecruitList({
      cityId: CityGameData.inst.userCity.getLocalCityId(),
      workPlayerCompanyId: this.frame.playerCompanyId,
      state: RoviVora.RecruitProManagerState.Publish,
      pageNum: 1,
      pageSize: 1,
    });
    if (!error) this.vacancy = result?.recruitDetailList?.[0];
  }
  private async getManageInfo() {
    const { detail, playerCompanyId: workPlayerCompanyId } = this.frame;
    const managerUserId = detail?.proManagerId ?? 0;
    const [posts, learned, configs] = await Promise.all([
      api.cityGameCompany.getProManagerExpRecord({ managerUserId, workPlayerCompanyId }),
      api.cityGamePlayer.getPlayerSkills({ userId: managerUserId }),
      this.skillConfigs(),
    ]);
    this.manageCurSalary = posts.result?.expDetailInfos?.[0]?.dailyWage ?? this.manageCurSalary;
    const asked = (learned.result?.skills ?? [])
      .map(({ skillId, level }) => ({ id: skillId, level }))
      .filter(({ id }) => this.needs.some(need => need.id === id));
    this.manageCurSkills = skillTags(asked, configs);
  }

  /** Sends a decision and tells how it ended; true: it was carried out. */
  private async decide(method: string, call: () => Promise<RpcResult>, success: string, failure: string) {
    const done = await this.deciding.run(
      () => worded(method, call()),
      () => void this.loader.updateAll(),
    );
    if (done || this.deciding.fault) this.frame.openNoticeMsg(done ? success : failure + this.deciding.fault);
    return !!done;
  }

  async manageByOneself() {
    const { playerCompanyId } = this.frame;
    const user = await UserData.inst.userInfo.getData().catch(() => null);
    if (!user) return;
    const post = { managerUserId: user.id, playerCompanyId };
    const call = () => api.cityGameCompany.directlyBecomeProManager(post);
    await this.decide('directlyBecomeProManager', call, '设置成功！', '操作失败！');
  }
  cancelRecruit() {
    const { playerCompanyId } = this.frame;
    const call = () => api.cityGameCompany.deleteProManagerRecruitInfo({ playerCompanyId });
    void this.decide('deleteProManagerRecruitInfo', call, '取消成功！', '取消失败：');
  }
  toApplyEntry() {
    void pageHelp.push('CityGameManageApply', { playerCompanyId: this.frame.playerCompanyId });
  }

  adjustManageSalaryHandle() {
    this.wageBox().open({ wage: this.manageCurSalary ?? 0, send: wage => this.updateManageSalary(wage) });
  }
  private async updateManageSalary(dailyWage: number): Promise<string | undefined> {
    const { detail, playerCompanyId } = this.frame;
    const post = { playerCompanyId, dailyWage, managerUserId: detail?.proManagerId ?? 0 };
    const done = await this.deciding.run(
      () => worded('updateProManagerDailyWage', api.cityGameCompany.updateProManagerDailyWage(post)),
      () => void this.getManageInfo(),
    );
    if (!done) return this.deciding.fault;
    this.frame.openNoticeMsg('调整员工薪资成功');
    return undefined;
  }

  /** The chairman lets the manager go, or the manager leaves. */
  fireManageHandle() {
    const { managerName, roles } = this.frame;
    const fires = roles.isOnlyManage;
    const question = fires ? `解雇需要赔偿总经理3天工资，确定要解雇总经理：${managerName}吗？` : '确定要离开该公司吗？';
    this.frame.popupsNotices?.openConfirm(question, () => void this.firingSend(fires), fires ? '解雇' : '离职');
  }
  private async firingSend(isPayWage: boolean) {
    const { detail, playerCompanyId, roles } = this.frame;
    const post = { managerUserId: detail?.proManagerId ?? 0, playerCompanyId, isPayWage };
    if (roles.isBoss) {
      await this.decide('fireProManager', () => api.cityGameCompany.fireProManager(post), '操作成功', '操作失败：');
      return;
    }
    // Who has left no longer looks into the company.
    const done = await this.deciding.run(() => worded('fireProManager', api.cityGameCompany.fireProManager(post)));
    if (!done) return this.frame.openNoticeMsg(`操作失败：${this.deciding.fault}`);
    pageHelp.toast('操作成功');
    void pageHelp.pop();
  }
}
