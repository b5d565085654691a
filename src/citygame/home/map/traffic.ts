import { CityGameHomeBgCar, Point, cityGameMethod } from '../../data';
import { sprite } from './pictures';
import type { MapBuilding } from './scenery';

/** The light that falls on the road before a car. */
const light = { size: [60, 44] as Point, ahead: 34 };

/** The cars. They lie above the scenery, but behind the buildings that stand before them. */
export class Traffic {
  private cars: { car: CityGameHomeBgCar; pos: Point }[] = [];
  private buildings: MapBuilding[] = [];
  private light?: CanvasImageSource;
  /** Shapes of the buildings that a car has passed behind; empty while on their way. */
  private readonly outlines = new Map<MapBuilding, { shape: CanvasImageSource; scale: number } | undefined>();

  enter(buildings: MapBuilding[]) {
    this.buildings = buildings;
    this.outlines.clear();
    this.cars = cityGameMethod.getCarConifg().map(car => ({ car, pos: car.pos }));
    void sprite('assets/imgs/cityGame/dynamic/light.png').then(picture => (this.light = picture));
  }
  step(steps: number) {
    for (const driven of this.cars) for (let i = 0; i < steps; i++) driven.pos = driven.car.move().pos;
  }

  draw(ctx: CanvasRenderingContext2D, inView: (pos: Point, size: Point) => boolean) {
    for (const { car, pos } of this.cars) {
      const { curImg: picture, size, direct, lineRate } = car;
      if (!picture?.complete || !picture.naturalWidth || !inView(pos, size)) continue; // a broken one would throw
      const place = (axis: 0 | 1) =>
        pos[axis] + size[axis] / 2 + direct[axis] * lineRate[axis] * light.ahead - light.size[axis] / 2;
      const lit: Point = [place(0), place(1)];
      if (this.light) ctx.drawImage(this.light, ...lit, ...light.size);
      ctx.drawImage(picture, ...pos, ...size);
      const corner: Point = [Math.min(pos[0], lit[0]), Math.min(pos[1], lit[1])];
      const end = [0, 1].map(axis => Math.max(pos[axis] + size[axis], lit[axis] + light.size[axis]));
      this.cutOutBuildings(ctx, corner, [end[0] - corner[0], end[1] - corner[1]]);
    }
  }

  private cutOutBuildings(ctx: CanvasRenderingContext2D, [x, y]: Point, [width, height]: Point) {
    for (const building of this.buildings) {
      const { posi, size } = building;
      if (x + width <= posi[0] || y + height <= posi[1]) continue;
      if (x >= posi[0] + size[0] || y >= posi[1] + size[1]) continue;
      const outline = this.outlineOf(building);
      if (!outline) continue;
      const { shape, scale } = outline;
      const [left, top] = [Math.max(x, posi[0]), Math.max(y, posi[1])];
      const across = Math.min(x + width, posi[0] + size[0]) - left;
      const down = Math.min(y + height, posi[1] + size[1]) - top;
      const [fromLeft, fromTop] = [(left - posi[0]) * scale, (top - posi[1]) * scale];
      ctx.globalCompositeOperation = 'destination-out';
      ctx.drawImage(shape, fromLeft, fromTop, across * scale, down * scale, left, top, across, down);
      ctx.globalCompositeOperation = 'source-over';
    }
  }
  private outlineOf(building: MapBuilding) {
    const { picture, size } = building;
    if (picture && !this.outlines.has(building)) {
      this.outlines.set(building, undefined);
      const scale = picture.naturalWidth / size[0];
      void sprite(picture.src).then(shape => shape && this.outlines.set(building, { shape, scale }));
    }
    return this.outlines.get(building);
  }
}
