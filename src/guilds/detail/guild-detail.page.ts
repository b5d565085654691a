/*
 * Shows a guild to one of its members and lets him leave it, make it his main guild or go on to
 * related pages. Everything hangs on `load`, which runs on each entry and return: it reads the
 * guild and the player's own record side by side, then the settings of the guild's level. His
 * rights and his bonus follow from that record. When the guild or his place in it has changed,
 * `GuildData` is told, and the member list is asked to renew itself.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../core/api';
import type { GuildInfo, GuildLevelConfig, GuildMemberInfo } from '../../core/api/guild';
import { CommonData } from '../../core/data/common-data';
import type { DeepReadonly } from '../../core/data/data-item';
import { GuildData } from '../../core/data/guild-data';
import { changeOwnRecord } from '../../core/data/own-record';
import { UserData } from '../../core/data/user-data';
import { GuildPositionCode as Post } from '../../core/enums/guild';
import { pictureData } from '../../core/media/picture-data';
import { Failure, failureOf } from '../../core/rpc/failure';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { onReturn } from '../../framework/on-return';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { proportion } from '../../framework/widgets/progress-bar.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { GuildMembersComponent } from './guild-members.component';
import { GuildRegionComponent } from './guild-region.component';
import { GuildWordsComponent } from './guild-words.component';

const title = '温馨提示';

/** One guild for those who are in it: what it is, what they may do, and who else is there. */
@Component({
  selector: 'page-guild-detail',
  imports: [
    BlkHeaderComponent,
    CalculateQxtPipe,
    GuildMembersComponent,
    GuildRegionComponent,
    GuildWordsComponent,
    Icon,
    PageWrapComponent,
    StateComponent,
  ],
  templateUrl: './guild-detail.page.html',
  styleUrl: './guild-detail.page.css',
})
export class GuildDetailPage extends BLKComponent {
  override pageName = 'GuildDetailPage';
  readonly params = pageParams<{ guId: number; gameId: number; lastPageIsGame?: boolean }>({
    guId: '公会',
    gameId: '公会',
  });
  guild?: GuildInfo;
  failure: Failure | '' = '';
  /** The player's own record there: what he may do is read from it alone. */
  me?: GuildMemberInfo;
  /** He isn't in it, or no longer. */
  isOut = false;
  config?: DeepReadonly<GuildLevelConfig> | null;
  /** An award waits. */
  haveRewardType = false;
  relievePositionTimeH?: number;
  vicePower_max?: number;
  readonly leaving = new Deed({ name: 'exitGuild' });
  readonly choosing = new Deed({ name: 'setMainGuild', inForm: true });
  protected readonly proportion = proportion;
  protected readonly members = viewChild(GuildMembersComponent);
  /**
   * Number of the latest load. Whoever waited for an answer compares it with the number at his
   * start.
   */
  private entries = 0;

  get has_power() {
    return this.me?.position === Post.GUILD_PRESIDENT;
  }
  get has_vicePower() {
    return this.me?.position === Post.GUILD_VICE_PRESIDENT;
  }
  get icon() {
    return pictureData.getPicture(this.guild?.icon);
  }
  /** What the player's post adds to his energy, in percent. */
  get plus() {
    // Undefined while the settings or the player's record are missing, so an unknown bonus isn't
    // taken for that of a plain member.
    if (!this.config || !this.me) return undefined;
    const { presidentMinePercent, viceMinePercent, memberMinePercent } = this.config;
    if (this.has_power) return presidentMinePercent;
    return this.has_vicePower ? viceMinePercent : memberMinePercent;
  }

