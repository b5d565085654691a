/*
 * Shows the applicants for the post of general manager in a paged list, opens an applicant's work
 * history in one popup and hires through another. Entering the page restarts the list; a CV is
 * requested at its first opening and then kept in `recordS`. Hiring runs from a confirmation
 * through `hiring` to the server, and ends in a success box that leads back or in a notice of the
 * fault.
 */
import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { ApplyDetailInfo } from '../../../core/api/city-game-company';
import { DeviceData } from '../../../core/data/device-data';
import { faceUrl } from '../../../core/media/picture-data';
import { answerOf } from '../../../core/rpc/answer-of';
import { publicName } from '../../../core/util/texts';
import { BLKComponent } from '../../../framework/blk-component';
import { CommonLoading } from '../../../framework/common-loading';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { PagedList, type PageQuery } from '../../../framework/paged-list';
import { PageRef, pageParams } from '../../../framework/pages';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { CgPageWrap, CgPopup, CgPopupS } from '../../kit';
import { worded } from '../worded';
import { experience } from './experience';

/** Who would like to run the company, what he has done before, and the way to hire him. */
@Component({
  selector: 'city-game-manage-apply',
  imports: [CgPageWrap, CgPopup, CgPopupS, PageBarComponent, PagedScrollComponent],
  templateUrl: './applications.page.html',
})
export class CityGameManageApply extends BLKComponent {
  override pageName = 'CityGameManageApply';
  readonly params = pageParams<{ playerCompanyId: number } | undefined>();
  readonly face = faceUrl();
  readonly applyDetailInfos = new PagedList(10, page => this.getManage(page));
  readonly hiring = new Deed({ inForm: true });
  /** The CV on show. */
  curRecord: string[] = [];
  /** The CVs that have been read, by applicant. */
  private readonly recordS = new Map<number, string[]>();
  private readonly place = inject(PageRef);
  private readonly scroll = viewChild.required(PagedScrollComponent);
  private readonly cv = viewChild.required(CgPopup);
  private readonly notice = viewChild.required(CgPopupS);

  willEnter() {
    this.scroll().toTop();
    void this.applyDetailInfos.restart();
  }
  /**
   * Without a company in the page's parameters the list stays empty and nothing is asked. The
   * records get an `id` taken from `managerUserId`; it is written after the spread, so it wins
   * over an `id` that the server may send.
   */
  private async getManage(page: PageQuery) {
    const workPlayerCompanyId = this.params?.playerCompanyId;
    if (!workPlayerCompanyId) return [];
    const asked = api.cityGameCompany.getProManagerApplyRecord({ ...page, workPlayerCompanyId });
    const { applyDetailInfos = [] } = await answerOf(asked);
    return applyDetailInfos.map(applicant => ({ ...applicant, id: applicant.managerUserId }));
  }

  async openManageLogs({ managerUserId }: ApplyDetailInfo) {
    const load = () => this.assemblyExpRecord(managerUserId);
    // Even an applicant without posts has a CV of one line, so a stored record is never mistaken
    // for one that wasn't read. When the loading yields nothing, the popup stays shut and the
    // former `curRecord` is left alone.
    const record =
      this.recordS.get(managerUserId) ?? (await CommonLoading.inst.showLoading('cityGameFactoryLoading', load));
    if (!record) return;
    this.curRecord = record;
    this.cv().open();
  }
  private async assemblyExpRecord(managerUserId: number) {
    const { expDetailInfos } = await answerOf(api.cityGameCompany.getProManagerExpRecord({ managerUserId }));
    // Server time rather than the device's clock, because it closes the period of a post that is
    // still held. The finished lines are stored, so such a post keeps the day count of the first
    // reading for as long as this page instance lives.
    const record = experience(expDetailInfos ?? [], DeviceData.inst.timeOfServerS());
    this.recordS.set(managerUserId, record);
    return record;
  }
  closeCv() {
    this.cv().close();
  }

  /**
   * Nothing is sent here: the request goes out from the callback of the confirmation.
   */
  applyManageHandle(applicant: ApplyDetailInfo) {
    const msg = `确定要招聘${publicName({ nickName: applicant.userName })}为公司的总经理吗？`;
    this.notice().openConfirm(msg, () => this.applyManageSend(applicant), '招聘提示');
  }
  /**
   * The company comes from the applicant's own record, not from the page's parameters.
   */
  private async applyManageSend({ managerUserId, workPlayerCompanyId: playerCompanyId }: ApplyDetailInfo) {
    const post = { managerUserId, playerCompanyId };
    // The second function reloads the list if the deed is `unsure`, so that the list shows what
    // the server holds by now.
    const done = await this.hiring.run(
      () => worded('agreeProManagerApply', api.cityGameCompany.agreeProManagerApply(post)),
      () => this.hiring.unsure && this.applyDetailInfos.restart(),
    );
    if (done) this.welcome();
    else this.notice().tellFault(this.hiring, '招聘总经理失败：', '招聘失败');
  }
  /** Back to the company, once the box has gone. */
  private welcome() {
    const btns = [{ str: '确定', flag: 1 }];
    // The page is popped a second after the box's callback, and `covered` is read at that moment,
    // not before: if another page has come on top meanwhile, the pop would hit that one instead.
    const callBack = () => this.setTimeout(() => !this.place.covered && void pageHelp.pop(), 1000);
    this.notice().open({ title: '招聘成功', msg: '公司招总经理成功！', btns, callBack, close: true });
  }
}
