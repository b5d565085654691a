import { Component, ElementRef, NgZone, inject, viewChild } from '@angular/core';
import { areaData } from '../../core/data/area-data';
import { guessRegion } from '../../core/data/guess-region';
import { chinaOutline } from '../../core/data/map-files';
import { UserData } from '../../core/data/user-data';
import { isKeyCodeEnter } from '../../core/util/document';
import { idle, waitForMS } from '../../core/util/promises';
import { BLKComponent } from '../../framework/blk-component';
import { Veil } from '../../framework/box/veil.directive';
import { fetchPart } from '../../framework/fetch-part';
import { hideKeyboard } from '../../framework/hide-keyboard';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import type { ChinaMap, View } from './china-map';
import { CityTipComponent } from './city-tip.component';
import { MapCities, type RankCriteria } from './map-cities';
import type { MapPoint } from './marks';
import { CityRanksComponent } from './ranks.component';

/** Its part of the chart library is large: it comes with this page only. */
const chinaMap = () => import('./china-map');
/** From here on the map has room for all cities. */
const nearZoom = 10;
/** So long the map waits for what would have it drawn again. */
const patienceMS = 1000;

/** While a city's page lies over the map, the element has no size yet. */
const sized = (element: HTMLElement) =>
  new Promise<void>(done => {
    const observer = new ResizeObserver(([{ contentRect }]) => {
      if (!contentRect.width || !contentRect.height) return;
      observer.disconnect();
      done();
    });
    observer.observe(element);
  });

/** China at night with the cities of the mines. It opens the player's own city at once. */
@Component({
  selector: 'page-city-mine',
  imports: [BlkHeaderComponent, CityRanksComponent, CityTipComponent, Icon, StateComponent, Veil],
  templateUrl: './city-mine.page.html',
  styleUrl: './city-mine.page.css',
})
export class CityMinePage extends BLKComponent {
  override pageName = 'CityMinePage';
  readonly params = pageParams<{ jumpCode?: string } | undefined>();
  private readonly land = viewChild.required<ElementRef<HTMLElement>>('land');
  private readonly zone = inject(NgZone);
  readonly known = new MapCities();
  map?: ChinaMap;
  inputCityValue = '';
  rankVisiable = false;
  rankCriteria: RankCriteria = 'userNumber';
  loadingRanks = false;
  loading = true;
  failure = '';
  /** The city whose tip is open, and where it lies on the map now. */
  chosen?: MapPoint;
  chosenAt: [x: number, y: number] = [0, 0];
  chosenFailure = false;
  /** The user has begun to use the map: nothing may take him away from it any more. */
  private touched = false;
  /** All cities are shown, not only those that stand out. */
  private isNear = false;
  private covered = false;
  private left = false;
  /** The city that the page begins with. */
  private opening?: Promise<unknown>;
  /** What the cities' marks say is known, or can't be had. */
  private marked = false;

  protected override onInit() {
    const { jumpCode } = this.params ?? {};
    this.opening = jumpCode ? this.enter(jumpCode) : this.enterMyCity();
  }
  ngAfterViewInit() {
    void this.initMap();
  }
  protected override onDestroy() {
    this.left = true;
    this.map?.dispose();
    this.map = undefined; // what is still on its way would move it
  }
  /** Also on the way back from a city: it may have a new lord, or be the player's home now. */
  willEnter() {
    this.covered = false;
    this.hideTip(); // what it tells may be old
    this.showHome();
    void this.initCities();
  }
  willLeave() {
    this.covered = true;
  }

  private async enterMyCity() {
    const user = await UserData.inst.userInfo.getData().catch(() => null);
    if (!user) return;
    const home = areaData.cityOf(user.address);
    const code = areaData.nameForCode(home) ? home : await guessRegion(user.phone).catch(() => '');
    if (!this.touched && !this.covered) await this.enter(code);
  }
  async enter(code: string) {
    const name = areaData.nameForCode(code);
    if (name) await pageHelp.push('CityBuildingPage', { code, name });
  }

