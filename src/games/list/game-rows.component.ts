import { Component, input } from '@angular/core';
import type { GameRecord } from '../../core/api/game';
import type { PagedList } from '../../framework/paged-list';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { GameRowComponent } from './game-row.component';

/** A card of games under a heading of its own, and how matters stand with the list. */
@Component({
  selector: 'game-rows',
  imports: [GameRowComponent, PagedEndComponent],
  template: `
    <section
      class="list"
      [class.ranked]="ranked()"
      [class.waits]="awaited() && list().loading && !list().rows.length"
      [style.--rows]="awaited()"
    >
      @if (labelText()) {
        <h2>{{ labelText() }}</h2>
      }
      @for (game of list().rows; track game.id) {
        <game-row [game]="game" [isRespondClick]="isRespondClick()" [asks]="asks()" />
      }
      @if (endless() || !list().rows.length || list().failure || (ends() && list().noMore)) {
        <paged-end [list]="list()" [end]="list().rows.length ? '没有更多' : '暂无游戏'" [auto]="endless()" />
      }
    </section>
  `,
  styles: `
    :host {
      display: block;
    }
    h2 {
      display: flex;
      align-items: center;
      min-height: var(--tap);
      margin: 0;
      padding: 0 var(--s4);
      font-size: var(--t-lg);
      font-weight: 600;
    }
    /* As high as it is going to be, so that nothing below it moves */
    .waits > paged-end {
      height: calc(var(--rows) * (76px * var(--zoom) + 1px));
      overflow: hidden;
    }
  `,
})
export class GameRowsComponent {
  readonly list = input.required<PagedList<GameRecord>>();
  readonly labelText = input<string | undefined>('');
  /** The next page comes when the end does. */
  readonly endless = input(false);
  /** Says so when there are no more games. */
  readonly ends = input(true);
  /** How many games are on their way. */
  readonly awaited = input(0);
  /** The places are numbered, the first three with medals. */
  readonly ranked = input(false);
  readonly isRespondClick = input(true);
  /** Whether "+收藏" asks first. */
  readonly asks = input(true);
}
