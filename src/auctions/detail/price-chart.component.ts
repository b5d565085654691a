/*
 * Draws the points as a line chart and redraws it when their number changes. The chart needs its
 * element, so it is made after the view, which also does the first drawing; from then on the
 * effect takes over. Each drawing compares the visible end with the previous number of points to
 * decide whether the view moves along.
 */
import { AfterViewInit, Component, ElementRef, OnDestroy, effect, input, viewChild } from '@angular/core';
import { formatDateMS } from '../../core/util/format-date';
import { chineseLabel } from '../../framework/widgets/charts/axis-labels';
import { Chart } from '../../framework/widgets/charts/chart';
import type { PricePoint } from './price-points';

/** So many of the last points show at first; the control below widens the view. */
const shown = 50;

/** The price of an auction over time. The view moves on with new bids, unless the user looks at earlier ones. */
@Component({
  selector: 'price-chart',
  template: `<div #line class="chart" role="img" aria-label="价格走势"></div>`,
  styles: `
    .chart {
      height: calc(180px * var(--zoom));
    }
  `,
})
export class PriceChartComponent implements AfterViewInit, OnDestroy {
  readonly points = input.required<PricePoint[]>();
  private readonly line = viewChild.required<ElementRef<HTMLElement>>('line');
  private chart?: Chart;
  /**
   * How many points the last drawing had.
   */
  private before = 0;

  constructor() {
    effect(() => {
      // Read before the check for the chart, so that the effect depends on the points even if it
      // runs before there is a chart.
      const points = this.points();
      // The length is compared because `TakingPart.look` makes a new array each time, mostly with
      // nothing added.
      if (this.chart && points.length !== this.before) this.draw(points);
    });
  }
  ngAfterViewInit() {
    this.chart = new Chart(this.line().nativeElement);
    this.draw(this.points());
  }
  ngOnDestroy() {
    this.chart?.dispose();
  }

  private draw(points: PricePoint[]) {
    const zoomEnd = this.chart?.zoomEnd;
    // Has to come before `before` is overwritten. With 60 points drawn, a view that ends at index
    // 59 follows; one that ends at 40 stays where the user put it.
    const follows = zoomEnd === undefined || zoomEnd >= this.before - 1;
    this.before = points.length;
    this.chart?.setOption(() => this.option(points, follows));
  }
  private option(points: PricePoint[], follows: boolean) {
    const css = getComputedStyle(this.line().nativeElement);
    const [money, text, rule] = ['--money', '--text-2', '--line'].map(name => css.getPropertyValue(name).trim());
    // For 60 points this is 59, and the label interval of 58 below leaves just the first and the
    // last time on the axis.
    const last = points.length - 1;
    const isLong = points.length > shown;
    // With 60 points the view runs from 10 to 59, which makes 50. If it doesn't follow, this is
    // `false`, and spreading it adds no start or end.
    const view = follows && { startValue: Math.max(last + 1 - shown, 0), endValue: last };
    return {
      textStyle: { fontFamily: css.fontFamily },
      color: [money],
      tooltip: { trigger: 'axis', axisPointer: { type: 'cross' }, confine: true },
      grid: { left: 48, right: 16, top: 12, bottom: isLong ? 60 : 24 },
      xAxis: {
        type: 'category',
        boundaryGap: false,
        data: points.map(([timeMS]) => formatDateMS(timeMS, 'MM-dd hh:mm:ss')),
        axisTick: { show: false },
        axisLine: { lineStyle: { color: rule } },
        axisLabel: { color: text, interval: Math.max(last - 1, 0), alignMinLabel: 'left', alignMaxLabel: 'right' },
      },
      yAxis: {
        type: 'value',
        min: 0,
        splitNumber: 3,
        splitLine: { lineStyle: { color: rule } },
        axisLabel: { color: text, formatter: chineseLabel, hideOverlap: true },
      },
      series: [{ type: 'line', name: '价格', data: points.map(([, price]) => price), areaStyle: { opacity: 0.12 } }],
      ...(isLong && { dataZoom: [{ height: 20, bottom: 8, ...view }] }),
    };
  }
}
