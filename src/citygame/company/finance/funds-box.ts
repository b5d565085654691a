/*
 * Moves 金币 or 钻石 between the player and the company. goldConfirm sets direction and money and
 * opens the popup; goldChange then sends the amount, a deposit directly and a withdrawal only by
 * way of a check of the tax the player has seen. The stock supplies the balances on show and is
 * refreshed after a move. Since an answer may come after the box was closed or reopened, fields
 * and popup are touched only while the deed still belongs to what is open.
 */
import { Component, inject, input, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { toFixed } from '../../../core/util/numbers';
import { Deed } from '../../../framework/deed';
import { atSeenPrice } from '../../../framework/seen-price';
import { NumberInput } from '../../../framework/widgets/number-input.directive';
import { SpecialResType } from '../../data';
import { CgPopup } from '../../kit';
import { CompanyFrame } from '../company-frame';
import { CompanyStock } from '../company-stock';
import { worded } from '../worded';
import type { CompanyTaxes } from './taxes';

/** Puts the player's money into the company, or takes some out. */
@Component({
  selector: 'company-funds-box',
  imports: [FormsModule, CgPopup, NumberInput],
  template: `
    <cg-popup title="资金管理" (closeModal)="close()">
      <form class="stack" (ngSubmit)="goldChange()">
        <p>{{ isPutIn ? '向公司注入' : '从公司提取' }}{{ money }}：</p>
        <label class="named"
          >金额<span class="field"
            ><input
              [(number)]="putIn"
              [decimals]="6"
              placeholder="请输入金额"
              (numberChange)="moving.fault = ''" /></span
        ></label>
        @if (!isPutIn) {
          <p class="note num">公司{{ money }}：{{ ofCompany ?? '--' }}</p>
          <p class="note num">所得税：{{ taxes().of(goldManageType) }}</p>
        }
        <p class="note num">个人{{ money }}：{{ mine ?? '--' }}</p>
        <p class="tip" role="alert">{{ moving.fault }}</p>
        <div class="actions">
          <button class="btn yes" [attr.aria-busy]="moving.running">确定</button>
          <button type="button" class="btn" (click)="close()">取消</button>
        </div>
      </form>
    </cg-popup>
  `,
})
export class CompanyFundsBox {
  readonly taxes = input.required<CompanyTaxes>();
  /** Into the company. */
  isPutIn = true;
  goldManageType = SpecialResType.coin;
  /**
   * Null is an empty field and counts as 0 when it is sent.
   */
  putIn: number | null = null;
  readonly moving = new Deed({ inForm: true, payment: 'companyFunds', what: '资金存取', pageTells: true });
  private readonly frame = inject(CompanyFrame);
  private readonly stock = inject(CompanyStock);
  private readonly box = viewChild.required(CgPopup);

  get money() {
    return this.goldManageType === SpecialResType.coin ? '金币' : '钻石';
  }
  /** The most that can be taken out; of a bank's 钻石 what its customers don't need. */
  get ofCompany() {
    const { company, companyD } = this.stock.goldNum;
    // Undefined while it isn't known, which shows as "--"; a flow amount of 0 is kept and doesn't
    // fall back to the company's figure.
    return this.goldManageType === SpecialResType.coin ? company : (this.frame.bank?.bankData?.flowAmount ?? companyD);
  }
  get mine() {
    const { person, personD } = this.stock.goldNum;
    return this.goldManageType === SpecialResType.coin ? person : personD;
  }

  goldConfirm(isPutIn: boolean, goldManageType: SpecialResType) {
    // The amount is emptied at each opening, so a sum typed for one money or direction is never
    // carried over to another.
    Object.assign(this, { isPutIn, goldManageType, putIn: null });
    this.moving.fault = '';
    this.box().open();
  }
  close() {
    this.box().close();
  }

  async goldChange() {
    // Kept from the start, because the player may reopen the box for the other money before the
    // answer is there.
    const { isPutIn, goldManageType: coinResId } = this;
    const value = toFixed(this.putIn ?? 0, 6);
    // Written as a negation so that NaN is turned away along with 0 and negative amounts.
    if (!(value > 0)) return void (this.moving.fault ||= '请输入金额'); // an impatient tap hides no lost answer
    const order = { playerCompanyId: this.frame.playerCompanyId, value, coinResId };
    // What follows a move in either direction. The refresh runs even when the box is gone, since
    // the balances are shown elsewhere, too.
    const moved = () => {
      if (this.moving.isHere) this.putIn = null; // the button would move the same sum once more
      void this.stock.refresh();
    };
    if (isPutIn) {
      const { deposit } = api.cityGameCompany;
      const done = await this.moving.run(() => worded('deposit', deposit(order)), moved);
      if (done) this.tell('注入资金成功！');
      return;
    }
    const { withdraw } = api.cityGameCompany;
    const taxes = this.taxes();
    // With a rate of 5 this reads "5%所得税". It is a function because the rates may change between
    // two calls.
    const price = () => `${taxes.of(coinResId)}所得税`;
    // Reads the rates anew and words them in the same way, so the two texts differ only if the tax
    // does. A failed read rejects here, unlike the one in loaded(), which is swallowed.
    const now = () => taxes.read().then(price);
    // The first price is worked out before the rates are read again, so it is the one that was on
    // show when the player confirmed.
    const done = await this.moving.run(
      () => atSeenPrice(price(), now, () => worded('withdraw', withdraw(order))),
      moved,
    );
    if (!done) return;
    // Either figure may be missing in the answer; the message then says "--" for it and still
    // reports the success.
    const { realValue = '--', fee = '--' } = done.result ?? {};
    this.tell(`提取资金成功，到账金额：${realValue}，扣除税费${fee}。`);
  }
  private tell(message: string) {
    // A box opened again for something else stays open; the notice comes up in both cases.
    if (this.moving.isHere) this.close();
    this.frame.openNoticeMsg(message);
  }
}
