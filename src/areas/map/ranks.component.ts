/*
 * Shows one ranking of cities at a time in a drawer, with a tab for each ranking. A single table
 * ties a criterion to its tab's label, its icon and the figure read from a row, so the tab strip,
 * the selection and the number beside a city come from the same entry. The chosen criterion is a
 * two-way model shared with the parent: a tap sets it, and the rows are then looked up under it in
 * the cities that the parent passes in. Closing and retrying go out to the parent as events.
 */
import { Component, computed, input, model, output } from '@angular/core';
import type { TopArea } from '../../core/api/area';
import { areaData } from '../../core/data/area-data';
import { Veil } from '../../framework/box/veil.directive';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import type { MapCities, RankCriteria } from './map-cities';

interface Ranking {
  criterion: RankCriteria;
  label: string;
  icon: string;
  value: (row: TopArea) => number;
}
const rankings: Ranking[] = [
  { criterion: 'yesterdayMine', label: '昨日矿产', icon: 'ore', value: row => row.yesterdayMineValue },
  { criterion: 'yesterdayProfit', label: '昨日收益', icon: 'income', value: row => row.yesterdayProfitValue },
  { criterion: 'yesterdayCost', label: '昨日消费', icon: 'spend', value: row => row.yesterdayCostValue },
  { criterion: 'userNumber', label: '城市人口', icon: 'people', value: row => row.userNumber },
  { criterion: 'userWeekGrowth', label: '人数增长', icon: 'growth', value: row => row.weekUserGrowthNumber },
];

/** The cities compared: a drawer at the map's right edge. */
@Component({
  selector: 'city-ranks',
  imports: [CalculateQxtPipe, Icon, StateComponent, Veil],
  template: `
    <div class="veil" (shut)="shut.emit()"></div>
    <aside class="drawer">
      <h2>排行</h2>
      <div class="tabs signs" role="tablist">
        @for (tab of rankings; track tab.criterion) {
          <button
            type="button"
            role="tab"
            [class.on]="tab === ranking()"
            [attr.aria-selected]="tab === ranking()"
            (click)="rankCriteria.set(tab.criterion)"
          >
            <x-icon [name]="tab.icon" />{{ tab.label }}
          </button>
        }
      </div>
      @if (rows?.length) {
        <ol>
          @for (row of rows; track row.code) {
            <li>
              @if (medals[$index]; as medal) {
                <img [src]="'assets/imgs/welcome/' + medal + '.png'" [alt]="'第' + ($index + 1) + '名'" />
              }
              <span>{{ nameOf(row.code) }}</span>
              <b class="num">{{ ranking().value(row) | calculateQxt }}</b>
            </li>
          }
        </ol>
      } @else {
        <x-state [loading]="loading()" [failed]="rows || loading() ? '' : '获取排行失败'" (retry)="retry.emit()" />
      }
    </aside>
  `,
  styleUrl: './ranks.component.css',
})
export class CityRanksComponent {
  readonly cities = input.required<MapCities>();
  readonly loading = input(false);
  readonly shut = output();
  readonly retry = output();
  readonly rankings = rankings;
  /**
   * File names of the medal images, by position. From the fourth row on the index finds nothing,
   * so no image is drawn.
   */
  readonly medals = ['first', 'second', 'three'];
  readonly nameOf = (code: string) => areaData.nameForCode(code);
  readonly rankCriteria = model.required<RankCriteria>();
  /**
   * The assertion needs an entry in the table for the criterion that is set; without one, the
   * template would fail when it asks the ranking for a value.
   */
  readonly ranking = computed(() => rankings.find(({ criterion }) => criterion === this.rankCriteria())!);

  /**
   * An empty list and missing rows both lead to the state widget, but only missing rows that are
   * not being loaded give it the failure text.
   */
  get rows() {
    return this.cities().topCities[this.rankCriteria()];
  }
}
