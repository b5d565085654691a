import { Component, input } from '@angular/core';
import type { GameRecord } from '../../core/api/game';
import { GameData } from '../../core/data/game-data';
import { UserData } from '../../core/data/user-data';

/** Puts a game into the player's collection, or takes it out. */
@Component({
  selector: 'collect-button',
  template: `
    <button type="button" class="btn small" [class.kept]="kept" (click)="tap()">{{ kept ? '已收藏' : '+收藏' }}</button>
  `,
  styles: ':host { display: contents }',
})
export class CollectButtonComponent {
  readonly game = input.required<GameRecord>();
  readonly asks = input(true);
  get kept() {
    return !!UserData.inst.myTotalGames.data?.gameIds.includes(this.game().id);
  }
  constructor() {
    void UserData.inst.myTotalGames.getData();
  }
  tap() {
    void (this.kept ? GameData.cancelGame(this.game().id) : GameData.storeGame(this.game().id));
  }
}
