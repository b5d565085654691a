/*
 * Shows the text of a change with an arrow and a colour class for its direction; without a known
 * direction there is neither, which is why the host tests for false and not merely for a falsy
 * value.
 */
import { Component, input } from '@angular/core';
import { Icon } from '../../../theme/icon';
import type { Change } from './report';

/** How a figure has changed since the day before. */
@Component({
  selector: 'statement-trend',
  imports: [Icon],
  host: { '[class.good]': 'of().isRise', '[class.bad]': 'of().isRise === false' },
  template: `
    @if (of().isRise != null) {
      <x-icon [name]="of().isRise ? 'rise' : 'fall'" />
    }
    {{ of().text }}
  `,
  styles: `
    :host {
      white-space: nowrap;
    }
    x-icon ::ng-deep .i {
      display: inline-block;
      width: 1em;
      height: 1em;
      vertical-align: -0.12em;
    }
  `,
})
export class StatementTrend {
  readonly of = input.required<Change>();
}
