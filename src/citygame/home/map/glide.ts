import type { Point } from '../../data';

/** So long a movement weighs in the speed that the finger is said to have. */
const MEMORY_MS = 40;
/** A finger that rested so long before it left wanted the map to stay. */
const REST_MS = 40;
/** So long the speed takes to fall to a third. */
const FADE_MS = 325;
/** Pixels a millisecond; nobody sees less. */
const SLOWEST = 0.02;

/** Lets the map run on after a swipe, ever slower. */
export class Glide {
  running = false;
  private speed: Point = [0, 0];
  private last = 0;

  stop() {
    this.running = false;
    this.speed = [0, 0];
  }
  /** The finger has moved. */
  follow([x, y]: Point, at: number) {
    const ms = Math.max(1, at - this.last);
    const weight = Math.min(1, ms / MEMORY_MS);
    const [across, down] = this.speed;
    this.speed = [across + (x / ms - across) * weight, down + (y / ms - down) * weight];
    this.last = at;
  }
  /** The finger has left. */
  start(now: number) {
    this.running = now - this.last < REST_MS;
  }
  /** How far it goes in so many milliseconds. */
  take(ms: number): Point {
    const [x, y] = this.speed;
    const left = Math.exp(-ms / FADE_MS);
    const way = FADE_MS * (1 - left);
    this.speed = [x * left, y * left];
    this.running = Math.hypot(...this.speed) > SLOWEST;
    return [x * way, y * way];
  }
}
