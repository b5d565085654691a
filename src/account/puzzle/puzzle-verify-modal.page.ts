import { Component } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { Icon } from '../../theme/icon';
import { PuzzleCaptchaComponent } from './puzzle-captcha.component';

/** The slider puzzle in a sheet of its own; closes with true once it is solved. */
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
  styles: '.page { height: 100%; }',
})
export class PuzzleVerifyModalPage extends BLKComponent {
  override pageName = 'PuzzleVerifyModalPage';
  completed = false;

  /** Closed in the half second in which the whole picture shows, it still counts as solved. */
  dealPuzzleVerifySuccess() {
    this.completed = true;
    this.setTimeout(() => this.dismiss(), 500);
  }
  dismiss() {
    this.nav?.close?.(this.completed);
  }
}
