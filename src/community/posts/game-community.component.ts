/*
 * Lists the posts of a game in one of two orders and opens the editor for a new one. The loader of
 * the list reads the game and the order each time it runs, so a new order takes effect by setting
 * orderKey and restarting the list. A post event restarts it as well, without a look at which game
 * the post belongs to.
 */
import { Component, input } from '@angular/core';
import { api } from '../../core/api';
import type { PostRecord } from '../../core/api/community';
import type { OrderBy } from '../../core/api/list-query';
import { LikeItemType, PostHostType } from '../../core/enums/community';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { Veil } from '../../framework/box/veil.directive';
import { pageHelp } from '../../framework/page-help';
import { PagedList, pageOfIds, sliceOf } from '../../framework/paged-list';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { Icon } from '../../theme/icon';
import { withOpinions } from '../words/opinions';
import { PostItemComponent } from './post-item.component';

/**
 * The first element of the OrderBy tuple, the field without its direction, so a key the query type
 * doesn't accept fails to compile.
 */
type OrderKey = OrderBy<'timeOfComment' | 'createDate'>[0];

/** The posts on a game, and the way to write one. */
@Component({
  selector: 'game-community',
  imports: [Icon, PagedEndComponent, PostItemComponent, Veil],
  host: { class: 'stack' },
  templateUrl: './game-community.component.html',
  styleUrl: './game-community.component.css',
})
export class GameCommunityComponent extends BLKComponent {
  override pageName = 'GameCommunityComponent';
  readonly gameId = input.required<number>();
  /**
   * Each OrderKey needs its entry here: orderHint asserts with `!` that the current key is found.
   */
  readonly orders: { key: OrderKey; hint: string }[] = [
    { key: 'timeOfComment', hint: '回复时间' },
    { key: 'createDate', hint: '发帖时间' },
  ];
  orderKey: OrderKey = 'timeOfComment';
  orderSeleterEnabled = false;
  readonly posts = new PagedList<PostRecord>(5, async page => {
    // The ids come first, sorted from the highest value of the chosen key down, and the posts
    // behind them are read next. gameId() stays inside the loader because a required input can't
    // be read during construction.
    const slice = await answerOf(
      api.community.postIds({
        hostType: PostHostType.game,
        hostId: this.gameId(),
        orderBy: [this.orderKey, 'DESC'],
        ...sliceOf(page),
      }),
    );
    return pageOfIds(slice, ids =>
      withOpinions(LikeItemType.post, async () => (await answerOf(api.community.postsByIds({ ids }))).posts),
    );
  });

  get orderHint() {
    return this.orders.find(({ key }) => key === this.orderKey)!.hint;
  }

  protected override onInit() {
    this.addEventListener('post', () => void this.posts.restart());
  }

  switchOrderSeleter() {
    this.orderSeleterEnabled = !this.orderSeleterEnabled;
  }
  changeOrder(key: OrderKey) {
    // Choosing the current order again changes nothing: the list isn't restarted and the selector
    // stays open.
    if (key === this.orderKey) return;
    // Has to be set before the restart, or the first page could still be asked for in the old
    // order.
    this.orderKey = key;
    this.orderSeleterEnabled = false;
    void this.posts.restart();
  }
  toPostPage() {
    void pageHelp.push('PostEditlPage', { hostType: PostHostType.game, hostId: this.gameId() });
  }
}
