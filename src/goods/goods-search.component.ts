/*
 * Offers a search field and tells the host when to search. The event carries no text: the host
 * reads it from the two-way `searchKey`.
 */
import { Component, model, output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { isKeyCodeEnter } from '../core/util/document';
import { hideKeyboard } from '../framework/hide-keyboard';
import { Icon } from '../theme/icon';

/** Looks for goods by name. The icon also searches for nothing: then all goods come back. */
@Component({
  selector: 'goods-search',
  imports: [FormsModule, Icon],
  template: `<label class="field find">
    <input
      type="search"
      enterkeyhint="search"
      placeholder="请输入你要搜索的商品名称"
      aria-label="商品名称"
      [(ngModel)]="searchKey"
      (keydown)="dealSearchBarKeydown($event)"
    />
    <button type="button" aria-label="搜索" (click)="find()"><x-icon name="search" /></button>
  </label>`,
  styles: ':host { display: block }',
})
export class GoodsSearchComponent {
  readonly searchKey = model('');
  readonly search = output();

  dealSearchBarKeydown(event: KeyboardEvent) {
    // Enter in an empty field does nothing; only the button may search for an empty text.
    if (isKeyCodeEnter(event) && this.searchKey()) this.find();
  }
  find() {
    // The button takes no part in the keyboard, which would otherwise stay over the results.
    hideKeyboard();
    this.search.emit();
  }
}
