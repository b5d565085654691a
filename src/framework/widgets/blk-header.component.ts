import { Component, input } from '@angular/core';
import { Icon } from '../../theme/icon';
import { BLKComponent } from '../blk-component';
import { pageHelp } from '../page-help';

/**
 * A page's title with the ways back: one page, or all of them. What the host puts between the tags stands at the right:
 *
 *     <blk-header title="发帖"><button type="button" class="link" (click)="toRules()">规则</button></blk-header>
 */
@Component({
  selector: 'blk-header',
  imports: [Icon],
  template: `<header class="bar">
    <div>
      <button type="button" aria-label="返回" (click)="goBack()"><x-icon name="back" /></button>
      <button type="button" aria-label="关闭" (click)="closeAll()"><x-icon name="close" /></button>
    </div>
    <h1>{{ title() }}</h1>
    <div><ng-content /></div>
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
