import { Component, ElementRef, input, output, viewChild } from '@angular/core';
import { lessMotion } from '../../../core/device/less-motion';
import { BLKComponent } from '../../../framework/blk-component';
import type { WheelPrize } from '../prizes';
import { braking, perMS, restOn, spinTo, within } from './motion';
import { type WheelLooks, paintWheel } from './paint';

const defaults = {
  size: 1000,
  fontSize: 36,
  fontColor: '#000',
  blockColorOne: '#ffb820',
  blockColorTwo: '#ffcb3f',
  fontPosition: 0.8,
  imgPosition: 0.7,
  pointer: './assets/imgs/luckyTurntable/button.png',
  /** Degrees a frame, fast and while waiting. */
  degSpeed: 8,
  speedSlow: 0.1,
  /** Whole turns before it brakes, and the seconds that it brakes. */
  elapseTime: 3,
  endTransition: 4,
} satisfies WheelLooks & Record<string, unknown>;
export type WheelConfig = Partial<typeof defaults>;

/** After the wheel has stopped it stands for a moment before anybody speaks. */
const pauseMS = 500;
const forcedMS = 150;

/**
 * A prize wheel. The owner knows the prize: it lets the wheel turn while it waits (`toLowSpeed`), then stop on `awardId`
 * (`playLuckyDraw`), or gives up (`stopForce`). The compositor moves it, so that it turns smoothly and equally fast on
 * every display whatever the page is doing, and a timer ends it, as a hidden page gets no frames.
 */
@Component({
  selector: 'luckydraw-turntable',
  template: `
    <img class="lamps" src="assets/imgs/luckyTurntable/lamps-1.webp" alt="" />
    <img class="lamps" src="assets/imgs/luckyTurntable/lamps-2.webp" alt="" />
    <canvas #disc class="disc" role="img" aria-label="奖品转盘" [width]="settings.size" [height]="settings.size">
      抱歉！当前版本不支持。
    </canvas>
    <img class="pointer" [src]="settings.pointer" alt="" />
  `,
  styleUrl: './luckydraw-turntable.component.css',
  host: { '[class.turning]': 'isTurning' },
})
export class LuckyDrawTurntableComponent extends BLKComponent {
  override pageName = 'LuckyDrawTurntableComponent';
  readonly Data = input.required<readonly WheelPrize[]>();
  readonly awardId = input('');
  readonly config = input<WheelConfig>({});
  /** "end" when it has come to rest by itself, "force" when the owner stopped it. */
  readonly endluckdraw = output<'end' | 'force'>();

  settings = { ...defaults };
  isPlaying = false;
  isTurning = false;
  /** Where it rested last. */
  private endDeg = 0;
  private motion?: Animation;
  private readonly stopping: ReturnType<typeof setTimeout>[] = [];
  private readonly disc = viewChild.required<ElementRef<HTMLCanvasElement>>('disc');

  protected override onInit() {
    this.settings = { ...defaults, ...this.config() };
  }
  ngAfterViewInit() {
    this.init();
  }
  protected override onDestroy() {
    this.stopping.forEach(clearTimeout);
    this.motion?.cancel();
  }
  init() {
    const pen = this.disc().nativeElement.getContext('2d');
    if (pen) paintWheel(pen, this.Data(), this.settings);
  }

  toLowSpeed() {
    if (this.isPlaying || lessMotion()) return;
    const from = this.angle;
    const duration = 360 / perMS(this.settings.speedSlow);
    this.move([this.at(from), this.at(from + 360)], { duration, iterations: Infinity });
  }
  playLuckyDraw() {
    if (this.isPlaying) return;
    this.isPlaying = true;
    if (lessMotion()) return this.settle(this.rest, 0, 'end');
    const { elapseTime, degSpeed, endTransition } = this.settings;
    const spin = spinTo(this.rest, this.angle, elapseTime, perMS(degSpeed), endTransition * 1000);
    const duration = spin.fastMS + spin.brakeMS;
    const frames = [
      { ...this.at(spin.from), offset: 0 },
      { ...this.at(spin.brakeAt), offset: spin.fastMS / duration, easing: braking },
      { ...this.at(spin.end), offset: 1 },
    ];
    this.move(frames, { duration });
    this.settle(spin.end, duration, 'end');
  }
  stopForce() {
    this.isPlaying = true;
    const from = this.angle;
    const shorterWay = ((within(this.rest - from) + 180) % 360) - 180;
    const end = lessMotion() ? from : from + shorterWay;
    this.move([this.at(from), this.at(end)], { duration: forcedMS, easing: 'ease-out' });
    this.settle(end, forcedMS, 'force');
  }

  /** An unknown prize counts as the first sector's. */
  private get rest() {
    const prizes = this.Data();
    const index = prizes.findIndex(({ id }) => id === this.awardId());
    return restOn(Math.max(index, 0), prizes.length);
  }
  /** As it is on show now. */
  private get angle() {
    const { transform } = getComputedStyle(this.disc().nativeElement);
    if (!transform.startsWith('matrix')) return this.endDeg;
    const { a, b } = new DOMMatrix(transform);
    return within((Math.atan2(b, a) * 180) / Math.PI);
  }
  private readonly at = (angle: number) => ({ transform: `rotate(${angle}deg)` });
  private move(frames: Keyframe[], options: KeyframeAnimationOptions) {
    const { nativeElement: disc } = this.disc();
    const motion = disc.animate?.(frames, { fill: 'forwards', ...options }) as Animation | undefined;
    // goes on from the frame on show, without standing still for the next one
    if (motion) motion.startTime = document.timeline.currentTime;
    this.motion?.cancel();
    this.motion = motion;
    this.isTurning = true;
  }
  private settle(end: number, afterMS: number, how: 'end' | 'force') {
    this.stopping.forEach(clearTimeout);
    const stopped = () => {
      this.isTurning = false;
      this.endDeg = within(end);
      this.disc().nativeElement.style.transform = this.at(this.endDeg).transform;
      this.motion?.cancel();
    };
    const settled = () => {
      this.isPlaying = false;
      this.endluckdraw.emit(how);
    };
    this.stopping.splice(
      0,
      2,
      setTimeout(stopped, afterMS),
      setTimeout(settled, afterMS + (how === 'end' ? pauseMS : 0)),
    );
  }
}
