import { NgTemplateOutlet } from '@angular/common';
import { Component, input } from '@angular/core';
import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import { VIPData } from '../../core/data/vip-data';
import { faceUrl } from '../../core/media/picture-data';
import { publicName } from '../../core/util/texts';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { PagedList, pageOf, sliceOf } from '../../framework/paged-list';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { Icon } from '../../theme/icon';
import { type Board, type RankRow, figureText, ownAwardText, rankRow } from './boards';
import { RankRuleComponent } from './rank-rule.component';

/** Ranked players with their rewards; above them the player himself. */
@Component({
  selector: 'rank-board',
  imports: [Icon, NgTemplateOutlet, PagedEndComponent, RankRuleComponent],
  templateUrl: './rank-board.component.html',
  styleUrl: './rank-board.component.css',
})
export class RankBoardComponent extends BLKComponent {
  readonly board = input.required<Board>();
  readonly users = new PagedList<RankRow>(10, async page => {
    const { list } = await answerOf(this.board().ask(sliceOf(page)));
    return pageOf(list, entry => rankRow(this.board(), entry));
  });
  /** The signed-in player's place. */
  myRank?: RankRow;
  isShowRule = false;
  readonly medals = ['first', 'second', 'three'];

  protected override onInit() {
    this.pageName = this.board().pageName;
    this.listenTo(UserData.inst.isLogin.onUpdatedEvent, () => void this.initMyRank());
    void this.initMyRank();
  }

  /** From the first place on, with the figures of now. */
  init() {
    void this.users.restart();
    void this.initMyRank();
  }
  async initMyRank() {
    try {
      const user = await UserData.inst.userInfo.getData();
      if (!user || !(await UserData.inst.getIsLogin())) return void (this.myRank = undefined);
      const { nickName, phone, headImg, vipLevel = 0 } = user;
      const who = { name: publicName({ nickName, phone }), face: faceUrl(headImg), vipLevel };
      this.myRank ??= { ...who, value: '--', award: '--' };
      const { rankings, values, rewards } = await answerOf(
        api.rank.userRankings({ listNames: [this.board().listName] }),
      );
      const value = values?.[0] == null ? '0' : figureText(this.board(), values[0]);
      this.myRank = { ...who, ranking: rankings?.[0] ?? undefined, value, award: ownAwardText(rewards?.[0]) };
    } catch (error) {
      console.error('own place:', error);
    }
  }
  getVipName(level: number) {
    return VIPData.inst.nameForLevel(level);
  }
}
