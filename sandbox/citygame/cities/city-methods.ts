/*
 * Answers the players' calls about cities, their taxes, demand, residence and the main page. The
 * handlers hold no state of their own: they take the world and the session from the call and pass
 * the work on. Two helpers guard them, one refusing unknown cities, the other also anyone but the
 * mayor. Only upgrading and setting taxes need the mayor.
 */
import type { CityConfig } from '../../../src/core/api/city-game-player';
import { TransferEventCode } from '../../../src/core/enums/city-game';
import type { Call, Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { playerRanking } from '../days/rankings';
import { cityReport } from '../days/reports';
import { page } from '../../list-query';
import { upgradeCosts } from './cities';
import { demand } from './demand';
import { homeMap } from './home-map';

function cityOf(cityId: number, { world }: Pick<Call, 'world'>): CityConfig {
  const city = world.cityGame.cities.byId(cityId);
  if (!city) throw new Refusal(2004, '没有找到该城市');
  return city;
}
/** A city for its mayor. */
function governed(cityId: number, call: Call): CityConfig {
  const city = cityOf(cityId, call);
  if (city.mayorId !== call.session.me.id) throw new Refusal(-1, 'Permission denied');
  return city;
}

export const cityMethods: Methods<'cityGameCity'> = {
  // Gives the mayor's own rates, without the world's share. An unknown city yields an empty list,
  // not a refusal.
  getCityTax: ({ cityId, type }, { world }) => ({ taxList: world.cityGame.cities.taxList(cityId, type) }),
  // Here the world's share is included: a good taxed at 0.03 by the city comes to 0.05.
  getCityObjectTax: ({ cityId, type, objectIdArr }, { world }) => ({
    taxArr: objectIdArr.map(objectId => ({
      objectId,
      rate: world.cityGame.cities.wholeTaxRate(cityId, type, objectId),
    })),
  }),
  getCityReportForms: ({ cityId }, { world }) => ({ report: cityReport(world.cityGame, cityId) }),
  getRankList: ({ cityId, rankType, pageNum, pageSize }, { world }) => ({
    rankList: page(playerRanking(world.cityGame, cityId, rankType), pageNum, pageSize),
  }),
  getCityUpgradeConfig: ({ cityId }, call) => ({ resCosts: upgradeCosts(cityOf(cityId, call)) }),
  upgrade({ cityId, curLevel }, call) {
    const city = governed(cityId, call);
    // Empty at the highest level, which the check below turns into a refusal.
    const costs = upgradeCosts(city);
    // Asked a second time, it would pay for a level that nobody has seen the price of.
    if (city.level !== Number(curLevel) || !costs.length) throw new Refusal(2090, '城市等级已经变化，请刷新后重试');
    const { people, warehouses } = call.world.cityGame;
    const { house } = people.citizen(call.session.me.id);
    // The mayor pays out of his own house. The level rises only afterwards, so a payment that
    // throws leaves the city as it was.
    warehouses.move(house, warehouses.system, costs, `升级${city.cityName}`, TransferEventCode.SYSTEM_DEDUCT);
    city.level++;
    return {};
  },
  updateCityTax({ cityId, taxList }, call) {
    governed(cityId, call);
    // The city checked above is the one changed; a cityId inside the entries is ignored.
    call.world.cityGame.cities.setTaxes(cityId, taxList);
    return {};
  },
};

export const demandMethods: Methods<'cityGameTrade'> = {
  getResPriceOfRobot: ({ cityId, type }, call) => demand(cityOf(cityId, call), type, call.world.clock.nowS),
};

/** Where a player lives, which may be another city than the one he looks at. */
export const residenceMethods: Methods<'cityGamePlayer'> = {
  moveToOtherCity({ cityId }, call) {
    // Takes the id from the city found, so an unknown city is refused and the player stays where
    // he was.
    call.world.cityGame.people.citizen(call.session.me.id).cityId = cityOf(cityId, call).cityId;
    return {};
  },
};

export const homeMethods: Methods<'cityGameSystem'> = {
  getMainPageConfig(_, { world, session }) {
    const { chat, cities } = world.cityGame;
    // Loading the main page thus also acts on the chat, though only for sessions with a player.
    if (session.player) chat.startOver(session.player.id);
    return { mainPageConfigs: homeMap(cities.all) };
  },
  getGuide({ guideIds }, { world, session }) {
    const { guide } = world.cityGame.people.citizen(session.me.id);
    // Ids are turned into numbers here and on completion, so that both forms of an id match.
    return { noFinishGuideIds: guideIds.filter(id => !guide.has(Number(id))) };
  },
  completeGuide({ guideId }, { world, session }) {
    world.cityGame.people.citizen(session.me.id).guide.add(Number(guideId));
    return {};
  },
};
