import { CityGameHomeBgCar, Point, cityGameMethod } from '../../data';
import { MapBuilding, sprite } from './scenery';
import { MapView, mapSize } from './view';

const CLOUD_STEP = 0.2;

/** The cloud over the city. It turns back at the edges of the map. */
export class Cloud {
  readonly size: Point = [354, 187];
  readonly pos: Point = [Math.ceil(1200 + 200 * Math.random()), Math.ceil(900 * ((Math.random() + 8) / 10))];
  /** Whether x and y grow. */
  readonly dic = [Math.random() > 0.5, Math.random() < 0.5];

  constructor(readonly src: CanvasImageSource) {}
  drift(steps: number) {
    for (const axis of [0, 1]) {
      const end = mapSize[axis] - this.size[axis];
      const next = this.pos[axis] + (this.dic[axis] ? 1 : -1) * CLOUD_STEP * steps;
      if (next <= 0 || next >= end) this.dic[axis] = next <= 0;
      this.pos[axis] = Math.min(end, Math.max(0, next));
    }
  }
}

interface DrivenCar {
  car: CityGameHomeBgCar;
  pos: Point;
}
/** The outline of a building that a car has passed behind, with the scale of its picture; empty while on its way. */
type Outlines = Map<MapBuilding, { shape: CanvasImageSource; scale: number } | undefined>;

/** What moves over the scenery: cars, the moving parts of buildings, the cloud. Knows steps, not time. */
export class Scene {
  private cars: DrivenCar[] = [];
  private buildings: MapBuilding[] = [];
  private readonly outlines: Outlines = new Map();
  cloud?: Cloud;

  enter(buildings: MapBuilding[]) {
    this.buildings = buildings;
    this.outlines.clear();
    this.cars = cityGameMethod.getCarConifg().map(car => ({ car, pos: car.pos }));
  }

  /** Lets so many sixtieths of a second pass. */
  step(steps: number) {
    for (const driven of this.cars) for (let i = 0; i < steps; i++) driven.pos = driven.car.move().pos;
    for (const { frames, dynamicCycle: cycle } of this.buildings) {
      if (!frames || !cycle) continue;
      cycle.n += steps;
      if (cycle.n < cycle.max) continue;
      cycle.n = 0;
      cycle.index = (cycle.index + 1) % frames.length;
    }
    this.cloud?.drift(steps);
  }

  /** Draws in the canvas's own pixels, `density` of them for one of the screen. */
  draw(ctx: CanvasRenderingContext2D, view: MapView, density: number) {
    const [across, down] = view.factors.map(factor => factor * density);
    const [left, top] = [view.newCanvasLeft * density, view.newCanvasTop * density];
    const { width, height } = ctx.canvas;
    ctx.setTransform(1, 0, 0, 1, 0, 0);
    ctx.clearRect(0, 0, width, height);
    ctx.setTransform(across, 0, 0, down, left, top);
    const inView = ([x, y]: Point, size: Point) =>
      x * across + left < width &&
      y * down + top < height &&
      (x + size[0]) * across + left > 0 &&
      (y + size[1]) * down + top > 0;

    for (const { car, pos } of this.cars)
      if (car.curImg && inView(pos, car.size)) {
        if (car.curImg.complete && car.curImg.naturalWidth) ctx.drawImage(car.curImg, ...pos, ...car.size); // a broken picture would throw
        this.hideBehindBuildings(ctx, pos, car.size);
      }
    for (const { frames, dynamics, dynamicCycle: cycle } of this.buildings) {
      const frame = frames && dynamics?.[cycle?.index ?? 0];
      if (frame && inView(frame.pos, frame.size)) ctx.drawImage(frames[frame.index], ...frame.pos, ...frame.size);
    }
    if (this.cloud && inView(this.cloud.pos, this.cloud.size))
      ctx.drawImage(this.cloud.src, ...this.cloud.pos, ...this.cloud.size);
  }

  /** The scenery lies below this canvas, but its buildings stand in front of the cars: their shape is cut out. */
  private hideBehindBuildings(ctx: CanvasRenderingContext2D, [x, y]: Point, [width, height]: Point) {
    for (const building of this.buildings) {
      const { posi, size } = building;
      if (x + width <= posi[0] || y + height <= posi[1]) continue;
      if (x >= posi[0] + size[0] || y >= posi[1] + size[1]) continue;
      const outline = this.outlineOf(building);
      if (!outline) continue;
      const [left, top] = [Math.max(x, posi[0]), Math.max(y, posi[1])];
      const across = Math.min(x + width, posi[0] + size[0]) - left;
      const down = Math.min(y + height, posi[1] + size[1]) - top;
      const [from, cut] = [
        [left - posi[0], top - posi[1]],
        [across, down],
      ].map(pair => pair.map(value => value * outline.scale));
      ctx.globalCompositeOperation = 'destination-out';
      ctx.drawImage(outline.shape, from[0], from[1], cut[0], cut[1], left, top, across, down);
      ctx.globalCompositeOperation = 'source-over';
    }
  }
  private outlineOf(building: MapBuilding) {
    const { picture, size } = building;
    if (picture && !this.outlines.has(building)) {
      this.outlines.set(building, undefined);
      const scale = picture.naturalWidth / size[0];
      void sprite(picture).then(shape => shape && this.outlines.set(building, { shape, scale }));
    }
    return this.outlines.get(building);
  }
}
