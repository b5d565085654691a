import type { TokenType } from '../enums/token-type';
import type { Slice } from './list-query';
import type { Person } from './people';

/**
 * What a player earned in one day from those who came through him, by their distance: 1 for whom he invited himself, 2
 * for whom they invited, and so on. A level without reward may be missing.
 */
export type InviterRewardLevelMap = Record<number, number>;
/** One for each day, today first; null may stand for a day without rewards. */
export type RewardDays = (InviterRewardLevelMap | null)[];

/** Rewards from one player only, or from one game only. */
export interface InviterRewardQuery extends Slice {
  invitedId?: number;
  gameId?: number;
}

/** A reward for what an invited player spent. */
export interface InviterRewardLog {
  createTimeMS: number;
  userInfo: Person;
  /** His distance, 1 to 8. */
  gap: number;
  desc: string;
  /** What he spent, and in which token. */
  payValue: number;
  tokenType: TokenType;
  /** The reward, in QXT. */
  rewardValue: number;
}

/** A reward for the energy that an invited player made in a game. */
export interface InviterEnergyLog {
  createTimeMS: number;
  userInfo: Person;
  gap: number;
  gameInfo: { name: string };
  /** What he made, and the player's share in energy. */
  energy: number;
  rewardEnergy: number;
}
