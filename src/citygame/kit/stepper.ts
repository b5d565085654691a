import { Component, input, model } from '@angular/core';
import { Icon } from '../../theme/icon';
import { CgNumberInput } from './number-input';

/** How many: one less, a number to type, one more. */
@Component({
  selector: 'cg-stepper',
  imports: [CgNumberInput, Icon],
  host: { class: 'stepper' },
  template: `
    <button type="button" class="btn icon" aria-label="减少" (click)="subNum(0)"><x-icon name="minus" /></button>
    <label class="field">
      <input [(cgNumber)]="num" [correct]="correct()" [attr.aria-label]="label()" [placeholder]="placeholder()" />
    </label>
    <button type="button" class="btn icon" aria-label="增加" (click)="subNum(1)"><x-icon name="plus" /></button>
  `,
})
export class CgStepper {
  readonly label = input.required<string>();
  readonly placeholder = input('');
  /** Null while the field is empty. */
  readonly num = model.required<number | null>();
  readonly max = input(Infinity);
  /** What becomes of a number that the player types. */
  readonly correct = input((typed: number) => typed);

  subNum(up: 0 | 1) {
    const num = Math.round(this.num() ?? 0);
    this.num.set(up ? Math.min(this.max(), num + 1) : Math.max(1, num - 1));
  }
}
