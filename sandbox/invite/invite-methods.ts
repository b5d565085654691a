/*
 * Answers what an inviter asks about his friends and about what their play and spending brought
 * him. The family knows who invited whom and world.rewards holds the single rewards; the functions
 * here filter, add up and reshape the two for the signed-in player. Handlers that differ just in
 * their stream are made by days, valuesOf and costLogs, which take the stream first and give back
 * the handler. The exported groups at the end hand these out by area of the API.
 */
import type { Slice } from '../../src/core/api/list-query';
import type { InviteExtraRecord, InviteeRecord } from '../../src/core/api/user';
import { safeAdd } from '../../src/core/util/decimals';
import type { Call, Methods } from '../contract';
import { page, slice } from '../list-query';
import { gameById } from '../platform/games/catalogue';
import { Refusal } from '../refusal';
import type { Stream } from './act';
import type { Friend } from './family';
import type { Reward } from './rewards';

/**
 * Starts from 0, so a friend who brought nothing gets 0 rather than undefined.
 */
const sum = (rewards: Reward[]) => rewards.reduce((total, { value }) => safeAdd(total, value), 0);

const inviteeOf = ({ id, nickName, phone, headImg, vipLevel, isBind, sinceMS }: Friend): InviteeRecord => ({
  ...{ id, nickName, phone, headImg, vipLevel, isBind },
  createDate: sinceMS,
});
/**
 * Gives exactly limit entries, one per day, whether or not there was a reward: offset 7 and limit
 * 3 ask for the days 7, 8 and 9.
 */
const days =
  (stream: Stream) =>
  ({ offset, limit }: Slice, { world, session }: Call) => ({
    logs: Array.from({ length: limit }, (_, index) => world.rewards.ofDay(session.me.id, stream, offset + index)),
  });
const valuesOf =
  (stream: Stream) =>
  ({ invitedIds }: { invitedIds: number[] }, { world, session }: Call) => {
    const rewards = world.rewards.of(session.me.id, stream);
    // The values stand in the order of the ids asked for, one for each, so the caller can match
    // them by position.
    return { rewardValues: invitedIds.map(id => sum(rewards.filter(({ friendId }) => friendId === id))) };
  };
interface Query extends Slice {
  gameId?: number;
  invitedId?: number;
}
function logsOf(stream: Stream, { gameId, invitedId, ...part }: Query, { world, session }: Call) {
  // Filtering comes before slicing, so offset and limit count matching rewards only. A missing or
  // zero id leaves its filter out.
  const rewards = world.rewards
    .of(session.me.id, stream)
    .filter(reward => (!gameId || reward.gameId === gameId) && (!invitedId || reward.friendId === invitedId));
  return slice(rewards, part).map(reward => {
    // Should the family not find the friend, the log is still listed, with empty texts and level
    // 0.
    const { nickName = '', phone = '', headImg = '', vipLevel = 0 } = world.family.friend(reward.friendId) ?? {};
    const { timeMS: createTimeMS, gap } = reward;
    return { reward, common: { createTimeMS, gap, userInfo: { nickName, phone, headImg, vipLevel } } };
  });
}
const costLogs = (stream: Stream) => (query: Query, call: Call) => ({
  logs: logsOf(stream, query, call).map(({ reward: { tokenType, amount, desc, value }, common }) => ({
    ...{ ...common, tokenType, desc },
    payValue: amount,
    rewardValue: value,
  })),
});

