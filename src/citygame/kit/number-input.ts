import { Directive, ElementRef, effect, inject, input, model } from '@angular/core';
import { textOf, toFixed } from '../../core/util/numbers';

/**
 * A number that the player types: `<input [(cgNumber)]="price" [decimals]="4" />`. Null while there is none. What is
 * corrected stands in the field at once; half a number ("0." on the way to 0.5) is left alone.
 */
@Directive({
  selector: 'input[cgNumber]',
  host: { type: 'number', '[attr.inputmode]': "decimals() ? 'decimal' : 'numeric'", '(input)': 'typed()' },
})
export class CgNumberInput {
  readonly cgNumber = model.required<number | null>();
  /** More are rounded away. */
  readonly decimals = input<number>();
  /** What becomes of a typed number. */
  readonly correct = input((typed: number) => typed);
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private shown: number | null = null;

  constructor() {
    effect(() => this.show(this.cgNumber()));
  }
  typed() {
    const { value } = this.field;
    this.shown = value === '' ? null : Number(value);
    const num = this.shown === null ? null : this.correct()(this.rounded(this.shown));
    this.show(num);
    this.cgNumber.set(num);
  }
  private rounded(num: number) {
    const decimals = this.decimals();
    return decimals === undefined ? num : toFixed(num, decimals);
  }
  private show(num: number | null) {
    if (num !== this.shown) this.field.value = num === null ? '' : textOf(num);
    this.shown = num;
  }
}
