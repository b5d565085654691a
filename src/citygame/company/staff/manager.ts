/*
 * Shows who manages a company in the competitive mode and carries out what changes that. loaded()
 * starts the reads: the skill tags, and either the manager's wage or the published vacancy,
 * depending on roles.hasManage. Two child boxes take the input for a vacancy and for a wage. After
 * a success only what the change touches is read again: the vacancy, the wage, or everything
 * through the loader. The manager's id comes from the frame each time, so code that waits has to
 * keep its own copy.
 */
import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { RecruitDetail } from '../../../core/api/city-game-company';
import { UserData } from '../../../core/data/user-data';
import { faceUrl } from '../../../core/media/picture-data';
import { answerOf } from '../../../core/rpc/answer-of';
import { publicName } from '../../../core/util/texts';
import { Deed } from '../../../framework/deed';
import { activeStack } from '../../../framework/on-screen';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { CityGameData, RoviVora } from '../../data';
import { CgRetry } from '../../kit';
import { CompanyFrame, type CompanyHooks } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { worded } from '../worded';
import { type SkillTag, needsOf, skillTags } from './skills';
import { CompanyVacancyBox } from './vacancy-box';
import { WageBox } from './wage-box';

/** Who runs a company in the competitive mode, or the way to somebody who will. */
@Component({
  selector: 'company-manager',
  imports: [CgRetry, CompanyVacancyBox, WageBox],
  host: { class: 'stack' },
  templateUrl: './manager.html',
  styleUrl: './manager.css',
})
export class CompanyManager implements CompanyHooks {
  readonly frame = inject(CompanyFrame);
  readonly face = faceUrl();
  /** What the company publishes; null: it doesn't look for anybody; nothing: that isn't known. */
  vacancy?: RecruitDetail | null;
  /**
   * Covers the vacancy list only; its failure makes isUnknown true.
   */
  readonly reading = new Reading();
  /** Skills that the company's level asks of its general manager, and those among them that he has. */
  manageSkills: SkillTag[] = [];
  manageCurSkills: SkillTag[] = [];
  manageCurSalary?: number;
  readonly paying = new Deed({ inForm: true, what: '设置总经理薪资' });
  /** Appointing, letting go, and withdrawing the vacancy. */
  readonly deciding = new Deed({ inForm: true, payment: 'managerPost', what: '总经理任免', pageTells: true });
  private readonly loader = inject(CompanyLoader);
  /**
   * Kept apart from reading, so that a wage that fails to load doesn't make the vacancy count as
   * unknown.
   */
  private readonly readingWage = new Reading();
  private readonly vacancies = viewChild.required(CompanyVacancyBox);
  private readonly wages = viewChild.required(WageBox);

  constructor() {
    this.frame.join(this);
  }
  /**
   * Does nothing outside the competitive mode. A company with a manager has its wage read, one
   * without has its vacancy read, so vacancy stays undefined while somebody holds the post.
   */
  loaded() {
    if (!this.frame.isPvp) return;
    void this.getMangeSkills();
    if (this.frame.roles.hasManage) void this.getManageInfo();
    else void this.getCompanyRecruit();
  }
  /**
   * 0 while the frame has no detail, or when the detail names no manager.
   */
  private get managerUserId() {
    return this.frame.detail?.proManagerId ?? 0;
  }

  /**
   * Asks for a single row, since only the first published vacancy is used. An empty or absent list
   * turns into null, which isUnknown tells apart from the undefined of a list never read.
   */
  getCompanyRecruit() {
    const published = {
      cityId: CityGameData.inst.userCity.getLocalCityId(),
      workPlayerCompanyId: this.frame.playerCompanyId,
      state: RoviVora.RecruitProManagerState.Publish,
      pageNum: 1,
      pageSize: 1,
    };
    return this.reading.run(
      () => answerOf(api.cityGameCompany.getProManagerRecruitList(published)),
      ({ recruitDetailList }) => (this.vacancy = recruitDetailList?.[0] ?? null),
    );
  }
  /** What the company's level asks of who runs it, and what of that he can do; the level is his own. */
  async getMangeSkills() {
    const needs = needsOf(this.frame.source.skillStrs);
    // Kept from before the waits below, to find out afterwards whether the answer still concerns
    // the present manager.
    const { managerUserId } = this;
    // If the skill table can't be loaded an empty one takes its place, and skillTags then returns
    // no tags instead of the whole method failing.
    const configs = (await CityGameData.inst.skillConfigs.getData().catch(() => undefined)) ?? [];
    this.manageSkills = skillTags(needs, configs);
    if (!this.frame.roles.hasManage) return;
    const { result } = await api.cityGamePlayer.getPlayerSkills({ userId: managerUserId });
    // The server calls the key skillId, while needsOf and skillTags work with id.
    const known = (result?.skills ?? []).map(({ skillId: id, level }) => ({ id, level }));
    // Skills of somebody who has lost the post meanwhile are dropped. The filter compares ids
    // only: if level 3 of a skill is needed and he has level 1, his tag is looked up at level 1.
    if (managerUserId === this.managerUserId)
      this.manageCurSkills = skillTags(
        known.filter(({ id }) => needs.some(need => need.id === id)),
        configs,
      );
  }
  /**
   * Takes the wage from the first record. Without any record it becomes undefined, and the wage
   * box then starts at 0.
   */
  getManageInfo() {
    const post = { managerUserId: this.managerUserId, workPlayerCompanyId: this.frame.playerCompanyId };
    return this.readingWage.run(
      () => api.cityGameCompany.getProManagerExpRecord(post),
      ({ result }) => (this.manageCurSalary = result?.expDetailInfos?.[0]?.dailyWage),
    );
  }

