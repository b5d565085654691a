/*
 * Renders one game as a button that leads to its details, with a medal or a number for its place.
 * It loads nothing: game and place come from the parent, and without a game it stays empty.
 */
import { Component, input } from '@angular/core';
import { pictureData } from '../../core/media/picture-data';
import { BLKComponent } from '../../framework/blk-component';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { dailyQxt } from '../list/catalogue';
import { turnToDetail } from '../list/turn-to-detail';

/** One game with its place in a ranking. */
@Component({
  selector: 'top-game-card',
  imports: [CalculateQxtPipe],
  template: `
    @if (gameInfo(); as game) {
      <button type="button" class="card open" (click)="pushGameDetailPage(game.id)">
        @if (medals[index() ?? -1]; as medal) {
          <img class="medal" [src]="'assets/imgs/welcome/' + medal + '.png'" [alt]="'第' + (index()! + 1) + '名'" />
        } @else if (index() != null) {
          <b class="place">No.{{ index()! + 1 }}</b>
        }
        <img class="art" [src]="getPicSrc(game.icon)" alt="" />
        <span>
          <b>{{ game.name }}</b>
          <span class="pays"
            >{{ NAMES.QXT }} <b class="num">{{ dailyQxt(game) | calculateQxt }}</b></span
          >
          <span class="note">{{ game.text }}</span>
        </span>
      </button>
    }
  `,
  styleUrls: ['./blocks.css'],
  styles: `
    .card {
      width: 100%;
      padding: var(--s3) var(--s4) var(--s3) var(--s3);
    }
    .place {
      flex: none;
      width: calc(44px * var(--zoom));
      text-align: center;
      color: var(--text-2);
    }
  `,
})
export class TopGameCardComponent extends BLKComponent {
  override pageName = 'TopGameCardComponent';
  /**
   * Asks just for the fields used here, so a full record fits as well as a shorter object with id,
   * name and icon.
   */
  readonly gameInfo = input<{
    id: number;
    name: string;
    icon: string;
    qxtWei?: number;
    text?: string;
    is_store?: boolean;
  }>();
  /** Its place, from 0. */
  readonly index = input<number>();
  /**
   * Looked up by place: 0 to 2 find a picture, 3 finds none and shows "No.4". Without a place the
   * lookup at -1 fails too, and the template then shows neither.
   */
  readonly medals = ['first', 'second', 'three'];
  readonly getPicSrc = pictureData.getPicture;
  /**
   * Templates reach only members of their class, hence these fields for imported functions.
   */
  readonly dailyQxt = dailyQxt;
  readonly pushGameDetailPage = turnToDetail;
}
