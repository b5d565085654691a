import { LineChart } from 'echarts/charts';
import { DataZoomComponent, GridComponent, LegendComponent, TooltipComponent } from 'echarts/components';
import { EChartsCoreOption, EChartsType, init, use } from 'echarts/core';
import { CanvasRenderer } from 'echarts/renderers';

use([LineChart, GridComponent, TooltipComponent, LegendComponent, DataZoomComponent, CanvasRenderer]);

/** A chart on a page element: drawn once the element has a size, and again when that changes. */
export class Chart {
  private chart?: EChartsType;
  private option: EChartsCoreOption = {};
  private readonly size = new ResizeObserver(([entry]) => {
    if (!entry.contentRect.width || !entry.contentRect.height) return;
    if (this.chart) return this.chart.resize();
    this.chart = init(this.element);
    this.chart.setOption(this.option);
  });

  constructor(private readonly element: HTMLElement) {
    this.size.observe(element);
  }
  setOption(option: EChartsCoreOption) {
    this.option = option;
    this.chart?.setOption(option, { replaceMerge: ['series'] });
  }
  dispose() {
    this.size.disconnect();
    this.chart?.dispose();
  }
}
