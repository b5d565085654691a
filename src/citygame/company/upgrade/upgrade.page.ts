/*
 * Compares a company's present level with the next one and carries out the upgrade. `comparison`
 * is the shared state: `init` fills it through `reading`, the getters and the purchase of goods
 * read it, and `upConfirm` works on the level and price it held at the tap. `startAnew` empties it
 * and loads it again, so that the next tap starts from the new level.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { pictureData } from '../../../core/media/picture-data';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { pageParams } from '../../../framework/pages';
import { Reading } from '../../../framework/reading';
import { atSeenPrice } from '../../../framework/seen-price';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { type CostRow, SpecialCompanyType, cityGameMethod, costText } from '../../data';
import { CgCostList, CgPageWrap, CgPopupS } from '../../kit';
import { wanted } from '../wanted';
import { worded } from '../worded';
import { type Levels, type NextLevel, levelsOf } from './next-level';

/**
 * A price as text, so that the one on show and a reloaded one have the same form for
 * `atSeenPrice`.
 */
const costOf = (next?: NextLevel) => costText(next?.upCostList);

/** What a company's next level asks for and brings, and the way up. */
@Component({
  selector: 'city-game-factory-upgrade',
  imports: [CgCostList, CgPageWrap, CgPopupS, Icon, PageBarComponent, StateComponent],
  templateUrl: './upgrade.page.html',
  styleUrl: './upgrade.page.css',
})
export class CityGameFactoryUpgradePage extends BLKComponent {
  override pageName = 'CityGameFactoryUpgradePage';
  readonly params = pageParams<{ playerCompanyId: number; configId: number }>({
    playerCompanyId: '公司',
    configId: '公司',
  });
  readonly isBank = this.params.configId === SpecialCompanyType.bank;
  /** Nothing until they are known: no button acts on a level or a price that the player hasn't seen. */
  comparison?: Levels;
  readonly reading = new Reading();
  readonly upgrading = new Deed({ inForm: true, payment: 'companyLevel', what: '公司升级', pageTells: true });
  private readonly notice = viewChild.required(CgPopupS);

  didEnter() {
    void this.init();
  }
  async init() {
    await this.reading.run(
      () => levelsOf(this.params.playerCompanyId),
      comparison => (this.comparison = comparison),
    );
    // A notice that is open is not replaced: `upConfirm` starts a reload and opens its own at
    // once, and a later failure of that reload must not cover it.
    const { failure } = this.reading;
    // What was loaded before stays on show.
    if (failure && this.comparison && !this.notice().show) this.notice().openNoticeMsg(failure.text, '加载失败');
  }
  get title() {
    return this.comparison?.cur.name ?? '公司升级';
  }
  get img() {
    return pictureData.getPicture(`cityGame/company/${this.comparison?.cur.icon}.png`);
  }

  buyItem(row: CostRow) {
    const { playerCompanyId: companyId } = this.params;
    const { id: companyConfigId, level: companyLv } = this.comparison!.cur;
    // With a cost of 300 and 120 in stock, `wanted` adds `back` and a `needNum` of 180; with 300
    // in stock, neither.
    void pageHelp.push('CityGameTradePage', { ...wanted(row), companyId, companyConfigId, companyLv });
  }

  async upConfirm() {
    // Taken before the deed, since the reload inside it replaces `comparison`: the server is told
    // the level that the player saw.
    const { cur, next } = this.comparison!;
    if (!next || !cityGameMethod.costResEnough(next.upCostList)) {
      void this.init(); // more may have come since
      return this.notice().openNoticeMsg('资源不足，无法进行', '升级失败');
    }
    const { playerCompanyId } = this.params;
    const done = await this.upgrading.run(
      () =>
        atSeenPrice(
          costOf(next),
          async () => {
            this.comparison = await levelsOf(playerCompanyId);
            return costOf(this.comparison.next);
          },
          () => worded('upgrade', api.cityGameCompany.upgrade({ playerCompanyId, curLevel: cur.level })),
        ),
      () => this.startAnew(),
    );
    if (done) this.notice().openNoticeMsg('公司升级成功', '升级成功');
    else if (this.upgrading.fault.includes('技能'))
      this.notice().openNoticeMsg(
        `${this.upgrading.fault}。总经理可以前往个人中心或建筑【黄河商学院】学习技能`,
        '升级失败',
      );
    else this.notice().tellFault(this.upgrading, '升级失败，', '升级失败');
  }
  /** The old level and its price are no longer true. */
  private startAnew() {
    // Emptied before the load, so a failure of it opens no notice in `init`, which does so only
    // with an older comparison.
    this.comparison = undefined;
    void this.init();
  }
}
