import { Component, input, output } from '@angular/core';
import type { Failure } from '../../core/rpc/failure';

/** Among figures that are shown nevertheless: what couldn't be loaded, and another try. For a whole list there is `<x-state>`. */
@Component({
  selector: 'cg-retry',
  host: { class: 'line', role: 'alert', '[hidden]': '!failed()' },
  template: `
    <span class="note grow">{{ failed() }}</span>
    <button type="button" class="btn small" (click)="retry.emit()">重试</button>
  `,
  styles: `
    :host[hidden] {
      display: none;
    }
  `,
})
export class CgRetry {
  readonly failed = input<Failure | string>('');
  readonly retry = output();
}
