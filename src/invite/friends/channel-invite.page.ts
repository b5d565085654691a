/*
 * Lists the player's friends page by page, with the rewards from each, and leads on to their
 * details. The loader of `transmitLogs` refuses without a login, fetches one page of friends, then
 * their reward values, and joins the two by position into `Invitee` rows. Each row then loads its
 * own first friends. Taps go to the reward page, to `giveVip` or to the VIP reward logs.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import { Failure } from '../../core/rpc/failure';
import { appConfig } from '../../core/settings/app-config';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { PagedList, pageOf, sliceOf } from '../../framework/paged-list';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { Icon } from '../../theme/icon';
import { wayIcon } from '../sharing/share';
import { giveVip } from './give-vip';
import { Invitee, type InviteeCardData, rewardValues } from './invitee';

/** The player's friends, what each has brought him, and whom they invited themselves. */
@Component({
  selector: 'page-channel-invite',
  imports: [Icon, PageBarComponent, PagedEndComponent, PageWrapComponent],
  templateUrl: './channel-invite.page.html',
  styleUrl: './channel-invite.page.css',
})
export class channelInvitePage extends BLKComponent {
  override pageName = 'channelinvitePage';
  readonly vipRewardOpen = appConfig.vip_reward_open;
  readonly wechat = wayIcon('wechat');
  readonly transmitLogs = new PagedList<Invitee>(10, async page => {
    if (!(await UserData.inst.getIsLogin())) throw Failure.forPlayers('用户未登录，无法获取邀请记录');
    const { users = [] } = await answerOf(api.user.inviteds(sliceOf(page)));
    // One value for each id in the same order, which is what lets `values[i]` belong to
    // `users[i]`.
    const values = await rewardValues(users.map(({ id }) => id));
    const { rows, came } = pageOf(users, (user, i) => new Invitee(user, values[i]));
    for (const row of rows) void row.friends.more(); // an arrow stands only where there is something to unfold
    return { rows, came };
  });

  toReward(type: 'game' | 'energy', detail: InviteeCardData, event: Event) {
    // Keeps the tap from also reaching handlers on the elements around the button.
    event.stopPropagation();
    void pageHelp.push('ChannelRewardPage', { type, detail });
  }
  sendVip(friend: InviteeCardData, event: Event) {
    event.stopPropagation();
    // `giveVip` changes this very object after a purchase, so a copy would leave the old badge in
    // the list.
    giveVip(friend);
  }
  toVIPReward() {
    void pageHelp.push('VipRewardLogsPage', { isSend: true });
  }
}
