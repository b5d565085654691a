/*
 * Lists the packs of one game page by page and lets the player claim the free ones and copy their
 * codes. What a pack offers follows from its terms and the server's time. A claim runs through a
 * Deed of its own, compares the price on screen with the present one, and writes the code into the
 * pack's row, where claimOf finds it and offers to copy it.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { GamePackPool } from '../../core/api/game';
import { DeviceData } from '../../core/data/device-data';
import { packNow } from '../../core/data/game-packs';
import { errorText } from '../../core/rpc/error-text';
import { Failure } from '../../core/rpc/failure';
import { copysome } from '../../core/util/document';
import { momentOf } from '../../core/util/format-date';
import { plainText } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { HtmlWordsPipe } from '../../framework/pipes/html.pipe';
import { atSeenPrice } from '../../framework/seen-price';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { GamePackItemComponent } from './game-pack-item.component';
import { claimOf, conditionsOf, faultText, isShowTime, priceOf } from './terms';

/** The gift packs of a partner game: free ones to claim, others to buy. Their codes are redeemed in the game. */
@Component({
  selector: 'page-game-packs',
  imports: [BlkHeaderComponent, GamePackItemComponent, HtmlWordsPipe, PageWrapComponent, PagedEndComponent],
  templateUrl: './game-packs.page.html',
  styleUrl: './coupon.css',
})
export class GamePacksPage extends BLKComponent {
  override pageName = 'GamePacksPage';
  readonly params = pageParams<{ gameId: number } | undefined>();
  /**
   * An error in the answer is thrown, so that a failed page isn't taken for an empty one; an
   * answer without a list does count as empty.
   */
  readonly poolList = new PagedList<GamePackPool>(15, async ({ pageNum: pageNo, pageSize }) => {
    const gameId = this.params?.gameId ?? 0;
    const { error, result } = await api.game.gamePacksPoolList({ pageNo, pageSize, gameId });
    if (error) throw new Failure(`获取礼包失败(${errorText(error)})`, error);
    return result?.list ?? [];
  });
  /**
   * Kept by id and not on the row, so a pack that is read again after a restart finds the Deed it
   * had.
   */
  private readonly claims = new Map<number, Deed>();
  protected readonly conditionsOf = conditionsOf;
  protected readonly momentOf = momentOf;

  protected claimOf = (pack: GamePackPool) => claimOf(pack, DeviceData.inst.timeOfServerS());
  protected isShowTime = (timeS: number | undefined, isEnd?: boolean) =>
    isShowTime(timeS, DeviceData.inst.timeOfServerS(), isEnd);

  /** Each pack has its own: while one is claimed, the others can be, too. */
  protected claimingOf({ id }: GamePackPool): Deed {
    // The same id has to get the same Deed at each call: a new one would know nothing of a claim
    // that is under way or unsure.
    const claiming = this.claims.get(id) ?? new Deed({ name: 'drawPack', inForm: true });
    this.claims.set(id, claiming);
    return claiming;
  }
  async drawPack(pack: GamePackPool) {
    const claiming = this.claimingOf(pack);
    // without an answer the code may be there
    const changed = () => claiming.unsure && void this.poolList.restart();
    // Writes the present terms into the row, so the player sees a changed price there.
    const now = async () => priceOf(Object.assign(pack, await packNow(this.params?.gameId ?? 0, pack.id)));
    const send = () => api.game.drawPacks({ poolId: pack.id });
    // priceOf(pack) is worked out before `now` can overwrite the row, so it is the price the
    // player saw. A pack seen as "免费" that now costs 5 QXS gives "5 QXS" and no longer matches.
    const done = await claiming.run(() => atSeenPrice(priceOf(pack), now, send), changed);
    if (done) {
      // claimOf looks at the key first, so the pack offers its code from here on, even when it
      // ends or runs out.
      pack.key = done.result?.key;
      pageHelp.alertMessage(`恭喜你成功领取${plainText(pack.name)}`);
    } else if (claiming.fault) pageHelp.alertMessage(faultText('领取', claiming));
  }
  copyKeyCode(key: string) {
    pageHelp.alertMessage(copysome(key) ? '礼包码复制成功' : '礼包码复制失败');
  }
}
