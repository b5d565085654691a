import { Component, ElementRef, inject, signal } from '@angular/core';

/** Of the window. */
interface Point {
  x: number;
  y: number;
}
interface Gain {
  text: string;
  isVip: boolean;
  left: number;
  top: number;
  /** How far it has to go. */
  way: string;
}
const flightMS = 2000;

/** Amounts that fly from where the player tapped towards the top of the screen, or to where they are added. */
@Component({
  selector: 'flying-gains',
  template: `@for (gain of gains(); track gain) {
    <b
      class="gain num"
      aria-hidden="true"
      [class.vip]="gain.isVip"
      [style.left.px]="gain.left"
      [style.top.px]="gain.top"
      [style.--way]="gain.way"
      >{{ gain.text }}</b
    >
  }`,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      z-index: 2;
      pointer-events: none;
    }
    .gain {
      position: absolute;
      animation: gain 3s ease-in both;
    }
    @keyframes gain {
      to {
        translate: var(--way);
        opacity: 0;
      }
    }
  `,
})
export class FlyingGains {
  protected readonly gains = signal<Gain[]>([]);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  fly(text: string, { x, y }: Point, isVip = false, to: Point = { x: innerWidth / 2, y: 0 }) {
    const box = this.host.getBoundingClientRect();
    const way = `${to.x - x}px ${to.y - y}px`;
    const gain = { text, isVip, left: x - box.left, top: y - box.top, way };
    this.gains.update(gains => [...gains, gain]);
    setTimeout(() => this.gains.update(gains => gains.filter(it => it !== gain)), flightMS);
  }
}
