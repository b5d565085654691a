import { Component, input } from '@angular/core';
import { Icon } from '../../theme/icon';
import { BLKComponent } from '../blk-component';

/** A card that shows its head (`class="fold-card-title"`) and folds its body (`class="fold-card-main"`) away. */
@Component({
  selector: 'fold-card',
  imports: [Icon],
  template: `
    <div (click)="switch()"><ng-content select=".fold-card-title" /></div>
    <div [hidden]="folded"><ng-content select=".fold-card-main" /></div>
    @if (showBtn()) {
      <button
        type="button"
        [class.corner]="!isBottom()"
        [style.color]="iconColor()"
        [attr.aria-expanded]="!folded"
        [attr.aria-label]="folded ? '展开全部' : '折叠'"
        (click)="switch()"
      >
        @if (isBottom()) {
          {{ folded ? '展开全部' : '折叠' }}
        }
        <x-icon name="down" [class.up]="!folded" />
      </button>
    }
  `,
  styles: `
    :host {
      display: block;
      position: relative;
      padding: var(--s3) var(--s4);
      background: var(--surface);
      border-radius: var(--round);
      box-shadow: var(--shadow);
    }
    button {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: var(--s1);
      width: 100%;
      min-height: var(--tap);
    }
    .corner {
      position: absolute;
      inset: 0 0 auto auto;
      width: var(--tap);
      min-height: calc(1.5em + 2 * var(--s3));
    }
    .up {
      display: block;
      rotate: 180deg;
    }
  `,
})
export class FoldCardComponent extends BLKComponent {
  override pageName = 'FoldCardComponent';
  /** The toggle stands below the body, or else in the upper right corner. */
  readonly isBottom = input(true);
  readonly iconColor = input('black');
  /** Without the toggle the card stays as it is. */
  readonly showBtn = input(true);
  folded = true;

  switch() {
    if (this.showBtn()) this.folded = !this.folded;
  }
}
