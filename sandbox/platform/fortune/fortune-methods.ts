import { ActivityType } from '../../../src/core/enums';
import { needPayPassword } from '../../accounts/proofs';
import { page } from '../../list-query';
import type { Methods } from '../../contract';

export const turntableMethods: Methods<'activity'> = {
  getOpeningActivitys: (_, { world }) => ({
    activitys: [{ id: world.turntable.id, type: ActivityType.LuckyTurntable, name: '幸运转盘' }],
  }),
  getLuckyTurntable({ activityId }, { world: { turntable }, session }) {
    if (activityId !== turntable.id) return {};
    const { startTimeS, endTimeS, config, awards } = turntable;
    const user = session.player && turntable.userOf(session.player.id);
    return { activity: { startTimeS, endTimeS }, turntable: config, user, awards };
  },
  playLuckyTurntable: ({ isFree }, { world, session }) => ({ award: world.turntable.spin(session.me.id, isFree) }),
  getLuckyTurntableLogs: (_, { world, session }) => ({
    logs: session.player ? world.turntable.logs(session.player.id) : [],
  }),
};

export const fundingMethods: Methods<'game'> = {
  /** Lists leave out the long texts. */
  crowdFundingItems: ({ pageNo, pageSize }, { world }) => ({
    items: page(world.funding.items, pageNo, pageSize).map(({ payload: _, ...item }) => item),
  }),
  crowdFundingItemPayload: ({ itemId }, { world }) => ({
    payload: world.funding.items.find(({ id }) => id === itemId)?.payload,
  }),
  crowdFundingGears: ({ itemId }, { world }) => ({
    gears: world.funding.gearsOf(itemId).map(({ id, name, value, gifts }) => ({ id, name, value, gifts })),
  }),
  crowdFundingItemsStatisticsByIds: ({ ids }, { world }) => ({
    statistics: ids.map(id => (world.funding.gearsOf(id).length ? world.funding.statistics(id) : null)),
  }),
  crowdFundingGearsStatisticsByIds: ({ ids }, { world }) => ({
    statistics: ids.map(id => ({ fundTotalNumber: world.funding.gear(id).backed })),
  }),
  myCrowdFundingLogs: ({ itemId, pageSize }, { world, session }) => ({
    logs: world.funding.logs(session.me.id, itemId).slice(0, pageSize),
  }),
};

export const fundingPayment: Methods<'wallet'> = {
  fundForCrowdFunding({ gearId }, call) {
    const { world, session } = call;
    needPayPassword(session.me, call);
    world.funding.back(session.me.id, gearId);
    return {};
  },
};
