import type { EChartsCoreOption, EChartsType } from 'echarts/core';
import { idle, waitForMS } from '../../../core/util/promises';

type Option = EChartsCoreOption | (() => EChartsCoreOption);
const made = (option: Option) => (typeof option === 'function' ? option() : option);

/** Without a network the library is asked for again until it comes. */
async function library(): Promise<typeof import('./library')> {
  for (;;) {
    const parts = await import('./library').catch(() => undefined);
    if (parts) return parts;
    await waitForMS(3000);
  }
}

/**
 * A chart on a page element: drawn after the page, once the element has a size, and again when that changes. An option that
 * takes colours from the page is given as a function, since an element that isn't on the page yet has none.
 */
export class Chart {
  private chart?: EChartsType;
  private option: Option = {};
  private readonly size = new ResizeObserver(([{ contentRect }]) => {
    if (!contentRect.width || !contentRect.height) return this.hideTip(); // another page lies over this one
    if (this.chart) this.chart.resize();
    else void this.begin();
  });

  constructor(private readonly element: HTMLElement) {
    this.size.observe(element);
    // Before the library sees it: of a tap it makes a click, whose tip stays.
    for (const lifted of ['touchend', 'touchcancel'])
      element.addEventListener(lifted, () => this.hideTip(), { capture: true });
  }
  private async begin() {
    await idle(); // the page comes first: to run the library alone takes a slow phone a fifth of a second
    const { newChart } = await library();
    if (this.chart || !this.element.clientWidth) return; // begun twice, or the page has gone meanwhile
    this.chart = newChart(this.element);
    this.setOption(this.option);
  }
  /** Several changes within a frame are drawn once. */
  setOption(option: Option) {
    this.option = option;
    this.chart?.setOption(made(option), { replaceMerge: ['series'], lazyUpdate: true });
  }
  private hideTip() {
    this.chart?.dispatchAction({ type: 'updateAxisPointer', currTrigger: 'leave' });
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
