import { StoreHouseType } from '../../../src/core/enums/city-game';
import type { Methods } from '../../contract';
import { page } from '../../list-query';
import { companyTypes } from '../companies/company-types';
import { companyToSee } from '../companies/rights';
import { systemOffers } from '../market/system-shop';
import { goodOf } from './goods';
import { cityPrice } from './prices';
import { amountIn, contents } from './warehouses';

/** Each product with the first material that it is made of. */
const relations = companyTypes.flatMap(({ recipes }) =>
  recipes.map(({ makes, uses }) => ({ resId1: makes[0].id, resId2: uses[0].id })),
);

export const goodsMethods: Methods<'cityGameResource'> = {
  getPlayerResources: ({ userId }, { world }) => contents(world.cityGame.people.citizen(userId).house),
  getCompanyResources: ({ companyId }, { world }) =>
    contents(world.cityGame.houseOf(StoreHouseType.Company, companyId)),
  getPlayerResNumsByIds({ playerCompanyId, resIds }, call) {
    const { people } = call.world.cityGame;
    const { house } = playerCompanyId ? companyToSee(playerCompanyId, call) : people.citizen(call.session.me.id);
    return { nums: resIds.map(id => amountIn(house, id)) };
  },
  getPvpCoinNum: ({ playerCompanyId }, call) => ({ company: amountIn(companyToSee(playerCompanyId, call).house, 1) }),
  getResourceConfigs: ({ resIds }) => ({ resInfos: resIds.flatMap(id => goodOf(id) ?? []) }),
  getSystemSellResourceConfigs: ({ resName, resId }) => ({ resInfos: systemOffers(resName, resId) }),
  getResRelationConfig: () => ({ resRelationConfigs: relations }),
  getTransferLogs({ companyId, userId, pageNum, pageSize }, { world, session }) {
    const { cityGame } = world;
    const house = companyId
      ? cityGame.houseOf(StoreHouseType.Company, companyId)
      : cityGame.people.citizen(userId ?? session.me.id).house;
    return { houseId: house.id, logs: page(cityGame.warehouses.logs(house), pageNum, pageSize) };
  },
};

export const priceMethods: Methods<'cityGameTrade'> = {
  getResAvePrice: ({ cityId, resIds }, { world }) => ({
    aveRess: resIds.flatMap(id => {
      const good = goodOf(id);
      return good && good.id !== 1 ? [cityPrice(good, Number(cityId), world.clock.nowS)] : [];
    }),
  }),
};
