/*
 * Lists the types of company that can be founded, with the number that exist of each, and opens a
 * type's page in the state it has for this player. Two independent reads start on entry: one for
 * the types and their counts, one for the player's own companies. The search filters what is
 * already loaded and also asks for the types again.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import type { CompanyConfig } from '../../../core/api/city-game-company';
import { pictureData } from '../../../core/media/picture-data';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { CityGameData, type CompanyItem, CompanyOpeningType, cityGameMethod } from '../../data';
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
  private types?: (CompanyConfig & { curAmount: number })[];
  searchStr = '';
  /**
   * Differs from the text in the field until search is called, so typing alone doesn't change the
   * list.
   */
  private searched = '';
  /** The player's own, with the types that he has none of. */
  private mine: CompanyItem[] = [];
  readonly reading = new Reading();

  willEnter() {
    void this.initCompanies();
    void this.initMine();
  }
  /** Those that were searched for. */
  get companies() {
    return this.types?.filter(({ name }) => name.includes(this.searched));
  }
  search() {
    this.searched = this.searchStr.trim();
    // The new filter applies at once to the types already held; this call brings the counts up to
    // date.
    void this.initCompanies();
  }
  initCompanies() {
    // Types and counts are needed together, so if either request fails neither result is used.
    return this.reading.run(
      () => Promise.all([CityGameData.inst.companyConfigs.getData(), answerOf(api.cityGameCompany.getCompanyNum({}))]),
      ([configs, { companys = [] }]) => {
        // Keeps level 1 types that have at least one entry in resCosts. A missing name becomes
        // '--', which lets the search call includes on it. With counts of [{ companyId: 3, num: 2
        // }], type 3 gets 2 and type 4 gets 0.
        this.types = (configs ?? [])
          .filter(({ level, resCosts }) => level === 1 && resCosts?.length)
          .map(type => ({
            ...type,
            name: type.name ?? '--',
            curAmount: companys.find(({ companyId }) => companyId === type.id)?.num ?? 0,
          }));
      },
    );
  }
  pictureOf({ icon }: CompanyConfig) {
    return pictureData.getPicture(`cityGame/company/${icon}.png`);
  }
  private async initMine() {
    // A failure leaves the companies from the last successful read in place.
    const mine = await cityGameMethod.getPlayerCompanies().catch(() => undefined); // the showcase asks again
    this.mine = mine?.factories ?? this.mine;
  }
  toCompany({ id, name, detailBg }: CompanyConfig) {
    // A type that isn't found among the player's own counts as unaware, and so does every type
    // until that list has arrived.
    const state = this.mine.find(company => company.id === id)?.state ?? CompanyOpeningType.unaware;
    void pageHelp.push('CityGameAdTradePage', { detailBg, configId: id, title: name, state });
  }
}
