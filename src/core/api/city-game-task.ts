import { method, namespace } from './method';

export interface Mission {
  missionId: number;
  desc: string;
  completeProgress: number;
  maxProgress: number;
  /** A resource text: "id,amount;id,amount". */
  awards: string;
  /** The reward can be claimed now. */
  isCanComplete: boolean;
}

export const cityGameTask = namespace('cityGameMission', {
  getMissionList: method<{}, { missionList?: Mission[] }>(),
  /** The reward goes to the player's own warehouse. */
  gainMissionAwards: method<{ missionId: number }, unknown>(),
});