/** What each friend has brought by his own play and spending, and by that of his own friends. */
function extrasOf({ world, session }: Call): InviteExtraRecord[] {
  const inviterId = session.me.id;
  const rewards = world.rewards.of(inviterId, 'mining', 'spending');
  return world.family.friendsOf(inviterId).map(({ id: slaveId, nickName, phone, sinceMS }) => {
    const brought = (stream: Stream, gap: number) =>
      sum(
        rewards.filter(reward => {
          // Credits a reward to the direct friend it came through. If A invited B and B invited C,
          // what C mines reaches A with gap 2; C's inviter is B, so it counts in B's row as
          // extraQXT2. With gap 1 the friend who acted is that row himself.
          const through = gap === 1 ? reward.friendId : world.family.inviterOf(reward.friendId);
          return reward.stream === stream && reward.gap === gap && through === slaveId;
        }),
      );
    return {
      ...{ inviterId, slaveId, phone },
      nickname: nickName || phone,
      createTimeS: Math.floor(sinceMS / 1000),
      extraQXT1: brought('mining', 1),
      extraQXT2: brought('mining', 2),
      extraQXS1: brought('spending', 1),
      extraQXS2: brought('spending', 2),
    };
  });
}

export const inviteUser: Methods<'user'> = {
  // Without invitedId these are the player's own friends, with it the friends of that person, who
  // must be somewhere below the player in the tree.
  inviteds({ invitedId, ...part }, { world: { family }, session }) {
    const { id } = session.me;
    if (invitedId && !family.above(invitedId).includes(id)) throw new Refusal(1001, '这位玩家不是您邀请的');
    return { users: slice(family.friendsOf(invitedId ?? id), part).map(inviteeOf) };
  },
  numbersOfInvited(_, { world: { family }, session }) {
    const friends = family.friendsOf(session.me.id);
    // The keys are levels: 1 for his own friends, 2 for theirs. In the tree that Family starts
    // with, the first player has 12 friends, of whom one invited 25 and another 1, which gives 12
    // and 26.
    return { numbers: { 1: friends.length, 2: friends.flatMap(({ id }) => family.friendsOf(id)).length } };
  },
  // Adds up the same rows that the detail list shows, so the totals and the list agree.
  getInviteExtraTotal(_, call) {
    const extras = extrasOf(call);
    const total = (key: 'extraQXT1' | 'extraQXT2' | 'extraQXS1' | 'extraQXS2') =>
      extras.reduce((all, extra) => safeAdd(all, extra[key]), 0);
    return {
      totalQXT1: total('extraQXT1'),
      totalQXT2: total('extraQXT2'),
      totalQXS1: total('extraQXS1'),
      totalQXS2: total('extraQXS2'),
    };
  },
  getInviteExtraDetail({ pageNo, pageSize, order: { key, desc } }, call) {
    // Sorting in place is fine, as extrasOf builds a new array for each call. Friends with equal
    // values stay in the family's order, the newest first, in both directions.
    const list = extrasOf(call).sort((a, b) => (desc ? b[key] - a[key] : a[key] - b[key]));
    return { list: page(list, pageNo, pageSize) };
  },
};
export const inviteEnergy: Methods<'energy'> = {
  dayGapRewardLogs: days('energy'),
  invitedEnergyLogs: (query, call) => ({
    logs: logsOf('energy', query, call).map(({ reward: { gameId = 0, amount, value }, common }) => ({
      ...common,
      gameInfo: { name: gameById(gameId)?.name ?? '' },
      energy: amount,
      rewardEnergy: value,
    })),
  }),
};
export const inviteGame: Methods<'game'> = {
  dayGapRewardLogs: days('game'),
  invitedCpOrderLogs: costLogs('game'),
  rewardValuesByInvitedIds: valuesOf('game'),
};
export const invitePay: Methods<'pay'> = {
  dayPlatformCostGapRewardLogs: days('platform'),
  invitedPlatformCostLogs: costLogs('platform'),
  platformRewardValuesByInvitedIds: valuesOf('platform'),
};
export const inviteWallet: Methods<'wallet'> = {
  // Any type other than 'platformCost' is answered with the total for games.
  totalRewardValue: ({ type }, { world, session }) => ({
    value: sum(world.rewards.of(session.me.id, type === 'platformCost' ? 'platform' : 'game')),
  }),
};
