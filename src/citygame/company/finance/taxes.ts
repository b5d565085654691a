import { Component, inject } from '@angular/core';
import { api } from '../../../core/api';
import { safeMul } from '../../../core/util/decimals';
import { toFixed } from '../../../core/util/numbers';
import { CityGameData, RoviVora } from '../../data';
import { CgMoneyMark } from '../../kit';
import { CompanyFrame, type CompanyHooks } from '../company-frame';

/** What the city keeps of money that leaves the company, in percent. */
@Component({
  selector: 'company-taxes',
  imports: [CgMoneyMark],
  host: { class: 'line' },
  template: `
    <span class="note">所得税：</span>
    <span class="num"><cg-money-mark [resId]="1" /> {{ pvptaxNum ?? '--' }}%</span>
    <span class="num"><cg-money-mark [resId]="2" /> {{ pvetaxNum ?? '--' }}%</span>
  `,
})
export class CompanyTaxes implements CompanyHooks {
  pvptaxNum?: number;
  pvetaxNum?: number;
  private readonly frame = inject(CompanyFrame);

  constructor() {
    this.frame.join(this);
  }
  loaded() {
    void this.getCurCityRate();
  }
  private async getCurCityRate() {
    const { PvpWithdraw, PveWithdraw } = RoviVora.TaxType;
    const [pvp, pve] = await Promise.all([this.rateOf(PvpWithdraw), this.rateOf(PveWithdraw)]);
    this.pvptaxNum = pvp ?? this.pvptaxNum;
    this.pvetaxNum = pve ?? this.pvetaxNum;
  }
  private async rateOf(type: RoviVora.TaxType): Promise<number | undefined> {
    const { result } = await api.cityGameCity.getCityObjectTax({
      cityId: CityGameData.inst.userCity.getLocalCityId(),
      type,
      objectIdArr: [this.frame.source.id],
    });
    const rate = result?.taxArr?.[0]?.rate;
    return rate == null ? undefined : safeMul(toFixed(rate, 4), 100);
  }
}
