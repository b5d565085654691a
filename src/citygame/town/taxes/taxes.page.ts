/*
 * Loads two lists of a town's tax rates and the world's own rates, and lets a rate be changed in a
 * popup box. The three reads start side by side on entry, so none waits for another. Typed search
 * text takes effect when it is copied into the list on the current slide. A change runs from the
 * tapped row through the check in faultOf and the request built by changed, and is then written
 * into the rows on show.
 */
import { Component, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { CommonData } from '../../../core/data/common-data';
import { percent } from '../../../core/util/decimals';
import { textOf } from '../../../core/util/numbers';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { SlidesComponent } from '../../../framework/widgets/slides.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { CityGameData } from '../../data';
import { CgPageWrap, CgPopup, CgStepper, CgWarehouseSolt } from '../../kit';
import { HIGHEST, type TaxRow, changed, faultOf, incomeTaxes, tradeTaxes } from './rates';

/** One list of rates, and what it was last searched for. */
interface TaxList {
  name: string;
  load: (cityId: number) => Promise<TaxRow[]>;
  rows?: TaxRow[];
  reading: Reading;
  searched: string;
}

/** The mayor's page: what the town adds to the world's taxes. */
@Component({
  selector: 'city-game-city-rate',
  imports: [
    CgPageWrap,
    CgPopup,
    CgStepper,
    CgWarehouseSolt,
    FormsModule,
    Icon,
    PageBarComponent,
    SlidesComponent,
    StateComponent,
  ],
  templateUrl: './taxes.page.html',
  styleUrl: './taxes.page.css',
})
export class CityGameCityRatePage extends BLKComponent {
  override pageName = 'CityGameCityRatePage';
  readonly HIGHEST = HIGHEST;
  readonly textOf = textOf;
  slideIndex = 0;
  readonly lists: TaxList[] = [
    { name: '交易税', load: tradeTaxes, reading: new Reading(), searched: '' },
    { name: '所得税', load: incomeTaxes, reading: new Reading(), searched: '' },
  ];
  searchName = '';
  /** The world's rates, in percent. */
  systemRate = { systemTradeTaxRate: '--', systemWithdrawTaxRate: '--' };
  /** Whose rate the box changes. */
  curRateItme?: TaxRow;
  /** Null while the field is empty. */
  curRateSeeting: number | null = null;
  rateErr = '';
  readonly setting = new Deed({ inForm: true, what: '修改税率' });
  private readonly rateBox = viewChild.required(CgPopup);

  didEnter() {
    for (const list of this.lists) void this.load(list);
    void this.loadWorldRates();
  }
  load(list: TaxList) {
    // The city id is read when the request starts, so a reload asks for the city that is local at
    // that moment.
    return list.reading.run(
      () => list.load(CityGameData.inst.userCity.getLocalCityId()),
      rows => (list.rows = rows),
    );
  }
  private async loadWorldRates() {
    // A failed read becomes null, and the empty object below then makes both rates undefined, so
    // percent still runs for each.
    const config = await CommonData.inst.commonConfig.getData().catch(() => null);
    const { systemTradeTaxRate, systemWithdrawTaxRate } = config?.cityGame ?? {};
    this.systemRate = {
      systemTradeTaxRate: percent(systemTradeTaxRate),
      systemWithdrawTaxRate: percent(systemWithdrawTaxRate),
    };
  }

  shown({ rows, searched }: TaxList) {
    // Stays undefined until the first load has succeeded, which keeps "not loaded" apart from
    // "nothing found".
    return rows?.filter(({ name }) => name.includes(searched));
  }
  searchByClient() {
    // The other list keeps its own last search, since each list holds its own text.
    this.lists[this.slideIndex].searched = this.searchName.trim();
  }
  /** An emptied field brings back every list. */
  searchChanged() {
    if (!this.searchName) for (const list of this.lists) list.searched = '';
  }

  opRateSettingBox(row: TaxRow) {
    this.curRateItme = row;
    // The number is copied, so typing in the box leaves the row alone until the server has
    // accepted the change.
    this.curRateSeeting = row.rate;
    this.rateErr = '';
    this.rateBox().open();
  }
  async updateRateConfirm() {
    // Both are taken before the wait, so opening the box for another row meanwhile can't alter
    // what is sent or patched. Here percent is the typed number and hides the imported function.
    const { curRateItme: row, curRateSeeting: percent } = this;
    this.rateErr = faultOf(percent);
    // The comparison is with null, so this line itself doesn't stop a rate of 0; that is up to
    // faultOf.
    if (!row || percent === null || this.rateErr) return;
    // Held now because the player may move to the other slide before the answer arrives.
    const list = this.lists[this.slideIndex];
    const cityId = CityGameData.inst.userCity.getLocalCityId();
    const taxList = changed(cityId, row, percent);
    const done = await this.setting.run(
      () => api.cityGameCity.updateCityTax({ cityId, taxList }),
      () => CityGameData.inst.resCityTaxs.setModified(cityId),
    );
    if (done) {
      for (const shown of list.rows ?? []) if (shown.id === row.id) shown.rate = percent; // perhaps loaded anew since
      if (this.setting.isHere) this.rateBox().close();
      pageHelp.toast('修改成功！');
      return;
    }
    // When the outcome is unsure the rates are read again, while the box stays open and shows the
    // fault.
    if (this.setting.unsure) void this.load(list);
    this.rateErr = this.setting.fault;
  }
  cancel() {
    this.rateBox().close();
  }
}
