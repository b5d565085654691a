/*
 * Pages through all games and shows each as a wide picture, which opens the game's details, above
 * an ordinary row. The component itself only builds the list; loading is left to the end marker in
 * the template, which gets the same list.
 */
import { Component, input } from '@angular/core';
import type { GameRecord } from '../../core/api/game';
import { pictureData } from '../../core/media/picture-data';
import { BLKComponent } from '../../framework/blk-component';
import { PagedList } from '../../framework/paged-list';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { down, gamePage } from '../list/catalogue';
import { GameRowComponent } from '../list/game-row.component';
import { turnToDetail } from '../list/turn-to-detail';

/** All games, each under its wide picture, for as long as the player scrolls. */
@Component({
  selector: 'img-game',
  imports: [GameRowComponent, PagedEndComponent],
  template: `
    @for (game of list.rows; track game.id) {
      <section class="list top">
        <button type="button" class="poster" [attr.aria-label]="game.name" (click)="turnToDetail(game.id)">
          <img class="cover" [src]="getPicSrc(game.backImg)" alt="" loading="lazy" />
        </button>
        <game-row [game]="game" />
      </section>
    }
    <paged-end auto [list]="list" [end]="list.rows.length ? '没有更多' : '暂无游戏'" />
  `,
  styleUrls: ['./blocks.css'],
  styles: `
    .list + .list {
      margin-top: var(--s4);
    }
  `,
})
export class ImgGameComponent extends BLKComponent {
  override pageName = 'ImgGameComponent';
  readonly pageSize = input(5);
  list!: PagedList<GameRecord>;
  readonly getPicSrc = pictureData.getPicture;
  readonly turnToDetail = turnToDetail;

  protected override onInit() {
    // The id comes last to settle ties. Without it, games of equal weight and date could change
    // places between two requests, and one might appear twice or be skipped.
    const order = [down('dayWeight'), down('createDate'), down('id')];
    // Needs the bound pageSize, so it can't be a field initialiser. The list's pageNum is what
    // gamePage takes as pageNo.
    this.list = new PagedList(this.pageSize(), ({ pageNum: pageNo, pageSize }) =>
      gamePage({ pageNo, pageSize, order }),
    );
  }
}
