import { Component, input } from '@angular/core';

/** Covers the page while a payment runs, and says what it waits for. */
@Component({
  selector: 'payment-wait',
  template: `
    @if (text()) {
      <div class="over"></div>
      <div class="waiting plaque city" role="status"><img src="assets/imgs/turn_round.png" alt="" />{{ text() }}</div>
    }
  `,
  styleUrl: './payment-wait.component.css',
})
export class PaymentWaitComponent {
  readonly text = input.required<string>();
}
