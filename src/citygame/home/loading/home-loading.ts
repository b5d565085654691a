import { ChangeDetectorRef, Component, NgZone, inject } from '@angular/core';
import { waitForMS } from '../../../core/util/promises';
import { BLKComponent } from '../../../framework/blk-component';
import { COMPLETE, LoadProgress } from './progress';

/** Nobody waits longer than this: what is missing by then stays missing. */
const LONGEST_MS = 30_000;

/** Lies over the home screen while a city is loaded. */
@Component({
  selector: 'home-loading',
  template: `
    @if (showloading) {
      <div class="cover" [class.leaving]="leaving" role="status" aria-label="加载中">
        <img src="assets/imgs/skyline.svg" alt="" />
        <h2>商途星火</h2>
        <div class="loadbar"><i [style.width.%]="showProgress"></i></div>
        <p class="num">{{ showProgress }}%</p>
        <p class="note">若加载时间过长请刷新重试...</p>
      </div>
    }
  `,
  styleUrl: './home-loading.css',
})
export class HomeLoading extends BLKComponent {
  showloading = true;
  showProgress = 0;
  leaving = false;
  private readonly progress = inject(LoadProgress);
  private readonly view = inject(ChangeDetectorRef);
  private readonly zone = inject(NgZone);

  /** Covers the screen until everything has arrived; always ends. */
  follow(): Promise<void> {
    this.showloading = true;
    this.leaving = false;
    const end = Date.now() + LONGEST_MS;
    return new Promise(resolve =>
      this.zone.runOutsideAngular(() => {
        const poll = setInterval(() => {
          this.show(this.progress.percent);
          if (this.showProgress < COMPLETE && Date.now() < end) return;
          clearInterval(poll);
          this.zone.run(resolve);
        }, 100);
      }),
    );
  }
  /** Lets the bar run full. */
  async fill(): Promise<void> {
    await waitForMS(500);
    this.show(this.showProgress + 1 + Math.floor(9 * Math.random()));
    await waitForMS(500);
    this.show(100);
    await waitForMS(500);
  }
  async leave(): Promise<void> {
    this.leaving = true;
    await waitForMS(300);
    this.showloading = false;
  }

  private show(progress: number) {
    this.showProgress = Math.min(100, Math.floor(progress));
    this.view.detectChanges();
  }
}
