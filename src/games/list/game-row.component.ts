/*
 * Renders one game from its record, with the collecting button beside the opening one and not
 * inside it, so that a tap on one doesn't set off the other. The label names come from a shared
 * dictionary that may not be there yet: the row shows without them, and asks for the dictionary
 * when it starts and again when the user changes.
 */
import { Component, booleanAttribute, input } from '@angular/core';
import type { GameRecord } from '../../core/api/game';
import { UserData } from '../../core/data/user-data';
import { pictureData } from '../../core/media/picture-data';
import { BLKComponent } from '../../framework/blk-component';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { CollectButtonComponent } from './collect-button.component';
import { dailyQxt, labelNames, wantLabels } from './catalogue';
import { turnToDetail } from './turn-to-detail';

/** A game in a list: a tap opens it, its own button collects it. */
@Component({
  selector: 'game-row',
  imports: [CalculateQxtPipe, CollectButtonComponent],
  host: { class: 'row game' },
  template: `
    <button type="button" class="open" [disabled]="!isRespondClick()" (click)="turnToDetail(game().id)">
      <img class="art" [src]="getPicSrc(game().icon)" alt="" loading="lazy" />
      <span>
        <b>{{ game().name }}</b>
        @if (pays()) {
          <span class="pays"
            >{{ NAMES.QXT }} <b class="num">{{ dailyQxt(game()) | calculateQxt }}</b></span
          >
        }
        <span class="kinds">
          @for (label of labelNames(game()); track $index) {
            <span>{{ label }}</span>
          }
        </span>
      </span>
    </button>
    <collect-button [game]="game()" [asks]="asks()" />
  `,
  styles: `
    .open:disabled {
      color: inherit;
      cursor: default;
    }
  `,
})
export class GameRowComponent extends BLKComponent {
  readonly game = input.required<GameRecord>();
  /**
   * False disables just the opening button; collecting still works.
   */
  readonly isRespondClick = input(true);
  /** Whether "+收藏" asks first. */
  readonly asks = input(true, { transform: booleanAttribute });
  readonly pays = input(true);
  /**
   * A template reaches only members of its class, so the imported functions are passed on as
   * fields.
   */
  readonly turnToDetail = turnToDetail;
  /**
   * The template calls it with the row as `this`, so `getPicture` has to manage without its own
   * object.
   */
  readonly getPicSrc = pictureData.getPicture;
  readonly dailyQxt = dailyQxt;
  readonly labelNames = labelNames;

  protected override onInit() {
    wantLabels();
    this.listenTo(UserData.inst.onUserChanged, wantLabels); // whoever signs in on a page above finds all data forgotten
  }
}
