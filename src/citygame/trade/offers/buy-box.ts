import { Component, input, output } from '@angular/core';
import { safeMul } from '../../../core/util/decimals';
import { BoxComponent } from '../../../framework/box/box.component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { type MarketRow, type Purse, SpecialResType, cityGameMethod } from '../../data';
import { CgStepper, CgWarehouseSolt } from '../../kit';
import { type Purchase, buy, isOffered, purchaseFault } from './purchase';

/** The box in which the player, or a company that he runs, buys from an offer. */
@Component({
  selector: 'buy-box',
  imports: [BoxComponent, CgStepper, CgWarehouseSolt],
  templateUrl: './buy-box.html',
})
export class BuyBox {
  /** The company that buys. */
  readonly companyId = input<number>();
  /** What the buyer has. */
  readonly funds = input<Purse>();
  /** The number that stands in the box at first. */
  readonly first = input(1);
  /** Money and goods have changed hands, or nobody knows whether they have. */
  readonly changed = output();
  readonly bought = output<Purchase>();
  /** `buying` says why nothing was bought. */
  readonly failed = output();

  /** What the box shows; none: it is closed. Who has confirmed sees what comes of it. */
  row?: MarketRow;
  shoppingNum: number | null = null;
  errText = '';
  /** What was refused, until the player opens an offer again. */
  private refused?: Purchase;
  readonly buying = new Deed({ inForm: true, payment: 'offer', what: '购买商品', pageTells: true });
  protected readonly endless = Infinity;
  /** A number of pieces begins with 1. */
  protected readonly atLeastOne = (typed: number) => (typed > 0 ? typed : 1);

  open(row: MarketRow) {
    const { refused } = this;
    this.refused = undefined;
    this.row = row;
    this.shoppingNum = refused && keyOf(refused.row) === keyOf(row) ? refused.num : this.first();
    this.errText = '';
  }

  get inDiamonds() {
    return this.row?.costResId === SpecialResType.diamond;
  }
  get coinTypeStr() {
    return this.inDiamonds ? '钻石' : '金币';
  }
  get totalPrice() {
    return this.shoppingNum === null ? undefined : safeMul(this.row!.unitPrice, this.shoppingNum);
  }
  get totalGold() {
    return this.inDiamonds ? this.funds()?.pvp : this.funds()?.pve;
  }
  get isShort() {
    return (this.totalPrice ?? 0) > (this.totalGold ?? Infinity);
  }
  get numberPass() {
    return isOffered(this.row!, this.shoppingNum);
  }

  async purchase() {
    const { row, shoppingNum: num } = this;
    this.errText = row ? purchaseFault(row, num) : '';
    if (!row || !num || this.errText) return;
    const companyId = this.companyId();
    const user = await pageHelp.userInfoOrToLoginPage();
    if (!user) return;
    const done = await this.buying.run(
      () => buy({ row, num }, companyId, user.id),
      () => {
        cityGameMethod.updateResState(companyId);
        this.changed.emit();
      },
    );
    if (this.buying.running) return; // another tap's
    // whose answer was long in coming has perhaps closed the box, and opened it for something else
    if (this.row === row) this.row = undefined;
    if (done) return this.bought.emit({ row, num });
    if (!this.buying.unsure) this.refused = { row, num };
    this.failed.emit();
  }
}

/** The same for an offer that has been loaded anew, perhaps with another price. */
const keyOf = (row: MarketRow) => (row.isSystem ? `${row.resId} for ${row.costResId}` : row.id);
