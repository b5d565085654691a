import { AfterViewInit, Component, ElementRef, OnDestroy, effect, input, viewChild } from '@angular/core';
import { xAxisType } from '../../../core/enums/app';
import { formatDateMS } from '../../../core/util/format-date';
import { oneDayMS } from '../../../core/util/time';
import { chineseLabel } from './axis-labels';
import { Chart } from './chart';
import { lineLook } from './line-look';

/** The server counts a day at its end, so each time stands for the day before; the lists come newest first. */
export function datesAndValues(times: number[], values: number[]) {
  return {
    dates: times.map(time => formatDateMS(time - oneDayMS, 'MM-dd')).reverse(),
    values: [...values].reverse(),
  };
}

/** One smooth filled line over days, with the latest one marked. It follows the host's lists. */
@Component({
  selector: 'statistical-chart',
  template: `<div #line class="chart" role="img" [attr.aria-label]="seriesName()"></div>`,
  styles: `
    .chart {
      height: calc(190px * var(--zoom));
    }
  `,
})
export class StatisticalChartComponent implements AfterViewInit, OnDestroy {
  /** Milliseconds. */
  readonly xAxisData = input<number[]>([]);
  readonly xType = input<xAxisType>(xAxisType.Date);
  readonly yAxisData = input<number[]>([]);
  readonly seriesName = input('');
  private readonly line = viewChild.required<ElementRef<HTMLElement>>('line');
  private chart?: Chart;

  constructor() {
    effect(() => {
      const points = [this.xAxisData(), this.yAxisData()];
      if (this.chart && points) this.initLine();
    });
  }
  ngAfterViewInit() {
    this.initLine();
  }
  ngOnDestroy() {
    this.chart?.dispose();
  }

  initLine() {
    this.chart ??= new Chart(this.line().nativeElement);
    const { dates, values } = datesAndValues(this.xAxisData(), this.yAxisData());
    const css = getComputedStyle(this.line().nativeElement);
    const [accent, text, hair] = ['--accent', '--text-2', '--hair'].map(name => css.getPropertyValue(name).trim());
    this.chart.setOption({
      textStyle: { fontFamily: css.fontFamily },
      tooltip: { trigger: 'axis', axisPointer: { type: 'none' } },
      grid: { left: 44, right: 20, top: 12, bottom: 28 },
      xAxis: {
        type: 'category',
        data: this.xType() === xAxisType.Date ? dates : [],
        axisLine: { lineStyle: { color: hair } },
        axisTick: { show: false },
        axisLabel: { color: text },
      },
      yAxis: {
        type: 'value',
        axisLine: { show: false },
        splitLine: { lineStyle: { color: hair } },
        axisLabel: { color: text, margin: 6, formatter: chineseLabel, hideOverlap: true },
      },
      series: [
        {
          name: this.seriesName(),
          type: 'line',
          smooth: true,
          color: accent,
          ...lineLook(values.length),
          data: values,
        },
      ],
    });
  }
}
