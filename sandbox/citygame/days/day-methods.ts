import { TransferEventCode } from '../../../src/core/enums/city-game';
import type { Methods } from '../../contract';
import { redeemTokens } from '../../platform/wallet/code-tokens';
import { Refusal } from '../../refusal';
import { houseToSpendFrom } from '../companies/rights';
import { goodOf, resItems, resText } from '../goods/goods';
import { page } from '../../list-query';
import { cityGameId, packRecord, packs } from './gifts';
import { useProp } from './props';

export const explorationMethods: Methods<'cityGameResource'> = {
  getRetainLuckDrawTime: (_, { world, session }) => ({
    retainTimeS: world.cityGame.exploration.restS(world.cityGame.people.citizen(session.me.id)),
  }),
  luckDraw(_, { world, session }) {
    const { exploration, missions, people, warehouses } = world.cityGame;
    const citizen = people.citizen(session.me.id);
    const { desc, finds } = exploration.go(citizen);
    warehouses.move(warehouses.system, citizen.house, finds, '探险所得');
    missions.count(citizen.id, 'explore');
    return { luckDraw: { desc, awards: resText(finds) } };
  },
};

export const missionMethods: Methods<'cityGameTask'> = {
  getMissionList: (_, { world, session }) => ({
    missionList: world.cityGame.missions.listFor(world.cityGame.people.citizen(session.me.id)),
  }),
  gainMissionAwards({ missionId }, { world, session }) {
    const { missions, people, warehouses } = world.cityGame;
    const citizen = people.citizen(session.me.id);
    const { desc, awards } = missions.claim(citizen, missionId);
    warehouses.move(warehouses.system, citizen.house, resItems(awards), `任务奖励：${desc}`);
    return {};
  },
};

export const eventMethods: Methods<'cityGameCompany'> = {
  getPlayerIsUnreadEvent: ({ objectType, objectId }, { world }) => ({
    isUnreadEvent: world.cityGame.events.hasUnread(objectType, objectId),
  }),
  getEventRecord({ objectType, objectId, pageNum, pageSize }, { world }) {
    const { events } = world.cityGame;
    const records = events
      .of(objectType, objectId)
      .map(({ eventType, desc, updateTimeS }) => ({ eventType, desc, updateTimeS }));
    events.markRead(objectType, objectId);
    return { storyRecordList: page(records, pageNum, pageSize) };
  },
  useProps(params, call) {
    const giver = houseToSpendFrom(params.storeHouseType, params.objectId, call);
    useProp(call.world.cityGame, giver, params);
    return {};
  },
};

export const packMethods: Methods<'game'> = {
  gamePacksPoolList({ gameId, pageNo, pageSize }, { world, session }) {
    const { gifts } = world.cityGame;
    const offered = Number(gameId) === cityGameId ? packs : [];
    const list = offered.map(pack => packRecord(pack, resText(pack.price), gifts.keyOf(session.me.id, pack.id)));
    return { list: page(list, pageNo, pageSize) };
  },
  drawPacks({ poolId }, { world, session }) {
    const { gifts, people, warehouses } = world.cityGame;
    const pack = packs.find(({ id }) => id === Number(poolId));
    if (!pack) throw new Refusal(2042, '该礼包已经领完了');
    const known = gifts.keyOf(session.me.id, pack.id);
    if (known) return { key: known };
    const { house } = people.citizen(session.me.id);
    warehouses.move(house, warehouses.system, pack.price, `兑换${pack.name}`, TransferEventCode.SYSTEM_DEDUCT);
    return { key: gifts.take(session.me.id, pack, world.url) };
  },
};

export const codeMethods: Methods<'activity'> = {
  useCDK({ cdk }, { world, session }) {
    const { gifts, missions, people, warehouses } = world.cityGame;
    const holds = gifts.redeem(session.me.id, cdk);
    const { house } = people.citizen(session.me.id);
    warehouses.move(warehouses.system, house, holds, `兑换码 ${cdk}`, TransferEventCode.CDK);
    missions.count(session.me.id, 'redeem');
    const awards = redeemTokens(world.wallets, session.me.id, cdk);
    const goods = holds.map(({ id, num }) => `${goodOf(id)?.name}*${num}`);
    return {
      desc: [...awards.map(({ text }) => text), ...goods].join('，'),
      awards: awards.map(({ type }) => ({ type })),
    };
  },
};
