import { Component, input, viewChild } from '@angular/core';
import type { PagedList } from '../paged-list';
import { CustomScrollComponent } from './custom-scroll.component';
import { PagedEndComponent } from './paged-end.component';

/** Scrolls the rows of a PagedList, fetches the next page near the end, and says under them how matters stand. */
@Component({
  selector: 'paged-scroll',
  imports: [CustomScrollComponent, PagedEndComponent],
  template: `
    <custom-scroll [nomore]="list().noMore" (scrollTobottom)="list().more($event)">
      <ng-content />
      <paged-end [list]="list()" [end]="end()" />
    </custom-scroll>
  `,
  styles: `
    :host {
      display: block;
      flex: 1;
      min-height: 0;
    }
  `,
})
export class PagedScrollComponent {
  readonly list = input.required<PagedList<unknown>>();
  /** Said when all rows are there. */
  readonly end = input('没有更多啦！');
  private readonly box = viewChild.required(CustomScrollComponent);

  /** For a list that starts anew. */
  toTop() {
    this.box().reload();
  }
}
