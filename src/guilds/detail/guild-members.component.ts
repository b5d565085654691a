/*
 * Lists a guild's members with the player on top, sorts them by post or contribution, and carries
 * out appointments and dismissals. A page of the list takes two requests: the ids in the wanted
 * order, then their records. The host passes in the guild, the player's record and the limits, and
 * calls `entered()` when it is on top again, where outdated rows are reloaded. An operation goes
 * from `memberOption` through a question to `doOption`, which alters the row in place and emits
 * `changed`.
 */
import { Component, input, output } from '@angular/core';
import { api } from '../../core/api';
import type { GuildInfo, GuildMemberInfo } from '../../core/api/guild';
import { GuildData } from '../../core/data/guild-data';
import { VIPData } from '../../core/data/vip-data';
import {
  GuildAppointRemoveCode as Code,
  GuildMemberOperationTypeCode as Operation,
  GuildPositionCode as Post,
} from '../../core/enums/guild';
import { faceUrl } from '../../core/media/picture-data';
import { answerOf } from '../../core/rpc/answer-of';
import { inOrder } from '../../core/util/records';
import { publicName } from '../../core/util/texts';
import { isToday } from '../../core/util/time';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { FoldedPipe } from '../../framework/pipes/folded.pipe';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { type SortKey, actionsOn, appointOutcome, jobs, questions } from './posts';
import { RowDrawer } from './row-drawer.directive';

const title = '温馨提示';

/** Who is in a guild and what each gives, the player first; behind a row lies what he may do with its member. */
@Component({
  selector: 'guild-members',
  imports: [CalculateQxtPipe, FoldedPipe, PagedEndComponent, RowDrawer],
  templateUrl: './guild-members.component.html',
  styleUrl: './guild-members.component.css',
})
export class GuildMembersComponent extends BLKComponent {
  override pageName = 'GuildMembersComponent';
  readonly guild = input.required<GuildInfo>();
  /** The player's record; without it he may do nothing. */
  readonly me = input<GuildMemberInfo>();
  /** How many vice presidents there may be, and for how many hours a change of post stands. */
  readonly max = input<number>();
  readonly restH = input<number>();
  /** Posts or members aren't what they were. */
  readonly changed = output();
  readonly leave = output();
  sortType: SortKey = 'position';
  /** Nothing: nobody knows. */
  private vices?: number;
  /** User whose row is pushed aside. */
  drawn?: number;
  readonly doing = new Deed({ name: 'appointRemoveMember', inForm: true });
  protected readonly jobs = jobs;
  protected readonly columns: { key: SortKey; words: string[] }[] = [
    { key: 'contributionNowDay', words: ['今日', '贡献'] },
    { key: 'contributionWeek', words: ['本周', '贡献'] },
    { key: 'contributionTotal', words: ['总', '贡献'] },
  ];
  protected readonly faceOf = ({ icon }: GuildMemberInfo) => faceUrl(icon);
  protected readonly badgeOf = ({ vipLevel }: GuildMemberInfo) => VIPData.inst.badgeUrlForLevel(vipLevel);
  /**
   * The rows may be out of date. Setting it loads nothing by itself; the next `entered()` acts on
   * it.
   */
  private isStale = false;
  private readMS = 0;

  readonly list = new PagedList<GuildMemberInfo>(10, async ({ pageNum, pageSize }) => {
    // Only the first page sets the time, as later ones join the list begun then. A list begun at
    // 23:50 and scrolled further at 0:10 still counts as yesterday's, and is reloaded on the next
    // entry.
    if (pageNum === 1) this.readMS = Date.now();
    const ids = await this.idsOf(this.sortType, pageNum, pageSize);
    // `came` counts the ids, not the records: if ten ids bring only nine records, the page still
    // reports 10 and doesn't look like a short last one.
    return { rows: await this.read(ids), came: ids.length };
  });
  private async idsOf(key: SortKey, pageNo: number, pageSize: number) {
    // Contributions run from high to low, posts upwards from the president. The post also settles
    // ties between equal contributions; when sorting by post, both entries say the same.
    const order = [
      { key, desc: key !== 'position' },
      { key: 'position' as const, desc: false },
    ];
    const page = { guId: this.guild().id, type: 0 as const, pageNo, pageSize, order };
    return (await answerOf(api.guild.getGuildMemberList(page))).rst ?? [];
  }
  private async read(ids: number[]) {
    // An empty page needs no second request.
    if (!ids.length) return [];
    // The records are put back into the order of the ids, which carries the sorting.
    return inOrder((await answerOf(api.guild.getGuildMemberInfoByIds({ guId: this.guild().id, ids }))).rst, ids);
  }
  get memberList(): GuildMemberInfo[] {
    const me = this.me();
    // His row comes from `me`, so it is there before the list has reached him, and it is filtered
    // out of the loaded rows so that he doesn't appear twice.
    return me ? [me, ...this.list.rows.filter(({ uId }) => uId !== me.uId)] : this.list.rows;
  }

