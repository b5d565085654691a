import { CityGameHomeBgCar, Point, cityGameMethod } from '../../data';
import type { MapBuilding } from './scenery';
import { MapView, mapSize } from './view';

const CLOUD_STEP = 0.2;

/** The cloud over the city. It turns back at the edges of the map. */
export class Cloud {
  readonly size: Point = [354, 187];
  readonly pos: Point = [Math.ceil(1200 + 200 * Math.random()), Math.ceil(900 * ((Math.random() + 8) / 10))];
  /** Whether x and y grow. */
  readonly dic = [Math.random() > 0.5, Math.random() < 0.5];

  constructor(readonly src: HTMLImageElement) {}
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

/** What moves over the scenery: cars, the moving parts of buildings, the cloud. Knows steps, not time. */
export class Scene {
  private cars: DrivenCar[] = [];
  private buildings: MapBuilding[] = [];
  cloud?: Cloud;

  enter(buildings: MapBuilding[]) {
    this.buildings = buildings;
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
        paint(ctx, car.curImg, pos, car.size);
        this.hideBehindBuildings(ctx, pos, car.size);
      }
    for (const { frames, dynamics, dynamicCycle: cycle } of this.buildings) {
      const frame = frames && dynamics?.[cycle?.index ?? 0];
      if (frame && inView(frame.pos, frame.size)) paint(ctx, frames[frame.index], frame.pos, frame.size);
    }
    if (this.cloud && inView(this.cloud.pos, this.cloud.size))
      paint(ctx, this.cloud.src, this.cloud.pos, this.cloud.size);
  }

  /** The scenery lies below this canvas, but its buildings stand in front of the cars: their shape is cut out. */
  private hideBehindBuildings(ctx: CanvasRenderingContext2D, [x, y]: Point, [width, height]: Point) {
    ctx.globalCompositeOperation = 'destination-out';
    for (const { picture, posi, size } of this.buildings) {
      const [left, top] = [Math.max(x, posi[0]), Math.max(y, posi[1])];
      const [right, bottom] = [Math.min(x + width, posi[0] + size[0]), Math.min(y + height, posi[1] + size[1])];
      if (!picture?.naturalWidth || right <= left || bottom <= top) continue;
      const scale = picture.naturalWidth / size[0];
      const cut: [number, number] = [(right - left) * scale, (bottom - top) * scale];
      const from: Point = [(left - posi[0]) * scale, (top - posi[1]) * scale];
      ctx.drawImage(picture, ...from, ...cut, left, top, right - left, bottom - top);
    }
    ctx.globalCompositeOperation = 'source-over';
  }
}

/** A picture that is broken or still on its way is left out: drawing it would throw. */
function paint(ctx: CanvasRenderingContext2D, image: HTMLImageElement, [x, y]: Point, [width, height]: Point) {
  if (image.complete && image.naturalWidth) ctx.drawImage(image, x, y, width, height);
}
