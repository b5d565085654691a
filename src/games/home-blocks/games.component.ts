/*
 * Lists games in pages of 7, reduced to rows that hold just what the template shows, with figures
 * and plain text worked out once per row. The hearts depend on two shared sources: whether the
 * player is logged in, and his collection, which is loaded when the block starts and changed by a
 * tap.
 */
import { Component } from '@angular/core';
import type { GameRecord } from '../../core/api/game';
import { GameData } from '../../core/data/game-data';
import { UserData } from '../../core/data/user-data';
import { pictureData } from '../../core/media/picture-data';
import { toFixed } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { Icon } from '../../theme/icon';
import { collection } from '../collecting/collection';
import { dailyQxt } from '../list/catalogue';
import { turnToDetail } from '../list/turn-to-detail';

/** All games with what they pay out today, and a heart to collect them. */
@Component({
  selector: 'games',
  imports: [CalculateQxtPipe, PagedEndComponent, Icon],
  templateUrl: './games.component.html',
  styleUrls: ['./blocks.css', './games.component.css'],
})
export class GamesComponent extends BLKComponent {
  override pageName = 'GamesComponent';
  readonly gameModelDatas = new PagedList(7, async ({ pageNum, pageSize }) => {
    const games = await GameData.inst.getGameInfoListByPage(pageNum, pageSize);
    // Unknown games come as empty entries and are dropped, but came still counts them: 7 entries
    // with 2 empty ones give 5 rows and came 7.
    return { rows: games.filter(game => !!game).map(toRow), came: games.length };
  });
  readonly goToDetail = turnToDetail;
  readonly collection = collection;

  /** Hearts are for players. */
  get isLogin() {
    return UserData.inst.isLogin.data;
  }
  protected override onInit() {
    collection.load();
  }
  /**
   * Works as a toggle. The toast appears only if storing reports success; removing says nothing
   * here.
   */
  async storeGame(id: number) {
    if (collection.has(id)) await collection.remove(id);
    else if (await collection.store(id, { asks: false })) pageHelp.toast('游戏收藏成功', 1500);
  }
}

/**
 * Counting at least one player avoids a division by zero: with none, the average equals the total.
 * The introduction is HTML, and parsing it into a separate document leaves just its text, so tags
 * never reach the page.
 */
function toRow(game: GameRecord) {
  const totalTokenNum = dailyQxt(game);
  return {
    id: game.id,
    name: game.name,
    imgUrl: game.icon ? pictureData.getPicture(game.introduceImg) : '',
    totalTokenNum,
    averageQXT: toFixed(totalTokenNum / Math.max(1, game.aUserNum ?? 0), 4),
    introduce: new DOMParser().parseFromString(game.introduce ?? '', 'text/html').body.textContent,
  };
}
