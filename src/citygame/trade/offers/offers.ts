/*
 * Joins the list of offers, the buy box and the notice into one element. A row that is tapped goes
 * to the box, and the box reports back through `bought` or `failed`; the answer is a notice of
 * success, or the fault and a list loaded anew. `changed` is passed on at once, whereas `bought`
 * waits for the notice's callback.
 */
import { Component, input, output, viewChild } from '@angular/core';
import { PagedEndComponent } from '../../../framework/widgets/paged-end.component';
import type { MarketRow, Purse } from '../../data';
import { CgPopupS, CgWarehouseItem, type MarketColumns, type SortRequest } from '../../kit';
import { BuyBox } from './buy-box';
import type { MarketList } from './market-list';
import { type Purchase, takeOff } from './purchase';

/** What the market offers, to sort, to choose the money, and to buy from. */
@Component({
  selector: 'market-offers',
  imports: [BuyBox, CgPopupS, CgWarehouseItem, PagedEndComponent],
  template: `
    <cg-warehouse-item
      [material]="columns"
      [list]="list().rows"
      [noMore]="list().noMore"
      (scrollBottom)="list().more($event)"
      (sort)="sortHandel($event)"
      (purchase)="box().open($event)"
      (notBuy)="notBuy()"
      (showDesc)="showDesc.emit($event)"
    >
      <paged-end [list]="list()" />
    </cg-warehouse-item>
    <buy-box
      [companyId]="companyId()"
      [funds]="funds()"
      [first]="first()"
      (changed)="changed.emit()"
      (bought)="thank($event)"
      (failed)="regret()"
    />
    <cg-popup-s />
  `,
  styles: `
    :host {
      display: block;
      flex: 1;
      min-height: 0;
    }
  `,
})
export class MarketOffers {
  readonly list = input.required<MarketList>();
  readonly companyId = input<number>();
  readonly funds = input<Purse>();
  /** The number that stands in the buy box at first. */
  readonly first = input(1);
  readonly changed = output();
  /** The player has read that he has bought. */
  readonly bought = output<Purchase>();
  readonly showDesc = output<MarketRow>();

  protected readonly columns: MarketColumns = { seller: true, amount: true, price: true, sort: true, purchase: true };
  protected readonly box = viewChild.required(BuyBox);
  private readonly rows = viewChild.required(CgWarehouseItem);
  private readonly notice = viewChild.required(CgPopupS);

  /** From the first page on. */
  reload() {
    this.rows().reload();
    return this.list().restart();
  }
  sortHandel(request: SortRequest) {
    this.rows().reload();
    // `sort` stores the order and the money in the list and restarts it by itself, so `reload`
    // would ask a second time.
    void this.list().sort(request);
  }
  notBuy() {
    this.notice().openNoticeMsg(
      this.companyId() ? '该订单仅能被特定销售公司采购' : '该商品只能通过相应公司进行采购，个人无法购买',
    );
  }
  /**
   * `takeOff` writes into the row itself, so what is left is right without a new request: 2 bought
   * of 5 leave 3, and 5 of 5 mark it as sold.
   */
  thank(purchase: Purchase) {
    takeOff(purchase);
    const btns = [{ str: '确定', flag: 1 }];
    const callBack = () => this.bought.emit(purchase);
    this.notice().open({ title: '温馨提示', msg: '购买商品成功', btns, callBack, close: true });
  }
  /**
   * `failed` carries no value, so the reason is read from the box's own deed.
   */
  regret() {
    const { buying } = this.box();
    this.notice().tellFault(buying, '购买商品失败：', '购买失败');
    void this.reload();
  }
}
