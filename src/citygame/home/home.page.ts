import { Component, inject, viewChild } from '@angular/core';
import { UserData } from '../../core/data/user-data';
import { waitForMS } from '../../core/util/promises';
import { BLKComponent } from '../../framework/blk-component';
import { onReturn } from '../../framework/on-return';
import { pageHelp } from '../../framework/page-help';
import { Dot } from '../../framework/widgets/dot.directive';
import { Icon } from '../../theme/icon';
import { CityGameData, RoviVora, cityGameMethod } from '../data';
import { CgCount, CgPopupS, hasNews } from '../kit';
import { HomeBuildings } from './buildings/home-buildings';
import { HomeChat } from './chat/chat';
import { HomeCitySwitch } from './city-switch/home-city-switch';
import { HomeExplore } from './explore/explore';
import { HomeFriends } from './friends/friends';
import { HomeFrame } from './home-frame';
import { HomeLoading } from './loading/home-loading';
import { HomeLoader } from './loading/loader';
import { LoadProgress, optional } from './loading/progress';
import { HomeManage } from './manage/home-manage';
import { HomeMap } from './map/home-map';
import { type MapBuilding, fetchLastScenery, fetchScenery } from './map/scenery';
import { HomePlayer } from './player';
import { HomeRole } from './role/home-role';
import { HomeTutorial } from './tutorial/tutorial';
import { HomeUpdate } from './update/home-update';

/** Nobody waits longer than this for a city: what is missing by then comes when it comes. */
const LONGEST_MS = 30_000;

/** The first page of a signed-in player: the frame around the city map and the rooms that lie over it. */
@Component({
  selector: 'page-city-game-home',
  imports: [
    ...[Dot, Icon, CgCount, CgPopupS],
    ...[HomeMap, HomeBuildings, HomeChat, HomeFriends, HomeRole, HomeCitySwitch, HomeExplore],
    ...[HomeManage, HomeTutorial, HomeLoading, HomeUpdate],
  ],
  providers: [HomeFrame, HomePlayer, HomeLoader, LoadProgress],
  templateUrl: './home.page.html',
  styleUrl: './home.page.css',
})
export class CityGameHome extends BLKComponent {
  static async ahead() {
    fetchLastScenery();
    const { build, citybg } = await cityGameMethod.getBuiddingAhead();
    await fetchScenery(citybg, build);
  }
  override pageName = ' CityGameHome'; // the blank is part of the name in the statistics
  readonly frame = inject(HomeFrame);
  readonly player = inject(HomePlayer);
  readonly loader = inject(HomeLoader);
  /** Something happened to the player that he hasn't read. */
  news = false;
  loadingCompleted = false;
  private readonly map = viewChild.required(HomeMap);
  private readonly buildings = viewChild.required(HomeBuildings);
  private readonly role = viewChild.required(HomeRole);
  private readonly loading = viewChild.required(HomeLoading);
  private readonly update = viewChild.required(HomeUpdate);
  private readonly popupsNotices = viewChild.required(CgPopupS);
  private shown = false;

  constructor() {
    super();
    onReturn(() => this.loadingCompleted && this.readAnew());
  }
  protected override onInit() {
    this.frame.popupsNotices = this.popupsNotices();
    void this.getUser();
    void this.showCity();
    this.addEventListener('online', () => this.loadAgain());
    // Also after what was begun on a page that the player has left by then.
    this.listenTo(CityGameData.inst.PlayerResources.onUpdatedEvent, held => this.player.changePurse(held));
  }
  willEnter() {
    this.frame.tell('willEnter');
  }
  didEnter() {
    this.shown = true;
    this.readAnew();
    if (!this.loadingCompleted) return;
    this.initAfterLoading();
    this.map().startAnimate();
    void this.update().checkHasNewHotVersion();
  }
  didLeave() {
    this.shown = false;
    this.frame.tell('left');
  }

  private async getUser() {
    const user = await optional(UserData.inst.userInfo.getData());
    if (user === null) void pageHelp.push('LoginPage');
    if (user && !user.nickName) this.role().open();
  }
  /** Much is sold and paid while the player is on another page or in another app. */
  private readAnew() {
    if (this.loadingCompleted) cityGameMethod.updateResState();
    void this.loader.initLoadData();
  }
  /** After the network had failed: the city, and the figures that failed with it. */
  loadAgain() {
    if (!this.loader.failed) return;
    void this.loader.initLoadData();
    void this.showCity();
  }
  /** Loads the viewed city behind the loading overlay, and lets it live. */
  async showCity() {
    this.loading().follow();
    await Promise.race([this.loader.initdSetting(this.map()), waitForMS(LONGEST_MS)]);
    this.loader.stopWaiting();
    this.loadingCompleted = true;
    if (this.shown) this.map().startAnimate();
    if (this.shown) this.initAfterLoading();
    await this.loading().leave();
    if (!this.shown) return;
    await this.update().checkHasHotUpdated();
    await this.update().checkHasNewHotVersion();
  }
  private initAfterLoading() {
    this.frame.tell('ready');
    void this.getPersonDot();
  }
  private async getPersonDot() {
    const user = await optional(UserData.inst.userInfo.getData());
    if (user) this.news = await hasNews(user.id, RoviVora.StoreHouseType.Person, this.news);
  }

  async updateCity(city: number) {
    CityGameData.inst.userCity.setLocalCityId(city);
    this.map().left();
    this.frame.tell('leaveCity');
    void this.loader.initLoadData().then(() => this.frame.tell('cityChanged'));
    await this.showCity();
  }
  canvasClick(building?: MapBuilding) {
    const { chat } = this.frame;
    if (chat?.recordToUp) return; // the tap only puts the keyboard away
    if (chat?.showRecord) chat.flodRecord(true);
    if (building) void this.buildings().open(building);
  }

  openShare2() {
    void pageHelp.push('CityGameSharePage');
  }
  toEntry(_name: 'person') {
    void pageHelp.push('CityGamePerson');
  }
  toMission() {
    void pageHelp.push('CityGameMisssionLogsPage');
  }
  toCDKLogs() {
    void pageHelp.push('CityGameCDKLogsPage');
  }
  toPersonEvent() {
    void pageHelp.push('cityGameCompanyEventPage');
  }
  toPersonRank() {
    void pageHelp.push('CityGamePalyerRankPage');
  }
  toCityGameWarehouse() {
    void pageHelp.push('CityGameWarehouse');
  }
}
