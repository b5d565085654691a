import { method, namespace } from './method';

export const cityGameTask = namespace('cityGameMission', {
  getMissionList: method(),
  gainMissionAwards: method(),
});
