import { Component, input, model } from '@angular/core';
import { Icon } from '../../theme/icon';

/** Words in a card that a tap on their heading shows: `<x-fold heading="返利规则"><p class="small-print">…</p></x-fold>` */
@Component({
  selector: 'x-fold',
  imports: [Icon],
  template: `
    <button type="button" class="head full" [attr.aria-expanded]="open()" (click)="open.set(!open())">
      {{ heading() }}<x-icon name="down" />
    </button>
    @if (open()) {
      <ng-content />
    }
  `,
  styles: ':host { display: contents }',
})
export class FoldComponent {
  readonly heading = input.required<string>();
  readonly open = model(false);
}
