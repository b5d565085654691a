import { method, namespace } from './method';

export const activity = namespace('activity', {
  getOpeningActivitys: method(),
  getLuckyTurntable: method(),
  playLuckyTurntable: method(),
  getLuckyTurntableLogs: method(),
  useCDK: method(),
});
