import { Component, viewChild } from '@angular/core';
import { api } from '../../core/api';
import type { TaskRecord } from '../../core/api/mission';
import { TokenData } from '../../core/data/token-data';
import { RpcErrorCode } from '../../core/enums/rpc-error-code';
import { TaskState, TaskTitle } from '../../core/enums/task';
import { answerOf } from '../../core/rpc/answer-of';
import { isToday } from '../../core/util/time';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { onReturn } from '../../framework/on-return';
import { pageHelp } from '../../framework/page-help';
import { PagedList, pageOf } from '../../framework/paged-list';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedScrollComponent } from '../../framework/widgets/paged-scroll.component';
import { Progress } from '../../framework/widgets/progress.directive';
import { TabRowComponent } from '../../framework/widgets/tab-row.component';

interface TaskRow extends TaskRecord {
  /** What claims the reward. */
  id?: number;
  state?: TaskState;
  progress: number;
}

/** The tasks of the day and the achievements, with their rewards. */
@Component({
  selector: 'page-task',
  imports: [BlkHeaderComponent, CalculateQxtPipe, PageWrapComponent, PagedScrollComponent, Progress, TabRowComponent],
  templateUrl: './task.page.html',
  styleUrl: './task.page.css',
})
export class TaskPage extends BLKComponent {
  override pageName = 'TaskPage';
  readonly TaskState = TaskState;
  readonly tabs = [TaskTitle.Daily, TaskTitle.Achievement];
  index = 0;
  readonly list = new PagedList<TaskRow>(10, async ({ pageNum: pageNo, pageSize }) => {
    const { rst = [] } = await answerOf(
      api.mission.getTaskList({ pageNo, pageSize, taskTitle: this.tabs[this.index] }),
    );
    return pageOf(rst, task => ({
      ...task,
      id: task.taskUserInfo?.taskId,
      state: task.taskUserInfo?.status ?? task.status,
      progress: task.taskUserInfo?.progress ?? 0,
    }));
  });
  readonly claiming = new Deed({ inForm: true });
  readonly asking = new Deed();
  private readonly scroll = viewChild(PagedScrollComponent);

  constructor() {
    super();
    onReturn(() => this.list.renew());
  }
  protected override onInit() {
    void this.load();
  }
  /** Back from the sign-in page, from one that could change what failed before, or on a new day, which has its own tasks. */
  willEnter() {
    const { askedMS, failure } = this.list;
    if (failure || (askedMS && !isToday(askedMS))) void this.list.restart();
  }
  private async load() {
    await pageHelp.userInfoOrToLoginPage().catch(() => null); // the list says what fails
    await this.list.more();
  }
  /** Also for a tap on the list that is shown: it is loaded anew. */
  changeTaskType() {
    this.list.rows = [];
    this.scroll()?.toTop();
    void this.list.restart();
  }

  async getReward(task: TaskRow) {
    const { id, awardType } = task;
    if (id === undefined || this.claiming.running) return;
    const changed = () => TokenData.inst.getUserTokenInfoItem(awardType).setModified();
    const done = await this.claiming.run(() => api.mission.drawTaskAward({ userTaskId: id }), changed, id);
    if (done) {
      for (const row of this.list.rows) if (row.id === id) row.state = TaskState.TASK_CLAIMED;
      void this.list.changed(); // what was asked for before that, as he came back, would offer it once more
      return this.tell(`恭喜你，已成功领取${done.result?.rst ?? ''}`);
    }
    const { unsure, code, fault } = this.claiming;
    const subTitle = unsure ? fault : `领取奖励失败(${fault})`;
    if (code !== RpcErrorCode.NOT_BOUND_3RD) {
      // shows whether it was paid, now or on another phone, and the tasks of a new day
      if (unsure || code !== RpcErrorCode.SYSTEM) void this.list.restart();
      return this.tell(subTitle);
    }
    pageHelp.alertNotVerified({ subTitle });
  }
  async showTips({ content }: TaskRow) {
    const done = await this.asking.run(() => api.mission.showTaskTips({ taskTitle: content }), undefined, content);
    if (done) this.tell(done.result?.rst || '这种任务就不要来找提示了，按照字面意思来就对了！');
  }
  private tell(subTitle: string) {
    pageHelp.alert({ subTitle, enableBackdropDismiss: false, buttons: ['确定'] });
  }
}
