import { Component, input, model } from '@angular/core';
import { Icon } from '../../theme/icon';

/** How many: one less, a number to type, one more. */
@Component({
  selector: 'cg-stepper',
  imports: [Icon],
  host: { class: 'stepper' },
  template: `
    <button type="button" class="btn icon" aria-label="减少" (click)="subNum(0)"><x-icon name="minus" /></button>
    <label class="field">
      <input
        #field
        type="number"
        inputmode="numeric"
        [attr.aria-label]="label()"
        [placeholder]="placeholder()"
        [value]="num() ?? ''"
        (input)="typed(field)"
      />
    </label>
    <button type="button" class="btn icon" aria-label="增加" (click)="subNum(1)"><x-icon name="plus" /></button>
  `,
})
export class CgStepper {
  readonly label = input.required<string>();
  readonly placeholder = input('');
  /** Null while nothing that counts is in the field. */
  readonly num = model.required<number | null>();
  readonly max = input(Infinity);
  /** What becomes of a number that the player types; he sees it at once. */
  readonly correct = input((typed: number) => typed);

  typed(field: HTMLInputElement) {
    const typed = field.value === '' ? null : Number(field.value);
    const num = typed === null ? null : this.correct()(typed);
    if (num !== typed) field.value = String(num);
    this.num.set(num);
  }
  subNum(up: 0 | 1) {
    const num = Math.round(this.num() ?? 0);
    this.num.set(up ? Math.min(this.max(), num + 1) : Math.max(1, num - 1));
  }
}
