import { Injectable, inject } from '@angular/core';
import { api } from '../../core/api';
import type { CompanyConfig, CompanyDetail } from '../../core/api/city-game-company';
import { UserData } from '../../core/data/user-data';
import { CommonLoading } from '../../framework/common-loading';
import { CityGameData, CompanyOpeningType, RoviVora, cityGameMethod } from '../data';
import { hasNews } from '../kit';
import { CompanyFrame } from './company-frame';
import { CompanyStock } from './company-stock';
import { rolesOf } from './standing';

/** Loads the company itself. The rooms then load what they show. */
@Injectable()
export class CompanyLoader {
  /** Why the company can't be shown, in words for the player. */
  failed = '';
  private readonly frame = inject(CompanyFrame);
  private readonly stock = inject(CompanyStock);
  private run = 0;
  /** Founded on this screen, and not yet found among the player's companies. */
  private isNew = false;
  /** Since the founding these couldn't be loaded: nobody knows here whether the company stands. */
  isUnread = false;

  /** At every entry, and after whatever changes the company itself, its money or its people. */
  async updateAll(): Promise<void> {
    const run = ++this.run;
    const load = async () => {
      if (this.isNew) await this.findFounded();
      if (this.frame.isFounded) await this.init(run);
    };
    // Until the player's roles are known nothing can be done; later the rooms go on with what they have.
    await (this.frame.detail ? load() : CommonLoading.inst.showLoading('cityGameFactoryLoading', load));
    if (run !== this.run || this.failed) return;
    this.frame.tell('loaded');
    if (!this.frame.isFounded) return;
    void this.stock.initResource();
    void this.stock.getGold();
    void this.getManageDot();
  }

  private async init(run: number) {
    const { frame } = this;
    const { error, result } = await api.cityGameCompany.getCompanyDetailInfo({
      playerCompanyId: frame.playerCompanyId,
    });
    const detail = result?.companyDetail;
    const { userInfo } = UserData.inst;
    // A lost answer makes no stranger of the chairman: he stays who he was.
    const user = await userInfo.getData().catch(() => userInfo.data ?? undefined);
    const configs = await CityGameData.inst.companyConfigs.getData().catch(() => null);
    if (run !== this.run) return;
    if (detail && user !== undefined) {
      this.failed = '';
      return this.take(detail, user?.id, configs ?? []);
    }
    const refusal = (error && cityGameMethod.cityDenied(error, 'getCompanyDetailInfo')) ?? '没有找到该公司';
    const fault = detail ? '获取数据失败' : refusal;
    // A company that is on show stays, unless the player has lost his post.
    if (!frame.detail || error?.message === 'Permission denied') this.failed = fault;
    else if (!frame.popupsNotices?.show) frame.openNoticeMsg(fault);
  }
  private take(detail: CompanyDetail, userId: number | undefined, configs: readonly CompanyConfig[]) {
    const { frame } = this;
    const player = { ...detail, playerCompanyId: detail.playerCompanyId ?? detail.id };
    const atLevel = (level: number) => configs.find(config => config.id === detail.companyId && config.level === level);
    frame.detail = player;
    frame.next = atLevel(detail.level + 1);
    // After an upgrade the type's record is another one, with other costs and more places.
    frame.source = {
      ...frame.source,
      ...atLevel(detail.level),
      player,
      state: cityGameMethod.getClientCompanyState(detail),
    };
    frame.roles = rolesOf(detail, userId);
  }

  /** What the type costs at its level by now, for whoever is about to pay. */
  async readCosts() {
    const configs = (await CityGameData.inst.companyConfigs.getData(true)) ?? [];
    const { source } = this.frame;
    const { resCosts, pveRentCost, pvpRentCost } =
      configs.find(({ id, level }) => id === source.id && level === source.level) ?? {};
    this.frame.source = { ...source, resCosts, pveRentCost, pvpRentCost };
  }

  /** The server has taken a change that needs no loading. */
  change(part: Partial<CompanyDetail>) {
    const { frame } = this;
    if (frame.detail) frame.detail = { ...frame.detail, ...part };
    frame.source = { ...frame.source, player: frame.detail };
  }

  /** The type on show has just been founded: it stands among the player's companies now. */
  async createSuccess(): Promise<void> {
    this.isNew = true;
    await this.updateAll();
  }
  private async findFounded() {
    const { source } = this.frame;
    const companies = await cityGameMethod.getPlayerCompanies().catch(() => null);
    this.isUnread = !companies;
    const founded = companies?.factories.find(
      ({ id, state }) => id === source.id && state !== CompanyOpeningType.unaware,
    );
    if (!founded) return;
    this.frame.source = founded;
    this.isNew = false;
  }

  private async getManageDot() {
    const { playerCompanyId, redDots } = this.frame;
    redDots.manage = await hasNews(playerCompanyId, RoviVora.StoreHouseType.Company, redDots.manage);
  }
}
