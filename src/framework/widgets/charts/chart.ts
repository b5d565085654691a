import { LineChart } from 'echarts/charts';
import { DataZoomComponent, GridComponent, LegendComponent, TooltipComponent } from 'echarts/components';
import { EChartsCoreOption, EChartsType, init, use } from 'echarts/core';
import { CanvasRenderer } from 'echarts/renderers';

use([LineChart, GridComponent, TooltipComponent, LegendComponent, DataZoomComponent, CanvasRenderer]);

type Option = EChartsCoreOption | (() => EChartsCoreOption);
const made = (option: Option) => (typeof option === 'function' ? option() : option);

/**
 * A chart on a page element: drawn once the element has a size, and again when that changes. An option that takes colours
 * from the page is given as a function, since an element that isn't on the page yet has none.
 */
export class Chart {
  private chart?: EChartsType;
  private option: Option = {};
  private readonly size = new ResizeObserver(([entry]) => {
    if (!entry.contentRect.width || !entry.contentRect.height) return;
    if (this.chart) return this.chart.resize();
    this.chart = init(this.element);
    this.chart.setOption(made(this.option));
  });

  constructor(private readonly element: HTMLElement) {
    this.size.observe(element);
  }
  setOption(option: Option) {
    this.option = option;
    this.chart?.setOption(made(option), { replaceMerge: ['series'] });
  }
  /** The last label in the window that the user has zoomed to. */
  get zoomEnd(): number | undefined {
    const { dataZoom } = (this.chart?.getOption() ?? {}) as { dataZoom?: { endValue?: number }[] };
    return dataZoom?.[0]?.endValue;
  }
  dispose() {
    this.size.disconnect();
    this.chart?.dispose();
  }
}
