import { Component, input, viewChild } from '@angular/core';
import type { PagedList } from '../paged-list';
import { CustomScrollComponent } from './custom-scroll.component';
import { StateComponent } from './state.component';

/** Scrolls the rows of a PagedList, fetches the next page near the end, and says under them how matters stand. */
@Component({
  selector: 'paged-scroll',
  imports: [CustomScrollComponent, StateComponent],
  template: `
    <custom-scroll [nomore]="list().noMore" (scrollTobottom)="more($event)">
      <ng-content />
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
    </custom-scroll>
  `,
  styles: `
    :host {
      display: block;
      flex: 1;
      min-height: 0;
    }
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
export class PagedScrollComponent {
  readonly list = input.required<PagedList<unknown>>();
  /** Said when all rows are there. */
  readonly end = input('没有更多啦！');
  private readonly box = viewChild.required(CustomScrollComponent);

  async more(box: CustomScrollComponent) {
    await this.list().more();
    if (this.list().failure) box.fail();
    else box.complete();
  }
  /** For a list that starts anew. */
  toTop() {
    this.box().reload();
  }
}
