import { Injectable, inject, signal } from '@angular/core';
import { api } from '../../core/api';
import type { CityConfig } from '../../core/api/city-game-player';
import {
  type BasePlayInfo,
  CityGameData,
  type CompanyEntry,
  type CompanyItem,
  cityGameMethod,
  companyEntry,
  purseOf,
} from '../data';
import { HomeFrame, HomeHooks } from './home-frame';
import { LoadProgress, optional } from './loading/progress';

/** The player, his cities and his companies as the home screen shows them. Only this class changes them. */
@Injectable()
export class HomePlayer implements HomeHooks {
  /** The header's figures, once they are known. */
  userinfo?: BasePlayInfo;
  /** The viewed city and the home city. */
  curCity?: CityConfig;
  userCity?: CityConfig;
  /** The player's companies and the types of company in the viewed city. */
  readonly factories = signal<readonly CompanyEntry[]>([]);
  /** A finished mission's reward waits. */
  rewards = false;
  private readonly progress = inject(LoadProgress);
  private readonly cities = CityGameData.inst.userCity;
  private readonly fetched = new Set<string>();
  private cityStands = false;

  constructor() {
    inject(HomeFrame).join(this);
  }

  async initUser(): Promise<void> {
    const [info] = await Promise.all([
      this.progress.wait('player', cityGameMethod.getBasePlayInfo()),
      this.initCurCity(),
    ]);
    if (info) this.userinfo = info;
  }
  changePurse(held: Parameters<typeof purseOf>[0]) {
    if (this.userinfo) this.userinfo = { ...this.userinfo, ...purseOf(held) };
  }
  /** The records of the cities; the server hears which one the player looks at. */
  async initCurCity(): Promise<void> {
    const { cities } = this;
    const viewed = await optional(cities.curLocalCity());
    if (viewed?.cityId !== cities.getLocalCityId()) return;
    this.curCity = viewed;
    void cities.enterCity();
    this.userCity = (await optional(cities.curUserCity())) ?? this.userCity;
  }
  /** Those of another city than the viewed one by then are dropped. */
  async initCompany(): Promise<void> {
    const { progress, cities } = this;
    const city = cities.getLocalCityId();
    const companies = await progress.wait('companies', cityGameMethod.getPlayerCompanies());
    if (city !== cities.getLocalCityId()) return;
    if (companies) this.factories.set([companies.factories, companies.shops].flatMap(assemblyCompany));
    progress.expect('company', 0); // nobody waits for their pictures
    if (this.cityStands) this.loadPictures();
  }
  ready() {
    this.cityStands = true;
    this.loadPictures();
    void this.initRewards();
  }
  async initRewards(): Promise<void> {
    const { result } = await api.cityGameTask.getMissionList({});
    this.rewards = result?.missionList?.some(({ isCanComplete }) => isCanComplete) ?? this.rewards;
  }
  leaveCity() {
    this.cityStands = false;
    this.factories.set([]);
  }

  /** Fetches the companies' pictures ahead of the lists that show them, once. On a slow network the city's own come first. */
  private loadPictures() {
    for (const { img } of this.factories()) {
      if (!this.fetched.has(img)) new Image().src = img;
      this.fetched.add(img);
    }
  }
}

/** Companies in use come first, types that aren't founded last. */
const assemblyCompany = (items: CompanyItem[]): CompanyEntry[] =>
  [...items].sort((a, b) => b.state - a.state).map(companyEntry);
