import type { PlayerRankEntry } from '../../../src/core/api/city-game-city';
import type { CompanyRankRecord } from '../../../src/core/api/city-game-company';
import { RankType } from '../../../src/core/enums/rovi-vora';
import { safeAdd } from '../../../src/core/util/decimals';
import type { CityGame } from '../city-game';
import { productPower } from '../companies/companies';
import { worth } from '../goods/warehouses';
import type { Citizen } from '../people/people';

const figures: Record<RankType, (citizen: Citizen, game: CityGame) => number> = {
  [RankType.Influence]: ({ influence }) => influence,
  [RankType.Wealth]: ({ id, house }, { companies }) =>
    companies.of(id).reduce((sum, company) => safeAdd(sum, worth(company.house)), worth(house)),
  [RankType.Trade]: ({ sales }) => sales,
};

/** The people of a city by one figure, the greatest first. Who has none has no place. */
export function playerRanking(game: CityGame, cityId: number, type: RankType): PlayerRankEntry[] {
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
export const companyFigures = (game: CityGame, cityId: number, companyId?: number): Omit<CompanyRankRecord, 'rank'>[] =>
  game.companies.all
    .filter(company => company.cityId === Number(cityId) && (!companyId || company.companyId === Number(companyId)))
    .map(company => ({
      id: company.id,
      name: company.name,
      productPower: productPower(company),
      robotNum: company.employees.length,
      level: company.level,
    }));
