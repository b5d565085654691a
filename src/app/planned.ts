import type { ProductionConfig } from '../core/api/city-game-company';
import type { AuthTypeCode } from '../core/enums/app';
import type { PayConfirm } from '../framework/page-help';

/** Pages to come, with what those who open them already give. Whoever builds one removes its line. */
declare module '../framework/pages' {
  interface Planned {
    AuthCorePage: { authTypeVal: AuthTypeCode };
    CityGameCityRatePage: undefined;
    CityGameCityVisitorPage: undefined;
    CityGameCityProductCostPage: {
      playerCompanyId: number;
      /** The production line. */
      conf: ProductionConfig;
      hasManage: boolean;
      level: number;
      companyConfigId: number;
    };
    CityGameCompanyStatement: undefined;
    CityGameFactoryUpgradePage: { playerCompanyId: number; configId: number };
    CityGameFactoryVisitorPage: { playerCompanyId: number; fromId?: number };
    CityGameMarketDemand: { type?: 'life' | 'product' } | undefined;
    GameDetailPage: { onegameId: number; isNotMyGame: boolean };
    PayConfirmModalPage: PayConfirm;
    ShareQxoraPage: { type?: string; typeId?: string; shareInto?: unknown };
  }
}
