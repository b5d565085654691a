import { method, namespace } from './method';

export const rank = namespace('rank', {
  userQxt: method(),
  userSumOfGameLevel: method(),
  userDayMine: method(),
  userRankings: method(),
  pullNew: method(),
  rewardConfig: method(),
});
