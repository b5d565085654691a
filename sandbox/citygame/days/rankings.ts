import type { PlayerRankEntry } from '../../../src/core/api/city-game-city';
import type { CompanyRankEntry, CompanyRankRecord } from '../../../src/core/api/city-game-company';
import { CompanyRankType, RankType, TransferEventCode } from '../../../src/core/enums/city-game';
import { safeAdd } from '../../../src/core/util/decimals';
import type { CityBooks } from '../city-books';
import { Company, productPower } from '../companies/companies';
import { coinsPerDiamond } from '../goods/goods';
import { worth } from '../goods/warehouses';
import type { Citizen } from '../people/people';
import { usualSales } from './reports';

const figures: Record<RankType, (citizen: Citizen, game: CityBooks) => number> = {
  [RankType.Influence]: ({ influence }) => influence,
  [RankType.Wealth]: ({ id, house }, { companies }) =>
    companies.of(id).reduce((sum, company) => safeAdd(sum, worth(company.house)), worth(house)),
  [RankType.Trade]: ({ sales }) => sales,
};

/** The people of a city by one figure, the greatest first. Who has none has no place. */
export function playerRanking(game: CityBooks, cityId: number, type: RankType): PlayerRankEntry[] {
  return game.people.all
    .filter(citizen => citizen.cityId === Number(cityId))
    .map(citizen => ({ ...game.people.brief(citizen.id)!, figure: figures[type](citizen, game) }))
    .filter(({ nickName, figure }) => nickName && figure > 0)
    .sort((a, b) => b.figure - a.figure)
    .map(({ id, nickName, headImg, figure }, index) => ({
      rank: index + 1,
      userId: id,
      nickName,
      headImg,
      params: String(Math.floor(figure)),
    }));
}

/** The companies of a city, of one type or of all, with the figures that they can be sorted by. */
export const companyFigures = (
  game: CityBooks,
  cityId: number,
  companyId?: number,
): Omit<CompanyRankRecord, 'rank'>[] =>
  game.companies.all
    .filter(company => company.cityId === Number(cityId) && (!companyId || company.companyId === Number(companyId)))
    .map(company => ({
      id: company.id,
      name: company.name,
      companyId: company.companyId,
      productPower: productPower(company),
      robotNum: company.employees.length,
      level: company.level,
    }));

/** What a company took in over the last days, in 金币; before people know it, only what its books show. */
function sales({ clock, warehouses }: CityBooks, company: Company, days: number) {
  const since = clock.nowMS - days * 86_400_000;
  const sold = warehouses
    .logs(company.house)
    .filter(
      ({ atMS, code, toId }) => atMS > since && code === TransferEventCode.RETAIL_GAIN && toId === company.house.id,
    );
  const inCoins = ({ resId, value }: (typeof sold)[number]) => (resId === 1 ? value * coinsPerDiamond : value);
  return sold.reduce(
    (sum, move) => safeAdd(sum, inCoins(move)),
    Math.min(days, company.brandAwareness) * usualSales(company),
  );
}
const companyMeasures: Record<CompanyRankType, (game: CityBooks, company: Company) => number> = {
  [CompanyRankType.TotalTradeNum]: (game, company) => sales(game, company, 30),
  [CompanyRankType.DailyTradeNum]: (game, company) => sales(game, company, 1),
  [CompanyRankType.ProductPower]: (_, company) => productPower(company),
  [CompanyRankType.BrandAwareness]: (_, { brandAwareness }) => brandAwareness,
};

/** A city's companies of one type by one measure, the greatest first. */
export function companyRanking(game: CityBooks, cityId: number, type: number, by: CompanyRankType): CompanyRankEntry[] {
  return game.companies.all
    .filter(company => company.cityId === Number(cityId) && company.companyId === Number(type))
    .map(company => ({ company, figure: companyMeasures[by](game, company) }))
    .sort((a, b) => b.figure - a.figure)
    .map(({ company, figure }, index) => ({
      rank: index + 1,
      playerCompanyId: company.id,
      companyName: company.name,
      params: String(figure),
    }));
}
