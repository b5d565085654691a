import { api } from '../../core/api';
import type { ResourceConfig } from '../../core/api/city-game-resource';
import type { TradeDetail } from '../../core/api/city-game-trade';
import { answerOf } from '../../core/rpc/answer-of';
import { numberOf, toFixed } from '../../core/util/numbers';
import { RoviVora, SpecialResType } from './enums';
import { ResourceRow, matchResUsual } from './resources';
import { permissionFor, tradePermissions } from './trade-limits';

interface Offer {
  resId: number;
  resName: string;
  icon: string;
  grade: number;
  desc?: string;
  canPvpSell?: boolean;
  totalNum: number;
  remainNum: number;
  /** The money it is sold for. */
  costResId: SpecialResType;
  unitPrice: number;
  sellername: string;
  /** Whether the viewer may buy from it. */
  canBuy: boolean;
  /** Set by the pages once nothing is left. */
  sold?: boolean;
}

/** A market order. */
export interface TradeRow extends Offer {
  id: number;
  sellerId: number;
  sellerHouseType: RoviVora.StoreHouseType;
  type: RoviVora.TradeType;
  state: RoviVora.TradeState;
  isSystem?: undefined;
}

/** What the system shop sells, shown among the market orders. */
export interface SystemShopListing extends Offer {
  isSystem: true;
}
export type MarketRow = TradeRow | SystemShopListing;

/** `totalNum` and `remainNum` of the system shop; shown as "∞". */
export const UNLIMITED_STOCK = -101;

/** Market orders for display, as the player sees them or, with its type and level, one of his companies. */
export async function assemblyTradeRes(
  orders: TradeDetail[],
  companyConfigId = 0,
  companyLevel = 0,
): Promise<TradeRow[]> {
  const resources = await matchResUsual(orders.map(({ resId, remainNum }) => ({ id: resId, num: Number(remainNum) })));
  const permissions = companyConfigId > 0 ? await tradePermissions(companyConfigId) : [];
  return orders.flatMap(order => {
    const resource = resources.find(({ resId }) => resId === order.resId);
    // Nobody can buy what doesn't say how much there is, or what it costs.
    if (!resource || Number.isNaN(numberOf(order.unitPrice)) || Number.isNaN(numberOf(order.remainNum))) return [];
    const wholesale = () => !!permissionFor(permissions, order.resId, companyLevel)?.buy;
    const canBuy =
      order.type === RoviVora.TradeType.Retailsale || (order.type === RoviVora.TradeType.Wholesale && wholesale());
    return toTradeRow(order, resource, canBuy);
  });
}

function toTradeRow(order: TradeDetail, resource: ResourceRow, canBuy: boolean): TradeRow {
  return {
    id: order.id,
    sellerId: order.sellerId,
    sellerHouseType: order.sellerHouseType,
    type: order.type,
    state: order.state,
    totalNum: Number(order.totalNum),
    remainNum: Number(order.remainNum),
    costResId: order.costResId,
    unitPrice: toFixed(Number(order.unitPrice), 4),
    sellername: shownSeller(order),
    canBuy,
    resId: order.resId,
    resName: resource.resName,
    icon: resource.icon,
    grade: resource.grade,
    desc: resource.desc,
    canPvpSell: resource.canPvpSell,
  };
}

const EMERGENCY_SUPPLIER = '应急供应链公司';
/** The system trades under names of its own. */
function shownSeller({ sellername, sellerId }: TradeDetail): string {
  if (sellername === '系统商店' || sellername === EMERGENCY_SUPPLIER) return '**公司';
  return sellername === '系统' && sellerId === 1 ? EMERGENCY_SUPPLIER : sellername;
}

/** What the system shop offers under a name, for one money or for any. */
export async function addSystemSellTradeRes(
  resName: string,
  money: SpecialResType,
  resId?: number,
): Promise<SystemShopListing[]> {
  const query = resId ? { resName, resId } : { resName };
  const { resInfos = [] } = await answerOf(api.cityGameResource.getSystemSellResourceConfigs(query));
  return systemListings(resInfos, money);
}

/** For one money: what has a price in it. For any: a resource with both prices stands there for 金币. */
export function systemListings(configs: ResourceConfig[], money: SpecialResType): SystemShopListing[] {
  const { coin, diamond } = SpecialResType;
  return configs.flatMap(({ id, name, icon, grade, desc, canPvpSell, systemPveSellPrice, systemPvpSellPrice }) => {
    const pve = money === diamond ? 0 : Number(systemPveSellPrice ?? 0);
    const pvp = money === coin ? 0 : Number(systemPvpSellPrice ?? 0);
    if (!(pve > 0 || pvp > 0)) return [];
    return {
      resId: id,
      resName: name,
      icon,
      grade,
      desc,
      canPvpSell,
      totalNum: UNLIMITED_STOCK,
      remainNum: UNLIMITED_STOCK,
      costResId: pve > 0 ? coin : diamond,
      unitPrice: toFixed(pve > 0 ? pve : pvp, 2),
      sellername: '系统商店',
      isSystem: true as const,
      canBuy: true,
    };
  });
}
