import { Injectable, inject } from '@angular/core';
import { CityGameData, cityGameMethod } from '../../data';
import { assemblyCompany } from '../companies/companies';
import { HomeFrame } from '../home-frame';
import type { HomeMap } from '../map/home-map';
import { LoadProgress, optional } from './progress';

/** Brings what the home screen shows. Answers that arrive after a switch to another city are dropped. */
@Injectable()
export class HomeLoader {
  readonly progress = new LoadProgress();
  /** The city couldn't be loaded, or not yet. */
  failed = false;
  private standing = false;
  private readonly fetched = new Set<string>();
  private readonly frame = inject(HomeFrame);
  private readonly userCity = CityGameData.inst.userCity;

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
      await map.initCanvas(citybg, build, (step, share) => progress.arrived(step, share));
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
    await Promise.all([this.initUser(), this.initCompany()]);
  }
  async initUser(): Promise<void> {
    const [info] = await Promise.all([
      this.progress.wait('player', cityGameMethod.getBasePlayInfo()),
      this.initCurCity(),
    ]);
    if (info) this.frame.userinfo = info;
  }
  /** The records of the cities; the server hears which one the player looks at. */
  async initCurCity(): Promise<void> {
    const { userCity, frame } = this;
    const viewed = await optional(userCity.curLocalCity());
    if (viewed?.cityId !== userCity.getLocalCityId()) return;
    frame.curCity = viewed;
    void userCity.enterCity();
    frame.userCity = (await optional(userCity.curUserCity())) ?? frame.userCity;
  }
  async initCompany(): Promise<void> {
    const { progress, userCity } = this;
    const city = userCity.getLocalCityId();
    const companies = await progress.wait('companies', cityGameMethod.getPlayerCompanies());
    if (city !== userCity.getLocalCityId()) return;
    if (companies) this.frame.factories = [companies.factories, companies.shops].flatMap(assemblyCompany);
    progress.expect('company', this.frame.factories.length);
    for (const { img } of this.frame.factories) this.loadImg(img, () => progress.arrived('company'));
  }

  /** Fetches a picture ahead of the list that shows it, once. */
  private loadImg(url: string, ended: () => void) {
    if (this.fetched.has(url)) return ended();
    this.fetched.add(url);
    const image = new Image();
    image.onload = image.onerror = ended;
    image.src = url;
  }
}
