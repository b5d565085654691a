/*
 * Makes a purchase on a sheet and closes it once the player has what he pays for. The parameters
 * become a `Price`, which `price-sign` shows and checks against the balance before it lets a tap
 * through to `shopping`. Success is learnt in two ways, from the reply to the payment or from the
 * player's updated record, and both end in `bought`. After a try without an answer, the next one
 * reads that record before it pays.
 */
import { Component } from '@angular/core';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { TokenType } from '../../core/enums/token-type';
import { askedFirst } from '../../core/rpc/answer-of';
import { safeSub } from '../../core/util/decimals';
import { toFixed } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { modalAnswer } from '../../framework/nav-stack';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { ModalPage, PurchaseConfirmParams, ShoppingType } from './modal-page';
import { Price } from './price';
import { PriceSignComponent } from './price-sign.component';
import { isOwned, purchaseOf } from './purchases';

/**
 * Indexed by `shopping_type`, so the order follows `ShoppingType`: 0 is Slot, 1 VipLevel, 2
 * GameOrder, 3 Token.
 */
const analyticsNames = ['buySlotPage', 'buyVipPage', 'buyGamePayBy3rdPage', 'buyQXSPayByUserTokenPage'];

/** The sheet of `ModalPage`: the price after discounts, and the payment. Closes with true once it is bought. */
@Component({
  selector: 'page-modal-content',
  imports: [PageBarComponent, PageWrapComponent, PriceSignComponent],
  template: `
    <page-wrap>
      <page-bar title="购买确认" />
      <price-sign
        buttonText="确认支付"
        [price]="price"
        [worth]="worth"
        [busy]="paying.running"
        [fault]="paying.fault"
        [picked]="sourceFromVIP"
        (pay)="shopping()"
      >
        <p>{{ params.shopping_title }}</p>
      </price-sign>
    </page-wrap>
  `,
})
export class ModalContentPage extends BLKComponent {
  readonly params = pageParams<PurchaseConfirmParams>({
    shopping_type: '要购买的内容',
    shopping_title: '要购买的内容',
    money: '要购买的内容',
  });
  override pageName = analyticsNames[this.params.shopping_type];
  readonly done = modalAnswer<boolean>();
  readonly sourceFromVIP = this.params.sourceFrom === 'upgradeVIP';
  /**
   * Each discount is taken off what the one before has left: 1000 with a single count of 400 gives
   * 600.
   */
  readonly price = new Price(
    (this.params.discount ?? []).reduce((money, { count }) => safeSub(money, count), Number(this.params.money)),
    TokenType[this.params.payTokenType || 'QXT'],
    this.params.sourceFrom,
    this.params.priceNow,
  );
  readonly paying = new Deed({ inForm: true, payment: 'purchase', what: '支付' });
  private isBought = false;

  protected override onInit() {
    this.price.isUnsettled = !!this.params.isUnsettled;
    // bought by an earlier try that was slow, or whose answer was lost: nobody pays for it again
    this.listenTo(UserData.inst.userInfo.onUpdatedEvent, me => isOwned(this.params, me) && this.bought());
  }
  willEnter() {
    void this.price.readBalance();
  }
  /**
   * A `rate` that is undefined is still on its way; null means that it couldn't be read. At a rate
   * of 0.8, 600 QXT read 折合人民币480元.
   */
  get worth() {
    const { rate, worth, tokenType } = this.price;
    if (tokenType === TokenType.CNY) return '';
    if (rate === undefined) return '折合人民币计算中...';
    return worth === undefined ? '人民币换算失败...' : `折合人民币${toFixed(worth, 2)}元`;
  }

  async shopping() {
    // A string is the reason why this can't be bought; it is shown, and nothing is sent.
    const purchase = purchaseOf(this.params, this.price.cost);
    if (typeof purchase === 'string') return pageHelp.alertMsg(purchase);
    const isForGame = this.params.shopping_type === ShoppingType.GameOrder;
    // Set before the payment starts, because `canDismiss` reads it whenever somebody tries to
    // leave.
    ModalPage.inst.isHeld = isForGame;
    const done = await this.paying.run(
      async () => {
        if (!isForGame && this.price.isUnsettled) await this.findOut();
        // The listener of `onInit` may have found the purchase in the record just read. The empty
        // reply then stands for success without a payment.
        if (this.isBought) return {};
        const reply = await this.price.pay(() => purchase(`${this.params.shopping_title}：${this.price.text}`));
        return this.isBought ? {} : reply; // his record, read for the price, has shown that the player has it
      },
      () => this.changed(),
    );
    // Let go before `bought` answers, since `canDismiss` says no as long as this is true.
    ModalPage.inst.isHeld = false;
    if (done) return this.bought();
    if (!this.paying.unsure) return;
    // Stops `isShort` from sending the player to the recharge page: a balance of 0 may be what the
    // lost try has left, and the next tap has to get as far as `findOut`.
    this.price.isUnsettled = true;
    void this.price.readBalance();
  }
  /** No answer came to the last try: the player's record tells whether it was carried out. */
  private async findOut() {
    await askedFirst(UserData.inst.userInfo.getData(true));
    this.price.isUnsettled = false;
  }
  private bought() {
    // The listener and `shopping` can both arrive here for one purchase; the toast and the answer
    // come once.
    if (this.isBought) return;
    this.isBought = this.price.isPaid = true;
    if (this.params.shopping_type !== ShoppingType.GameOrder) pageHelp.toast('购买成功');
    this.done(true);
  }
  private changed() {
    void TokenData.inst.setAllUserTokenModified();
    if (this.params.shopping_type !== ShoppingType.GameOrder) UserData.inst.userInfo.setModified();
  }
}
