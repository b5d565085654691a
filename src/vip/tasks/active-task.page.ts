/*
 * Runs the activity page: it reads the prize pool, the tasks and the player's standing apart from
 * each other, so one that fails doesn't hold up the rest. Entering the page starts all three, and
 * the pool is then asked for again every minute. The standing comes from FriendsUpgrade and drives
 * a loop that raises the player level by level; after a raise that went through, tasks and pool
 * are read again. A level that changes elsewhere starts the same check by way of the user data
 * event.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { Activity1888BalanceRecord, TaskRecord } from '../../core/api/mission';
import { UserData } from '../../core/data/user-data';
import { TaskParamName, TaskState, TaskTitle } from '../../core/enums/task';
import { pictureData } from '../../core/media/picture-data';
import { answerOf } from '../../core/rpc/answer-of';
import { Failure } from '../../core/rpc/failure';
import { safeSub } from '../../core/util/decimals';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { Progress } from '../../framework/widgets/progress.directive';
import { StateComponent } from '../../framework/widgets/state.component';
import { FriendsUpgrade, Standing } from './friends-upgrade';

/** The 1888 activity: packets for every VIP level, and levels for invited friends. */
@Component({
  selector: 'page-active-task',
  imports: [BlkHeaderComponent, NgTemplateOutlet, PageWrapComponent, Progress, StateComponent],
  templateUrl: './active-task.page.html',
  styleUrl: './active-task.page.css',
})
export class ActiveTaskPage extends BLKComponent {
  override pageName = 'ActiveTaskPage';
  readonly taskState = TaskState;
  readonly picture = (name: string) => pictureData.getPicture(`1888/${name}.png`);
  readonly floor = Math.floor;
  readonly textOf = textOf;

  gift?: Partial<Activity1888BalanceRecord>;
  upVipTasks: TaskRecord[] = [];
  additionalTasks: TaskRecord[] = [];
  areTasksLoaded = false;
  readonly readingTasks = new Reading();
  private readonly readingGift = new Reading();
  standing?: Standing;
  /** The friends that the bar shows: it grows from nothing at each entry. */
  shownFriends = 0;
  isTipOpen = false;
  private readonly upgrade = new FriendsUpgrade();
  private checking = false;
  private isTicking = false;

  protected override onInit() {
    this.listenTo(UserData.inst.userInfo.onUpdatedEvent, ({ vipLevel = 0 }) => {
      // Until the first check has set a standing there is nothing to compare with, and didEnter
      // starts that check anyway. An update that arrives during a running check is dropped by the
      // checking flag.
      if (this.standing && vipLevel !== this.standing.level) void this.getUserInfo();
    });
  }
  didEnter() {
    void this.get1888Balance(true);
    // The page can be entered many times, but the timer is set up once; without isTicking each
    // entry would add another request per minute.
    if (!this.isTicking) this.setInterval(() => void this.get1888Balance(), 60_000);
    this.isTicking = true;
    this.shownFriends = 0;
    void this.getTaskList();
    void this.getUserInfo();
  }

  /** The pool's rest, which others' gifts make smaller. */
  get awardBalance(): number | undefined {
    const rest = safeSub(this.gift?.awardTotal, this.gift?.awarded);
    // NaN, the mark of a figure that is missing, becomes undefined, so that it can't be mistaken
    // for an empty pool of 0. A total of 1000 with 250 awarded leaves 750.
    return Number.isNaN(rest) ? undefined : rest;
  }
  /** Later failures leave the last figures and don't disturb. */
  async get1888Balance(isEntry = false) {
    await this.readingGift.run(
      () => answerOf(api.mission.get1888Balance({})),
      gift => (this.gift = gift),
    );
    const { failure } = this.readingGift;
    const isGuest = failure instanceof Failure && failure.needsPlayer; // the list below leads him to the sign-in
    if (failure && isEntry && !isGuest) pageHelp.alertMessage(`获取任务情况出错啦,请稍后重试!(${failure.toString()})`);
  }
  getTaskList() {
    const page = { pageNo: 1, pageSize: 30, taskTitle: TaskTitle.Activity1888 };
    return this.readingTasks.run(
      () => answerOf(api.mission.getTaskList(page)),
      ({ rst = [] }) => this.showTasks(rst),
    );
  }
  private showTasks(tasks: TaskRecord[]) {
    this.areTasksLoaded = true;
    const isLevel = ({ paramName }: TaskRecord) => paramName === TaskParamName.TASK_ALL_UPGRADE_VIP;
    // The filter has made a new array, so sorting in place leaves the answer's own order alone.
    // Values 10, 3 and 5 end up as 3, 5, 10.
    this.upVipTasks = tasks.filter(isLevel).sort((a, b) => a.paramValue - b.paramValue);
    this.additionalTasks = tasks.filter(task => !isLevel(task));
  }

  /** Raises the player for as long as his friends suffice. */
  async getUserInfo() {
    // Nothing is awaited between this test and the next line, so two calls can't both get through
    // and ask for the same upgrade.
    if (this.checking) return;
    this.checking = true;
    try {
      await this.checkStanding();
    } catch (error) {
      console.error(error); // the figures stay unknown
    }
    this.checking = false;
    // The bar was set to 0 at entry; the short delay lets that be drawn before the real number
    // makes it grow. After a failed check the last known standing is used, or 0.
    this.setTimeout(() => (this.shownFriends = this.standing?.friends ?? 0), 200);
  }
  private async checkStanding() {
    const read = async () => (this.standing = await this.upgrade.standing());
    let standing = await read();
    // Each round reads the standing afresh, with the target of the next level. With 12 friends and
    // targets of 3 and 10, a player at level 0 is raised to 1, then to 2, where isDue says no and
    // the loop ends.
    while (standing && this.upgrade.isDue(standing)) {
      const { level } = standing;
      const isAccepted = await this.upgrade.raise(standing);
      if (isAccepted === undefined) return; // an earlier visit's upgrade still runs, and tells how it ends
      standing = await read();
      const isRaised = !!standing && standing.level > level; // also by an answer that was lost
      // A refusal counts only if the level hasn't risen either: when the answer got lost but the
      // new reading shows a higher level, he still gets the good news below.
      if (!isAccepted && !isRaised) return pageHelp.alertMessage(this.upgrade.fault);
      pageHelp.alertMessage('你邀请的好友数量已达标，已成功升级VIP，对应奖金已释放');
      void this.getTaskList();
      void this.get1888Balance();
      if (!isRaised) return; // the server knows of no upgrade, so it isn't asked again
    }
  }
  /**
   * More friends than needed leave 0, not a negative number: a target of 3 with 5 friends gives 0.
   */
  left({ target, friends }: Standing) {
    return target === undefined ? '--' : Math.max(0, target - friends);
  }

  async goToInvite() {
    if (await pageHelp.userInfoOrToLoginPage()) void pageHelp.toInvitePage();
  }
  goToBuyVip() {
    void pageHelp.push('VipCenterPage');
  }
  goToActiveRule() {
    void pageHelp.push('ActiveTaskrulePage');
  }
}
