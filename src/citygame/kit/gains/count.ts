import { Component, ElementRef, effect, inject, input } from '@angular/core';
import { lessMotion } from '../../../core/device/less-motion';
import { textOf } from '../../../core/util/numbers';
import { outsideZone } from '../../../core/util/outside-zone';

const countMS = 900;

/** What is shown on the way from one amount to a higher one, with no more decimals than the two have. */
export function between(from: number, to: number, share: number): number {
  const decimals = Math.max(...[from, to].map(amount => String(amount).split('.')[1]?.length ?? 0));
  return Number((from + (to - from) * (1 - (1 - share) ** 3)).toFixed(Math.min(decimals, 4)));
}

/** An amount of the player's that counts up when something comes in. What is spent is gone at once. */
@Component({ selector: 'cg-count', host: { class: 'num' }, template: '' })
export class CgCount {
  readonly value = input<number>();
  private readonly el = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private shown?: number;

  constructor() {
    effect(stopped => {
      const to = this.value();
      const from = this.shown;
      if (to == null || from == null || lessMotion() || !(to > from)) return this.show(to);
      let frame = 0;
      stopped(() => cancelAnimationFrame(frame));
      outsideZone(() => {
        const begin = performance.now();
        const step = (now: number) => {
          const share = Math.min(1, Math.max(0, now - begin) / countMS);
          this.show(share < 1 ? between(from, to, share) : to);
          if (share < 1) frame = requestAnimationFrame(step);
        };
        step(begin);
      });
    });
  }
  private show(amount?: number) {
    this.shown = amount;
    this.el.textContent = textOf(amount);
  }
}
