/*
 * Collects the player's possessions into one list, ruled cities first and then the cities of his
 * pits. Each entry starts a reading: it settles who the player is, loads both groups side by side,
 * and fills the list once both have come. Codes are fetched first and turned into city records by
 * a shared last step. A tap on an asset leads to the map at that city.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { AreaInfo } from '../../core/api/area';
import type { UserInfoRecord } from '../../core/api/user';
import { areaData } from '../../core/data/area-data';
import { mediaData } from '../../core/data/media-data';
import { UserData } from '../../core/data/user-data';
import { Failure } from '../../core/rpc/failure';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { nameOf } from '../halls/hall-page';

/**
 * One city in one role. A city that the player rules and also has pits in appears twice, once of
 * each kind, so the city's code alone does not identify an asset.
 */
interface Asset {
  kind: '城市' | '矿井';
  city: AreaInfo;
}

/** The cities that the player rules, and those in which he owns mine pits. */
@Component({
  selector: 'fixed-asset',
  imports: [BlkHeaderComponent, CalculateQxtPipe, Icon, PageWrapComponent, StateComponent],
  templateUrl: './fixed-asset.page.html',
  styleUrl: './fixed-asset.page.css',
})
export class FixedAssetPage extends BLKComponent {
  override pageName = 'FixedAssetPage';
  me?: Readonly<UserInfoRecord> | null;
  /**
   * Undefined until a reading has succeeded; an empty array means that the player owns nothing.
   */
  assets?: Asset[];
  readonly reading = new Reading();
  readonly vacant = mediaData.imageUrl('myAssets/cardsBg.jpg');
  readonly lordOf = ({ lordInfo }: AreaInfo) => nameOf(lordInfo) ?? '暂无城主';
  readonly backOf = ({ kind }: Asset) => mediaData.imageUrl(`auction/auction-mine${kind === '城市' ? '' : '-pit'}.png`);

  private mayAskToSignIn = true;

  /** Also on the way back: a city may have been sold meanwhile. */
  willEnter() {
    void this.init(this.mayAskToSignIn);
    this.mayAskToSignIn = false; // or nobody would get out of the sign-in page
  }
  /**
   * Called without an argument, it may lead to the sign-in page; later entries pass false and
   * merely read the stored user data.
   */
  init(mayAskToSignIn = true) {
    return this.reading.run(
      async () => {
        this.me = await (mayAskToSignIn ? pageHelp.userInfoOrToLoginPage() : UserData.inst.userInfo.getData());
        if (!this.me) throw Failure.forPlayers('登录后可以查看资产');
        // If either group fails, the whole reading fails, so half a list is never put in place of
        // the former one.
        return Promise.all([this.loadMyCites(), this.loadMyPits()]);
      },
      ([cities, pits]) => {
        this.assets = [
          ...cities.map((city): Asset => ({ kind: '城市', city })),
          ...pits.map((city): Asset => ({ kind: '矿井', city })),
        ];
      },
    );
  }
  private async loadMyCites(): Promise<AreaInfo[]> {
    const { codes = [] } = await answerOf(api.area.areaCodes({ pageSize: 999, filters: [{ my: true }] }));
    return this.citiesOf(codes);
  }
  /** The cities of the pits: one for several pits in the same city. */
  private async loadMyPits(): Promise<AreaInfo[]> {
    const filter = { my: true, uniqueAreaCode: true } as const;
    const { ids = [] } = await answerOf(api.area.minePitIds({ pageSize: 999, filter }));
    // Without ids there is nothing to look up, and the second request is spared.
    if (!ids.length) return [];
    const { pits = [] } = await answerOf(api.area.minePitsForIds({ ids }));
    // A pit without an area code turns into an empty array, which flatMap drops: codes 'a',
    // undefined and 'b' leave 'a' and 'b'.
    return this.citiesOf(pits.flatMap(({ areaCode }) => areaCode || []));
  }
  private async citiesOf(codes: string[]): Promise<AreaInfo[]> {
    if (!codes.length) return [];
    const customQueryKeys = ['detail', 'userNumber', 'guildNumber', 'totalMine', 'lordInfo'] as const;
    const { areas } = await answerOf(api.area.areasForCodes({ codes, customQueryKeys: [...customQueryKeys] }));
    // Gaps in the answer are removed, because the rest of the page destructures each city.
    return (areas ?? []).filter(area => !!area);
  }

  isHome({ code }: AreaInfo) {
    return areaData.sameCity(this.me?.address, code);
  }
  goToDetail({ code }: AreaInfo) {
    void pageHelp.push('CityMinePage', { jumpCode: code });
  }
  turnPage() {
    void pageHelp.push('CityMinePage');
  }
  toUserAuctionPage() {
    void pageHelp.push('AuctionListPage');
  }
}
