import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { BuffInfo, CompanyDetail } from '../../../core/api/city-game-company';
import { UserData } from '../../../core/data/user-data';
import { Failure } from '../../../core/rpc/failure';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { ignoreSecondTap } from '../../../framework/box/second-tap';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { pageParams } from '../../../framework/pages';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { CityGameData, CompanyOpeningType, type ResourceRow, RoviVora, cityGameMethod } from '../../data';
import { CgPageWrap, CgPopup, CgPropList, isForOthers } from '../../kit';
import { CgCompanyTable, type HeaderCompany } from '../header/company-table';

const { StoreHouseType } = RoviVora;

/** A company as everybody may see it, with the props that the visitor can use on it. */
@Component({
  selector: 'city-game-factory-visitor',
  imports: [CgCompanyTable, CgPageWrap, CgPopup, CgPropList, PageBarComponent, StateComponent],
  templateUrl: './visitor.page.html',
})
export class CityGameFactoryVisitorPage extends BLKComponent {
  override pageName = 'CityGameFactoryVisitorPage';
  /** `fromId`: the visitor's own company whose warehouse has the props; without one, his own has them. */
  readonly params = pageParams<{ playerCompanyId: number; fromId?: number }>({ playerCompanyId: '公司' });
  /** Nothing until it was loaded once; the effects and the props, too. */
  company?: CompanyDetail;
  baseInfo?: HeaderCompany;
  readonly reading = new Reading();
  buffList?: BuffInfo[];
  readonly readingBuffs = new Reading();
  infos?: ResourceRow[];
  readonly readingProps = new Reading();
  readonly using = new Deed({ inForm: true, payment: 'cityGoods', what: '使用道具' });
  private readonly propsBox = viewChild.required(CgPopup);

  willEnter() {
    void this.getCompany();
    void this.initBuff();
    void this.getUserProp();
  }
  getCompany() {
    const { playerCompanyId } = this.params;
    return this.reading.run(
      () =>
        Promise.all([
          answerOf(api.cityGameCompany.getCompanyDetailInfoByNormal({ playerCompanyId })),
          CityGameData.inst.companyConfigs.getData().catch(() => null), // the company stands without its picture
        ]),
      ([{ companyDetail }, configs]) => {
        if (!companyDetail) throw new Failure('没有找到该公司');
        const { companyId, level } = companyDetail;
        const icon = configs?.find(({ id }) => id === companyId)?.icon;
        this.company = companyDetail;
        this.baseInfo = { icon, level, state: CompanyOpeningType.open, player: companyDetail };
      },
    );
  }
  initBuff() {
    const { playerCompanyId } = this.params;
    return this.readingBuffs.run(
      () => answerOf(api.cityGameCompany.getBuff({ buffRange: 0, playerCompanyId })),
      ({ buffList }) => (this.buffList = buffList ?? []),
    );
  }
  getUserProp() {
    return this.readingProps.run(
      () => cityGameMethod.getResourcesAndConifgs(this.params.fromId),
      ({ res }) => {
        this.infos = res.filter(prop => isForOthers(prop) && prop.actionType !== StoreHouseType.Person);
      },
    );
  }

  openProps() {
    this.propsBox().open();
  }
  /** The list stays open for the next one. What this one does shows at the next visit. */
  async useItem(prop: ResourceRow) {
    const { fromId = 0 } = this.params;
    const changed = () => {
      cityGameMethod.updateResState(fromId);
      void this.getUserProp();
    };
    const done = await this.using.run(() => this.useOne(prop), changed, prop.resId);
    if (done) ignoreSecondTap(); // it would use up another one
    if (this.using.unsure) {
      this.propsBox().close(); // so would another tap: the effects tell whether this one is at work
      void this.initBuff();
    }
    if (done) pageHelp.toast('使用成功');
    else pageHelp.toast(this.using.faultOf('使用失败，'));
  }
  private async useOne({ resId }: ResourceRow) {
    const { playerCompanyId, fromId } = this.params;
    const giver = fromId
      ? { objectId: fromId, storeHouseType: StoreHouseType.Company }
      : { objectId: (await UserData.inst.userInfo.getData())!.id, storeHouseType: StoreHouseType.Person };
    return api.cityGameCompany.useProps({
      ...giver,
      actionObjectId: playerCompanyId,
      actionStoreHouseType: StoreHouseType.Company,
      resItem: { id: resId, num: 1 },
    });
  }
}
