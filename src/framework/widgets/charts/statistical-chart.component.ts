import { AfterViewInit, Component, ElementRef, OnDestroy, input, viewChild } from '@angular/core';
import { xAxisType } from '../../../core/enums/app';
import { formatDateMS } from '../../../core/util/format-date';
import { oneDayMS } from '../../../core/util/time';
import { chineseLabel } from './axis-labels';
import { Chart } from './chart';

/** The server counts a day at its end, so each time stands for the day before; the lists come newest first. */
export function datesAndValues(times: number[], values: number[]) {
  return {
    dates: times.map(time => formatDateMS(time - oneDayMS, 'MM-dd')).reverse(),
    values: [...values].reverse(),
  };
}

/** One smooth filled line over days. The host calls `initLine()` again once its lists are filled. */
@Component({
  selector: 'statistical-chart',
  template: `<div #line class="chart" role="img" [attr.aria-label]="seriesName()"></div>`,
  styleUrl: './chart.css',
})
export class StatisticalChartComponent implements AfterViewInit, OnDestroy {
  /** Milliseconds. */
  readonly xAxisData = input<number[]>([]);
  readonly xType = input<xAxisType>(xAxisType.Date);
  readonly yAxisData = input<number[]>([]);
  readonly seriesName = input('');
  private readonly line = viewChild.required<ElementRef<HTMLElement>>('line');
  private chart?: Chart;

  ngAfterViewInit() {
    this.initLine();
  }
  ngOnDestroy() {
    this.chart?.dispose();
  }

  initLine() {
    this.chart ??= new Chart(this.line().nativeElement);
    const { dates, values } = datesAndValues(this.xAxisData(), this.yAxisData());
    this.chart.setOption({
      tooltip: { trigger: 'axis', axisPointer: { type: 'none' } },
      grid: { left: 48, right: 16, top: 24, bottom: 32 },
      xAxis: { type: 'category', data: this.xType() === xAxisType.Date ? dates : [] },
      yAxis: {
        type: 'value',
        axisLine: { show: false },
        axisLabel: { margin: 2, formatter: chineseLabel, hideOverlap: true },
      },
      series: [
        {
          name: this.seriesName(),
          type: 'line',
          smooth: true,
          symbol: 'circle',
          symbolSize: 5,
          itemStyle: { color: '#00A1FE' },
          lineStyle: { color: 'transparent' },
          areaStyle: {
            color: {
              type: 'linear',
              ...{ x: 0, y: 0, x2: 0, y2: 1 },
              colorStops: [
                { offset: 0, color: '#81befd' },
                { offset: 0.4, color: '#81befd' },
                { offset: 1, color: '#e4f2ff' },
              ],
            },
          },
          data: values,
        },
      ],
    });
  }
}
