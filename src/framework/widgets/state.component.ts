import { Component, input, output } from '@angular/core';
import { Icon } from '../../theme/icon';

/** In place of content: nothing there, or (with `failed`) not loaded, and a way to try again. */
@Component({
  selector: 'x-state',
  imports: [Icon],
  host: { class: 'state', '[attr.role]': "failed() ? 'alert' : null" },
  template: `
    <x-icon [name]="failed() ? 'failed' : 'empty'" />
    <span>{{ failed() || text() }}</span>
    @if (failed()) {
      <button type="button" class="btn" (click)="retry.emit()">重试</button>
    }
  `,
})
export class StateComponent {
  readonly text = input('没有更多啦');
  /** Why there is nothing, in words for the user. */
  readonly failed = input('');
  readonly retry = output();
}
