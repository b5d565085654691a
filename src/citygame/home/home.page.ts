import { Component, inject } from '@angular/core';
import { api } from '../../core/api';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { Icon } from '../../theme/icon';
import { HomeChat } from './chat/chat';
import { HomeExplore } from './explore/explore';
import { HomeFriends } from './friends/friends';
import { HomeFrame } from './home-frame';
import { HomeTutorial } from './tutorial/tutorial';

/** The first page of a signed-in player: the frame around the city map and the rooms that lie over it. */
@Component({
  selector: 'page-city-game-home',
  imports: [Icon, HomeChat, HomeFriends, HomeExplore, HomeTutorial],
  providers: [HomeFrame],
  templateUrl: './home.page.html',
  styleUrl: './home.page.css',
})
export class CityGameHome extends BLKComponent {
  override pageName = ' CityGameHome'; // the blank is part of the name in the statistics
  readonly frame = inject(HomeFrame);
  nickname = '';

  protected override onInit() {
    void this.load();
  }
  private async load() {
    const { result } = await api.user.getUserInfo();
    this.nickname = result?.user?.nickName || result?.user?.phone || '';
  }

  willEnter() {
    this.frame.tell('willEnter');
  }
  didEnter() {
    this.frame.tell('ready');
  }
  didLeave() {
    this.frame.tell('left');
  }

  openShare2() {
    void pageHelp.open('CityGameSharePage');
  }
  toEntry(_name: 'person') {
    void pageHelp.open('CityGamePerson');
  }
  toMission() {
    void pageHelp.open('CityGameMisssionLogsPage');
  }
  toCDKLogs() {
    void pageHelp.open('CityGameCDKLogsPage');
  }
  toPersonEvent() {
    void pageHelp.open('cityGameCompanyEventPage');
  }
  toPersonRank() {
    void pageHelp.open('CityGamePalyerRankPage');
  }
  toCityGameWarehouse() {
    void pageHelp.open('CityGameWarehouse');
  }
}
