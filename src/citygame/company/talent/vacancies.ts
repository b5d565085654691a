/*
 * Lists the published posts for general managers in the local city and sends the player's
 * applications. Rows come page by page and are given their tax and skills before they are shown.
 * An application first passes a check of the player's skills; its success is remembered here,
 * because the rows already loaded still say that he hasn't applied.
 */
import { Component, input, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { answerOf } from '../../../core/rpc/answer-of';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { PagedList, type PageQuery } from '../../../framework/paged-list';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { CityGameData, RoviVora, cityGameMethod } from '../../data';
import { CgPopupS } from '../../kit';
import { needsOf } from '../staff/skills';
import { SortBar, type SortOrder } from './sort-bar';
import { type VacancyRow, vacancyRows } from './vacancy-rows';

type VacancyKey = 'dailyWage' | 'updateDate';

/** The city's companies that look for a general manager. */
@Component({
  selector: 'talent-vacancies',
  imports: [CgPopupS, PagedScrollComponent, SortBar],
  templateUrl: './vacancies.html',
  styleUrl: './job.css',
})
export class Vacancies {
  readonly playerCompanyId = input.required<number>();
  readonly keys: { key: VacancyKey; label: string }[] = [
    { key: 'dailyWage', label: '薪资' },
    { key: 'updateDate', label: '时间' },
  ];
  /**
   * Best paid first; the first request, made in the constructor, already uses this order.
   */
  order: SortOrder<VacancyKey> = { key: 'dailyWage', sort: 'DESC' };
  readonly recruitDetailList = new PagedList(15, page => this.getManage(page));
  readonly applying = new Deed({ inForm: true });
  /** Since the page was opened: a list that was asked for before doesn't know of it. */
  private readonly applied = new Set<number>();
  private readonly scroll = viewChild.required(PagedScrollComponent);
  private readonly notice = viewChild.required(CgPopupS);

  constructor() {
    void this.recruitDetailList.more();
  }
  private get cityId() {
    return CityGameData.inst.userCity.getLocalCityId();
  }
  /**
   * Back to the top first, then the list begins again with its first page.
   */
  updateManage() {
    this.scroll().toTop();
    void this.recruitDetailList.restart();
  }
  private async getManage(page: PageQuery) {
    const state = RoviVora.RecruitProManagerState.Publish;
    const wanted = { ...page, cityId: this.cityId, state, order: [this.order] };
    const { recruitDetailList } = await answerOf(api.cityGameCompany.getProManagerRecruitList(wanted));
    // Rows appear only when taxes and skill names have been fetched, so a page takes longer than
    // its own request.
    return vacancyRows(recruitDetailList ?? []);
  }

  toCompany({ workPlayerCompanyId: playerCompanyId }: VacancyRow) {
    void pageHelp.push('CityGameFactoryVisitorPage', { playerCompanyId, fromId: this.playerCompanyId() });
  }
  /**
   * Either source is enough: the flag that came with the row, or an application made since on this
   * page.
   */
  isApplied({ id, isApplyProManager }: VacancyRow) {
    return isApplyProManager || this.applied.has(id);
  }
  async applyRecruit(vacancy: VacancyRow) {
    // Read before the first await, so that the application names the city that was current at the
    // tap.
    const { cityId } = this;
    const { id, skillStrs, workPlayerCompanyId: playerCompanyId } = vacancy;
    // Asked anew: he may have learned since.
    const skills = await cityGameMethod.skillLearened(needsOf(skillStrs)).catch(() => []);
    // One skill that is lacking stops him. An empty list lets him pass, be it that the post asks
    // for nothing or that the lookup failed; the request is then made all the same.
    if (skills.some(({ bool }) => !bool)) return this.notice().openNoticeMsg('技能要求不足，请升级技能');
    // If it stays unsure whether the application arrived, the list is loaded again, and the flag
    // in the fresh row tells.
    const done = await this.applying.run(
      () => api.cityGameCompany.applyProManager({ playerCompanyId, cityId }),
      () => this.applying.unsure && this.updateManage(),
      id,
    );
    // Only a confirmed success is noted; after a failure the vacancy isn't marked as applied for
    // here.
    if (done) this.applied.add(id);
    if (done) this.notice().openNoticeMsg('应聘申请成功！请耐心等待公司回复');
    else this.notice().tellFault(this.applying, '申请失败：');
  }
}
