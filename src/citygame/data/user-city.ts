import { api } from '../../core/api';
import type { CityConfig } from '../../core/api/city-game-player';
import type { MainPageConfig } from '../../core/api/city-game-system';
import { DataItemBase } from '../../core/data/data-item';
import { UserData } from '../../core/data/user-data';
import { answerOf } from '../../core/rpc/answer-of';
import { keepForPlayer, readRecord } from '../../core/storage/local-storage';
import type { RoviVora } from './enums';

/** A building of the home map, or with `configId` 0 the background of a city. */
export interface BuildingConfig extends MainPageConfig {
  entry: RoviVora.BuildEntryType;
}

export class CityConfigsItem extends DataItemBase<CityConfig[]> {
  protected async loadData() {
    return (await answerOf(api.cityGamePlayer.getCityConfigS({}), 'getCityConfigS err: ')).list ?? [];
  }
}

/**
 * A player lives in the home city, but may look at and act in any: the viewed city. It survives a restart for twelve
 * hours. City 1 stands in for the moment while no city is known.
 */
export class UserCityData {
  /** The home city, 0 while not known. */
  userCityId = 0;
  /** The viewed city, 0 while none is set. */
  localCityId = 0;
  readonly cities = new CityConfigsItem();
  readonly storageFlag = 'LocalCityData';
  /** How long a stored viewed city counts: hours, whatever the name says. */
  readonly updateTimeDays = 12;
  /** Of the home map, as last loaded. */
  buildings: BuildingConfig[] = [];

  constructor() {
    const init = () => this.init().catch(() => undefined); // whoever reads the city next tries again
    void init();
    UserData.inst.onUserChanged.addListener('userCity', () => {
      this.userCityId = this.localCityId = 0;
      void init();
    });
  }

  /** Takes up the viewed city of the last time, or else the home city. */
  async init(): Promise<void> {
    if (!(await UserData.inst.userInfo.getData())) return;
    if (!this.getLocalCityIdByLocalStorage()) await this.getUseCityId();
  }

  /** The home city's id. Makes it the viewed city when there is none. */
  async getUseCityId(): Promise<number> {
    const home = this.userCityId || (await this.updateUseCityId());
    if (!this.localCityId && !this.getLocalCityIdByLocalStorage() && home) this.setLocalCityId(home);
    return this.userCityId;
  }

  /** Asks the server for the home city, also after a change of residence; 0 when it can't be told. */
  async updateUseCityId(): Promise<number> {
    const user = await UserData.inst.userInfo.getData();
    if (!user) return 0;
    const { error, result } = await api.cityGamePlayer.getPlayer({ userId: user.id });
    if (error || !result?.player) return 0;
    this.userCityId = result.player.cityId;
    return this.userCityId;
  }

  setLocalCityId(cityId: number): void {
    if (typeof cityId !== 'number' || Number.isNaN(cityId)) return;
    this.localCityId = cityId || 1;
    const stored = { updatedTimeMS: Date.now(), data: { localCityId: this.localCityId } };
    keepForPlayer(this.storageFlag, JSON.stringify(stored));
  }

  /** The city that calls to the server name. */
  getLocalCityId(): number {
    return this.localCityId || 1;
  }

  getLocalCityIdByLocalStorage(): number {
    const stored = readRecord<{ updatedTimeMS: number; data: { localCityId?: number } }>(this.storageFlag);
    const age = Date.now() - (stored?.updatedTimeMS ?? NaN);
    const isFresh = age >= 0 && age <= this.updateTimeDays * 3_600_000;
    this.localCityId = (isFresh && Number(stored?.data?.localCityId)) || 0;
    return this.localCityId;
  }

  /** A city's record, by default the viewed one's. */
  async getCityInfo(cityId = this.localCityId): Promise<CityConfig | undefined> {
    return (await this.cities.getData())?.find(city => city.cityId === cityId);
  }

  /** The viewed city's record. */
  async curLocalCity(): Promise<CityConfig | undefined> {
    if (!this.localCityId) await this.getUseCityId();
    return this.getCityInfo(this.getLocalCityId());
  }

  /** The home city's record. */
  async curUserCity(): Promise<CityConfig | undefined> {
    if (!this.userCityId) await this.getUseCityId();
    return this.getCityInfo(this.userCityId);
  }

  /** Tells the server where the player is. */
  async enterCity(): Promise<void> {
    if (this.localCityId) await api.cityGamePlayer.enterCity({ cityId: this.localCityId });
  }

  /** Loads the buildings of the home map. */
  async updateCityBuidding(): Promise<BuildingConfig[]> {
    const call = api.cityGameSystem.getMainPageConfig({});
    const { mainPageConfigs = [] } = await answerOf(call, 'getMainPageConfig err: ');
    this.buildings = mainPageConfigs.map(config => ({ ...config, entry: Number(config.entry) }));
    return this.buildings;
  }
}
