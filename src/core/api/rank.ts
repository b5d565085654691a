import type { RankingType } from '../enums/community';
import type { TokenType } from '../enums/token-type';
import type { Slice } from './list-query';
import { method, namespace } from './method';
import type { Person } from './people';

export interface RankReward {
  rewardValue: number | string;
  rewardType: TokenType;
}

export interface RankListEntry {
  /** From 1. */
  ranking: number;
  userInfo?: Person;
  /** The ranked figure. */
  value: number;
  /** Null or absent: the place earns nothing. */
  reward?: RankReward | null;
}

/** The reward of one place. */
export interface RankRewardConfig extends RankReward {
  id: number;
  type: RankingType;
  ranking: number;
}

/** The leaderboards: QXT held, summed game levels, QXT made yesterday, players invited last week. */
export const rank = namespace('rank', {
  userQxt: method<Slice, { list?: RankListEntry[] }>(),
  userSumOfGameLevel: method<Slice, { list?: RankListEntry[] }>(),
  userDayMine: method<Slice, { list?: RankListEntry[] }>(),
  /** The signed-in player's places, one element per name in each list; null or absent: he has none. */
  userRankings: method<
    { listNames: ('qxtBalance' | 'sumOfGameLevel' | 'totalDayMine' | 'pullNew')[] },
    { rankings?: (number | null)[]; values?: (number | null)[]; rewards?: (RankReward | null)[] }
  >({ inOrder: true }),
  pullNew: method<Slice, { list?: RankListEntry[] }>(),
  rewardConfig: method<Slice & { type: RankingType }, { list?: RankRewardConfig[] }>(),
});
