import { Component, input } from '@angular/core';
import { api } from '../../core/api';
import type { GuildInfo } from '../../core/api/guild';
import { GuildData } from '../../core/data/guild-data';
import { UserData } from '../../core/data/user-data';
import { GuildApplyReturnCode as Code } from '../../core/enums/guild';
import { RpcErrorCode } from '../../core/enums/rpc-error-code';
import { answerOf } from '../../core/rpc/answer-of';
import { inOrder } from '../../core/util/records';
import { BLKComponent } from '../../framework/blk-component';
import { ignoreSecondTap } from '../../framework/box/second-tap';
import { Deed } from '../../framework/deed';
import { hideKeyboard } from '../../framework/hide-keyboard';
import { pageHelp } from '../../framework/page-help';
import { PagedList, pageOf } from '../../framework/paged-list';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { Icon } from '../../theme/icon';
import { myGuildId } from '../my-guild-id';
import { ExpectedAwards } from './expected-award';
import { GuildCardComponent } from './guild-card.component';
import { type GuildListRow, rowOf } from './guild-row';

const outcomes: { [C in Code]?: string } = {
  [Code.GUILD_APPLY_SUCCESS]: '您已成功加入该公会',
  [Code.GUILD_APPLY_OVER_VIP_LEVEL]: '您可加入的公会数量已达上限',
  [Code.GUILD_APPLY_EXIST]: '您已经是该公会的成员',
  [Code.GUILD_APPLY_ESC]: '请勿频繁操作加入或退出',
  [Code.GUILD_NO_EXIST]: '该公会不存在',
  [Code.GUILD_MEMBER_LIMIT]: '该公会成员已达上限',
  [Code.GUILD_APPLY_OTHER_EXIST]: '您已加入该游戏的其他公会',
};
const waits = [Code.GUILD_APPLY_LOADING, Code.GUILD_APPLY_IN_SUCCESS];
/** So long an application can't be withdrawn. */
const waitingMS = 300_000;
const toastMS = 2500;

