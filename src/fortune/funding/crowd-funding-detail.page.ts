/*
 * Shows the project that was handed over and completes its record in place. The payload is loaded
 * on opening if the record lacks it, while the raised figures and the player's own backing are
 * asked for at each entry. As the paying page gets the same record, what either page writes into
 * it is there for the other.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import { imageUrl } from '../../core/media/picture-data';
import { formatDateMS } from '../../core/util/format-date';
import { oneDayMS } from '../../core/util/time';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { HtmlPipe } from '../../framework/pipes/html.pipe';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { Progress } from '../../framework/widgets/progress.directive';
import { StateComponent } from '../../framework/widgets/state.component';
import { TimeLeftComponent, timeText } from '../../framework/widgets/time-left.component';
import { Project, fundPercent, isFunding, loadStatistics, showsProgress } from './project';

/** One project: how long it still runs, how far it has come, and what it is about. */
@Component({
  selector: 'page-crowd-funding-detail',
  imports: [BlkHeaderComponent, HtmlPipe, PageWrapComponent, Progress, StateComponent, TimeLeftComponent],
  templateUrl: './crowd-funding-detail.page.html',
  styleUrls: ['./funding.css', './crowd-funding-detail.page.css'],
})
export class CrowdFundingDetailPage extends BLKComponent {
  override pageName = 'CrowdFundingDetailPage';
  /** The list's own record: what is filled in here is seen there, too. */
  readonly params = pageParams<{ item: Project }>({ item: '众筹项目' });
  readonly item = this.params.item;
  readonly reading = new Reading();
  protected readonly imageUrl = imageUrl;
  protected readonly fundPercent = fundPercent;
  protected readonly isFunding = isFunding;
  protected readonly showsProgress = showsProgress;
  /**
   * Needs an `item`: without one this throws, and so does the formatted deadline built on it.
   */
  protected readonly deadline = () => this.item!.deadlineTimeS * 1000;
  /**
   * Keeps a day count in front when less than a day is left: one hour begins with "0天 ", while
   * from 86,400,000 ms on the text is that of `timeText` alone.
   */
  protected readonly countDown = (leftMS: number) => (leftMS < oneDayMS ? '0天 ' : '') + timeText(leftMS);

  protected override onInit() {
    // A payload that an earlier visit has put into the record is used again without a request.
    if (this.item && !this.item.payload) void this.loadPayload(this.item);
  }
  get deadlineFormatTime() {
    return formatDateMS(this.deadline(), 'yyyy.MM.dd hh:mm:ss');
  }
  /** Also on the way back from paying. */
  willEnter() {
    if (!this.item) return;
    void loadStatistics([this.item]);
    void this.loadSupported(this.item);
  }
  loadPayload(item: Project) {
    return this.reading.run(
      () => answerOf(api.game.crowdFundingItemPayload({ itemId: item.id })),
      ({ payload }) => (item.payload = payload),
    );
  }
  /**
   * One log is enough to know that he has backed the project, hence the page size of 1. Without a
   * result `supported` keeps its value, since a failed request doesn't mean that he has backed
   * nothing.
   */
  private async loadSupported(item: Project) {
    const { result } = await api.game.myCrowdFundingLogs({ itemId: item.id, pageSize: 1 });
    if (result) item.supported = !!result.logs?.length;
  }
  /**
   * Passes on the same params object, so `supported` as set by the paying page arrives in this
   * page's `item`.
   */
  toFundPage() {
    void pageHelp.push('CrowdFundingPayPage', this.params);
  }
}
