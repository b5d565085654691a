import { Component, input } from '@angular/core';
import { Icon } from '../../theme/icon';
import { pageHelp } from '../page-help';

/** A page's title with the way back; the host's own buttons stand at the right. */
@Component({
  selector: 'page-bar',
  imports: [Icon],
  template: `<header class="bar">
    <div>
      <button type="button" aria-label="返回" (click)="back()()"><x-icon name="back" /></button>
    </div>
    <h1>{{ title() }}</h1>
    <div><ng-content /></div>
  </header>`,
  styles: ':host { display: contents }',
})
export class PageBarComponent {
  readonly title = input('');
  /** For a page that can't be left without a word. */
  readonly back = input<() => unknown>(() => pageHelp.pop());
}
