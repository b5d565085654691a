import { Component, inject, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { Deed } from '../../../framework/deed';
import { atSeenPrice } from '../../../framework/seen-price';
import { type CostRow, cityGameMethod, costText } from '../../data';
import { CgCostList, CgPopup, CgStepper } from '../../kit';
import { CompanyFrame, type CompanyHooks } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { worded } from '../worded';
import { daysOf, rentFor } from './rent-cost';

/** Pays for some days. It stays open behind the market, and knows then what has been bought. */
@Component({
  selector: 'company-rent-box',
  imports: [FormsModule, CgCostList, CgPopup, CgStepper],
  templateUrl: './rent-box.html',
})
export class CompanyRentBox implements CompanyHooks {
  readonly frame = inject(CompanyFrame);
  /** As typed; stays for the next time. */
  rentNum: number | null = 1;
  /** The rent for these days; nothing while it isn't known. */
  upCostList?: CostRow[];
  /** Why the last payment was refused, until other days are typed. */
  private refusal = '';
  readonly paying = new Deed({ inForm: true, payment: 'rent', what: '支付', pageTells: true });
  private readonly loader = inject(CompanyLoader);
  private readonly box = viewChild.required(CgPopup);
  private oneDay?: CostRow[];

  constructor() {
    this.frame.join(this);
  }
  renewHandle() {
    if (!this.frame.may('payRent')) return;
    this.oneDay = undefined;
    this.checkRentNum();
    this.box().open();
    void this.openRentBox();
  }
  stocked() {
    if (this.box().show) void this.openRentBox();
  }
  /** What a day costs, and what is there to pay it. */
  private async readRent() {
    const { source, isPvp, playerCompanyId } = this.frame;
    const rent = await cityGameMethod.matchResUsual((isPvp ? source.pvpRentCost : source.pveRentCost) ?? []);
    const oneDay = await cityGameMethod.assemblyCostRes(rent, playerCompanyId);
    if (!this.oneDay) this.refusal = '';
    this.oneDay = oneDay;
    this.count();
  }
  private async openRentBox() {
    try {
      await this.readRent();
    } catch {
      if (!this.oneDay) this.refusal = '费用加载失败，请稍后再试';
    }
  }

  checkRentNum() {
    this.refusal = '';
    this.count();
  }
  private count() {
    const days = daysOf(this.rentNum);
    if (days && days !== this.rentNum) this.rentNum = days;
    this.upCostList = this.oneDay && rentFor(this.oneDay, days ?? 1);
  }
  get upnotice() {
    return this.refusal || (this.isCovered ? '' : '资源不足，无法进行');
  }
  private get isCovered() {
    return !this.upCostList || cityGameMethod.costResEnough(this.upCostList);
  }
  get costsNothing() {
    return !this.oneDay?.length;
  }
  async upConfirm() {
    const days = daysOf(this.rentNum);
    if (!days) this.refusal = '请输入运营天数';
    if (!days || !this.upCostList) return;
    if (!this.isCovered) return void this.openRentBox(); // more may have come since
    const { playerCompanyId, source } = this.frame;
    const payment = { playerCompanyId, days, rentEndTimeS: source.player?.rentEndTimeS ?? 0 };
    const done = await this.paying.run(
      () =>
        atSeenPrice(
          costText(this.upCostList),
          async () => {
            await this.loader.readCosts();
            await this.readRent();
            return costText(this.upCostList);
          },
          () => worded('payRent', api.cityGameCompany.payRent(payment)),
        ),
      () => void this.loader.updateAll(),
    );
    if (this.paying.silent) return;
    if (!done && !this.paying.unsure) return void (this.refusal = this.paying.faultOf('支付失败，'));
    if (this.paying.isHere) this.box().close();
    // Whoever may have paid has to see what is left of the time before he pays again.
    if (!done) return this.frame.tellFault(this.paying, '支付失败，');
    this.frame.openNoticeMsg(`公司增加运营${days}天成功，请多多留意公司的运营时间哦！`, '支付成功');
  }
}
