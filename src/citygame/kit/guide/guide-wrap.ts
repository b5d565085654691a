import { Component, ElementRef, output, viewChild } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import { Icon } from '../../../theme/icon';

type Point = [x: number, y: number];

/** Where the tip of the finger lies in its picture, in layout units from the picture's corner. */
const TIP: Point = [0.6, 0.1];
const FINGER_SIZE = 1.2;

/**
 * Lies over the page while the tutorial runs and takes every tap. It shows a text or a finger; the host runs the steps.
 * All places and sizes are in the game's layout unit (--u), counted from the overlay's corner.
 */
@Component({
  selector: 'cg-game-guide',
  imports: [Icon],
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
  px = 4;
  py = 5;
  /** At the foot of the page there is no room for the hand under its tip: it points down from above. */
  fromAbove = false;
  /** The square that counts: its centre, and half its side. */
  fringerScope: Point = [0, 0];
  size = 0;
  notSend = false;

  /** The text may hold markup such as line breaks. */
  setText(text: string) {
    this.text = text;
    this.show = this.showDesc = true;
    this.showFringer = false;
  }
  /** Moves the finger's picture to a place, and makes taps count in the square around `target` (`size` + 1 to each side). */
  setFriger([x, y]: Point, target: Point, size: number) {
    this.show = this.showFringer = true;
    this.showDesc = false;
    setTimeout(() => {
      [this.px, this.py] = [x, y];
      this.fringerScope = target;
      this.size = size + 1;
      this.fromAbove = y + FINGER_SIZE > this.getRealSize()[1];
    }, 300);
  }
  /** Points at an element, wherever the layout has put it on this screen. */
  pointAt(element: Element) {
    const frame = this.host.getBoundingClientRect();
    const box = element.getBoundingClientRect();
    const x = this.pxToRem(box.left - frame.left + box.width / 2);
    const y = this.pxToRem(box.top - frame.top + box.height / 2);
    this.setFriger([x - TIP[0], y - TIP[1]], [x, y], this.pxToRem(Math.max(box.width, box.height) / 2) - 1);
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

  wrapClick(tap: MouseEvent) {
    const frame = this.host.getBoundingClientRect();
    const [x, y] = this.fringerScope;
    const far = Math.max(
      Math.abs(this.pxToRem(tap.clientX - frame.left) - x),
      Math.abs(this.pxToRem(tap.clientY - frame.top) - y),
    );
    if (far <= this.size + 1e-6) this.pitchHandle();
  }
  textHandle(tap: Event) {
    if (this.notSend || !this.showDesc) return;
    tap.stopPropagation();
    this.textclick.emit();
  }
  pitchHandle() {
    if (!this.notSend && this.showFringer) this.pitchclick.emit();
  }
}
