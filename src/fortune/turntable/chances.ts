import type { LuckyTurntableConfig, LuckyTurntableUser } from '../../core/api/activity';
import { timeDay0S } from '../../core/util/time';

/** What the server tells of a turntable. Without a signed-in player there is no `user`. */
export interface Activity {
  activity?: { startTimeS: number; endTimeS: number };
  turntable?: LuckyTurntableConfig;
  user?: LuckyTurntableUser;
}
/** The clocks of server and phone need not agree to the second. */
const marginS = 5;

export const isActivityRunning = ({ activity }: Activity, nowS: number): boolean =>
  !!activity && activity.startTimeS - marginS < nowS && nowS < activity.endTimeS + marginS;

const spunToday = ({ lastPlayTimeS }: LuckyTurntableUser, nowS: number) => timeDay0S(lastPlayTimeS) === timeDay0S(nowS);

/** Of a newcomer the server may have counted nothing yet. */
const countsOf = (user?: Partial<LuckyTurntableUser>): LuckyTurntableUser | undefined =>
  user && {
    ...{ lastPlayTimeS: 0, playCountTotal: 0, playCountLastDay: 0, extraFreeCount: 0, extraFreeCountUsed: 0 },
    ...user,
  };

/** Free spins that are there to be used. */
export function getFreeCount(it: Activity, nowS: number): number {
  const { turntable } = it;
  const user = countsOf(it.user);
  if (!isActivityRunning(it, nowS) || !turntable || !user) return 0;
  const isFirst = turntable.freeOnce && user.playCountTotal < 1;
  const isFirstToday = turntable.freeOnceEveryday && !spunToday(user, nowS);
  return Number(isFirst || isFirstToday) + user.extraFreeCount - user.extraFreeCountUsed;
}
/** Spins left today, free ones or not. */
export function getRemainCount(it: Activity, nowS: number): number {
  const { turntable } = it;
  const user = countsOf(it.user);
  if (!isActivityRunning(it, nowS) || !turntable || !user) return 0;
  const today = turntable.playCountEveryday - (spunToday(user, nowS) ? user.playCountLastDay : 0);
  return Math.max(0, Math.min(turntable.playCountTotal - user.playCountTotal, today));
}
