import { Component, input, model } from '@angular/core';
import { safeAdd } from '../../core/util/decimals';
import { NumberInput } from '../../framework/widgets/number-input.directive';
import { Icon } from '../../theme/icon';

/** How many: one less, a number to type, one more. */
@Component({
  selector: 'cg-stepper',
  imports: [Icon, NumberInput],
  host: { class: 'stepper' },
  template: `
    <button type="button" class="btn icon" aria-label="减少" (click)="subNum(0)"><x-icon name="minus" /></button>
    <label class="field">
      <input
        [(number)]="num"
        [decimals]="decimals()"
        [correct]="correct()"
        [attr.aria-label]="label()"
        [placeholder]="placeholder()"
      />
    </label>
    <button type="button" class="btn icon" aria-label="增加" (click)="subNum(1)"><x-icon name="plus" /></button>
  `,
})
export class CgStepper {
  readonly label = input.required<string>();
  readonly placeholder = input('');
  /** Null while the field is empty. */
  readonly num = model.required<number | null>();
  /** One less leads no further down. */
  readonly min = input(1);
  readonly max = input(Infinity);
  /** For what isn't counted in whole numbers, as wages. */
  readonly decimals = input(0);
  /** What becomes of a number that the player types. */
  readonly correct = input((typed: number) => typed);

  subNum(up: 0 | 1) {
    const num = this.num() ?? 0;
    const next = safeAdd(this.decimals() ? num : Math.round(num), up ? 1 : -1);
    this.num.set(Math.min(this.max(), Math.max(this.min(), next)));
  }
}
