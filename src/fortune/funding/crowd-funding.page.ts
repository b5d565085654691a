/*
 * Lists the projects page by page, each batch together with its figures. Coming back to the page
 * or to the app renews the figures of the rows already loaded, without loading the projects again.
 * The rows are shared with the detail page, so both work on the same records.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import { imageUrl } from '../../core/media/picture-data';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { onReturn } from '../../framework/on-return';
import { PagedList } from '../../framework/paged-list';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PagedScrollComponent } from '../../framework/widgets/paged-scroll.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { Progress } from '../../framework/widgets/progress.directive';
import { Project, fundPercent, isFunding, loadStatistics, remainDays, showsProgress } from './project';

const pageSize = 5;

/** Games to come that players can put money into. */
@Component({
  selector: 'page-crowd-funding',
  imports: [BlkHeaderComponent, PageWrapComponent, PagedScrollComponent, Progress],
  templateUrl: './crowd-funding.page.html',
  styleUrls: ['./funding.css', './crowd-funding.page.css'],
})
export class CrowdFundingPage extends BLKComponent {
  override pageName = 'CrowdFundingPage';
  readonly items = new PagedList<Project>(pageSize, async ({ pageNum }) => {
    const { items = [] } = await answerOf(api.game.crowdFundingItems({ pageNo: pageNum, pageSize }));
    // Awaited so that rows appear with their figures; an answer without statistics still lets the
    // projects through.
    await loadStatistics(items);
    return items;
  });
  protected readonly imageUrl = imageUrl;
  protected readonly isFunding = isFunding;
  protected readonly showsProgress = showsProgress;
  protected readonly fundPercent = fundPercent;
  protected readonly remainDays = remainDays;

  constructor() {
    super();
    onReturn(() => this.willEnter());
  }
  /** Others back projects, too, while the player is elsewhere. */
  willEnter() {
    // Writes into the existing row objects, for all loaded pages in one request. While the list is
    // still empty nothing is asked.
    void loadStatistics(this.items.rows);
  }
  protected override onInit() {
    void this.items.more();
    this.setInterval(() => undefined, 10_000); // a deadline may pass while one looks on: drawn anew
  }
  toDetailPage(item: Project) {
    // Hands over the row itself, no copy: a payload loaded there is still in it at the next visit.
    void pageHelp.push('CrowdFundingDetailPage', { item });
  }
}
