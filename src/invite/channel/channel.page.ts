/*
 * Shows an inviter his friends' numbers and what they earned him, once he has three of them.
 * Entering the page or returning to the app reads the user first, which gives the VIP level and
 * the count of friends. Only if that succeeds and the channel is open are the figures loaded,
 * because the rewards depend on the VIP level. The user and the rewards have separate readings, so
 * one can fail without the other.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import { Failure } from '../../core/rpc/failure';
import { publicName } from '../../core/util/texts';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { onReturn } from '../../framework/on-return';
import { pageHelp } from '../../framework/page-help';
import { Reading } from '../../framework/reading';
import { FoldComponent } from '../../framework/widgets/fold.component';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { Progress } from '../../framework/widgets/progress.directive';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { ChannelCardComponent } from './channel-card.component';
import { type ChannelRewards, channelRewards } from './channel-rewards';

/** What an inviter earns from his friends; it opens with the third of them. */
@Component({
  selector: 'page-channel',
  imports: [ChannelCardComponent, FoldComponent, Icon, PageBarComponent, PageWrapComponent, Progress, StateComponent],
  templateUrl: './channel.page.html',
  styleUrl: './channel.page.css',
})
export class ChannelPage extends BLKComponent {
  override pageName = 'ChannelPage';
  readonly inviteNeedNum = 3;
  /** At most as many as it takes; nothing until it is known. */
  inviteNum?: number;
  /**
   * Friends at distance one and two; undefined until the first answer, and kept if a later one
   * fails.
   */
  members?: { one: number; two: number };
  inviter = '';
  rewards?: ChannelRewards;
  readonly reading = new Reading('用户数据加载错误！');
  readonly readingRewards = new Reading('获取用户奖励数据失败');
  /**
   * Set by getUserInfo and read by getReward, so the order of the two matters.
   */
  private vipLevel = 0;
  /**
   * Each key names both a field of the rewards and the type given to the reward page. Energy has
   * no sum, as no total is loaded for it. The const literals let the compiler check these names.
   */
  readonly streams = [
    {
      key: 'energy' as const,
      title: '挖矿奖励',
      days: ['昨日挖矿奖励活力值', '今日挖矿奖励活力值'],
      chart: { name: '活力值总览', page: 'EnergyInviterRewardDetailPage' as const },
      log: '活力值奖励记录',
    },
    {
      key: 'game' as const,
      title: '游戏充值奖励',
      sum: { name: '游戏消费总奖励（QXT）', value: 'rewardAllQXTByGame' as const },
      days: ['昨日奖励（QXT）', '今日奖励（QXT）'],
      chart: { name: '游戏消费总览', page: 'CpOrderInviterRewardDetailPage' as const },
      log: '游戏消费奖励记录',
    },
    {
      key: 'platform' as const,
      title: '平台消费奖励',
      sum: { name: '平台消费总奖励（QXT）', value: 'rewardAllQXTByPlatform' as const },
      days: ['昨日奖励（QXT）', '今日奖励（QXT）'],
      chart: { name: '平台消费总览', page: 'PlatformCostInviterRewardDetailPage' as const },
      log: '平台消费奖励记录',
    },
  ];

  /**
   * Equality is enough because the count is capped at the number needed; while it is unknown the
   * channel counts as closed.
   */
  get openChannel() {
    return this.inviteNum === this.inviteNeedNum;
  }
  constructor() {
    super();
    onReturn(() => !!UserData.inst.isLogin.data && this.getUserInfo()); // a guest isn't led to the sign-in page again
  }
  willEnter() {
    void this.getUserInfo();
  }
  /**
   * Reads the user, then the figures if the channel is open. A guest is sent to the sign-in page,
   * and this reading ends as a failure.
   */
  async getUserInfo() {
    UserData.inst.userInfo.setModified(); // the third friend may have come a moment ago
    await this.reading.run(
      async () => {
        const user = await pageHelp.userInfoOrToLoginPage();
        // Thrown so that the step storing the user's data doesn't run without a user.
        if (!user) throw Failure.forPlayers('用户尚未登录！');
        return user;
      },
      ({ inviter, totalInviteNum = 0, vipLevel = 0 }) => {
        this.inviter = inviter ? publicName(inviter) : '无';
        this.vipLevel = vipLevel;
        // Capped for openChannel: five friends count as 3 and open it, two stay 2 and don't.
        this.inviteNum = Math.min(this.inviteNeedNum, totalInviteNum);
      },
    );
    // The failure is checked as well, because a count from an earlier reading may still say that
    // the channel is open.
    if (!this.reading.failure && this.openChannel) await this.loadFigures();
  }
  /**
   * Loads both at once; neither needs the other's result.
   */
  loadFigures() {
    return Promise.all([this.inviteMember(), this.getReward()]);
  }
  /**
   * Handles its own failure with a toast, so it can't make loadFigures reject.
   */
  private async inviteMember() {
    try {
      const { numbers } = await answerOf(api.user.numbersOfInvited({}));
      this.members = { one: numbers?.[1] ?? 0, two: numbers?.[2] ?? 0 };
    } catch (error) {
      console.error(error);
      pageHelp.toast('获取邀请人数出错');
    }
  }
  /**
   * Uses the VIP level of the last successful reading of the user; a failure is kept in
   * readingRewards.
   */
  private getReward() {
    return this.readingRewards.run(
      () => channelRewards(this.vipLevel),
      rewards => (this.rewards = rewards),
    );
  }

  toSharePage() {
    void pageHelp.push('ShareQxoraPage');
  }
  toInviteLogsPage() {
    void pageHelp.push('channelInvitePage');
  }
  toReward(type: 'energy' | 'game' | 'platform') {
    void pageHelp.push('ChannelRewardPage', { type });
  }
  /**
   * Takes only the chart pages named in streams, so a page added there is accepted here without a
   * change.
   */
  toChart(page: (typeof this.streams)[number]['chart']['page']) {
    void pageHelp.push(page);
  }
}
