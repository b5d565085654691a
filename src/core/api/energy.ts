import { method, namespace } from './method';

export const energy = namespace('energy', {
  getWaitEnergy: method(),
  setOneEnergy: method(),
  getEnergyLog: method(),
  getAllAlclnergy: method(),
  startMining: method(),
  switchApp: method(),
  /** Play time per game that still waits to be turned into energy. */
  runTime: method<null | undefined, { totalTime: { gId: number; totalTimeMS: number }[] }>(),
  getGameEnergyLog: method(),
  invitedEnergyLogs: method(),
  dayGapRewardLogs: method(),
});
