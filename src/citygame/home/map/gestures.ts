import { unwatched } from '../../../core/util/outside-zone';
import type { Point } from '../../data';
import { Glide } from './glide';

export interface GestureTargets {
  /** One finger has come down. */
  touched(place: Point): void;
  released(): void;
  /** A tap: the finger stayed where it was. */
  tapped(place: Point): void;
}
/** What the fingers did to the map: moved it by `pan`, and spread or closed by `pinch` pixels around `at`. */
export interface Movement {
  pan: Point;
  pinch: number;
  at: Point;
}

/** A finger that moves less than this is tapping. */
const TAP_REACH = 10;
/** Pixels of a wheel for one that fingers spread. */
const WHEEL_SHARE = 2;
/** Where a wheel counts in lines. */
const LINE_PX = 16;

const halfway = ([x, y]: Point, [right, below]: Point): Point => [(x + right) / 2, (y + below) / 2];
const distance = ([x, y]: Point, [right, below]: Point) => Math.hypot(x - right, y - below);

/** Follows the fingers on an element. What they did is taken once a frame, however often the screen reports it. */
export class Gestures {
  private readonly fingers = new Map<number, Point>();
  /** How many fingers the gesture began with; when one of them leaves, it is over. */
  private curTouchNum = 0;
  /** Where the finger was at the last look, or the point between two. */
  private lastTouchPoint: Point = [0, 0];
  /** Last distance between two fingers. */
  private scaleBase = 0;
  /** Where the first finger came down, and how far from there it has been. Held still, it trembles all the time. */
  private start: Point = [0, 0];
  private moved = 0;
  private wheel?: { pinch: number; at: Point };
  private readonly glide = new Glide();
  /** The element's corner in the window. Asked for once a gesture: the question makes the browser lay out the page. */
  private corner: Point = [0, 0];

  constructor(
    private readonly element: HTMLElement,
    private readonly targets: GestureTargets,
  ) {
    element.addEventListener('pointerdown', event => this.down(event));
    const move = (event: Event) => this.move(event as PointerEvent);
    unwatched(element, 'addEventListener').call(element, 'pointermove', move);
    for (const type of ['pointerup', 'pointercancel', 'pointerleave'] as const)
      element.addEventListener(type, event => this.up(event));
    element.addEventListener('click', event => {
      if (this.moved < TAP_REACH) targets.tapped(this.placeOf(event));
    });
    element.addEventListener('wheel', event => this.roll(event), { passive: false });
  }

  /** Movement since the last call, so many milliseconds ago. Nothing when all rests. */
  take(ms: number): Movement | undefined {
    const { wheel, glide } = this;
    this.wheel = undefined;
    if (wheel) return { pan: [0, 0], ...wheel };
    if (glide.running) return { pan: glide.take(ms), pinch: 0, at: [0, 0] };
    if (!this.fingers.size || this.fingers.size !== this.curTouchNum) return undefined;
    const [first, second] = this.fingers.values();
    const at = second ? halfway(first, second) : first;
    const pan: Point = [at[0] - this.lastTouchPoint[0], at[1] - this.lastTouchPoint[1]];
    const spread = second ? distance(first, second) : 0;
    const pinch = spread - this.scaleBase;
    this.lastTouchPoint = at;
    this.scaleBase = spread;
    return pan[0] || pan[1] || pinch ? { pan, pinch, at } : undefined;
  }
  /** What is under way ends. */
  stop() {
    this.glide.stop();
  }

  private down(event: PointerEvent) {
    if (!this.fingers.size) {
      this.moved = this.glide.running ? TAP_REACH : 0; // who stops the map doesn't mean the building under the finger
      this.measure();
      this.start = this.placeOf(event);
    }
    this.glide.stop();
    const place = this.placeOf(event);
    this.fingers.set(event.pointerId, place);
    this.curTouchNum = this.fingers.size;
    const [first, second] = this.fingers.values();
    this.lastTouchPoint = second ? halfway(first, second) : place;
    this.scaleBase = second ? distance(first, second) : 0;
    if (second) this.moved = TAP_REACH;
    else this.targets.touched(place);
  }
  private move(event: PointerEvent) {
    const before = this.fingers.get(event.pointerId);
    if (!before) return;
    const place = this.placeOf(event);
    this.moved = Math.max(this.moved, distance(place, this.start));
    this.fingers.set(event.pointerId, place);
    if (this.curTouchNum === 1) this.glide.follow([place[0] - before[0], place[1] - before[1]], event.timeStamp);
  }
  private up(event: PointerEvent) {
    if (!this.fingers.delete(event.pointerId)) return;
    if (this.curTouchNum === 1 && this.moved >= TAP_REACH) this.glide.start(event.timeStamp);
    this.targets.released();
  }
  private roll(event: WheelEvent) {
    event.preventDefault(); // with the control key it would enlarge the whole page
    this.measure();
    this.glide.stop();
    const pixels = (event.deltaY * (event.deltaMode ? LINE_PX : 1)) / WHEEL_SHARE;
    this.wheel = { pinch: (this.wheel?.pinch ?? 0) - pixels, at: this.placeOf(event) };
  }

  private measure() {
    const { left, top } = this.element.getBoundingClientRect();
    this.corner = [left, top];
  }
  private placeOf({ clientX, clientY }: MouseEvent): Point {
    return [clientX - this.corner[0], clientY - this.corner[1]];
  }
}
