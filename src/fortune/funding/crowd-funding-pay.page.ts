/*
 * Lists a project's packages and takes the player from choosing one to paying for it. `load`
 * brings the packages, and `refresh` then adds everybody's totals and the player's own logs,
 * independently of each other. `fund` passes the login, the check for an unsettled payment and the
 * confirmation before `pay` sends the request. The logs serve twice: they give the counts on show
 * and settle a payment whose outcome was unknown.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { CrowdFundingGear, CrowdFundingLog } from '../../core/api/crowd-funding';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { formatDateMS } from '../../core/util/format-date';
import { answerOf } from '../../core/rpc/answer-of';
import { Failure } from '../../core/rpc/failure';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { Markup, markup } from '../../framework/markup';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { HtmlPipe } from '../../framework/pipes/html.pipe';
import { Reading } from '../../framework/reading';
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
  readonly params = pageParams<{ item: Project }>({ item: '众筹项目' });
  readonly item = this.params.item;
  gears?: Gear[];
  readonly reading = new Reading();
  /** What the player has backed; undefined while nobody knows. */
  logs?: CrowdFundingLog[];
  readonly readingLogs = new Reading();
  /**
   * Bound to the project's id rather than to this page object: a page opened anew for the same
   * project still waits for an unsettled payment.
   */
  readonly backing = new Deed({ name: 'fundForCrowdFunding', payment: 'crowdFunding', of: () => this.item?.id });
  protected readonly formatDateMS = formatDateMS;

  protected override onInit() {
    void this.load();
  }
  /**
   * Without a project the list is empty and nothing is asked. `priceNow` runs this too, so the
   * packages on show are renewed along with the price.
   */
  load() {
    return this.reading.run(
      async () => (this.item ? (await answerOf(api.game.crowdFundingGears({ itemId: this.item.id }))).gears : []),
      gears => {
        // The new packages come without totals, so `refresh` must follow the assignment.
        this.gears = gears ?? [];
        this.refresh();
      },
    );
  }
  private refresh() {
    void this.initStatistics();
    void this.initLogs();
  }
  private async initStatistics() {
    // Holds on to the list whose ids are asked for; `load` may put another one into `this.gears`
    // before the answer is there.
    const { gears = [] } = this;
    if (!gears.length) return;
    const { result } = await api.game.crowdFundingGearsStatisticsByIds({ ids: gears.map(({ id }) => id) });
    const { statistics } = result ?? {};
    // Matched by position: the second entry belongs to the second id. An empty entry counts as 0,
    // but without any statistics the earlier totals stay.
    if (statistics) gears.forEach((gear, i) => (gear.fundTotalNumber = statistics[i]?.fundTotalNumber ?? 0));
  }
  async initLogs() {
    const { item } = this;
    if (!item) return;
    await this.readingLogs.run(
      async () =>
        (await UserData.inst.getIsLogin()) ? answerOf(api.game.myCrowdFundingLogs({ itemId: item.id })) : null,
      answer => {
        this.logs = answer?.logs ?? [];
        // A guest gets an empty list without a request. That says nothing about a payment, so
        // neither `supported` nor `backing` is touched.
        if (!answer) return;
        item.supported = !!this.logs.length;
        this.backing.settled(); // they tell whether it was paid
      },
    );
  }
  hasPayNumber({ id }: Gear) {
    // Stays undefined while the logs are unknown, so that this can be told from 0.
    return this.logs?.filter(({ gearId }) => gearId === id).length;
  }

  async fund({ id: gearId, name, value, gifts }: Gear) {
    if (this.backing.running || !(await pageHelp.userInfoOrToLoginPage())) return;
    // While an earlier payment is unsettled, a tap reads the logs again instead of opening the
    // dialog; paying twice for one wish is what this prevents.
    if (this.backing.mustWait(() => this.initLogs())) return;
    pageHelp.modalPayConfirm({
      costValue: value,
      title: `为${this.item?.name}众筹`,
      innerHtml: markup`<p style="text-align: center"><b>${name}</b></p>${new Markup(gifts)}`.html,
      priceNow: () => this.priceNow(gearId),
      callback: hint => this.pay(gearId, hint),
    });
  }
  /**
   * Fetches the packages again for the price that holds now. It throws if that fails or the
   * package is gone, so an old price is never returned as the present one.
   */
  private async priceNow(gearId: number) {
    await this.load();
    const gear = this.gears?.find(({ id }) => id === gearId);
    if (this.reading.failure || !gear) throw this.reading.failure || new Failure('这个档位已经下架');
    return gear.value;
  }
  private async pay(gearId: number, hint: string) {
    const done = await this.backing.run(
      () => api.wallet.fundForCrowdFunding({ gearId }, { hint }),
      () => {
        void TokenData.inst.setAllUserTokenModified();
        this.refresh();
        // `item` is there, since without a project there are no packages to pay for.
        void loadStatistics([this.item!]); // he may have gone back to the project meanwhile
      },
      gearId,
    );
    if (done) pageHelp.alertMessage('支持成功');
  }
}
