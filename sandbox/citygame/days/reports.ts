import type { CityReportForm } from '../../../src/core/api/city-game-city';
import type { CompanyReportForm } from '../../../src/core/api/city-game-company';
import { TaxType, TransferEventCode } from '../../../src/core/enums/city-game';
import { safeAdd, safeMul, safeSub } from '../../../src/core/util/decimals';
import { dayOf, startOfDay } from '../../clock';
import type { CityBooks } from '../city-books';
import type { CityGame } from '../city-game';
import type { Company } from '../companies/companies';
import { companyType } from '../companies/company-types';
import { goodOf } from '../goods/goods';
import { Move } from '../goods/warehouses';
import { managerWageDesc, wageDesc } from './nights';

const sum = <T>(items: T[], value: (item: T) => number) => items.reduce((all, item) => safeAdd(all, value(item)), 0);
/** What a company of a level usually takes in a day, in 金币. */
export const usualSales = ({ level }: Company) => level * 900;
const turnover = ({ companies }: CityBooks, cityId: number) =>
  sum(
    companies.all.filter(company => company.cityId === Number(cityId)),
    usualSales,
  );

type Figures = Omit<CompanyReportForm, 'isCompare' | 'compare'>;

/** A company's day as its warehouse tells it. */
function figures(game: CityBooks, company: Company, day: number): Figures {
  const moves = game.warehouses.logs(company.house);
  const today = moves.filter(({ atMS }) => dayOf(atMS) === day);
  const owner = game.people.citizen(company.bossId).house.id;
  const total = (resId: number, belongs: (move: Move) => boolean) =>
    sum(
      today.filter(move => move.resId === resId && belongs(move)),
      ({ value }) => value,
    );
  const comesIn = ({ toId }: Move) => toId === company.house.id;

  // What lay there at midnight: today's stock without what has moved since.
  const stock = new Map(company.house.stock);
  for (const move of moves.filter(({ atMS }) => atMS >= startOfDay(day + 1)))
    stock.set(move.resId, safeSub(stock.get(move.resId) ?? 0, comesIn(move) ? move.value : -move.value));
  const { retail = [], wholesale = [] } = companyType(company.companyId) ?? {};
  const own = [...retail, ...wholesale];
  const value = (price: 'pvePrice' | 'pvpPrice', ofOwn: boolean) =>
    sum(
      [...stock].filter(([id]) => id > 3 && own.includes(id) === ofOwn),
      ([id, num]) => safeMul(num, goodOf(id)?.[price] ?? 0),
    );

  const sold = (resId: number) => total(resId, move => comesIn(move) && move.code === TransferEventCode.RETAIL_GAIN);
  const wages = (resId: number) =>
    total(resId, move => !comesIn(move) && [wageDesc, managerWageDesc].includes(move.desc));
  const purchases = [TransferEventCode.SYSTEM_SELL, TransferEventCode.RETAIL_GAIN];
  const bought = (resId: number) => total(resId, move => !comesIn(move) && purchases.includes(move.code));
  const share = (sales: number, usual: number) => Number((sales / (usual + sales)).toFixed(4));
  return {
    pveSaleCoin: sold(2),
    pvpSaleCoin: sold(1),
    pveWageCostCoin: wages(2),
    pvpWageCostCoin: wages(1),
    buyCostPveCoin: bought(2),
    buyCostPvpCoin: bought(1),
    pveSaleCoinRatio: share(sold(2), turnover(game, company.cityId)),
    pvpSaleCoinRatio: share(sold(1), turnover(game, company.cityId) / 10),
    storeHouseTotalResourceToPveCoin: value('pvePrice', false),
    storeHouseTotalResourceToPvpCoin: value('pvpPrice', false),
    storeHouseTotalProductionToPveCoin: value('pvePrice', true),
    storeHouseTotalProductionToPvpCoin: value('pvpPrice', true),
    curPveCoin: stock.get(2) ?? 0,
    curPvpCoin: stock.get(1) ?? 0,
    totalPveDeposit: total(2, ({ fromId }) => fromId === owner),
    totalPvpDeposit: total(1, ({ fromId }) => fromId === owner),
    totalPveWithdraw: total(2, ({ toId }) => toId === owner),
    totalPvpWithdraw: total(1, ({ toId }) => toId === owner),
  };
}

/** The 钻石 that companies took in and spent on a day; what their owner put in or took out is neither. */
export function diamondsOfDay(game: CityBooks, companies: Company[], day: number) {
  const moves = companies.flatMap(({ bossId, house }) => {
    const owner = game.people.citizen(bossId).house.id;
    return game.warehouses
      .logs(house)
      .filter(({ resId, atMS, fromId, toId }) => resId === 1 && dayOf(atMS) === day && ![fromId, toId].includes(owner))
      .map(move => ({ ...move, comesIn: move.toId === house.id }));
  });
  const total = (comesIn: boolean) =>
    sum(
      moves.filter(move => move.comesIn === comesIn),
      ({ value }) => value,
    );
  return { income: total(true), expense: total(false) };
}

export function companyReport(game: CityBooks, company: Company, day: number): CompanyReportForm {
  const [report, before] = [day, day - 1].map(day => figures(game, company, day));
  const rise = (figure: keyof Figures) => safeSub(report[figure], before[figure]);
  return {
    ...report,
    isCompare: true,
    compare: {
      pveSaleRise: rise('pveSaleCoin'),
      pvpSaleRise: rise('pvpSaleCoin'),
      pveWageCostRise: rise('pveWageCostCoin'),
      pvpWageCostRise: rise('pvpWageCostCoin'),
      pveBuyCostRise: rise('buyCostPveCoin'),
      pvpBuyCostRise: rise('buyCostPvpCoin'),
      pveRatioRise: rise('pveSaleCoinRatio'),
      pvpRatioRise: rise('pvpSaleCoinRatio'),
      resPveRise: rise('storeHouseTotalResourceToPveCoin'),
      resPvpRise: rise('storeHouseTotalResourceToPvpCoin'),
      productionPveRise: rise('storeHouseTotalProductionToPveCoin'),
      productionPvpRise: rise('storeHouseTotalProductionToPvpCoin'),
    },
  };
}

export function cityReport(game: CityGame, cityId: number): CityReportForm {
  const tradeGDP = turnover(game, cityId);
  const [{ rate = 0 } = {}] = game.cities.taxList(cityId, TaxType.PveTrade);
  return { ...game.cityCounts.report(cityId), tradeGDP, tax: safeMul(tradeGDP, rate) };
}
