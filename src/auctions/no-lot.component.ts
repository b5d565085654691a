import { Component } from '@angular/core';
import { pageHelp } from '../framework/page-help';

/** Stands where a page about a lot was opened without one, as a link of the server does. */
@Component({
  selector: 'no-lot',
  template: `
    <p>先在拍卖列表里选一件拍品。</p>
    <button type="button" class="btn yes full" (click)="toList()">打开拍卖列表</button>
  `,
  host: { class: 'card' },
  styles: `
    :host {
      display: block;
    }
    .btn {
      margin-top: var(--s3);
    }
  `,
})
export class NoLotComponent {
  toList() {
    void pageHelp.push('AuctionListPage');
  }
}
