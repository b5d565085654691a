import type { Point } from '../../data';
import type { MapBuilding } from './scenery';
import { Traffic } from './traffic';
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

/** What moves over the scenery: cars, the moving parts of buildings, the cloud. Knows steps, not time. */
export class Scene {
  private readonly traffic = new Traffic();
  private buildings: MapBuilding[] = [];
  cloud?: Cloud;

  enter(buildings: MapBuilding[]) {
    this.buildings = buildings;
    this.traffic.enter(buildings);
  }

  /** Lets so many sixtieths of a second pass. */
  step(steps: number) {
    this.traffic.step(steps);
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

    this.traffic.draw(ctx, inView);
    for (const { frames, dynamics, dynamicCycle: cycle } of this.buildings) {
      const frame = frames && dynamics?.[cycle?.index ?? 0];
      if (frame && inView(frame.pos, frame.size)) ctx.drawImage(frames[frame.index], ...frame.pos, ...frame.size);
    }
    if (this.cloud && inView(this.cloud.pos, this.cloud.size))
      ctx.drawImage(this.cloud.src, ...this.cloud.pos, ...this.cloud.size);
  }
}
