import { Component, inject } from '@angular/core';
import { mood } from '../on-screen';
import { PageRef } from '../pages';
import { PageBarComponent } from './page-bar.component';
import { PageWrapComponent } from './page-wrap.component';
import { StateComponent } from './state.component';

/** Stands in for a page that a link opened without saying what to show there: see `pageParams`. */
@Component({
  selector: 'page-missing',
  imports: [PageBarComponent, PageWrapComponent, StateComponent],
  template: `<page-wrap [class]="mood">
    <page-bar title="温馨提示" />
    <main><x-state [text]="'没有找到' + missing + '，请返回后重新选择'" /></main>
  </page-wrap>`,
})
export class MissingPage {
  readonly pageName = 'MissingPage';
  protected readonly mood = mood();
  protected readonly missing = inject(PageRef).missing;
}
