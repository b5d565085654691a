import { Component, input } from '@angular/core';
import type { PagedList } from '../paged-list';
import { StateComponent } from './state.component';

/** Stands under the rows of a PagedList and says how matters stand: loading, failed, more to come, or all there. */
@Component({
  selector: 'paged-end',
  imports: [StateComponent],
  template: `
    @if (list().loading) {
      <p class="note" role="status">加载中…</p>
    } @else if (list().failure) {
      <x-state [failed]="list().failure" (retry)="list().more()" />
    } @else if (!list().noMore) {
      <button type="button" class="note" (click)="list().more()">加载更多</button>
    } @else if (list().rows.length) {
      <p class="note">{{ end() }}</p>
    } @else {
      <x-state [text]="end()" />
    }
  `,
  styles: `
    .note {
      display: block;
      width: 100%;
      min-height: var(--tap);
      margin: 0;
      padding: var(--s3);
      text-align: center;
    }
  `,
})
export class PagedEndComponent {
  readonly list = input.required<PagedList<unknown>>();
  /** Said when all rows are there. */
  readonly end = input('没有更多啦！');
}
