import { Component, ElementRef, output, viewChild } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import { HoldsFocus } from '../../../framework/box/focus';
import { Icon } from '../../../theme/icon';

type Point = [x: number, y: number];

/** Where the tip of the finger lies in its picture, in layout units from the picture's corner. */
const TIP: Point = [0.6, 0.1];
const FINGER_SIZE = 1.2;
/** What lies so near a target still counts as hit, and stays light with it. */
const AIR = 0.12;
/** The second tap of a double tap on "确定" doesn't mean the next text. */
const UNREAD_MS = 500;

/**
 * Lies over the page while the tutorial runs and takes every tap. It shows a text, spoken by the city's guide, or a
 * finger at the only place that isn't dark; the host runs the steps.
 * All places and sizes are in the game's layout unit (--u), counted from the overlay's corner.
 */
@Component({
  selector: 'cg-game-guide',
  imports: [HoldsFocus, Icon],
  templateUrl: './guide-wrap.html',
  styleUrl: './guide-wrap.css',
})
export class CgGuideWrap extends BLKComponent {
  override pageName = 'CgGuideWrap';
  /** A tap where the finger points. */
  readonly pitchclick = output<void>();
  /** A tap on the text's "确定". */
  readonly textclick = output<void>();
  private readonly unit = viewChild.required<ElementRef<HTMLElement>>('unit');

  show = false;
  showDesc = false;
  showFringer = false;
  text = '';
  /** What the finger points at, for who doesn't see it. */
  aim = '';
  px = 4;
  py = 5;
  /** At the foot of the page there is no room for the hand under its tip: it points down from above. */
  fromAbove = false;
  /** The place that counts: its centre, and half its width and height. */
  fringerScope: Point = [0, 0];
  size: Point = [0, 0];
  notSend = false;
  /** When the text came. */
  private since = 0;

  /** The text may hold markup such as line breaks. */
  setText(text: string) {
    this.text = text;
    this.show = this.showDesc = true;
    this.showFringer = false;
    this.since = Date.now();
  }
  /** Moves the finger's picture to a place, and makes taps count in the square around `target` (`size` + 1 to each side). */
  setFriger(finger: Point, target: Point, size: number) {
    this.move(finger, target, [size + 1, size + 1]);
  }
  /** Points at the edge of an element, wherever the layout has put it on this screen: the hand mustn't cover it. */
  pointAt(element: Element) {
    const frame = this.host.getBoundingClientRect();
    const box = element.getBoundingClientRect();
    const x = this.pxToRem(box.left - frame.left + box.width / 2);
    const y = this.pxToRem(box.top - frame.top + box.height / 2);
    const [across, down] = [this.pxToRem(box.width / 2), this.pxToRem(box.height / 2)];
    const fromAbove = y + down + FINGER_SIZE > this.getRealSize()[1];
    const tip = fromAbove ? y - down : y + down;
    this.aim = element.ariaLabel || (element as HTMLImageElement).alt || element.textContent?.trim() || '继续';
    this.move([x - TIP[0], tip - TIP[1]], [x, y], [across + AIR, down + AIR], fromAbove);
  }
  private move([x, y]: Point, target: Point, size: Point, fromAbove = y + FINGER_SIZE > this.getRealSize()[1]) {
    this.show = this.showFringer = true;
    this.showDesc = false;
    setTimeout(() => {
      [this.px, this.py] = [x, y];
      this.fringerScope = target;
      this.size = size;
      this.fromAbove = fromAbove;
    }, 300);
  }
  /** False: taps are taken, but nobody hears of them. */
  setSend(send: boolean) {
    this.notSend = !send;
  }
  showWrap(show: boolean) {
    this.show = show;
  }
  showText(show: boolean) {
    this.showDesc = show;
  }
  showPoint(show: boolean) {
    this.showFringer = show;
  }

  /** Width and height of the page in layout units. */
  getRealSize(): Point {
    return [this.pxToRem(this.host.clientWidth), this.pxToRem(this.host.clientHeight)];
  }
  pxToRem(px: number) {
    return Math.round((px / this.oneRem) * 100) / 100;
  }
  /** The layout unit in pixels, as this screen has it now. */
  get oneRem() {
    return this.unit().nativeElement.offsetWidth / 100;
  }

  /** The light place, from edge to edge. */
  get light() {
    const [[x, y], [across, down]] = [this.fringerScope, this.size];
    return `--left: ${x - across}; --right: ${x + across}; --top: ${y - down}; --bottom: ${y + down}`;
  }
  wrapClick(tap: MouseEvent) {
    const frame = this.host.getBoundingClientRect();
    const place = [this.pxToRem(tap.clientX - frame.left), this.pxToRem(tap.clientY - frame.top)];
    const within = (axis: 0 | 1) => Math.abs(place[axis] - this.fringerScope[axis]) <= this.size[axis] + 1e-6;
    if (within(0) && within(1)) this.pitchHandle();
  }
  textHandle(tap: Event) {
    if (this.notSend || !this.showDesc || Date.now() - this.since < UNREAD_MS) return;
    tap.stopPropagation();
    this.textclick.emit();
  }
  pitchHandle() {
    if (!this.notSend && this.showFringer) this.pitchclick.emit();
  }
}
