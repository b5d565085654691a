import type { GeoComponentOption, ScatterSeriesOption } from 'echarts';
import { ScatterChart } from 'echarts/charts';
import { GeoComponent } from 'echarts/components';
import { EChartsType, init, registerMap, use } from 'echarts/core';
import { LabelLayout } from 'echarts/features';
import { CanvasRenderer } from 'echarts/renderers';
import type { Outline } from '../../core/data/map-files';
import { MapPoint, Mark, Position, markImage, marks } from './marks';

use([ScatterChart, GeoComponent, LabelLayout, CanvasRenderer]);

/** A canvas can't read the theme's properties: these are its night colours. */
const night = { 9: '#0a1032', 7: '#18265f', 5: '#4159b6', 4: '#5a72cf', 1: '#f1f4ff' };
const ground = '#27397f';
const gold = '#ffc94d';

const sizes: Record<Mark, number> = { free: 32, normal: 36, home: 42, my: 42, inSale: 42 };

/** The whole land lies below the provinces, so that only the land has a darker lower edge and no border within it. */
function withLand({ type, features }: Outline) {
  const coordinates = features.flatMap(({ geometry }) => (geometry as { coordinates: Position[][][] }).coordinates);
  const land = { type: 'Feature', properties: { name: 'land' }, geometry: { type: 'MultiPolygon', coordinates } };
  return { type, features: [land, ...features] };
}
const geo: GeoComponentOption = {
  map: 'china',
  roam: true,
  silent: true,
  center: [111.290843, 30.702636],
  zoom: 4,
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

/** Several changes within a frame are drawn once: each drawing costs a slow phone a tenth of a second. */
const once = { lazyUpdate: true };

/** China with its cities as plots of land. The element must have a size. */
export class ChinaMap {
  private readonly chart: EChartsType;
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
    this.chart.setOption({ animation: false, geo, series: [cities] }, once);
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
  get view(): { center: Position; zoom: number } {
    const { geo } = this.chart.getOption() as { geo: { center: Position; zoom: number }[] };
    return geo[0];
  }
  move(view: { center?: Position; zoom?: number }) {
    const zoom = Math.min(Math.max(view.zoom ?? this.view.zoom, 0.9), 51);
    this.chart.setOption({ geo: { ...view, zoom } }, once);
  }
  show(points: MapPoint[]) {
    const onTop = [...points].sort((a, b) => marks.indexOf(a.mark) - marks.indexOf(b.mark));
    this.chart.setOption({ series: [{ data: onTop.map(dataOf) }] }, once);
  }
  /** In points of the element, as it was drawn last. */
  pixelOf(position: Position): Position | undefined {
    return this.chart.convertToPixel('geo', position) as Position | undefined;
  }
}
