import type { GeoComponentOption, ScatterSeriesOption } from 'echarts';
import { ScatterChart } from 'echarts/charts';
import { GeoComponent } from 'echarts/components';
import { EChartsType, init, registerMap, setPlatformAPI, use } from 'echarts/core';
import { LabelLayout } from 'echarts/features';
import { CanvasRenderer } from 'echarts/renderers';
import type { Outline } from '../../core/data/map-files';
import { withLand } from './land';
import { MapPoint, Mark, Position, markImage, marks } from './marks';

use([ScatterChart, GeoComponent, LabelLayout, CanvasRenderer]);

/** A canvas can't read the theme's properties: these are its night colours. */
const night = { 9: '#0a1032', 7: '#18265f', 5: '#4159b6', 4: '#5a72cf', 1: '#f1f4ff' };
const ground = '#27397f';
const gold = '#ffc94d';

const sizes: Record<Mark, number> = { free: 32, normal: 36, home: 42, my: 42, inSale: 42 };

/** What of the land is to be seen. */
export interface View {
  center: Position;
  zoom: number;
}
const firstView: View = { center: [111.290843, 30.702636], zoom: 4 };
const geo: GeoComponentOption = {
  map: 'china',
  roam: true,
  silent: true,
  scaleLimit: { min: 0.9, max: 51 },
  itemStyle: { areaColor: ground, borderColor: night[5], borderWidth: 1 },
  regions: [
    {
      name: 'land',
      itemStyle: {
        areaColor: ground,
        borderColor: night[4],
        borderWidth: 1.5,
        shadowColor: night[9],
        shadowOffsetY: 7,
      },
    },
  ],
};
const cities: ScatterSeriesOption = {
  type: 'scatter',
  coordinateSystem: 'geo',
  symbolOffset: [0, '-22%'], // the plot's middle lies on the city
  itemStyle: { opacity: 1 },
  label: {
    show: true,
    formatter: '{b}',
    position: 'bottom',
    distance: -5,
    fontSize: 12,
    color: night[1],
    textBorderColor: night[7],
    textBorderWidth: 3,
  },
  labelLayout: { hideOverlap: true },
};
const dataOf = ({ code, name, coord, mark }: MapPoint) => ({
  id: code,
  name,
  value: coord,
  symbol: `image://${markImage(mark)}`,
  symbolSize: sizes[mark],
  label: mark === 'my' ? { color: gold, fontWeight: 'bold' as const } : {},
});

/** A picture that comes after the map has been drawn has all of it drawn again. */
const plots = new Map<string, HTMLImageElement>();
export async function loadPlots(): Promise<void> {
  const pictures = marks.map(mark => {
    const picture = new Image();
    picture.src = markImage(mark);
    plots.set(markImage(mark), picture);
    return picture.decode();
  });
  await Promise.allSettled(pictures);
}
setPlatformAPI({
  loadImage: (source, onload, onerror) => {
    const picture = plots.get(source) ?? Object.assign(new Image(), { src: source });
    return picture.complete ? picture : Object.assign(picture, { onload, onerror });
  },
});

/** China with its cities as plots of land. The element must have a size. */
export class ChinaMap {
  private readonly chart: EChartsType;
  /** The cities that were drawn last. */
  private drawn = '';
  private readonly size = new ResizeObserver(([{ target }]) => {
    const { clientWidth: width, clientHeight: height } = target;
    const isSame = width === this.chart.getWidth() && height === this.chart.getHeight();
    if (width && !isSame) this.chart.resize();
  });

  constructor(
    element: HTMLElement,
    outline: Outline,
    told: { tapped: (code: string | undefined) => void; moved: () => void; drawn: () => void },
  ) {
    registerMap('china', withLand(outline) as never);
    this.chart = init(element);
    this.chart.on('click', ({ data }) => told.tapped((data as { id?: string }).id));
    this.chart.getZr().on('click', ({ target }) => !target && told.tapped(undefined));
    this.chart.on('georoam', told.moved);
    this.chart.on('rendered', told.drawn);
    this.size.observe(element);
  }
  dispose() {
    this.size.disconnect();
    this.chart.dispose();
  }

  /** Where the user has moved the map to. */
  get view(): View {
    const { geo } = (this.chart.getOption() ?? {}) as { geo?: View[] };
    return geo?.[0] ?? firstView;
  }
  /**
   * Draws these cities, from where the map is or is told to go. All in one call, and only what is new: each drawing costs a
   * slow phone a fifth of a second, and one that the library puts off (`lazyUpdate`) costs two.
   */
  show(points: MapPoint[], { center, zoom }: Partial<View> = {}) {
    const now = this.view;
    const view: View = { center: center ?? now.center, zoom: Math.min(Math.max(zoom ?? now.zoom, 0.9), 51) };
    const onTop = [...points].sort((a, b) => marks.indexOf(a.mark) - marks.indexOf(b.mark));
    const data = onTop.map(dataOf);
    const drawn = JSON.stringify(data);
    if (drawn === this.drawn && String([now.center, now.zoom]) === String([view.center, view.zoom])) return;
    this.drawn = drawn;
    this.chart.setOption({ animation: false, geo: { ...geo, ...view }, series: [{ ...cities, data }] });
  }
  /** In points of the element, as it was drawn last. */
  pixelOf(position: Position): Position | undefined {
    return this.chart.convertToPixel('geo', position) as Position | undefined;
  }
}
