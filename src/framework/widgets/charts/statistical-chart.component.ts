/*
 * Draws the host's values as one line and draws them anew when an input that it has read changes.
 * An effect after rendering does all the work: it creates the chart at the first values, then
 * hands it a fresh option each time. Both lists come newest first and are reversed on the way, so
 * that time runs to the right.
 */
import { Component, ElementRef, OnDestroy, afterRenderEffect, input, viewChild } from '@angular/core';
import { xAxisType } from '../../../core/enums/app';
import { chineseLabel, dayLabels } from './axis-labels';
import { Chart } from './chart';
import { lineLook } from './line-look';

/** One smooth filled line over days, with the latest one marked. It follows the host's lists, which begin with the newest. */
@Component({
  selector: 'statistical-chart',
  template: `
    <div #line class="chart" role="img" [attr.aria-label]="seriesName()"></div>
    @if (!yAxisData().length) {
      <p class="none note">{{ none() }}</p>
    }
  `,
  styleUrl: './chart.css',
  styles: `
    .chart {
      height: calc(190px * var(--zoom));
    }
  `,
})
export class StatisticalChartComponent implements OnDestroy {
  /** Milliseconds. */
  readonly xAxisData = input<number[]>([]);
  /**
   * With another type than Date the axis gets no labels from `xAxisData`.
   */
  readonly xType = input<xAxisType>(xAxisType.Date);
  readonly yAxisData = input<number[]>([]);
  readonly seriesName = input('');
  /** Stands in its place when there is nothing to draw. */
  readonly none = input<string>();
  private readonly line = viewChild.required<ElementRef<HTMLElement>>('line');
  private chart?: Chart;

  constructor() {
    // Runs after rendering, when the element and its computed style can be read.
    afterRenderEffect(() => this.initLine());
  }
  ngOnDestroy() {
    this.chart?.dispose();
  }

  initLine() {
    // Without values no chart is made, so the chart library isn't fetched for it.
    if (!this.yAxisData().length) return;
    this.chart ??= new Chart(this.line().nativeElement);
    // Copied first, because `reverse` works in place and the array is the host's. `dayLabels`
    // reverses the times likewise, which keeps each value at its day.
    const values = [...this.yAxisData()].reverse();
    const css = getComputedStyle(this.line().nativeElement);
    const [accent, text, hair] = ['--accent', '--text-2', '--hair'].map(name => css.getPropertyValue(name).trim());
    this.chart.setOption({
      textStyle: { fontFamily: css.fontFamily },
      tooltip: { trigger: 'axis', axisPointer: { type: 'none' } },
      grid: { left: 44, right: 20, top: 12, bottom: 28 },
      xAxis: {
        type: 'category',
        data: this.xType() === xAxisType.Date ? dayLabels(this.xAxisData()) : [],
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
