import { Injectable, inject } from '@angular/core';
import { api } from '../../core/api';
import type { CompanyDetail } from '../../core/api/city-game-company';
import { UserData } from '../../core/data/user-data';
import { CommonLoading } from '../../framework/common-loading';
import { CityGameData, type CompanyItem, CompanyOpeningType, RoviVora, cityGameMethod } from '../data';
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

  /** At every entry, and after whatever changes the company itself, its money or its people. */
  async updateAll(): Promise<void> {
    const run = ++this.run;
    await CommonLoading.inst.showLoading('cityGameFactoryLoading', async () => {
      if (this.isNew) await this.findFounded();
      if (this.frame.isFounded) await this.init(run);
    });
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
    const user = await UserData.inst.userInfo.getData().catch(() => null);
    const configs = await CityGameData.inst.companyConfigs.getData().catch(() => null);
    if (run !== this.run) return;
    this.failed = detail
      ? ''
      : ((error && cityGameMethod.cityDenied(error, 'getCompanyDetailInfo')) ?? '没有找到该公司');
    if (detail) this.take(detail, user?.id, configs ?? []);
  }
  private take(detail: CompanyDetail, userId: number | undefined, configs: Partial<CompanyItem>[]) {
    const { frame } = this;
    const player = { ...detail, playerCompanyId: detail.playerCompanyId ?? detail.id };
    const atLevel = (level: number) => configs.find(config => config.id === detail.companyId && config.level === level);
    frame.detail = player;
    frame.next = atLevel(detail.level + 1) as CompanyFrame['next'];
    // After an upgrade the type's record is another one, with other costs and more places.
    frame.source = {
      ...frame.source,
      ...atLevel(detail.level),
      player,
      state: cityGameMethod.getClientCompanyState(detail),
    };
    frame.roles = rolesOf(detail, userId);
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
    const { factories } = await cityGameMethod.getPlayerCompanies();
    const founded = factories.find(({ id, state }) => id === source.id && state !== CompanyOpeningType.unaware);
    if (!founded) return;
    this.frame.source = founded;
    this.isNew = false;
  }

  private async getManageDot() {
    const { playerCompanyId, redDots } = this.frame;
    redDots.manage = await hasNews(playerCompanyId, RoviVora.StoreHouseType.Company, redDots.manage);
  }
}
