import type { ActivityType } from '../enums/activity';
import type { TokenType } from '../enums/token-type';
import { method, namespace } from './method';

export interface LuckyTurntableConfig {
  /** Price of a spin, in millionths of QXT. */
  costQXTWei: number;
  /** The first spin ever is free; the first spin of each day is. */
  freeOnce: boolean;
  freeOnceEveryday: boolean;
  /** Spins allowed in all and a day. */
  playCountTotal: number;
  playCountEveryday: number;
  bgColor: string;
  /** Picture name. */
  bgImage: string;
  rule: string;
}

export interface LuckyTurntableUser {
  lastPlayTimeS: number;
  /** Spins made in all, and on the day of the last one. */
  playCountTotal: number;
  playCountLastDay: number;
  /** Free spins that he was given, and those of them that he used. */
  extraFreeCount: number;
  extraFreeCountUsed: number;
}

export interface LuckyTurntableAward {
  id: number;
  name: string;
  /** Picture names: on the turntable, and on the card of who wins it. */
  image: string;
  showImage: string;
}

export const activity = namespace('activity', {
  getOpeningActivitys: method<{}, { activitys?: { id: number; type: ActivityType; name: string }[] }>(),
  /** `awards` in the order of the turntable, clockwise from the top. */
  getLuckyTurntable: method<
    { activityId: number },
    {
      activity?: { startTimeS: number; endTimeS: number };
      turntable?: LuckyTurntableConfig;
      user?: LuckyTurntableUser;
      awards?: LuckyTurntableAward[];
    }
  >(),
  playLuckyTurntable: method<{ activityId: number; isFree: boolean }, { award?: LuckyTurntableAward }>(),
  getLuckyTurntableLogs: method<{ activityId: number }, { logs?: { createTimeS: number; awardName: string }[] }>(),
  /**
   * Redeems a gift code; `desc` names the reward. Goods go to the player's own warehouse, tokens (`awards`) to his
   * wallet.
   */
  useCDK: method<{ cdk: string }, { desc: string; awards?: { type: TokenType }[] }>(),
});