/** The guilds of a game by their weeks, the player's own on top; or all guilds of the player. */
@Component({
  selector: 'guild',
  imports: [GuildCardComponent, Icon, PagedEndComponent],
  templateUrl: './guild.component.html',
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: var(--s3);
    }
    p {
      margin: 0;
    }
  `,
})
export class GuildComponent extends BLKComponent {
  override pageName = 'GuildComponent';
  readonly gid = input<number>();
  /** The player has collected the game; only then does he join its guilds. */
  readonly isMyGame = input(true);
  readonly isShowMyGuild = input(false);
  search_name = '';
  /** This week's ranking, or last week's. */
  type = true;
  /** Nobody knows until it has been read. */
  hasJoin?: boolean;
  lookUpFailed = false;
  myGuild?: GuildListRow;
  /** In all games; nothing until it is known. */
  myGuildCount?: number;
  mainGuildId?: number;
  readonly awards = new ExpectedAwards();
  readonly applying = new Deed({ name: 'applyGuild', inForm: true });
  /** Guilds that the player has just applied to. */
  readonly waiting = new Set<number>();
  /** What was searched last; the field may say something else by now. */
  private term = '';

  readonly list = new PagedList<GuildListRow>(10, async ({ pageNum: pageNo, pageSize }) => {
    const finding = pageNo === 1 && this.findMyGuild();
    const ids = this.isShowMyGuild() ? await this.myIds(pageNo, pageSize) : await this.idsOfWeek(pageNo, pageSize);
    const { rows } = pageOf(await this.read(ids), guild => rowOf(guild, this.type, this.isShowMyGuild()));
    await finding; // it would push the others down
    void this.awards.load(rows.map(({ gId }) => gId));
    return { rows, came: ids.length };
  });
  private async myIds(pageNo: number, pageSize: number) {
    const { guIds = [], length } = await answerOf(api.guild.getMyGuildIdList({ pageNo, pageSize }));
    this.myGuildCount = length ?? guIds.length;
    UserData.inst.guildProLists = null; // one of them may have taken him in meanwhile
    return guIds;
  }
  private async idsOfWeek(pageNo: number, pageSize: number) {
    const week = { gId: Number(this.gid()), type: this.type, ...(this.term && { search: this.term }) };
    return (await answerOf(api.guild.getGuildWeekIdList({ ...week, pageNo, pageSize }))).guIds ?? [];
  }
  private async read(guildIds: number[]): Promise<GuildInfo[]> {
    if (!guildIds.length) return [];
    return inOrder((await answerOf(api.guild.getGuildInfoByIds({ guildIds }))).guildList, guildIds);
  }

  /** The player's own first, and only there; among those that were searched it isn't. */
  get guildLists(): GuildListRow[] {
    if (!this.myGuild) return this.list.rows;
    const others = this.list.rows.filter(({ id }) => id !== this.myGuild?.id);
    return this.term ? others : [this.myGuild, ...others];
  }

  protected override onInit() {
    this.listenTo(GuildData.inst.onGuildChanged, ({ guildId, what }) =>
      what === 'changed' ? void this.updateGuilds([guildId]) : void this.initList(),
    );
    this.listenTo(UserData.inst.onUserChanged, () => {
      this.waiting.clear();
      void this.initList();
    });
    void this.initList();
    this.setInterval(() => void (this.isWaiting && this.seeDecision()), 20_000);
  }
  private get isWaiting() {
    return this.hasJoin === false && (this.waiting.size || this.list.rows.some(({ applyStatus }) => !applyStatus));
  }
  /** On what the player has applied for: he may be in by now, or turned down. */
  async seeDecision() {
    await this.findMyGuild();
    const asked = this.list.rows.filter(({ applyStatus }) => !applyStatus);
    if (this.hasJoin === false) await this.updateGuilds(asked.map(({ id }) => id));
  }
  async initList() {
    this.term = this.search_name = '';
    await Promise.all([this.readMainGuild(), this.list.restart()]);
  }
  private async readMainGuild() {
    const user = await UserData.inst.userInfo.getData().catch(() => null);
    this.mainGuildId = user?.mainGuildId;
  }
  /** Also when the player comes back: a guild may have taken him in meanwhile. */
  async findMyGuild() {
    if (this.isShowMyGuild()) return;
    this.lookUpFailed = false;
    try {
      const isIn = await UserData.inst.getIsLogin(); // a guest has none
      const id = isIn ? await myGuildId(Number(this.gid())) : undefined;
      const [guild] = id ? await this.read([id]) : [];
      this.myGuild = guild && rowOf(guild, this.type, true);
      if (guild) void this.awards.load([guild.gId]);
      const isNew = !!id && this.hasJoin === false;
      this.hasJoin = !!id;
      if (isNew) GuildData.inst.guildChanged(id, 'joined');
    } catch (error) {
      console.error('own guild:', error);
      this.lookUpFailed = true;
      this.hasJoin = undefined;
    }
  }
  /** Shows anew what guilds say of themselves, and whether the player's application waits there. */
  private async updateGuilds(ids = this.list.rows.map(({ id }) => id)) {
    const shown = [this.myGuild, ...this.list.rows].filter(row => !!row && ids.includes(row.id)) as GuildListRow[];
    void this.readMainGuild(); // it may be another one now
    const guilds = await this.read(shown.map(({ id }) => id)).catch(() => []);
    for (const guild of guilds)
      for (const row of shown.filter(({ id }) => id === guild.id))
        Object.assign(row, rowOf(guild, this.type, row.is_mine));
    for (const { id, applyStatus } of shown) if (applyStatus) this.waiting.delete(id);
  }

  toogleList(week: 'now' | 'last') {
    this.type = week === 'now';
    this.term = '';
    void this.list.restart();
  }
  async search() {
    hideKeyboard();
    this.term = this.search_name.trim();
    await this.list.restart();
    // a small phone ends above them
    this.setTimeout(() => this.host.querySelector('guild-card, paged-end')?.scrollIntoView({ block: 'nearest' }), 0);
  }

  async askFor({ id: guId }: GuildListRow) {
    if (!(await pageHelp.userInfoOrToLoginPage().catch(() => null))) return;
    const { applying } = this;
    const applied = await applying.run(
      () => api.guild.applyGuild({ gId: Number(this.gid()), guId }),
      () => undefined,
      guId,
    );
    if (!applied) return this.tellRefusal();
    const code = applied.result?.rst;
    const text = code === undefined ? '申请失败，请稍后再试' : outcomes[code];
    if (text) pageHelp.toast(text, toastMS);
    if (code === Code.GUILD_APPLY_SUCCESS) GuildData.inst.guildChanged(guId, 'joined');
    else if (code === Code.GUILD_APPLY_OTHER_LOADING) {
      pageHelp.toast('您申请的另一个公会还在审核中', toastMS);
      await this.updateGuilds();
    } else if (waits.some(waiting => waiting === code)) this.wait(guId);
  }
  private wait(guId: number) {
    this.waiting.add(guId);
    const row = this.list.rows.find(({ id }) => id === guId);
    if (row) row.applyStatus = 0;
    this.setTimeout(() => this.waiting.delete(guId), waitingMS);
  }
  private tellRefusal() {
    const { code, fault, unsure } = this.applying;
    if (!fault) return; // another one runs
    if (unsure) void this.initList();
    if (code !== RpcErrorCode.NOT_BOUND_3RD) return pageHelp.toast(this.applying.faultOf('申请失败,'), toastMS);
    pageHelp.alertNotVerified({ subTitle: `加入公会失败，(${fault})` });
  }
  async cancelAsk(row: GuildListRow) {
    const call = () => api.guild.exitApplyGuild({ gId: Number(this.gid()), guId: row.id, type: 1 });
    const done = await this.applying.run(call, () => undefined, row.id);
    if (done?.result?.rst) {
      row.applyStatus = 1;
      ignoreSecondTap(); // it would apply anew
    }
    if (done) pageHelp.toast(done.result?.rst ? '您已成功取消申请' : '取消申请失败', toastMS);
    else pageHelp.toast(this.applying.faultOf('取消申请失败，'), toastMS);
    if (!done?.result?.rst) await this.initList(); // it may have been decided meanwhile
  }

  goToGuildDetail({ id: guId, is_mine, gId: gameId }: GuildListRow) {
    const lastPageIsGame = !!this.host.closest('page-game-detail'); // the list stands on other pages, too
    if (is_mine) void pageHelp.push('GuildDetailPage', { guId, gameId, lastPageIsGame });
  }
  goToAwardHelp() {
    void pageHelp.push('GuildAwardHelpPage');
  }
}
