/*
 * Loads ten days of rewards for a subclass and draws them in two line charts. Entering the page
 * starts the request through `reading`, whose answer goes to `show`; that pads and reorders the
 * days with `tenDays`, keeps the two latest totals and fills both charts. Subclasses supply
 * `stream`, and the template must hold charts under the names `total` and `gaps`.
 */
import { Directive, viewChild } from '@angular/core';
import type { RewardDays } from '../../core/api/invite-rewards';
import type { RpcResult } from '../../core/rpc/call';
import { toFixed } from '../../core/util/numbers';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { Reading } from '../../framework/reading';
import { LineChartComponent } from '../../framework/widgets/charts/line-chart.component';
import { levelColours } from '../levels';
import { DAYS, tenDays } from './ten-days';

export interface StreamSettings {
  title: string;
  heading: string;
  legend: string;
  today: string;
  yesterday: string;
  unit: string;
  /** How many distances are drawn. */
  maxGap: number;
  /** Decimals of a day's total; all of them unless told. */
  decimals?: number;
  ask: (days: { offset: number; limit: number }) => Promise<RpcResult<{ logs?: RewardDays }>>;
}

/** Ten days of one stream of rewards: their totals, and a line for each distance. */
@Directive()
export abstract class RewardDetail extends BLKComponent {
  abstract readonly stream: StreamSettings;
  /** Today's and yesterday's total, once they are known. */
  latest?: { today: number; yesterday: number };
  readonly reading = new Reading();
  private readonly lineTotal = viewChild.required<LineChartComponent>('total');
  private readonly lineGaps = viewChild.required<LineChartComponent>('gaps');

  /**
   * `latest` is set only by `show`, so coming back to a page that has its figures asks nothing,
   * while one without them asks again.
   */
  didEnter() {
    if (!this.latest) void this.loadRewardData();
  }
  loadRewardData() {
    return this.reading.run(
      () => answerOf(this.stream.ask({ offset: 0, limit: DAYS })),
      ({ logs = [] }) => this.show(logs),
    );
  }
  private show(logs: RewardDays) {
    const { maxGap, decimals, legend } = this.stream;
    const { dates, totals, levels } = tenDays(logs, maxGap);
    const shown = decimals === undefined ? totals : totals.map(total => toFixed(total, decimals));
    // `tenDays` fills up to ten entries, so index 9 is today and 8 yesterday, even where the
    // server sent fewer days.
    this.latest = { today: shown[DAYS - 1], yesterday: shown[DAYS - 2] };
    this.lineTotal().setXAxisData(dates);
    this.lineTotal().setLegend([legend]);
    this.lineTotal().setData(shown);
    this.lineGaps().setXAxisData(dates);
    // Index 0 holds distance 1, hence `1级` with the first colour; `levelColours` has eight
    // entries, enough for a `maxGap` of 8.
    this.lineGaps().setSeries(
      levels.map((data, index) => ({ name: `${index + 1}级`, data, color: levelColours[index] })),
    );
  }
}
