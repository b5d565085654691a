/*
 * Lists reward entries page by page for one stream, for all friends or for a single one. The page
 * parameters settle the type, title, unit and whether a game can be chosen; these fields are
 * worked out once, in the order they stand, since later ones read earlier ones. `subData` asks
 * `rewardRows` for each page and reads `game` at that moment, so `choose` only has to set it and
 * restart the list.
 */
import { Component } from '@angular/core';
import { UserData } from '../../core/data/user-data';
import { BLKComponent } from '../../framework/blk-component';
import { Veil } from '../../framework/box/veil.directive';
import { pageHelp } from '../../framework/page-help';
import { PagedList, sliceOf } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { Icon } from '../../theme/icon';
import type { InviteeCardData } from '../friends/invitee';
import { type RewardLogRow, type RewardStream, rewardRows } from './reward-rows';

/**
 * The first text makes the title, the second the subtitle; the keys also decide which `type` is
 * accepted from the parameters.
 */
const titles: Record<RewardStream, [title: string, subTitle: string]> = {
  game: ['游戏消费奖励', '游戏消费奖励记录'],
  energy: ['挖矿奖励活力值', '挖矿奖励活力值记录'],
  platform: ['平台消费返利', '平台消费奖励详情'],
};

/** What friends brought, entry by entry: all of them, perhaps of one game, or one friend alone. */
@Component({
  selector: 'page-channel-reward',
  imports: [Icon, PageBarComponent, PagedEndComponent, PageWrapComponent, Veil],
  templateUrl: './channel-reward.page.html',
  styles: `
    /* Whole dates and numbers first, then the reward; what it was for wraps. */
    .log {
      display: grid;
      grid-template-columns: auto calc(92px * var(--zoom)) minmax(4em, 1fr) auto;
      gap: var(--s2);
    }
    .log > .end {
      word-break: keep-all;
    }
    .log > .main,
    .log > .end > .num {
      overflow-wrap: anywhere;
    }
    .face {
      position: relative;
      width: calc(36px * var(--zoom));
      height: calc(36px * var(--zoom));
      overflow: visible;
    }
    .face > :first-child {
      border-radius: 50%;
    }
  `,
})
export class ChannelRewardPage extends BLKComponent {
  override pageName = 'ChannelRewardPage';
  readonly params = pageParams<{ type?: RewardStream; detail?: InviteeCardData } | undefined>();
  /** A link may name any. */
  readonly type = Object.hasOwn(titles, this.params?.type ?? '') ? this.params!.type! : 'game';
  private readonly detail = this.params?.detail;
  /** As the list of friends names him. */
  private readonly friend = this.detail && { ...this.detail, nickName: this.detail.nickName || this.detail.phone };
  /**
   * Platform rewards keep their general titles even when a friend is given.
   */
  private readonly isOne = !!this.detail && this.type !== 'platform';
  /**
   * For a friend called A in the `game` stream this gives `A游戏消费奖励详情`.
   */
  readonly title = this.isOne ? `${this.friend?.nickName}${titles[this.type][0]}详情` : titles[this.type][0];
  readonly unit = this.type === 'energy' ? '活力值' : 'QXT';
  /** One friend's rewards, and those of the platform, belong to no game that one could choose. */
  readonly hasFilter = !this.detail && this.type !== 'platform';
  myGameData: { id: number; name: string }[] = [];
  showGames = false;
  game?: { id: number; name: string };

  readonly subData = new PagedList<RewardLogRow>(10, async query => {
    const about = { gameId: this.game?.id, invitedId: this.detail?.id };
    const page = await rewardRows(this.type, { ...sliceOf(query), ...about });
    const userInfo = this.friend;
    // Where a friend was passed in, each row shows his card instead of the person named in the
    // log.
    return userInfo ? { ...page, rows: page.rows.map(row => ({ ...row, userInfo })) } : page;
  });

  protected override onInit() {
    if (this.hasFilter) void this.getMyGame();
  }
  get subTitle() {
    if (this.isOne) return '用户奖励详情';
    return this.game ? `${this.game.name}—奖励记录` : titles[this.type][1];
  }
  private async getMyGame() {
    try {
      const { gameIds = [] } = (await UserData.inst.myTotalGames.getData()) ?? {};
      const { gameInfos } = await UserData.inst.getMyGameListWithGameInfoByGameIds(gameIds);
      // Empty entries are dropped, so the chooser holds only games that have an id and a name to
      // show.
      this.myGameData = gameInfos.flatMap(game => (game ? [{ id: game.id, name: game.name }] : []));
    } catch (error) {
      console.error(error);
      // Only the choice of games is lost; the reward entries load on their own.
      pageHelp.toast('获取游戏数据失败');
    }
  }
  choose(game?: { id: number; name: string }) {
    this.showGames = false;
    // Set before the restart, because the loader reads it; no argument means all games again.
    this.game = game;
    void this.subData.restart();
  }
}
