/*
 * Shows the goods pledged for a loan in a popup, given the text that lists them. Opening parses
 * that text and matches it to resources under a loading sign, then fills the list and shows the
 * popup. Picking a good opens its description in a separate element beside the popup.
 */
import { Component, viewChild } from '@angular/core';
import { CommonLoading } from '../../../framework/common-loading';
import { type ResourceRow, cityGameMethod } from '../../data';
import { CgNameLink, CgPopup, CgWarehouseSolt } from '../../kit';

/** The goods that a company pledges for a loan. The host says between its tags what they are. */
@Component({
  selector: 'pledge-box',
  imports: [CgNameLink, CgPopup, CgWarehouseSolt],
  template: `
    <cg-popup title="资产抵押" (closeModal)="clearBox()">
      <div class="stack">
        <ng-content />
        <div class="goods">
          @for (good of costList; track good.resId) {
            <button type="button" (click)="showAndBuyItem(good)">
              <cg-warehouse-solt [info]="good" [normal]="true" [bubble]="true" />
              <span>{{ good.resName }}</span>
            </button>
          } @empty {
            <p class="note">没有抵押资源</p>
          }
        </div>
      </div>
    </cg-popup>
    <name-link needwrap withPrice />
  `,
  styles: `
    :host {
      --popup-height: auto;
    }
    .goods span {
      max-width: 100%;
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
  `,
})
export class PledgeBox {
  costList: ResourceRow[] = [];
  private readonly box = viewChild.required(CgPopup);
  private readonly card = viewChild.required(CgNameLink);

  /** `pledgeRes`: "id,num;id,num". */
  async open(pledgeRes = '') {
    // Wrapped in a function so that showLoading itself starts the work.
    const match = () => cityGameMethod.matchResUsual(cityGameMethod.parseResStr(pledgeRes));
    const goods = await CommonLoading.inst.showLoading('PledgeBoxLoading', match);
    // Without a result the popup stays shut and the former goods stay in place.
    if (!goods) return;
    // Set before opening, so the popup doesn't show the goods of an earlier call.
    this.costList = goods;
    this.box().open();
  }
  clearBox() {
    this.box().close();
  }
  showAndBuyItem({ resId }: ResourceRow) {
    // The id is enough here; the name-link element shows the description.
    this.card().openResDesc(resId);
  }
}
