import { Component, DoCheck, ElementRef, OnDestroy, OnInit, booleanAttribute, inject, input } from '@angular/core';
import type { PagedList } from '../paged-list';
import { StateComponent } from './state.component';

/**
 * Stands under the rows of a PagedList and says how matters stand: loading, failed, more to come, or all there.
 * In a block of a longer page, which no scrolling box of its own watches, `auto` asks for the next page, also for the
 * first one, when the end comes into view.
 */
@Component({
  selector: 'paged-end',
  imports: [StateComponent],
  host: { '[class.over]': 'list().renewing' },
  template: `
    @if (list().loading && list().rows.length) {
      <p class="note" role="status">加载中…</p>
    } @else if (list().loading) {
      <x-state [loading]="true" />
    } @else if (list().failure) {
      <x-state [failed]="list().failure" (retry)="list().more()" />
    } @else if (!list().noMore) {
      <button type="button" class="note" (click)="list().more()">加载更多</button>
    } @else if (list().rows.length) {
      <p class="note">{{ end() }}</p>
    } @else {
      <x-state [text]="end()" />
    }
    <i class="near"></i>
  `,
  styles: `
    :host {
      display: block;
      position: relative;
    }
    .near {
      position: absolute;
      inset: -300px 0 0;
      visibility: hidden;
      pointer-events: none;
    }
    .note {
      display: block;
      width: 100%;
      min-height: var(--tap);
      margin: 0;
      padding: var(--s3);
      text-align: center;
    }
    /* Old rows fill the screen: that others are on their way would stand below it. */
    :host(.over) {
      position: sticky;
      z-index: 1;
      bottom: 0;
    }
    :host(.over) .note {
      background: var(--surface);
      animation: fadeIn var(--fade) 0.3s backwards;
    }
  `,
})
export class PagedEndComponent implements OnInit, DoCheck, OnDestroy {
  readonly list = input.required<PagedList<unknown>>();
  /** Said when all rows are there. */
  readonly end = input('没有更多啦！');
  readonly auto = input(false, { transform: booleanAttribute });
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private watch?: IntersectionObserver;
  private seen?: unknown[];

  ngOnInit() {
    if (!this.auto()) return;
    this.watch = new IntersectionObserver(changes => {
      if (changes.at(-1)!.isIntersecting) void this.list().more();
    });
  }
  /** The watch only tells of changes: after whatever page leaves the end in view it is set anew, after a failure not. */
  ngDoCheck() {
    const { rows, loading, noMore, failure } = this.list();
    if (!this.watch || loading || noMore || failure || rows === this.seen) return;
    this.seen = rows;
    this.watch.disconnect();
    this.watch.observe(this.near);
  }
  ngOnDestroy() {
    this.watch?.disconnect();
  }
  private get near() {
    return this.host.querySelector('.near')!;
  }
}