  constructor() {
    super();
    onReturn(() => this.load(true));
  }
  /** A post may have gone, an application been decided, an award been claimed. */
  willEnter() {
    void this.load(true);
  }
  /** `byOthers`: the list of members doesn't show yet what has changed. */
  async load(byOthers = false) {
    // If load 4 starts while 3 is waiting, the main answers of 3 find `entries` at 4 and are
    // dropped. It must be raised before `judegHaveReward` runs, which copies the number for its
    // own check.
    const entry = ++this.entries;
    // Taken before anything is overwritten; undefined as long as no guild has been read.
    const before = this.guild && this.standing;
    this.failure = '';
    void this.readLimits();
    void this.judegHaveReward();
    const { guId } = this.params;
    // With `allSettled` one failed request doesn't throw away the other's answer: the guild can
    // still be shown when the member record didn't come.
    const [guilds, mine] = await Promise.allSettled([
      answerOf(api.guild.getGuildInfoByIds({ guildIds: [guId] })),
      answerOf(api.guild.getMyGuildMemberInfo({ guId })),
    ]);
    if (entry !== this.entries) return;
    if (mine.status === 'fulfilled') this.me = mine.value.rst; // else he stays who he was, and goes on writing
    // Only an answer without a record means that he is out; a failed request proves nothing.
    this.isOut = mine.status === 'fulfilled' && !this.me;
    const guild = guilds.status === 'fulfilled' ? guilds.value.guildList?.[0] : undefined;
    // Without a new answer the guild read earlier stays on the page, next to the failure.
    if (guild) this.guild = guild;
    const fault = [guilds, mine].find(answer => answer.status === 'rejected');
    if (fault) this.failure = failureOf(fault.reason);
    else if (!guild) this.failure = new Failure('没有找到这个公会');
    if (guild) await this.readLevel(guild.level);
    // There was no guild to compare with, so neither the listeners nor the member list need
    // telling.
    if (before === undefined) return;
    // This has to come before `entered()`: the member list marks itself stale on a guild change
    // and reloads in `entered()`.
    if (byOthers && !this.failure && before !== this.standing)
      GuildData.inst.guildChanged(guId, this.isOut ? 'left' : 'changed');
    this.members()?.entered();
  }
  /** Changes when somebody comes, goes or leads from now on. */
  private get standing() {
    // With chairman 7, 20 members and post 3 this is "7 20 3"; one more member makes it "7 21 3",
    // which no longer equals the string taken before.
    return `${this.guild?.chairman} ${this.guild?.totalMember} ${this.me?.position}`;
  }
  private async readLevel(level: number) {
    const configs = GuildData.inst.guildLevelItems.getDatasByKeys([`${level}`]);
    // A failed read leaves `config` undefined instead of rejecting, so `load` goes on and only
    // what depends on the level is missing.
    [this.config] = await configs.catch(() => [undefined]);
  }
  private async readLimits() {
    // A failed read clears both limits; they count as unknown then, not as zero.
    const config = await CommonData.inst.commonConfig.getData().catch(() => null);
    this.relievePositionTimeH = config?.rst?.relievePositionTimeH;
    this.vicePower_max = config?.rst?.gameGuildViceChairmanNum;
  }
  private async judegHaveReward() {
    const { entries } = this;
    // One short page is enough, as it only matters whether there is any row.
    const page = { guId: this.params.guId, pageNo: 1, pageSize: 5 };
    const { result } = await api.guild.getGuildAwardList({ ...page, type: 0 });
    if (entries === this.entries) this.haveRewardType = !!result?.rst?.length;
  }

  dealSetMainGuildClick() {
    pageHelp.alert({
      title: '确定设为常驻公会?',
      subTitle: '设置后6个月内无法修改常驻公会',
      buttons: [{ text: '确定', handler: () => void this.setMainGuild() }, '再考虑一下'],
    });
  }
  private async setMainGuild() {
    const { choosing, params } = this;
    const changed = () => UserData.inst.userInfo.setModified();
    const change = () => changeOwnRecord({ mainGuildId: params.guId }, { notAllowed: '6个月内无法修改常驻公会' });
    const done = await choosing.run(change, changed);
    pageHelp.alertMsg(done ? '设置常驻公会成功' : choosing.faultOf('设置常驻公会失败, '));
    if (done) GuildData.inst.guildChanged(params.guId, 'changed');
  }

  exitApplyGuild() {
    pageHelp.alert({
      title,
      message: `您确定要退出${this.guild?.name ?? '该'}公会吗？`,
      buttons: ['取消', { text: '退出', handler: () => void this.exit() }],
    });
  }
  private async exit() {
    const { guId, gameId: gId } = this.params;
    // Nothing is refreshed by the deed itself, since `guildChanged` is called below, once it is
    // settled that he is out.
    const left = await this.leaving.run(
      () => api.guild.exitApplyGuild({ gId, guId, type: 2 }),
      () => undefined,
    );
    // A plain failure ends here with a reload. An unsure outcome, or an answer without `rst`, goes
    // on to the check below, and only an answer with `rst` counts as success at once.
    if (!left && !this.leaving.unsure) return this.load(true); // he may lead it by now
    if (!left?.result?.rst) {
      await this.load(); // he may be out all the same
      // A failed reload counts as still being in: success is told only if the server answered and
      // had no record of him. The alert is for the case where it did answer the request to leave.
      const isIn = !!this.me || !!this.failure;
      if (isIn && left) pageHelp.alert({ title, message: '退出公会失败，请稍后再试', buttons: ['确定'] });
      if (isIn) return;
    }
    pageHelp.toast('您已成功退出公会', 1500);
    GuildData.inst.guildChanged(guId, 'left');
    // The player may have gone to another page while waiting; popping then would close that one.
    if (this.nav?.activePage === this) await this.nav.pop();
  }

  goToGameDetail() {
    const { lastPageIsGame, gameId: onegameId } = this.params;
    // Coming from the game's page, going back is enough and doesn't stack a second copy of it.
    if (lastPageIsGame) void pageHelp.pop();
    else void pageHelp.push('GameDetailPage', { onegameId });
  }
  goToHelp() {
    void pageHelp.push('GuildHelpPage', { gameId: this.params.gameId });
  }
  goToReward() {
    void pageHelp.push('RewardListPage', { guId: this.params.guId });
  }
  goToAudit() {
    void pageHelp.push('MemberAuditPage', { guId: this.params.guId, isExamine: this.guild?.isExamine });
  }
  toLogPage() {
    if (this.guild) void pageHelp.push('GuildLogPage', { guild: this.guild });
  }
}
