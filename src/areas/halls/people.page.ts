/*
 * Shows a city's population as a chart and in figures, and offers to settle there to a player
 * whose home is another city. The base page loads the city, the player and the daily logs; the
 * getters derive the growth and the button's visibility from them at each check. Settling gets
 * reload as its callback, so the figures are loaded again after an attempt.
 */
import { Component } from '@angular/core';
import type { AreaFacts } from '../../core/api/area';
import { textOf } from '../../core/util/numbers';
import { DaysChartComponent, DaysLine } from './days-chart.component';
import { HallFrameComponent } from './hall-frame.component';
import { HallPage } from './hall-page';
import { Settling, livesElsewhere } from './settling';

/** The civil affairs hall: how many people live in the city, and the way to become one of them. */
@Component({
  selector: 'page-city-mine-people',
  imports: [DaysChartComponent, HallFrameComponent],
  template: `
    <hall-frame [hall]="this" [heading]="[name, '民政中心']" front="CivilAffairsHall">
      <section class="card">
        <h2 class="head">城市人口图</h2>
        <days-chart [logs]="logs" [lines]="lines" [failed]="logsFailure" (retry)="load()" />
      </section>
      <section class="card">
        <h2 class="head">城市民政信息：</h2>
        <dl class="report">
          <div>
            <dt>城市人口：</dt>
            <dd>
              <b class="num">{{ city?.userNumber ?? '--' }}</b>
            </dd>
          </div>
          <div>
            <dt>公会数量：</dt>
            <dd>
              <b class="num">{{ city?.guildNumber ?? '--' }}</b>
            </dd>
          </div>
          <div>
            <dt>昨日新增人口：</dt>
            <dd>
              <b class="num">{{ textOf(yesterdayUserGrowthNumber) }}</b>
            </dd>
          </div>
        </dl>
      </section>
      @if (canSettle) {
        <div class="foot">
          <button
            type="button"
            class="btn yes"
            [attr.aria-busy]="settling.moving.running"
            (click)="settling.dealStayInClick(code, name, reload)"
          >
            入 驻
          </button>
        </div>
      }
    </hall-frame>
  `,
})
export class CityMinePeoplePage extends HallPage {
  override pageName = 'CityMinePeoplePage';
  protected override readonly facts: AreaFacts[] = ['base', 'userNumber', 'guildNumber'];
  readonly lines: DaysLine[] = [{ name: '人数', figure: 'userNumber' }];
  readonly settling = new Settling();
  /**
   * A template reaches only members of its class, so the imported function is made one.
   */
  protected readonly textOf = textOf;
  /**
   * An arrow function, because it is handed over as a bare callback and must keep this page as its
   * "this".
   */
  readonly reload = () => this.load();

  get yesterdayUserGrowthNumber() {
    // The logs are read as newest first. Counts of 1200 and then 1150 give 50, and a shrinking
    // city gives a negative number. With fewer than two logs there is nothing to compare, which
    // gives undefined and not 0.
    const [newest, before] = this.logs ?? [];
    return newest && before ? newest.userNumber - before.userNumber : undefined;
  }
  get canSettle() {
    // False while the player or the city is still missing, so the button appears only once both
    // are there.
    return livesElsewhere(this.me, this.city);
  }
}
