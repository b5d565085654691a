/*
 * Shows the state of the shared MoneyPayment: an empty pay_loading_text takes the cover away, and
 * the button stands there only while wayOut has words. Tapping it drops the noted order and ends
 * the wait.
 */
import { Component } from '@angular/core';
import { MoneyPayment } from './money-payment';

/** Covers the page while a payment runs, and says what it waits for. */
@Component({
  selector: 'payment-wait',
  template: `
    @if (payment.pay_loading_text; as text) {
      <div class="over"></div>
      <div class="waiting plaque city">
        <img src="assets/imgs/turn_round.png" alt="" />
        <span role="status">{{ text }}</span>
        @if (payment.wayOut; as words) {
          <button type="button" class="btn small" (click)="payment.letGo()">{{ words }}</button>
        }
      </div>
    }
  `,
  styleUrl: './payment-wait.component.css',
})
export class PaymentWaitComponent {
  readonly payment = MoneyPayment.inst;
}
