import { Component, input } from '@angular/core';

/** For the support: how long each look for new bids waited. Three quick taps on a corner of the picture show it. */
export class PollTiming {
  showDebug = false;
  /** Newest first. `q`: the wait until the request went out; empty when the call joined one that was under way. */
  eggs: { r: string; q: string; i: number }[] = [];
  private readonly eggConfig = { n: 0, t: 0 };

  openEggs(nowMS = Date.now()) {
    const taps = this.eggConfig;
    if (!taps.n || nowMS - taps.t <= 500) taps.n++;
    taps.t = nowMS;
    if (taps.n < 3) return;
    Object.assign(taps, { n: 0, t: 0 });
    this.showDebug = true;
  }
  closeEggs() {
    this.showDebug = false;
    this.eggs = [];
    Object.assign(this.eggConfig, { n: 0, t: 0 });
  }
  /** A look for new bids begins; to be told when its own request goes out. */
  called(): () => void {
    if (!this.showDebug) return () => undefined;
    const egg = { r: '间隔', q: '', i: Date.now() };
    this.eggs = [egg, ...(this.eggs.length >= 10 ? this.eggs.slice(0, 5) : this.eggs)];
    return () => (egg.q = `${Date.now() - egg.i}ms`);
  }
}

@Component({
  selector: 'poll-timing',
  template: `
    <button type="button" class="corner" tabindex="-1" aria-hidden="true" (click)="timing().openEggs()"></button>
    @if (timing().showDebug) {
      <div class="list-of-waits num">
        <button type="button" (click)="timing().closeEggs()">关闭</button>
        @for (egg of timing().eggs; track egg) {
          <p>{{ egg.r }}--{{ egg.q }}</p>
        }
      </div>
    }
  `,
  styles: `
    :host > * {
      position: absolute;
      top: 0;
      left: 0;
    }
    .corner {
      width: 60px;
      height: 60px;
    }
    .list-of-waits {
      padding: 0 var(--s3) var(--s2);
      background: rgb(10 16 50 / 0.85);
      color: #fff;
      font-size: var(--t-xs);
    }
    .list-of-waits > button {
      min-height: var(--tap);
    }
    p {
      margin: 0;
    }
  `,
})
export class PollTimingComponent {
  readonly timing = input.required<PollTiming>();
}
