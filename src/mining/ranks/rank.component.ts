import { Component, viewChildren } from '@angular/core';
import { SlidesComponent } from '../../framework/widgets/slides.component';
import { Icon } from '../../theme/icon';
import { type Board, boards } from './boards';
import { RankBoardComponent } from './rank-board.component';

/** The leaderboards, to swipe through. */
@Component({
  selector: 'rank',
  imports: [Icon, RankBoardComponent, SlidesComponent],
  template: `
    <section class="card">
      <h2 class="head">英雄榜</h2>
      <nav class="tabs even signs">
        @for (board of boards; track board) {
          <button
            type="button"
            [class.on]="$index === index"
            [attr.aria-current]="$index === index || null"
            (click)="slideChanged($index)"
          >
            <x-icon [name]="board.icon" />{{ board.tab }}
          </button>
        }
      </nav>
      <x-slides [index]="index" (indexChange)="slideChanged($event)">
        @for (board of boards; track board) {
          <div>
            @if (opened.has(board)) {
              <rank-board [board]="board" [hidden]="$index !== index" />
            }
          </div>
        }
      </x-slides>
    </section>
  `,
  styles: `
    .card {
      padding: var(--s3) 0 0;
    }
    .head {
      padding: 0 var(--s4);
    }
    .tabs {
      margin: 0 var(--s2);
    }
    x-slides > div {
      min-width: 0;
      padding: 0 var(--s2);
    }
  `,
})
export class RankComponent {
  readonly boards = boards;
  index = 0;
  /** A board is made when it is first chosen; the others take neither time nor calls. */
  readonly opened = new Set<Board>([boards[0]]);
  private readonly made = viewChildren(RankBoardComponent);

  slideChanged(index: number) {
    this.index = index;
    this.opened.add(boards[index]);
  }
  /** Holdings change from visit to visit. */
  refresh() {
    this.made()[0]?.init();
  }
}
