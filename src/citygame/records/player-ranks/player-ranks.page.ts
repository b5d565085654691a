/*
 * Shows three rankings of the viewed city's players, a slide for each, and opens the card of a
 * player who is tapped. The slides are built along with the page, each with its own PagedList from
 * ranking, and onInit then asks the three lists for their first page. Every request reads the city
 * anew and turns the answer into rows through toRankRow, which also marks the player's own row.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { PlayerRankEntry } from '../../../core/api/city-game-city';
import { UserData } from '../../../core/data/user-data';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { PagedList, pageOf, type PageQuery } from '../../../framework/paged-list';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { SlidesComponent } from '../../../framework/widgets/slides.component';
import { TabRowComponent } from '../../../framework/widgets/tab-row.component';
import { CityGameData, RoviVora } from '../../data';
import { CgNameLink, CgPageWrap, CgRankItem, type RankRow, personThing } from '../../kit';

/**
 * parseInt keeps the leading whole number of the text, so '1234.9' becomes 1234, and text without
 * one becomes 0 instead of NaN. With ownId undefined, a row that has a userId is not marked as
 * own.
 */
const toRankRow = ({ rank, headImg, nickName, params, userId }: PlayerRankEntry, ownId?: number): RankRow => ({
  rank,
  thing: personThing(headImg),
  name: nickName,
  value: parseInt(params, 10) || 0,
  id: userId,
  own: userId === ownId,
});

/** The players of the viewed city by influence, wealth and sales. */
@Component({
  selector: 'city-game-player-rank',
  imports: [
    CgPageWrap,
    CgNameLink,
    CgRankItem,
    PageBarComponent,
    PagedScrollComponent,
    SlidesComponent,
    TabRowComponent,
  ],
  templateUrl: './player-ranks.page.html',
})
export class CityGamePalyerRankPage extends BLKComponent {
  override pageName = 'CityGamePalyerRankPage';
  slideIndex = 0;
  /**
   * ranking is a method, so it can be called while the fields are still being set. It only builds
   * the list here; nothing is requested before more is called.
   */
  readonly slides = [
    {
      tab: '影响力榜',
      value: '影响力',
      update: '该榜单每15分钟更新一次',
      list: this.ranking(RoviVora.RankType.Influence),
    },
    {
      tab: '总财富榜',
      value: '总财富',
      update: '该榜单每15分钟更新一次',
      list: this.ranking(RoviVora.RankType.Wealth),
    },
    { tab: '销售额榜', value: '销售额', update: '该榜单每周一更新', list: this.ranking(RoviVora.RankType.Trade) },
  ];
  readonly tabs = this.slides.map(({ tab }) => tab);
  private readonly card = viewChild.required(CgNameLink);

  protected override onInit() {
    // The lists load independently of each other, and void leaves their promises unawaited, so a
    // slow ranking doesn't hold up the others.
    for (const { list } of this.slides) void list.more();
  }
  opStranger({ id }: RankRow) {
    // nameClick takes no argument, so the card has to be given the id first.
    this.card().typeId = id;
    this.card().nameClick();
  }

  private ranking(rankType: RoviVora.RankType) {
    const ask = async (page: PageQuery) => {
      const cityId = CityGameData.inst.userCity.getLocalCityId();
      const { rankList = [] } = await answerOf(api.cityGameCity.getRankList({ cityId, rankType, ...page }));
      // A failure to read the user becomes null here, since it would otherwise reject the whole
      // page of a ranking that has already arrived.
      const user = await UserData.inst.userInfo.getData().catch(() => null); // only marks the own row
      return pageOf(rankList, entry => toRankRow(entry, user?.id));
    };
    return new PagedList(15, ask, 10);
  }
}
