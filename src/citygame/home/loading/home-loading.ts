import { ChangeDetectorRef, Component, inject } from '@angular/core';
import { outsideZone } from '../../../core/util/outside-zone';
import { waitForMS } from '../../../core/util/promises';
import { BLKComponent } from '../../../framework/blk-component';
import { LoadProgress } from './progress';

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
  private poll?: ReturnType<typeof setInterval>;

  /** Covers the screen, and says how far the loading has come. */
  follow(): void {
    this.showloading = true;
    this.leaving = false;
    clearInterval(this.poll);
    this.poll = outsideZone(() => setInterval(() => this.show(this.progress.percent), 100));
  }
  /** Opens like a curtain. */
  async leave(): Promise<void> {
    clearInterval(this.poll);
    this.show(100);
    this.leaving = true;
    await waitForMS(300);
    this.showloading = false;
  }
  protected override onDestroy() {
    clearInterval(this.poll);
  }

  private show(progress: number) {
    this.showProgress = Math.min(100, Math.floor(progress));
    this.view.detectChanges();
  }
}
