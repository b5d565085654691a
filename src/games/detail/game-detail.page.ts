/*
 * Shows one game on slides whose set depends on sign-in: two for guests, four for players. The
 * slide in front is held as an index into `menu`, so a change of sign-in has to translate that
 * index. `getInitData` puts the record that is already held on show first and then replaces it
 * with a fresh one, while `checkLogin` runs beside it on its own and neither waits for the other.
 * The remaining methods lead to other pages and hand them the game's id.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../core/api';
import type { GameRecord } from '../../core/api/game';
import type { DeepReadonly } from '../../core/data/data-item';
import { GameData } from '../../core/data/game-data';
import { UserData } from '../../core/data/user-data';
import { FileType } from '../../core/enums/game';
import { TaskParamName } from '../../core/enums/task';
import { failureText } from '../../core/rpc/failure';
import { pictureData } from '../../core/media/picture-data';
import { plainText } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { Veil } from '../../framework/box/veil.directive';
import { onReturn } from '../../framework/on-return';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { TabRowComponent } from '../../framework/widgets/tab-row.component';
import type { ShareIntoData } from '../../invite';
import { Icon } from '../../theme/icon';
import { GameCommentListComponent, GameCommunityComponent } from '../../community';
import { GuildComponent } from '../../guilds';
import { collection } from '../collecting/collection';
import { GameRowComponent } from '../list/game-row.component';
import { GameMiningComponent } from '../earnings/game-mining.component';
import { VideoOrImgComponent, genericPicture } from '../media/video-or-img.component';
import { GameEntryComponent } from './game-entry.component';
import { GameIntroComponent } from './game-intro.component';
import { GamePacksPreviewComponent } from './game-packs-preview.component';
import { swipeOf } from './swipe';

const guests = ['详情', '社区'];
const players = ['详情', '公会', '社区', '管理'];

/** One partner game: what it is, who plays it, and what it brings the player. */
@Component({
  selector: 'page-game-detail',
  imports: [
    BlkHeaderComponent,
    GameCommentListComponent,
    GameCommunityComponent,
    GameEntryComponent,
    GameIntroComponent,
    GameMiningComponent,
    GamePacksPreviewComponent,
    GuildComponent,
    GameRowComponent,
    Icon,
    PageWrapComponent,
    StateComponent,
    TabRowComponent,
    VideoOrImgComponent,
    Veil,
  ],
  templateUrl: './game-detail.page.html',
  styleUrl: './game-detail.page.css',
})
export class GameDetailPage extends BLKComponent {
  override pageName = 'GameDetailPage';
  /** A share link gives the game's number as text. */
  readonly params = pageParams<{ onegameId: number | string }>({ onegameId: '游戏' });
  /**
   * Text and number both end as a number here, '12' as 12. `collection.has` looks the id up with
   * `includes`, which would not find '12' among numbers.
   */
  readonly gameId = Number(this.params.onegameId);
  gameDetailDatas?: DeepReadonly<GameRecord>;
  /** Why there is nothing to show. */
  failure = '';
  isLoading = true;
  islogined = !!UserData.inst.isLogin.data;
  /** One of the platform's own games: it has accounts to manage. */
  isSelfGameType = false;
  showHeadMoreBox = false;
  /** The slide in front. */
  index = 0;
  /** What the player earns there is read once he looks at it. */
  isLoadedMinig = false;
  /**
   * Like the flag above, set when the slide is first selected and kept by `selectPageMenu` after
   * that, so going to another slide doesn't reset it.
   */
  isGuildOpened = false;
  isCommunityOpened = false;
  protected readonly FileType = FileType;
  readonly generic = JSON.stringify([{ src: genericPicture }]);
  private readonly packs = viewChild(GamePacksPreviewComponent);
  protected readonly guilds = viewChild(GuildComponent);
  private touched?: Touch;

  get menu() {
    return this.islogined ? players : guests;
  }
  get slide() {
    return this.menu[this.index];
  }
  get isMyGame() {
    return collection.has(this.gameId);
  }
  get detailImg() {
    // Splitting an empty string gives one empty piece, and a trailing semicolon gives another; the
    // filter drops them, so 'a;b;' yields two pictures and a game without any yields an empty
    // list.
    return (this.gameDetailDatas?.detailImg ?? '').split(';').filter(Boolean).map(pictureData.getPicture);
  }

