import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { CrowdFundingGear, CrowdFundingLog } from '../../core/api/crowd-funding';
import { TokenData } from '../../core/data/token-data';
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
import type { Project } from './project';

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
  logs: CrowdFundingLog[] = [];
  readonly backing = new Deed({ name: 'fundForCrowdFunding' });
  protected readonly formatDateMS = formatDateMS;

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
  private async initLogs() {
    if (!this.item) return;
    const { result } = await api.game.myCrowdFundingLogs({ itemId: this.item.id });
    if (result) this.logs = result.logs ?? [];
  }
  hasPayNumber({ id }: Gear) {
    return this.logs.filter(({ gearId }) => gearId === id).length;
  }

  async fund({ id: gearId, name, value, gifts }: Gear) {
    if (this.backing.running || !(await pageHelp.userInfoOrToLoginPage())) return;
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
    if (done || this.backing.unsure) this.refresh();
  }
}
