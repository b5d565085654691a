import { Component, input } from '@angular/core';
import { viewData } from '../core/data/view-data';
import { BLKComponent } from '../framework/blk-component';

/** A dot on an entry that has something new, as the server or the host says; the host places it. */
@Component({
  selector: 'red-dot',
  template: `@if (visible) {
    <i class="red-dot" role="status" aria-label="有新内容"></i>
  }`,
  styles: `
    .red-dot {
      display: block;
      width: 12px;
      height: 12px;
      border: 2px solid #fff;
      border-radius: 50%;
      background: var(--ember);
    }
  `,
})
export class RedDotComponent extends BLKComponent {
  override pageName = 'RedDotComponent';
  readonly groupName = input('');
  readonly name = input('');
  /** The host decided by itself that the dot shows. */
  readonly needStorage = input(false);

  get visible() {
    return this.needStorage() || viewData.redDotVisible(this.groupName(), this.name());
  }
}
