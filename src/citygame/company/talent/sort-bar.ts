/*
 * Lets the player choose the key and the direction of a list's order. The component sorts nothing
 * itself: it writes the order back through its model, and the owner of the list loads the rows
 * anew.
 */
import { Component, computed, input, model } from '@angular/core';
import { Icon } from '../../../theme/icon';
import { CgChoices } from '../../kit';

/** What a list is sorted by, and which way round. */
export interface SortOrder<Key extends string> {
  key: Key;
  sort: 'ASC' | 'DESC';
}

/** The line over a sorted list; each tap on its arrows turns the list round. */
@Component({
  selector: 'sort-bar',
  imports: [CgChoices, Icon],
  template: `
    <button type="button" class="line" [attr.aria-expanded]="openSearchBox" (click)="openSearchBox = true">
      {{ current() }}<x-icon name="down" [class.up]="openSearchBox" />
    </button>
    <button
      type="button"
      class="line turn"
      [class.up]="order().sort === 'ASC'"
      [attr.aria-label]="order().sort === 'ASC' ? '升序' : '降序'"
      (click)="changeOrder()"
    >
      <x-icon name="sort" />
    </button>
    @if (openSearchBox) {
      <cg-choices
        [choices]="keys()"
        [current]="current()"
        (choose)="changeSearch($event.key)"
        (shut)="openSearchBox = false"
      />
    }
  `,
  styleUrl: './sort-bar.css',
})
export class SortBar<Key extends string> {
  readonly keys = input.required<{ key: Key; label: string }[]>();
  readonly order = model.required<SortOrder<Key>>();
  /**
   * Empty when the order's key is not among the choices.
   */
  readonly current = computed(() => this.keys().find(({ key }) => key === this.order().key)?.label ?? '');
  openSearchBox = false;

  changeSearch(key: Key) {
    this.openSearchBox = false;
    // A new object each time: a signal compares by identity, so changing the old one in place
    // would tell nobody. Choosing the same key again therefore also counts as a change.
    this.order.update(order => ({ ...order, key }));
  }
  changeOrder() {
    this.openSearchBox = false;
    this.order.update(order => ({ ...order, sort: order.sort === 'ASC' ? 'DESC' : 'ASC' }));
  }
}
