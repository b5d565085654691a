import { unwatched } from '../../../core/util/outside-zone';
import type { Point } from '../../data';

export interface GestureTargets {
  /** One finger has come down. */
  touched(place: Point): void;
  released(): void;
  /** A tap: the finger stayed where it was. */
  tapped(place: Point): void;
}

/** A finger that moves less than this is tapping. */
const TAP_REACH = 10;

/** Follows the fingers on an element. What they did is taken once a frame, however often the screen reports it. */
export class Gestures {
  private readonly fingers = new Map<number, Point>();
  /** How many fingers the gesture began with; when one of them leaves, it is over. */
  private curTouchNum = 0;
  private lastTouchPoint: Point = [0, 0];
  /** Last distance between two fingers. */
  private scaleBase = 0;
  private moved = 0;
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
  }

  /** Movement since the last call: one finger pans, two pinch (pixels apart). Nothing when the fingers rest. */
  take(): { pan: Point } | { pinch: number } | undefined {
    if (!this.fingers.size || this.fingers.size !== this.curTouchNum) return undefined;
    const [first, second] = this.fingers.values();
    if (second) {
      const distance = Math.hypot(first[0] - second[0], first[1] - second[1]);
      const pinch = distance - this.scaleBase;
      this.scaleBase = distance;
      return pinch ? { pinch } : undefined;
    }
    const pan: Point = [first[0] - this.lastTouchPoint[0], first[1] - this.lastTouchPoint[1]];
    this.lastTouchPoint = first;
    return pan[0] || pan[1] ? { pan } : undefined;
  }
  get active() {
    return this.fingers.size > 0;
  }

  private down(event: PointerEvent) {
    if (!this.fingers.size) {
      this.moved = 0;
      const { left, top } = this.element.getBoundingClientRect();
      this.corner = [left, top];
    }
    const place = this.placeOf(event);
    this.fingers.set(event.pointerId, place);
    this.curTouchNum = this.fingers.size;
    if (this.curTouchNum === 1) {
      this.lastTouchPoint = place;
      this.targets.touched(place);
    } else {
      this.moved = TAP_REACH;
      const [first, second] = this.fingers.values();
      this.scaleBase = Math.hypot(first[0] - second[0], first[1] - second[1]);
    }
  }
  private move(event: PointerEvent) {
    const before = this.fingers.get(event.pointerId);
    if (!before) return;
    const place = this.placeOf(event);
    this.moved += Math.hypot(place[0] - before[0], place[1] - before[1]);
    this.fingers.set(event.pointerId, place);
  }
  private up(event: PointerEvent) {
    if (this.fingers.delete(event.pointerId)) this.targets.released();
  }
  private placeOf({ clientX, clientY }: MouseEvent): Point {
    return [clientX - this.corner[0], clientY - this.corner[1]];
  }
}
