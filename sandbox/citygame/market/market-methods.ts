import { CompanyId, StoreHouseType, TradeType } from '../../../src/core/enums/city-game';
import { safeDiv } from '../../../src/core/util/decimals';
import { toFixed } from '../../../src/core/util/numbers';
import type { Call, Methods } from '../../contract';
import { Refusal } from '../../refusal';
import type { Company } from '../companies/companies';
import { tradeRows } from '../companies/company-configs';
import { companyType } from '../companies/company-types';
import { companyToRun } from '../companies/rights';
import { goodOf } from '../goods/goods';
import { type Offer, type Trader, checkAmount } from './market';
import { buyFromSystem, sellToSystem } from './system-shop';

/** For whom a call trades: for a company that the signed-in player runs, or else for himself. */
function traderOf(playerCompanyId: number | undefined, call: Call): Trader & { company?: Company } {
  if (Number(playerCompanyId) > 0) {
    const company = companyToRun(Number(playerCompanyId), call);
    return { type: StoreHouseType.Company, id: company.id, house: company.house, company };
  }
  const { id, house } = call.world.cityGame.people.citizen(call.session.me.id);
  return { type: StoreHouseType.Person, id, house };
}

/** What a company's type allows it to do with a good at its level. */
const permission = ({ companyId, level }: Company, resId: number) =>
  tradeRows(companyType(companyId)!).find(row => row.resId === resId && row.level <= level);

function checkOffer({ resId, num, costResId, unitPrice, type }: Offer, company: Company | undefined, { world }: Call) {
  checkAmount(resId, num);
  if (!(unitPrice > 0)) throw new Refusal(2121, '请输入大于0且不超过4位小数的价格');
  const good = goodOf(resId);
  const retail = type === TradeType.Retailsale;
  const bySeller = company
    ? permission(company, resId)?.[retail ? 'sale' : 'wholesale']
    : retail && good?.canPersonSell;
  if (!bySeller || !(costResId === 1 ? good?.canPvpSell : costResId === 2 && good?.canPveSell))
    throw new Refusal(2122, '该资源无法进行交易');
  if (!company) return;
  if (company.rentEndTimeS <= world.clock.nowS) throw new Refusal(2120, '公司运营时间已到期，无法进行交易');
  const free = world.cityGame.market.freePower(company);
  if (retail && company.companyId !== CompanyId.BANK && num * (good?.productPower ?? 0) > free)
    throw new Refusal(2123, '生产力不足！');
}

export const marketMethods: Methods<'cityGameTrade'> = {
  search: (query, { world }) => ({ trades: world.cityGame.market.search(query) }),

  sell({ resItem, costItem, tradeType, playerCompanyId, cityId }, call) {
    const { market, residentsTrade } = call.world.cityGame;
    const { company, ...seller } = traderOf(playerCompanyId, call);
    const [resId, num, costResId] = [resItem.id, resItem.num, costItem.id].map(Number);
    const unitPrice = toFixed(safeDiv(costItem.num, num), 4);
    const offer = { cityId: Number(cityId), resId, num, costResId, unitPrice, type: Number(tradeType) };
    checkOffer(offer, company, call);
    residentsTrade.attract(market.offer(seller, offer));
    return {};
  },
  soldout({ tradeId, playerCompanyId }, call) {
    call.world.cityGame.market.takeBack(traderOf(playerCompanyId, call), tradeId);
    return {};
  },
  buyWithCount({ tradeId, buyNum, companyId }, call) {
    const { company, house } = traderOf(companyId, call);
    const { market } = call.world.cityGame;
    const { resId, type } = market.onSale(tradeId);
    if (type !== TradeType.Retailsale && !(company && permission(company, resId)?.buy))
      throw new Refusal(2124, '该订单仅能被特定销售公司采购');
    market.buy(house, tradeId, Number(buyNum));
    return {};
  },

  systemBuy({ resItem, buyType, playerCompanyId }, call) {
    buyFromSystem(call.world.cityGame.warehouses, traderOf(playerCompanyId, call).house, resItem, buyType);
    return {};
  },
  systemBuyBack({ resItem, sellType, playerCompanyId }, call) {
    sellToSystem(call.world.cityGame.warehouses, traderOf(playerCompanyId, call).house, resItem, sellType);
    return {};
  },
};