  protected override onInit() {
    this.listenTo(GuildData.inst.onGuildChanged, ({ guildId }) => {
      // `||=` keeps a mark once it is set: news of another guild can't clear it.
      this.isStale ||= guildId === this.guild().id;
    });
    void this.countVices();
  }
  /** The page is on top again: others may have been taken in meanwhile, or a new day has begun. */
  entered() {
    // Otherwise the rows loaded so far stay as they are. The vice presidents are counted anew
    // either way.
    if (this.isStale || !isToday(this.readMS)) void this.list.restart();
    this.isStale = false;
    void this.countVices();
  }
  /** By position they stand on the first page, right behind the president. */
  private async countVices() {
    try {
      // Asks separately instead of counting in `list`, which may be sorted by a contribution and
      // hold them on later pages.
      const first = await this.read(await this.idsOf('position', 1, 10));
      this.vices = first.filter(({ position }) => position === Post.GUILD_VICE_PRESIDENT).length;
    } catch (error) {
      console.error('vice presidents:', error);
      // An old count could offer a post that is already taken, so after a failure `overPlus` is
      // undefined too.
      this.vices = undefined;
    }
  }
  /** How many vice presidents the president may still appoint. */
  get overPlus(): number | undefined {
    const max = this.max();
    // With a limit of 3 and 1 vice president, 2 remain; with a limit of 2 and 3 in office, the
    // result is 0, not -1.
    return max === undefined || this.vices === undefined ? undefined : Math.max(0, max - this.vices);
  }

  update(key: SortKey) {
    this.sortType = key;
    this.drawn = undefined;
    void this.list.restart();
  }
  actionsOn(member: GuildMemberInfo) {
    return actionsOn(member, this.me(), this.overPlus);
  }
  memberOption(member: GuildMemberInfo, operation: Operation) {
    const { title, message, button } = questions[operation];
    pageHelp.alert({
      title,
      message: message(publicName(member)),
      buttons: ['取消', { text: button, handler: () => void this.doOption(member, operation) }],
    });
  }
  private async doOption(member: GuildMemberInfo, type: Operation) {
    const [guId, toId] = [this.guild().id, member.uId];
    const call = () => api.guild.appointRemoveMember({ guId, toId, type });
    // The member's id is the target of the deed, which ties the running operation to his row.
    const done = await this.doing.run(call, () => undefined, toId);
    if (this.doing.silent) return;
    this.drawn = undefined;
    // Must be read before `show`, which takes a dismissed member out of the rows; read later, he
    // would seem unlisted and cause a needless reload.
    const isListed = this.list.rows.includes(member) && !this.list.renewing; // the list may have been loaded anew
    const code = done?.result?.rst;
    if (code === Code.GUILD_APPOINT_REMOVE_SUCCESS) {
      pageHelp.toast('操作成功', 1500);
      this.show(member, type);
    } else {
      // An answer with another code is explained by that code and the hours a post must stand;
      // without an answer the deed gives the reason.
      const text = done ? appointOutcome(code, this.restH()) : this.doing.faultOf('操作失败,');
      pageHelp.alert({ title, message: text, buttons: ['确定'] });
    }
    GuildData.inst.guildChanged(guId, 'changed');
    // Has to follow `guildChanged`, because this component listens to that event itself and would
    // mark its own change as stale.
    this.isStale = this.doing.unsure || !isListed; // else the row shows it already
    this.changed.emit();
  }
  private show(member: GuildMemberInfo, type: Operation) {
    if (type === Operation.DISSMISS) return this.list.remove(member);
    // The record is changed in place, so no request is needed. The row keeps its position until
    // the next reload, even when the list is sorted by post.
    member.position = {
      [Operation.OPERATION_PRESIDENT]: Post.GUILD_PRESIDENT,
      [Operation.OPERATION_VICE_PRESIDENT]: Post.GUILD_VICE_PRESIDENT,
      [Operation.OPERATION_MEMBER]: Post.GUILD_MEMBER,
    }[type];
  }
}
