import { Directive, ElementRef, booleanAttribute, effect, inject, input, model } from '@angular/core';
import { textOf } from '../../core/util/numbers';

/**
 * A number that the player types: `<input [(number)]="price" [decimals]="4" />`. Null while there is none. What is
 * corrected stands in the field at once. With `positive` that waits until he leaves the field, or nobody could type 0.5.
 *
 * It is no `type="number"`: browsers drop there what they can't read, and make 125 of a Chinese "12。5" (`readWideDigits`).
 */
@Directive({
  selector: 'input[number]',
  host: {
    autocomplete: 'off',
    '[attr.inputmode]': "decimals() === 0 ? 'numeric' : 'decimal'", // a numeric keyboard may have no point
    '(input)': 'typed()',
    '(change)': 'left()',
  },
})
export class NumberInput {
  readonly number = model.required<number | null>();
  /** More can't be typed. Were they rounded away, who types 1.25 for a whole number would get 1, and then 15. */
  readonly decimals = input<number>();
  /** What isn't above 0 is no number here. */
  readonly positive = input(false, { transform: booleanAttribute });
  /** What becomes of a typed number. */
  readonly correct = input((typed: number) => typed);
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private shown: number | null = null;

  constructor() {
    effect(() => this.show(this.number()));
  }
  typed() {
    this.cut();
    const text = this.field.value.trim();
    this.shown = /^-?(\d+\.?\d*|\.\d+)$/.test(text) ? Number(text) : null;
    this.take(this.shown === null || this.positive() ? this.shown : this.correct()(this.shown));
  }
  left() {
    if (this.positive() && !(this.shown! > 0)) this.take(null);
    // what doesn't count must not stand there either
    this.field.value = this.shown === null ? '' : this.field.value.replace(/\.$/, '');
  }
  private take(num: number | null) {
    this.show(num);
    this.number.set(num);
  }
  private cut() {
    const { value, selectionEnd } = this.field;
    const text = value.slice(0, value.indexOf('.') + 1 + (this.decimals() ?? Infinity));
    if (!value.includes('.') || text === value) return;
    this.field.value = text;
    this.field.setSelectionRange(selectionEnd, selectionEnd);
  }
  private show(num: number | null) {
    if (num !== this.shown) this.field.value = num === null ? '' : textOf(num);
    this.shown = num;
  }
}
