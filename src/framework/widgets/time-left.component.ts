import {
  Component,
  ElementRef,
  NgZone,
  OnDestroy,
  afterNextRender,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { DeviceData } from '../../core/data/device-data';
import { PageRef } from '../pages';

/** "2天 3:5:9.4", rounded up to the next tenth: it reads 0 only when the time is over. "--" while the end isn't known. */
export function timeText(leftMS: number): string {
  if (Number.isNaN(leftMS)) return '--';
  const tenths = Math.max(Math.ceil(leftMS / 100), 0);
  const leftS = Math.floor(tenths / 10);
  const clock = [Math.floor(leftS / 3600) % 24, Math.floor(leftS / 60) % 60, leftS % 60].join(':');
  const days = Math.floor(leftS / 86_400);
  return `${days ? `${days}天 ` : ''}${clock}.${tenths % 10}`;
}

/** While the same moment stays past, it is told again this often: the server may not have decided yet. */
const againMS = 2000;

/** Counts down in tenths of a second, by the server's clock. The page around it isn't checked for each of them. */
@Component({
  selector: 'time-left',
  template: `
    <b #text class="num"></b>
    @if (spanMS()) {
      <progress #fuse class="fuse" max="1" aria-hidden="true"></progress>
    }
  `,
  styles: `
    .fuse {
      display: block;
      width: 100%;
      height: 10px;
      border-radius: 0;
      background: linear-gradient(var(--line) 0 0) 0 50% / 100% 2px no-repeat;
    }
    .fuse::-webkit-progress-bar {
      background: none;
    }
    .fuse::-webkit-progress-value {
      background:
        radial-gradient(circle closest-side, #fff 45%, var(--ember) 50% 92%, #0000) 100% 50% / 10px 10px no-repeat,
        linear-gradient(var(--ember) 0 0) 0 50% / calc(100% - 5px) 4px no-repeat;
    }
  `,
})
export class TimeLeftComponent implements OnDestroy {
  /** The moment that it runs to, in ms of the server's time. May depend on the time that it is now. */
  readonly until = input.required<(nowMS: number) => number>();
  /** Puts what is left into words. */
  readonly write = input(timeText);
  /** How long it lasts in all: shown as a fuse that burns down. */
  readonly spanMS = input(0);
  /** Such a moment has come: a price has fallen, or only the server knows how it ended. */
  readonly reached = output();

  private readonly text = viewChild.required<ElementRef<HTMLElement>>('text');
  private readonly fuse = viewChild<ElementRef<HTMLProgressElement>>('fuse');
  private readonly zone = inject(NgZone);
  private readonly page = inject(PageRef, { optional: true });
  private timer?: ReturnType<typeof setInterval>;
  private next?: number;
  private told?: number;
  private toldMS = 0;

  constructor() {
    afterNextRender(() => {
      this.tick();
      this.zone.runOutsideAngular(() => (this.timer = setInterval(() => this.tick(), 100)));
    });
  }
  ngOnDestroy() {
    clearInterval(this.timer);
  }

  private tick() {
    if (document.hidden || this.page?.covered) return;
    const now = DeviceData.inst.timeOfServerMS();
    const moment = this.until()(now);
    this.text().nativeElement.textContent = this.write()(moment - now);
    if (Number.isNaN(moment)) return;
    const fuse = this.fuse()?.nativeElement;
    if (fuse) fuse.value = Math.min(Math.max((moment - now) / this.spanMS(), 0), 1);

    const due = this.next ?? moment;
    this.next = moment;
    if (due > now || (due === this.told && now - this.toldMS < againMS)) return;
    this.told = due;
    this.toldMS = now;
    this.zone.run(() => this.reached.emit());
  }
}
