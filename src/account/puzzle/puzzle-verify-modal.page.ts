import { Component } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { pageParams } from '../../framework/pages';
import { Icon } from '../../theme/icon';
import { PuzzleCaptchaComponent } from './puzzle-captcha.component';

/** The slider puzzle in a sheet of its own. */
@Component({
  selector: 'puzzle-verify-modal',
  imports: [Icon, PuzzleCaptchaComponent],
  template: `
    <div class="page">
      <header class="bar">
        <div>
          <button aria-label="返回" (click)="dismiss()"><x-icon name="back" /></button>
        </div>
        <h1>请进行拼图验证</h1>
      </header>
      <main><puzzle-captcha (success)="dealPuzzleVerifySuccess()" /></main>
    </div>
  `,
  styles: '.page { height: 100%; } main { display: grid; align-content: center; padding: 0; }',
})
export class PuzzleVerifyModalPage extends BLKComponent {
  override pageName = 'PuzzleVerifyModalPage';
  readonly params = pageParams<{ solved?: () => void } | undefined>();

  /** The whole picture stays for half a second. */
  dealPuzzleVerifySuccess() {
    this.params?.solved?.();
    this.setTimeout(() => this.dismiss(), 500);
  }
  dismiss() {
    this.nav?.close?.();
  }
}
