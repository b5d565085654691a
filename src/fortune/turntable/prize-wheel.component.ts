import { Component, DestroyRef, ElementRef, afterNextRender, inject, input, output, viewChild } from '@angular/core';
import type { LuckyTurntableAward } from '../../core/api/activity';
import { lessMotion } from '../../core/device/less-motion';
import { imageUrl } from '../../core/media/picture-data';
import { waitForMS } from '../../core/util/promises';
import { tipFrames, turnMS, turnTo, wheelFrames } from './motion';

/** A whole turn of a wheel that nobody spins. */
const idleMS = 90_000;

/**
 * The prizes on their wheel, and the button in its middle. The browser moves it by the clock, whatever the screen's
 * frame rate; a page that nobody sees has no frames, so a timer ends each turn.
 */
@Component({
  selector: 'prize-wheel',
  templateUrl: './prize-wheel.component.html',
  styleUrl: './prize-wheel.component.css',
})
export class PrizeWheelComponent {
  readonly awards = input.required<LuckyTurntableAward[]>();
  /** From the tap to the end of the turn: the lamps race. */
  readonly busy = input(false);
  readonly start = output();
  protected readonly imageUrl = imageUrl;

  private readonly disc = viewChild.required<ElementRef<HTMLElement>>('disc');
  private readonly button = viewChild.required<ElementRef<HTMLElement>>('button');
  private motion?: Animation;

  constructor() {
    afterNextRender(() => this.idle());
    // one that runs for ever would hold the wheel in memory
    inject(DestroyRef).onDestroy(() => this.motion?.cancel());
  }

  /** Turns slowly, from where it stands. */
  idle() {
    if (lessMotion()) return;
    this.move(from => [from, from + 360], { duration: idleMS, iterations: Infinity });
  }
  /** Rocked by a hand that gathers momentum, until the answer is there. */
  hold() {
    const iterations = lessMotion() ? 1 : Infinity;
    this.move(from => [from, from - 14], { duration: 450, easing: 'ease-in-out', direction: 'alternate', iterations });
  }
  /** Ends when the prize lies under the tip. */
  async turnTo(index: number): Promise<void> {
    const turn = turnTo(index, this.awards().length, this.angle);
    if (lessMotion()) {
      this.move(() => [turn.to, turn.to], { duration: 1 });
      return waitForMS(500);
    }
    this.play(wheelFrames(turn), { duration: turnMS });
    this.button().nativeElement.animate(tipFrames(turn), turnMS);
    await waitForMS(turnMS + 200); // and a moment to see it
  }

  private get angle() {
    return (parseFloat(getComputedStyle(this.disc().nativeElement).rotate) || 0) % 360;
  }
  private move(way: (from: number) => number[], options: KeyframeAnimationOptions) {
    this.play({ rotate: way(this.angle).map(angle => `${angle}deg`) }, options);
  }
  private play(frames: Keyframe[] | PropertyIndexedKeyframes, options: KeyframeAnimationOptions) {
    const before = this.motion;
    this.motion = this.disc().nativeElement.animate(frames, { fill: 'forwards', ...options });
    before?.cancel();
  }
}
