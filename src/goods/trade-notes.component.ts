import { Component } from '@angular/core';
import { Icon } from '../theme/icon';
import { tradeNotes } from './words';

/** The rules between buyer and seller, to fold away. */
@Component({
  selector: 'trade-notes',
  imports: [Icon],
  template: `
    <section class="card">
      <button type="button" class="head" [attr.aria-expanded]="!ruleDown" (click)="ruleDownChange()">
        交易须知<x-icon name="down" />
      </button>
      @if (!ruleDown) {
        <div class="small-print">
          @for (note of notes; track note) {
            <p>{{ note }}</p>
          }
        </div>
      }
    </section>
  `,
})
export class TradeNotesComponent {
  protected readonly notes = tradeNotes;
  ruleDown = false;

  ruleDownChange() {
    this.ruleDown = !this.ruleDown;
  }
}
