import { Injectable, inject } from '@angular/core';
import { CityGameData, cityGameMethod } from '../../data';
import { HomeFrame } from '../home-frame';
import type { HomeMap } from '../map/home-map';
import { HomePlayer } from '../player';
import { LoadProgress } from './progress';

/** Brings what the home screen shows. Answers that arrive after a switch to another city are dropped. */
@Injectable()
export class HomeLoader {
  /** The city couldn't be loaded, or not yet. */
  failed = false;
  private standing = false;
  private readonly progress = inject(LoadProgress);
  private readonly frame = inject(HomeFrame);
  private readonly player = inject(HomePlayer);
  private readonly userCity = CityGameData.inst.userCity;

  constructor() {
    this.progress.expect('style', 0); // came with the page
  }

  /** The city itself: ground, buildings and what lives there. Ends when it stands, or can't be had. */
  async initdSetting(map: HomeMap): Promise<void> {
    const { progress, userCity } = this;
    for (const step of ['ground', 'build'] as const) progress.expect(step);
    this.failed = this.standing = false;
    try {
      if (!userCity.localCityId && !userCity.getLocalCityIdByLocalStorage()) await userCity.getUseCityId();
      const city = userCity.getLocalCityId();
      const { build, citybg } = await cityGameMethod.getBuiddingByData();
      if (city !== userCity.getLocalCityId()) return;
      progress.expect('build', build.length);
      await map.initCanvas(citybg, build, step => progress.arrived(step));
      this.standing = true;
      this.failed = false;
    } catch (error) {
      console.error(error);
    }
    for (const step of ['ground', 'build'] as const) progress.expect(step, 0); // what is missing isn't waited for
  }
  /** The player waits no longer for the city. What arrives later is shown nevertheless. */
  stopWaiting(): void {
    this.failed = !this.standing;
  }

  /** The player's figures, the cities and the companies, as they are now. */
  async initLoadData(): Promise<void> {
    for (const step of ['player', 'companies', 'company'] as const) this.progress.expect(step);
    this.frame.tell('initLoadData');
    await Promise.all([this.player.initUser(), this.player.initCompany()]);
  }
}
