import type { Methods } from '../../contract';
import { playerRanking } from '../days/rankings';
import { cityReport } from '../days/reports';
import { page } from '../list-query';
import { homeMap } from './home-map';

export const cityMethods: Methods<'cityGameCity'> = {
  getCityTax: ({ cityId, type }, { world }) => ({ taxList: world.cityGame.cities.taxList(cityId, type) }),
  getCityObjectTax({ cityId, type, objectIdArr }, { world }) {
    const rates = world.cityGame.cities.taxList(cityId, type);
    return { taxArr: objectIdArr.flatMap(id => rates.find(({ objectId }) => objectId === Number(id)) ?? []) };
  },
  getCityReportForms: ({ cityId }, { world }) => ({ report: cityReport(world.cityGame, cityId) }),
  getRankList: ({ cityId, rankType, pageNum, pageSize }, { world }) => ({
    rankList: page(playerRanking(world.cityGame, cityId, rankType), pageNum, pageSize),
  }),
};

export const homeMethods: Methods<'cityGameSystem'> = {
  getMainPageConfig(_, { world, session }) {
    const { chat, cities } = world.cityGame;
    if (session.player) chat.startOver(session.player.id);
    return { mainPageConfigs: homeMap(cities.all) };
  },
  getGuide({ guideIds }, { world, session }) {
    const { guide } = world.cityGame.people.citizen(session.me.id);
    return { noFinishGuideIds: guideIds.filter(id => !guide.has(Number(id))) };
  },
  completeGuide({ guideId }, { world, session }) {
    world.cityGame.people.citizen(session.me.id).guide.add(Number(guideId));
    return {};
  },
};
