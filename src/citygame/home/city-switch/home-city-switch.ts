import { Component, inject, output, viewChild } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import type { CityConfig } from '../../../core/api/city-game-player';
import { Icon } from '../../../theme/icon';
import { CityGameData, type HomeBuilding, cityGameMethod } from '../../data';
import { CgPopup } from '../../kit';
import { optional } from '../loading/progress';
import { HomePlayer } from '../player';
import { CityLandmark } from './city-landmark';

/** The list of cities to look at. The home city doesn't change here. */
@Component({
  selector: 'home-city-switch',
  imports: [CgPopup, CityLandmark, Icon],
  templateUrl: './home-city-switch.html',
  styleUrl: './home-city-switch.css',
})
export class HomeCitySwitch extends BLKComponent {
  /** Another city was chosen. */
  readonly updateCity = output<number>();
  readonly player = inject(HomePlayer);
  cityTitle = '切换城市';
  cityList: (CityConfig & { landmark?: HomeBuilding })[] = [];
  /** Tapped in this opening of the list, and not confirmed yet. */
  unsubmitCityId = 0;
  loading = false;
  private readonly popupCity = viewChild.required(CgPopup);

  get marked(): number | undefined {
    return this.unsubmitCityId || this.player.curCity?.cityId;
  }

  /** Another city than the viewed one is chosen. */
  get isNew(): boolean {
    return !!this.unsubmitCityId && this.unsubmitCityId !== CityGameData.inst.userCity.getLocalCityId();
  }

  openCheckCityModal(): void {
    this.unsubmitCityId = 0;
    this.popupCity().open();
    void this.load();
  }
  async load(): Promise<void> {
    this.loading = true;
    await this.player.initCurCity();
    const { cities, buildings } = CityGameData.inst.userCity;
    this.cityList = ((await optional(cities.getData())) ?? []).map(city => ({
      ...city,
      landmark: cityGameMethod.cityLandmark(buildings, city.cityId),
    }));
    this.loading = false;
  }
  checkCityItemHandel({ cityId }: CityConfig): void {
    this.unsubmitCityId = cityId;
  }
  confirm(): void {
    if (!this.isNew) return;
    this.popupCity().close();
    this.updateCity.emit(this.unsubmitCityId);
  }
}
