/*
 * Shows the trade notes as paragraphs in a card that can be folded and starts open.
 */
import { Component } from '@angular/core';
import { FoldComponent } from '../framework/widgets/fold.component';
import { tradeNotes } from './words';

/** The rules between buyer and seller, to fold away. */
@Component({
  selector: 'trade-notes',
  imports: [FoldComponent],
  template: `
    <section class="card">
      <x-fold heading="交易须知" [open]="true">
        <div class="small-print">
          @for (note of notes; track note) {
            <p>{{ note }}</p>
          }
        </div>
      </x-fold>
    </section>
  `,
})
export class TradeNotesComponent {
  /**
   * The template tracks each note by its own text, so no two notes may be identical.
   */
  protected readonly notes = tradeNotes;
}