  /** Another vacancy would take the place of the one that stands, and of who has applied for it. */
  get isUnknown() {
    // A failed read counts even if an earlier one succeeded, because the vacancy kept from then
    // may be outdated.
    return this.vacancy === undefined || !!this.reading.failure;
  }
  /**
   * Passes on the text of the standing vacancy; with none the box falls back to an empty text.
   */
  openRecruitManageBox() {
    this.vacancies().open(this.vacancy?.description);
  }
  toApplyEntry() {
    void pageHelp.push('CityGameManageApply', { playerCompanyId: this.frame.playerCompanyId });
  }
  /**
   * Reads the list again after a success, so that vacancy follows the server and isn't merely set
   * to null here.
   */
  async cancelRecruit() {
    const { playerCompanyId } = this.frame;
    const done = await this.deciding.run(
      () => worded('deleteProManagerRecruitInfo', api.cityGameCompany.deleteProManagerRecruitInfo({ playerCompanyId })),
      () => this.getCompanyRecruit(),
    );
    this.tell(done, '取消成功！', '取消失败：');
  }
  /** Says whether the player has the post now. */
  async manageByOneself(): Promise<boolean> {
    const { playerCompanyId } = this.frame;
    const done = await this.deciding.run(
      async () => {
        // Fetched within the deed, so that deciding already covers the time until the id is there.
        const managerUserId = (await UserData.inst.userInfo.getData())!.id;
        const post = { managerUserId, playerCompanyId };
        return worded('directlyBecomeProManager', api.cityGameCompany.directlyBecomeProManager(post));
      },
      () => this.loader.updateAll(),
    );
    // The tutorial gets no message, whether it worked or not; its caller has to go by the returned
    // value.
    if (!CityGameData.isGuide) this.tell(done, '设置成功！', '操作失败！');
    return !!done;
  }

  adjustManageSalaryHandle() {
    this.wages().open({ title: '调薪', wage: this.manageCurSalary ?? 0 });
  }
  /**
   * The host's half of the wage box: it sends the wage and reads it again. After a refusal the box
   * stays open with the reason beside the field, and what was typed is kept.
   */
  async updateManageSalary(dailyWage: number) {
    const { playerCompanyId } = this.frame;
    const change = { playerCompanyId, dailyWage, managerUserId: this.managerUserId };
    const done = await this.paying.run(
      () => worded('updateProManagerDailyWage', api.cityGameCompany.updateProManagerDailyWage(change)),
      () => this.getManageInfo(),
    );
    if (!done) return void (this.wages().errsalary = this.paying.faultOf('设置员工薪资失败，'));
    if (this.paying.isHere) this.wages().close();
    this.frame.openNoticeMsg('调整员工薪资成功');
  }

  /** The chairman lets the general manager go, or he leaves by himself. */
  fireManageHandle() {
    // The role decides which question is asked. The same flag goes out as isPayWage in
    // firingSend(), which matches the compensation of three days' wage that the first text
    // announces.
    const { managerName, roles } = this.frame;
    const [title, msg] = roles.isOnlyManage
      ? ['解雇', `解雇需要赔偿总经理3天工资，确定要解雇总经理：${publicName({ nickName: managerName })}吗？`]
      : ['离职', '确定要离开该公司吗？'];
    this.frame.popupsNotices?.openConfirm(msg, () => this.firingSend(), title);
  }
  private async firingSend() {
    const { playerCompanyId, roles } = this.frame;
    const { isBoss, isOnlyManage: isPayWage } = roles;
    const end = { managerUserId: this.managerUserId, playerCompanyId, isPayWage };
    // Noted before the request, because by the time the answer comes another page may be active
    // and pop() would close that one.
    const page = activeStack()?.active;
    // Only the boss has the company loaded again; for a manager who has left there is just the way
    // back, below.
    const done = await this.deciding.run(
      () => worded('fireProManager', api.cityGameCompany.fireProManager(end)),
      () => isBoss && this.loader.updateAll(),
    );
    // A failure ends here for both of them, so nobody is sent off the page unless the post was
    // really given up.
    if (isBoss || !done) return this.tell(done, '操作成功', '操作失败：');
    // Who has left no longer looks into the company.
    pageHelp.toast('操作成功');
    if (page === activeStack()?.active) void pageHelp.pop(); // on a weak network he may be elsewhere by now
  }

  /**
   * Reports the outcome of a deed run through deciding; the frame words the fault, with failure in
   * front.
   */
  private tell(done: unknown, success: string, failure: string) {
    if (done) this.frame.openNoticeMsg(success);
    else this.frame.tellFault(this.deciding, failure);
  }
}
