import { Component, input } from '@angular/core';

/** A picture of the icon sprite (assets/icons.svg, icons-later.svg) by its name; grows with the text beside it. */
@Component({
  selector: 'x-icon',
  template: `<svg class="i" aria-hidden="true"><use [attr.href]="'#' + name()" /></svg>`,
  styles: ':host { display: contents }',
})
export class Icon {
  readonly name = input.required<string>();
}
