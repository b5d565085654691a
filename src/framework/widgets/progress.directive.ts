import { Directive, input } from '@angular/core';

type Amount = number | string | null | undefined;
const finite = (amount: Amount) => (Number.isFinite(Number(amount)) ? Number(amount) : 0);

/** For every <progress> with a bound value: what is no number counts as 0. The element itself would throw, and its list be gone. */
@Directive({ selector: 'progress[value]', host: { '[max]': 'max() || 1', '[value]': 'value()' } })
export class Progress {
  readonly value = input.required({ transform: finite });
  readonly max = input(1, { transform: finite });
}
