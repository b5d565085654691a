/*
 * Shows the small-change lots of one tab, page by page, and marks those in which the player has
 * bid. The paged list calls back for each page, and the tab decides what is asked: open lots, sold
 * ones with the latest deal first, or the player's own. Asking for the first page also looks up
 * the player, whose marks arrive independently of the rows. On the player's own tab a guest gets a
 * request to log in instead of the list.
 */
import { Component, input, output } from '@angular/core';
import { api } from '../../core/api';
import type { AuctionItem } from '../../core/api/market';
import { UserData } from '../../core/data/user-data';
import { AuctionItemState, AuctionItemType } from '../../core/enums';
import { answerOf } from '../../core/rpc/answer-of';
import { Failure } from '../../core/rpc/failure';
import { BLKComponent } from '../../framework/blk-component';
import { type Page, PagedList } from '../../framework/paged-list';
import { PagedScrollComponent } from '../../framework/widgets/paged-scroll.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { LiveItems } from '../list/live-items';
import { ChangeRowComponent } from './change-row.component';
import { allJoinedAuctionIds, myJoinedAuctionIds } from './joined';

export enum TabItemType {
  auction,
  newDeal,
  myPartake,
}
const pageSize = 10;
const refreshMS = 60_000;
const types = [AuctionItemType.asymmetry];

/** The small-change lots of one tab of the hall. */
@Component({
  selector: 'saymmetry-list',
  imports: [ChangeRowComponent, PagedScrollComponent, StateComponent],
  template: `
    @if (isGuest && tabType() === TabItemType.myPartake) {
      <x-state [failed]="forPlayers" (retry)="list.restart()" />
    } @else {
      <paged-scroll [list]="list" [end]="list.rows.length ? '没有更多' : '暂无数据'">
        <div class="list">
          @for (item of list.rows; track item.id) {
            <change-row
              [item]="item"
              [showLimit]="tabType() === TabItemType.auction"
              [joined]="goodsIds.has(item.id)"
              [userId]="userInfoId"
              (chosen)="customerClcik.emit(item)"
              (over)="live.settle(item)"
            />
          }
        </div>
      </paged-scroll>
    }
  `,
  styles: `
    :host,
    paged-scroll {
      display: flex;
      flex-direction: column;
      min-height: 0;
    }
    .list {
      margin: var(--s3);
    }
    .list:empty {
      display: none;
    }
  `,
})
export class SaymmetryListComponent extends BLKComponent {
  override pageName = 'SaymmetryListComponent';
  readonly TabItemType = TabItemType;
  readonly tabType = input.required<TabItemType>();
  readonly customerClcik = output<AuctionItem>();
  readonly list = new PagedList<AuctionItem>(pageSize, ({ pageNum }) => this.getGoodsList(pageNum));
  /**
   * Gets a function and not the rows, so that it can read those of the moment.
   */
  readonly live = new LiveItems(() => this.list.rows);
  /** Lots in which the player has made a bid. */
  goodsIds: ReadonlySet<number> = new Set();
  /**
   * 0 while the player isn't known.
   */
  userInfoId = 0;
  isGuest = false;
  readonly forPlayers = Failure.forPlayers('登录后可以看到自己参与的拍品');

  /**
   * The tab is read once here: just the one with open lots renews itself, once a minute.
   */
  protected override onInit() {
    void this.list.more();
    if (this.tabType() === TabItemType.auction) this.setInterval(() => this.list.renew(), refreshMS);
  }
  /**
   * No failure gets out of here, as nobody waits for the result. When the joined lots can't be
   * read, the marks of before stay.
   */
  private async loadMarks() {
    // Only a clear "false" makes a guest. A failed check gives undefined, and the player keeps his
    // list.
    this.isGuest = (await UserData.inst.getIsLogin().catch(() => undefined)) === false;
    const user = await UserData.inst.userInfo.getData().catch(() => null);
    this.userInfoId = user?.id ?? 0;
    if (user) this.goodsIds = await allJoinedAuctionIds().catch(() => this.goodsIds);
  }

  /**
   * Gives plain rows where the server does the paging, and a page with its own count where the ids
   * are paged first.
   */
  private async getGoodsList(pageNo: number): Promise<AuctionItem[] | Page<AuctionItem>> {
    // Not awaited, so that slow marks don't hold up the rows; later pages don't ask for them
    // again.
    if (pageNo === 1) void this.loadMarks();
    const { waitBid, bidding, dealed } = AuctionItemState;
    // What a tab passes replaces the defaults whole, so a filter has to name all its conditions
    // itself.
    const ask = async (query: Partial<Parameters<typeof api.market.auctionItems>[0]>) =>
      (await answerOf(api.market.auctionItems({ pageNo, pageSize, filter: {}, ...query }))).items ?? [];
    if (this.tabType() === TabItemType.auction)
      return ask({ filter: { official: true, types, states: [waitBid, bidding] } });
    if (this.tabType() === TabItemType.newDeal)
      return ask({ orderBy: ['dealTimeS', 'DESC'], filter: { official: true, types, states: [dealed] } });
    // Page 3 starts at offset 20 and takes ten ids.
    const ids = await myJoinedAuctionIds((pageNo - 1) * pageSize, pageSize);
    // Without ids there is nothing to look up, and the second request is saved.
    if (!ids.length) return [];
    // The ids are already those of this page, so their lots are on page 1 of the answer; asking
    // for page 3 of ten lots would find none. The filter may drop some: ten ids with eight
    // matching lots give eight rows, but ten that came.
    return { rows: await ask({ pageNo: 1, filter: { ids, official: true, types } }), came: ids.length };
  }
}
