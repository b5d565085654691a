import { api } from '../../../core/api';
import type { ResNum } from '../../../core/api/city-game-resource';
import { safeMul } from '../../../core/util/decimals';
import { textOf } from '../../../core/util/numbers';
import { atSeenPrice } from '../../../framework/seen-price';
import { CityGameData, RoviVora } from '../../data';

/** The wish to sell something back to the system. */
export interface BuyBack {
  remainNum: number;
  resItem: ResNum;
  type: RoviVora.SellResType;
  /** What the player has read that he gets for each. */
  price: number;
}

/** Sells it out of a company's warehouse, or else the player's own. */
export function sellBack({ resItem, type: sellType, price }: BuyBack, playerCompanyId?: number) {
  const inCoins = sellType === RoviVora.SellResType.Pve;
  const total = (price?: number) => textOf(safeMul(price, resItem.num)) + (inCoins ? '金币' : '钻石');
  const now = async () => {
    const [item] = await CityGameData.inst.resConfigs.getItemsByKeys([String(resItem.id)]);
    const config = await item.getData(true);
    return total(inCoins ? config?.systemPveBuyBackPrice : config?.systemPvpBuyBackPrice);
  };
  const cityId = CityGameData.inst.userCity.getLocalCityId();
  const order = { resItem, sellType, cityId, ...(playerCompanyId && { playerCompanyId }) };
  return atSeenPrice(total(price), now, () => api.cityGameTrade.systemBuyBack(order));
}