  constructor() {
    super();
    onReturn(() => this.getInitData());
  }
  protected override onInit() {
    collection.load();
    void this.checkLogin();
    // Signing in or out while the page is open changes the menu, so the check runs again.
    this.listenTo(UserData.inst.onUserChanged, () => void this.checkLogin());
    void api.game.isSelfGame({ gameId: this.gameId }).then(({ error, result }) => {
      if (error) console.error('判断是否为自有游戏失败:', error.message);
      this.isSelfGameType = !!result?.state;
    });
  }
  willEnter() {
    void this.getInitData();
  }
  didEnter() {
    // A view child is undefined until the template has rendered it, hence the optional calls:
    // whatever isn't on show is passed over.
    void this.packs()?.checkGamePack();
    void this.guilds()?.findMyGuild();
  }

  private async checkLogin() {
    try {
      const isLogin = await UserData.inst.getIsLogin();
      // Has to be read before `islogined` changes, because `slide` goes through `menu`, which
      // depends on it.
      const { slide } = this;
      this.islogined = isLogin;
      // A guest on '社区' stands at index 1, and after signing in the same slide is at 2. A slide
      // that the new menu lacks gives -1, which becomes 0: whoever signs out on '管理' lands on
      // '详情'.
      this.index = Math.max(0, this.menu.indexOf(slide)); // its place among the others is another one now
    } catch (error) {
      console.error(error); // the page is also for guests
    }
    // Stands outside the try, so after a failed check it still goes by the last known sign-in.
    if (this.islogined) await UserData.inst.submitTask(TaskParamName.TASK_ALL_DETAIL_GAME);
  }
  /** Reads the game; a later failure leaves what is there. */
  async getInitData() {
    this.isLoading = true;
    this.failure = '';
    try {
      const [item] = await GameData.inst.getGameInfoItemList([this.gameId]);
      // `??=` fills only an empty page: on a second read the record on show stays until the fresh
      // one arrives.
      this.gameDetailDatas ??= item.data ?? undefined; // at once; what it pays out changes every day
      this.gameDetailDatas = (await item.getData(true)) ?? undefined;
    } catch (error) {
      console.error(error);
      this.failure = failureText(error);
    }
    this.isLoading = false;
  }

  selectPageMenu(index: number) {
    this.index = index;
    // `slide` is a getter over `index`, so the index has to be set first, or the flag of the slide
    // just left would be set.
    this.isGuildOpened ||= this.slide === '公会';
    this.isLoadedMinig ||= this.slide === '管理';
    this.isCommunityOpened ||= this.slide === '社区';
  }
  /** The finger leads from the game to its guilds, and back from each slide; the others are reached by their names. */
  touchStart({ touches, target }: TouchEvent) {
    // A second finger, or a start inside one of these elements, doesn't count as turning the page,
    // as they may need sideways movement themselves.
    const isFree = touches.length === 1 && !(target as Element).closest('.strip, video, .chart');
    this.touched = isFree && this.islogined ? touches[0] : undefined;
  }
  touchEnd({ changedTouches }: TouchEvent) {
    const way = this.touched && swipeOf(this.touched, changedTouches[0]);
    // A way of 1 counts only on the first slide, any other only beyond it. From index 2 a way of
    // -1 leads to 1; at index 0 it does nothing, so the index never drops below 0.
    const leadsOn = way === 1 ? this.index === 0 : this.index > 0;
    if (way && leadsOn) this.selectPageMenu(this.index + way);
  }
  toImageFullPage(activeIndex: number) {
    void pageHelp.push('ImageFullPage', { urls: this.detailImg, activeIndex });
  }

  async creatGuild() {
    if (!(await pageHelp.userInfoOrToLoginPage())) return;
    const { gameId } = this;
    const guId = await pageHelp.modal('CreateGuildPage', { gId: gameId }, { cssClass: 'modal_page' });
    // Without an id from the modal there is no guild to open, and the player stays here.
    if (guId) await pageHelp.push('GuildDetailPage', { guId, gameId, lastPageIsGame: true });
  }
  goToHelp() {
    void pageHelp.push('GuildHelpPage', { gameId: this.gameId });
  }
  goToEnergy() {
    void pageHelp.push('AssetRecordsPage', { gId: this.gameId });
  }
  goToUserManage() {
    void pageHelp.push('GameUserManagePage', { gameId: this.gameId });
  }
  goToShare() {
    const { name = '', introduce } = this.gameDetailDatas ?? {};
    const share: ShareIntoData = {
      name: 'page-game-detail',
      payload: { onegameId: this.gameId, hand: false },
      title: name,
      message: plainText(introduce),
    };
    void pageHelp.toInvitePage('game', String(this.gameId), share);
  }
}
