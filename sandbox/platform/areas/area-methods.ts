/*
 * Answers the area calls from the live state of the world: cities, their day logs and their mine
 * pits. Queries for cities and pits come in two steps, first a page of codes or ids, then the
 * records for them, with the caller naming the groups of fields it wants for a city. Figures about
 * days come from AreaDays, which writes finished days when it is read, so even a query can move a
 * city's books forward. The one method here that changes a city directly is the lord's edit of the
 * notice.
 */
import type { AreaFacts, AreaInfo, TopArea } from '../../../src/core/api/area';
import { BusinessReturnCode, TokenType } from '../../../src/core/enums';
import { safeMul } from '../../../src/core/util/decimals';
import type { Methods } from '../../contract';
import { unionsIn } from '../../guilds/unions';
import { page, slice } from '../../list-query';
import { Refusal } from '../../refusal';
import type { World } from '../../world';
import { personOf } from '../people';
import { exchangeRate } from '../wallet/tokens';
import type { City } from './areas';
import { shares } from './profits';

type Facts = Partial<AreaInfo>;
/** What each group of fields tells of a city. */
const facts: Record<AreaFacts, (city: City, world: World) => Facts> = {
  base: ({ id, code, lordId }) => ({ id, code, lordId }),
  detail: ({ code, name, desc, lordId }) => ({
    code,
    name,
    desc,
    lordId,
    ...shares,
  }),
  userNumber: ({ days }) => ({ userNumber: days.users }),
  guildNumber: ({ code }, { guilds }) => ({ guildNumber: guilds.countIn(code) }),
  guildUnionsNumber: ({ code }, world) => ({ guildUnionsNumber: unionsIn(code, world).length }),
  // A city that isn't up for auction gets no auctionInfo key at all, rather than an undefined one.
  auction: ({ id }, { auctions }) => {
    const auctionInfo = auctions.ofCity(id);
    return auctionInfo ? { auctionInfo } : {};
  },
  lordInfo: ({ lordId }, world) => (lordId ? { lordInfo: personOf(world, lordId) } : {}),
  deputyLordInfo: ({ deputyLordId }, world) => (deputyLordId ? { deputyLordInfo: personOf(world, deputyLordId) } : {}),
  totalMine: ({ days }) => ({ totalMine: { value: days.total('dayMineValue') } }),
  totalProfit: ({ days }) => ({ totalProfit: { value: days.total('dayProfitValue') } }),
  // Unlike the mine and profit totals, the cost is multiplied by the rate from QXT to QXS.
  totalCost: ({ days }) => ({
    totalCost: { value: safeMul(days.total('dayCostValue'), exchangeRate(TokenType.QXT, TokenType.QXS)) },
  }),
};

const rankedBy = {
  yesterdayMine: 'yesterdayMineValue',
  yesterdayProfit: 'yesterdayProfitValue',
  yesterdayCost: 'yesterdayCostValue',
  userNumber: 'userNumber',
  userWeekGrowth: 'weekUserGrowthNumber',
} as const;
/**
 * The logs run newest first, so the first is yesterday's and index 7 is the one seven days before
 * it. AreaDays begins 40 days back, so that entry exists from the start.
 */
function rowOf({ code, days }: City): TopArea {
  const [yesterday] = days.all;
  return {
    code,
    yesterdayMineValue: yesterday.dayMineValue,
    yesterdayProfitValue: yesterday.dayProfitValue,
    yesterdayCostValue: yesterday.dayCostValue,
    userNumber: days.users,
    weekUserGrowthNumber: days.users - days.all[7].userNumber,
  };
}

export const areaMethods: Methods<'area'> = {
  // A city is taken if it meets at least one filter, so an empty list of filters finds nothing.
  // Without a player myId is undefined, which equals no lordId, not even the 0 of a city without a
  // lord.
  areaCodes({ filters, pageNo = 1, pageSize = 400 }, { world, session }) {
    const myId = session.player?.id;
    const takes = ({ id, lordId, deputyLordId }: City) =>
      filters.some(
        filter =>
          (filter.my && lordId === myId) ||
          (filter.iAmTheDeputyLord && deputyLordId === myId) ||
          (filter.inSale && world.auctions.ofCity(id)) ||
          filter.ids?.includes(id),
      );
    const codes = world.areas.all.filter(takes).map(({ code }) => code);
    return { codes: page(codes, pageNo, pageSize) };
  },
  areasForCodes: ({ codes, customQueryKeys = ['base', 'detail'] }, { world }) => ({
    areas: codes.map(code => {
      // Throws for an unknown code, which fails the whole call. The reply carries the city's own
      // code, which can differ from the one asked for, as the lookup goes through areaData.cityOf.
      const city = world.areas.city(code);
      return Object.assign({ code: city.code }, ...customQueryKeys.map(key => facts[key](city, world))) as AreaInfo;
    }),
  }),
  topAreas({ criteria }, { world }) {
    const figure = rankedBy[criteria];
    const rows = world.areas.all.map(rowOf);
    return { areas: rows.sort((a, b) => b[figure] - a[figure]).slice(0, 20) };
  },
  areaLogs({ code, pageNo = 1, pageSize = 60 }, { world }) {
    return { logs: page(world.areas.city(code).days.all, pageNo, pageSize) };
  },
  setAreaInfo({ area: { code, desc } }, { world, session }) {
    const city = world.areas.city(code);
    if (city.lordId !== session.me.id) throw new Refusal(BusinessReturnCode.BuyFail, '只有城主才能修改公告');
    if (desc.length > 500) throw new Refusal(BusinessReturnCode.BuyFail, '公告最多500字');
    city.desc = desc;
    return {};
  },
  minePitIds({ filter: { my, areaCodes, uniqueAreaCode }, pageNo = 1, pageSize }, { world, session }) {
    const seen = new Set<string>();
    const taken = world.areas.pits.all.filter(({ areaCode, ownerId }) => {
      if (my && ownerId !== session.player?.id) return false;
      if (areaCodes && !areaCodes.includes(areaCode)) return false;
      if (uniqueAreaCode && seen.has(areaCode)) return false;
      // Reached after the other filters, so a pit that was turned down doesn't use up its city.
      // add returns the set, which is truthy, so the pit is kept. The first player's opening pits
      // 5001 to 5004, two of them in one city, give 5001, 5003 and 5004 when uniqueAreaCode is
      // set.
      return seen.add(areaCode);
    });
    return { ids: page(taken, pageNo, pageSize).map(({ id }) => id), total: taken.length };
  },
  minePitsForIds: ({ ids }, { world }) => ({
    pits: ids.flatMap(id => {
      // Unknown ids drop out, so the reply can be shorter than the request.
      const pit = world.areas.pits.pit(id);
      return pit ? { ...pit, owner: personOf(world, pit.ownerId) } : [];
    }),
  }),
  pitPriceLogs({ areaCode, ...part }, { world }) {
    const deals = slice(world.areas.pits.dealsIn(areaCode), part);
    return { prices: deals.map(({ price }) => price), dealTimeSArray: deals.map(({ timeS }) => timeS) };
  },
};