  async initMap() {
    this.loading = true;
    this.failure = '';
    const [outline, chart] = await Promise.all([chinaOutline.get(), fetchPart(chinaMap)]).catch(() => []);
    if (this.left) return;
    if (!outline || !chart) {
      this.loading = false;
      this.failure = '加载数据失败';
      return;
    }
    await Promise.race([Promise.all([chart.loadPlots(), this.opening]), waitForMS(patienceMS)]);
    const land = this.land().nativeElement;
    await sized(land);
    await idle(); // the page slides in first
    if (this.left) return;
    const told = {
      tapped: (code?: string) => this.zone.run(() => this.tapped(code)),
      moved: () => this.moved(),
      drawn: () => this.chosen && this.zone.run(() => this.placeTip()),
    };
    // outside the zone: every frame of a gesture would have all pages checked for changes
    this.map = this.zone.runOutsideAngular(() => new chart.ChinaMap(land, outline, told));
    await (this.marked ? idle() : waitForMS(patienceMS));
    this.showHome();
  }
  private async initCities() {
    const user = await UserData.inst.userInfo.getData().catch(() => null);
    await Promise.all([this.known.loadMarks(user?.address), this.loadRanks()]);
    this.marked = true;
    this.showHome();
  }
  private showHome() {
    const home = this.known.city(this.known.homeCityCode);
    this.showCities(home && !this.touched ? { center: home.coord } : {});
  }
  async loadRanks() {
    this.loadingRanks = true;
    await this.known.loadTop();
    this.loadingRanks = false;
  }

  private showCities(view: Partial<View> = {}) {
    const { map } = this;
    if (!map || !this.land().nativeElement.clientWidth) return; // a city's page lies over it
    this.isNear = (view.zoom ?? map.view.zoom) > nearZoom;
    const cities = this.isNear ? this.known.cities : this.known.fixed;
    this.zone.runOutsideAngular(() => map.show(cities, view));
    this.loading = false;
  }
  private moved() {
    this.touched = true;
    if (this.map && this.map.view.zoom > nearZoom !== this.isNear) this.showCities();
  }
  zoomIn() {
    this.zoom(2);
  }
  zoomOut() {
    this.zoom(0.5);
  }
  private zoom(times: number) {
    if (!this.map) return;
    this.touched = true;
    this.showCities({ zoom: this.map.view.zoom * times });
  }

  private tapped(code?: string) {
    this.touched = true;
    const city = code ? this.known.city(code) : undefined;
    if (city) this.selectCity(city);
    else this.hideTip();
  }
  private selectCity(city: MapPoint) {
    this.chosen = city;
    this.placeTip();
    void this.loadAreaData(city);
  }
  async loadAreaData(city: MapPoint) {
    this.chosenFailure = false;
    const error = await this.known.loadAreaData(city.code);
    if (this.chosen === city) this.chosenFailure = !!error;
  }
  private placeTip() {
    if (!this.chosen) return;
    const { clientWidth, clientHeight } = this.land().nativeElement;
    this.chosenAt = this.map?.pixelOf(this.chosen.coord) ?? [clientWidth / 2, clientHeight / 2];
  }
  hideTip() {
    this.chosen = undefined;
  }

  searchCity() {
    const name = this.inputCityValue.trim().replace(/市$/, '');
    const city = this.known.cities.find(city => city.name === name);
    if (!city) return pageHelp.toast('未找到该城市');
    hideKeyboard();
    this.touched = true;
    this.showCities({ center: city.coord, zoom: 20 });
    this.selectCity(city);
  }
  dealSearchBarKeydown(event: KeyboardEvent) {
    if (isKeyCodeEnter(event) && this.inputCityValue) this.searchCity();
  }
  clearInput() {
    this.inputCityValue = '';
  }

  showRank() {
    this.rankVisiable = true;
    this.hideTip();
  }
  hideRank() {
    this.rankVisiable = false;
  }
  toRulePage() {
    void pageHelp.push('CityIntroducePage');
  }
}
