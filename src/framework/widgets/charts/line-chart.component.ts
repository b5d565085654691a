/*
 * Keeps the labels, series and legend that the host hands over, and draws them as lines with a
 * zoom control. Each setter changes its own field and ends in `apply`, which gives the chart a
 * function that builds the whole option from the fields as they then are. The setters read the
 * required view child, so they can be called only once the view exists. Inputs are read while the
 * option is built: a changed input alone draws nothing.
 */
import { Component, ElementRef, booleanAttribute, input, signal, viewChild } from '@angular/core';
import { BLKComponent } from '../../blk-component';
import { shortLabel } from './axis-labels';
import { Chart } from './chart';
import { lineLook } from './line-look';

interface Series {
  name: string;
  data?: number[];
  color?: string;
}
interface Legend {
  data: string[];
  top?: number;
}

/** Lines over a shared axis, drawn by what the host calls. */
@Component({
  selector: 'line-chart',
  template: `
    <div #line class="chart" role="img"></div>
    @if (isEmpty()) {
      <p class="none note">暂无数据</p>
    }
  `,
  styleUrl: './chart.css',
})
export class LineChartComponent extends BLKComponent {
  override pageName = 'LineChartComponent';
  /** Curves instead of corners. */
  readonly smooth = input(false, { transform: booleanAttribute });
  /** So many of the last labels show at first; the control below widens the view. */
  readonly latest = input(Infinity);
  readonly axisLabel = input(shortLabel);
  readonly axisMargin = input(5);
  /** Lines across the chart; without them the axis of the values is drawn. */
  readonly rules = input(true);
  /** The host has said that there is nothing to draw. */
  protected readonly isEmpty = signal(false);
  private readonly line = viewChild.required<ElementRef<HTMLElement>>('line');
  private chart?: Chart;
  private labels: string[] = [];
  /**
   * One nameable line from the start, so that setData and setLegend work without setSeries.
   */
  private series: Series[] = [{ name: '收益', data: [] }];
  private legend?: Legend;

  ngAfterViewInit() {
    this.chart = new Chart(this.line().nativeElement);
    this.apply();
  }
  protected override onDestroy() {
    this.chart?.dispose();
  }

  setXAxisData(labels: string[]) {
    this.labels = labels;
    // The labels alone decide this, not the values.
    this.isEmpty.set(!labels.length);
    this.apply();
  }
  /** The values of the first line. */
  setData(values: number[]) {
    // Name and colour of the line stay.
    this.series[0] = { ...this.series[0], data: values };
    this.apply();
  }
  /** A long legend needs the room above it. */
  defaultLegendTop(count: number) {
    return count < 5 ? 25 : 0;
  }
  /** Names the lines, in order. */
  setLegend(legend: Legend | string[]) {
    this.legend = Array.isArray(legend) ? { top: this.defaultLegendTop(legend.length), data: legend } : legend;
    // The chart library matches legend entries to lines by name, so the lines take the legend's
    // names. A line beyond the end of the legend keeps its own.
    this.series = this.series.map((series, i) => ({ ...series, name: this.legend?.data[i] ?? series.name }));
    this.apply();
  }
  setSeries(list: Series[]) {
    // A single line leaves an earlier legend as it was.
    if (list.length > 1) this.legend = { top: this.defaultLegendTop(list.length), data: list.map(({ name }) => name) };
    // The list is kept, not copied: a later setData replaces its first entry.
    this.series = list;
    this.apply();
  }

  private apply() {
    this.line().nativeElement.ariaLabel = `${this.series.map(({ name }) => name).join('、')}走势`;
    // Passed as a function, because the colours come from the element's style, which is there only
    // once it is on the page.
    this.chart?.setOption(() => this.option());
  }
  private option() {
    const css = getComputedStyle(this.line().nativeElement);
    const [first, second, text, hair] = ['--accent', '--gold-lo', '--text-2', '--hair'].map(name =>
      css.getPropertyValue(name).trim(),
    );
    // With 30 labels and `latest` 7, `last` is 29 and the view runs from 23 to 29, seven labels.
    // With Infinity it starts at 0. Without labels `last` is -1, and the zoom control is hidden,
    // as it is for a single label.
    const last = this.labels.length - 1;
    return {
      textStyle: { fontFamily: css.fontFamily },
      color: [first, second],
      tooltip: { trigger: 'axis', axisPointer: { type: 'cross' } },
      grid: { left: 48, right: 24, top: this.legend ? 64 : 24, bottom: 68 },
      xAxis: {
        type: 'category',
        data: this.labels,
        axisTick: { show: false },
        axisLine: { lineStyle: { color: hair } },
        axisLabel: { color: text },
      },
      yAxis: {
        type: 'value',
        axisLine: { show: !this.rules(), lineStyle: { color: hair } },
        splitLine: { show: this.rules(), lineStyle: { color: hair } },
        axisLabel: { color: text, margin: this.axisMargin(), formatter: this.axisLabel(), hideOverlap: true },
      },
      series: this.series.map(series => ({
        ...series,
        type: 'line',
        smooth: this.smooth(),
        ...(this.series.length > 1 ? { showSymbol: false } : lineLook(series.data?.length ?? 0)),
      })),
      dataZoom: [
        { show: last > 0, height: 24, bottom: 12, startValue: Math.max(0, last + 1 - this.latest()), endValue: last },
      ],
      ...(this.legend && { legend: this.legend }),
    };
  }
}
