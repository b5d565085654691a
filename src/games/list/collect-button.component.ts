/*
 * Shows whether a game is kept and toggles that on a tap. The state lives in the shared
 * collection, which the constructor sets loading, so buttons of the same game agree.
 */
import { Component, input } from '@angular/core';
import type { GameRecord } from '../../core/api/game';
import { collection } from '../collecting/collection';

/** Puts a game into the player's collection, or takes it out. */
@Component({
  selector: 'collect-button',
  template: `
    <button
      type="button"
      class="btn small"
      [class.kept]="kept"
      [style.visibility]="collection.isComing ? 'hidden' : null"
      [attr.aria-busy]="collection.isBusy(game().id)"
      (click)="tap()"
    >
      {{ kept ? '已收藏' : '+收藏' }}
    </button>
  `,
  styles: ':host { display: contents }',
})
export class CollectButtonComponent {
  readonly game = input.required<GameRecord>();
  /**
   * Handed on only when a game is stored; taking one out gets no such option.
   */
  readonly asks = input(true);
  protected readonly collection = collection;
  get kept() {
    return collection.has(this.game().id);
  }
  constructor() {
    collection.load();
  }
  tap() {
    const { id } = this.game();
    void (this.kept ? collection.remove(id) : collection.store(id, { asks: this.asks() }));
  }
}
