/*
 * Fetches the two withdrawal rates of the player's city and words them as percentages. A load of
 * the company starts a read through the frame; the funds box reads again for a withdrawal and
 * takes its wording from here as well. Until a first read succeeds the figures are undefined and
 * shown as "--%".
 */
import { Component, inject } from '@angular/core';
import { api } from '../../../core/api';
import { answerOf } from '../../../core/rpc/answer-of';
import { safeMul } from '../../../core/util/decimals';
import { toFixed } from '../../../core/util/numbers';
import { CityGameData, RoviVora, SpecialResType } from '../../data';
import { CgMoneyMark } from '../../kit';
import { CompanyFrame, type CompanyHooks } from '../company-frame';

/** What the city keeps of money that leaves the company, in percent. */
@Component({
  selector: 'company-taxes',
  imports: [CgMoneyMark],
  host: { class: 'line' },
  template: `
    <span class="note">所得税：</span>
    <span class="num"><cg-money-mark [resId]="1" /> {{ of(1) }}</span>
    <span class="num"><cg-money-mark [resId]="2" /> {{ of(2) }}</span>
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
    void this.read().catch(() => undefined); // the last figures stay
  }
  async read() {
    const { PvpWithdraw, PveWithdraw } = RoviVora.TaxType;
    // Assigned only when both are in, so if either request fails both old figures stay.
    [this.pvptaxNum, this.pvetaxNum] = await Promise.all([this.rateOf(PvpWithdraw), this.rateOf(PveWithdraw)]);
  }
  /** A city that has set none for this kind of company takes none. */
  private async rateOf(type: RoviVora.TaxType): Promise<number> {
    const cityId = CityGameData.inst.userCity.getLocalCityId();
    const asked = { cityId, type, objectIdArr: [this.frame.source.id] };
    const { taxArr } = await answerOf(api.cityGameCity.getCityObjectTax(asked));
    // A rate of 0.05 becomes 5. A plain product can show binary rounding: 0.07 * 100 gives
    // 7.000000000000001.
    return safeMul(toFixed(taxArr?.[0]?.rate ?? 0, 4), 100);
  }
  of(money: SpecialResType) {
    // Whatever isn't coin gets the other rate. A rate of 0 is a known one and reads "0%".
    return `${(money === SpecialResType.coin ? this.pvetaxNum : this.pvptaxNum) ?? '--'}%`;
  }
}
