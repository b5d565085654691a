/*
 * Draws a button for each sort option and emits the one clicked. It keeps no choice itself: the
 * parent has to hand the emitted option back through `sort`.
 */
import { Component, input, output } from '@angular/core';

/** What a list can be sorted by; always the largest first. */
@Component({
  selector: 'sort-row',
  template: `
    <nav class="words" aria-label="排序">
      @for (option of sorts(); track option.key) {
        <button
          type="button"
          [class.on]="option === sort()"
          [attr.aria-pressed]="option === sort()"
          (click)="changeSort.emit(option)"
        >
          {{ option.label }}
        </button>
      }
    </nav>
  `,
  styles: ':host { display: contents }',
})
export class SortRow<T extends { key: string; label: string }> {
  readonly sorts = input.required<readonly T[]>();
  /**
   * Compared by identity, so a copy with the same key marks no button.
   */
  readonly sort = input.required<T>();
  readonly changeSort = output<T>();
}
