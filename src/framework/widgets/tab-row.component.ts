/*
 * Draws a button for each name and marks the one at `index`; a click writes its own position into
 * that two-way model, which tells the parent.
 */
import { Component, input, model } from '@angular/core';

/** The names of the slides above an `<x-slides>`; both share their `index`. */
@Component({
  selector: 'tab-row',
  template: `
    <nav class="tabs even">
      @for (tab of tabs(); track tab) {
        <button
          type="button"
          [class.on]="$index === index()"
          [attr.aria-current]="$index === index() || null"
          (click)="index.set($index)"
        >
          {{ tab }}
        </button>
      }
    </nav>
  `,
  styles: ':host { display: contents }',
})
export class TabRowComponent {
  /**
   * The names are also the keys of the list, so each should occur once.
   */
  readonly tabs = input.required<string[]>();
  readonly index = model.required<number>();
}
