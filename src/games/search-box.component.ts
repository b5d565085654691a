/*
 * Takes the name of a game and opens the search page with it, on Enter as well as on the button.
 */
import { Component, model } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { isKeyCodeEnter } from '../core/util/document';
import { pageHelp } from '../framework/page-help';
import { Icon } from '../theme/icon';

/** Looks for games by name. */
@Component({
  selector: 'game-search',
  imports: [FormsModule, Icon],
  template: `<label class="field find">
    <input
      [(ngModel)]="search_name"
      enterkeyhint="search"
      placeholder="输入游戏名称"
      aria-label="输入游戏名称"
      (keydown)="dealSearchBarKeydown($event)"
    />
    <button type="button" aria-label="搜索" (click)="search()"><x-icon name="search" /></button>
  </label>`,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class GameSearchComponent {
  /**
   * As a model it can be bound both ways: a parent can fill in the text and hears of changes.
   */
  readonly search_name = model('');

  search() {
    // The text goes along as typed, blanks included, and an empty one opens the page too.
    void pageHelp.push('SearchGamePage', { search_name: this.search_name() });
  }
  dealSearchBarKeydown(event: KeyboardEvent) {
    if (isKeyCodeEnter(event)) this.search();
  }
}
