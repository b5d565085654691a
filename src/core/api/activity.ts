import { method, namespace } from './method';

export const activity = namespace('activity', {
  getOpeningActivitys: method(),
  getLuckyTurntable: method(),
  playLuckyTurntable: method(),
  getLuckyTurntableLogs: method(),
  /** Redeems a gift code; `desc` names the reward, which goes to the player's own warehouse. */
  useCDK: method<{ cdk: string }, { desc: string }>(),
});
