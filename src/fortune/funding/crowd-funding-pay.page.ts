import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { CrowdFundingGear, CrowdFundingLog } from '../../core/api/crowd-funding';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { failureText } from '../../core/rpc/failure';
import { formatDateMS } from '../../core/util/format-date';
import { answerOf } from '../../framework/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { Markup, markup } from '../../framework/markup';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { HtmlPipe } from '../../framework/pipes/html.pipe';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { type Project, loadStatistics } from './project';

/** A package, with how many of it everybody has backed; missing while that isn't known. */
type Gear = CrowdFundingGear & { fundTotalNumber?: number };

/** A project's packages, and what the player has backed of them. */
@Component({
  selector: 'page-crowd-funding-pay',
  imports: [BlkHeaderComponent, HtmlPipe, PageWrapComponent, StateComponent],
  templateUrl: './crowd-funding-pay.page.html',
  styleUrls: ['./funding.css', './crowd-funding-pay.page.css'],
})
export class CrowdFundingPayPage extends BLKComponent {
  override pageName = 'CrowdFundingPayPage';
  readonly params = pageParams<{ item: Project }>();
  /** None when a link opened the page. */
  readonly item?: Project = this.params?.item;
  gears?: Gear[];
  failure = '';
  /** What the player has backed; undefined while nobody knows. */
  logs?: CrowdFundingLog[];
  logsFailure = '';
  readonly backing = new Deed({ name: 'fundForCrowdFunding', payment: 'crowdFunding' });
  protected readonly formatDateMS = formatDateMS;
  private asked = 0;

  protected override onInit() {
    void this.load();
  }
  async load() {
    this.failure = '';
    try {
      this.gears = this.item
        ? ((await answerOf(api.game.crowdFundingGears({ itemId: this.item.id }))).gears ?? [])
        : [];
      this.refresh();
    } catch (error) {
      console.error(error);
      this.failure = failureText(error);
    }
  }
  private refresh() {
    void this.initStatistics();
    void this.initLogs();
  }
  private async initStatistics() {
    const { gears = [] } = this;
    if (!gears.length) return;
    const { result } = await api.game.crowdFundingGearsStatisticsByIds({ ids: gears.map(({ id }) => id) });
    const { statistics } = result ?? {};
    if (statistics) gears.forEach((gear, i) => (gear.fundTotalNumber = statistics[i]?.fundTotalNumber ?? 0));
  }
  async initLogs() {
    if (!this.item) return;
    const asked = ++this.asked;
    this.logsFailure = '';
    try {
      const isPlayer = await UserData.inst.getIsLogin();
      const { logs = [] } = isPlayer ? await answerOf(api.game.myCrowdFundingLogs({ itemId: this.item.id })) : {};
      if (asked !== this.asked) return; // what it tells was so before the last payment
      this.logs = logs;
      if (isPlayer) this.item.supported = !!logs.length;
    } catch (error) {
      console.error(error);
      if (asked === this.asked) this.logsFailure = failureText(error);
    }
  }
  hasPayNumber({ id }: Gear) {
    return this.logs?.filter(({ gearId }) => gearId === id).length;
  }

  async fund({ id: gearId, name, value, gifts }: Gear) {
    if (this.backing.running || !(await pageHelp.userInfoOrToLoginPage())) return;
    if (this.backing.unsure && !this.logs) {
      void this.initLogs();
      return pageHelp.toast('正在核对上一次支持的结果，请稍后再试');
    }
    pageHelp.modalPayConfirm({
      costValue: value,
      title: `为${this.item?.name}众筹`,
      innerHtml: markup`<p style="text-align: center"><b>${name}</b></p>${new Markup(gifts)}`.html,
      callback: () => this.pay(gearId),
    });
  }
  private async pay(gearId: number) {
    const done = await this.backing.run(
      () => api.wallet.fundForCrowdFunding({ gearId }),
      () => TokenData.inst.setAllUserTokenModified(),
      gearId,
    );
    if (done) pageHelp.alertMessage('支持成功');
    if (this.backing.unsure) this.logs = undefined; // they tell whether it was paid
    if (!done && !this.backing.unsure) return;
    this.refresh();
    void loadStatistics([this.item!]); // he may have gone back to the project meanwhile
  }
}
