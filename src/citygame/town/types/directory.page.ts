import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import type { CompanyConfig } from '../../../core/api/city-game-company';
import { pictureData } from '../../../core/media/picture-data';
import { failureText } from '../../../core/rpc/failure';
import { resultOf } from '../../../core/rpc/result-of';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { CityGameData, CompanyOpeningType, cityGameMethod } from '../../data';
import { CgPageWrap } from '../../kit';

/** Every type of company that players can found. */
@Component({
  selector: 'city-game-table-company',
  imports: [CgPageWrap, FormsModule, Icon, PageBarComponent, StateComponent],
  templateUrl: './directory.page.html',
  styleUrl: './directory.page.css',
})
export class CityGameCityTableCompanyPage extends BLKComponent {
  override pageName = 'CityGameCityTableCompanyPage';
  /** `curAmount`: how many companies of the type there are. */
  companies?: (CompanyConfig & { curAmount: number })[];
  searchStr = '';
  failure = '';
  private loads = 0;

  willEnter() {
    void this.initCompanies();
  }
  /** With what the search box says by now. */
  async initCompanies() {
    const load = ++this.loads;
    const { searchStr } = this;
    this.failure = '';
    try {
      const [configs, { companys = [] }] = await Promise.all([
        CityGameData.inst.companyConfigs.getData(),
        resultOf(api.cityGameCompany.getCompanyNum({})),
      ]);
      if (load !== this.loads) return;
      this.companies = (configs ?? [])
        .filter(({ level, resCosts, name }) => level === 1 && resCosts?.length && name.includes(searchStr))
        .map(type => ({ ...type, curAmount: companys.find(({ companyId }) => companyId === type.id)?.num ?? 0 }));
    } catch (error) {
      console.error(error);
      if (load === this.loads) this.failure = failureText(error);
    }
  }
  pictureOf({ icon }: CompanyConfig) {
    return pictureData.getPicture(`cityGame/company/${icon}.png`);
  }
  async toCompany({ id, name, detailBg }: CompanyConfig) {
    const mine = await cityGameMethod.getPlayerCompanies().catch(() => undefined); // the showcase asks again
    const state = mine?.factories.find(company => company.id === id)?.state ?? CompanyOpeningType.unaware;
    void pageHelp.push('CityGameAdTradePage', { detailBg, configId: id, title: name, state });
  }
}
