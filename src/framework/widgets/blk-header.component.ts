import { Component, input } from '@angular/core';
import { Icon } from '../../theme/icon';
import { BLKComponent } from '../blk-component';
import { pageHelp } from '../page-help';

/** A page's title with the ways back: one page, or all of them. */
@Component({
  selector: 'blk-header',
  imports: [Icon],
  template: `<header class="bar">
    <div>
      <button type="button" aria-label="返回" (click)="goBack()"><x-icon name="back" /></button>
      <button type="button" aria-label="关闭" (click)="closeAll()"><x-icon name="close" /></button>
    </div>
    <h1>{{ title() }}</h1>
  </header>`,
  styles: ':host { display: contents }',
})
export class BlkHeaderComponent extends BLKComponent {
  override pageName = 'BlkHeaderComponent';
  readonly title = input('');

  goBack() {
    void pageHelp.pop();
  }
  closeAll() {
    void pageHelp.popToRoot();
  }
}
