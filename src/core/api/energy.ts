import { method, namespace } from './method';

export const energy = namespace('energy', {
  getWaitEnergy: method(),
  setOneEnergy: method(),
  getEnergyLog: method(),
  getAllAlclnergy: method(),
  startMining: method(),
  switchApp: method(),
  runTime: method(),
  getGameEnergyLog: method(),
  invitedEnergyLogs: method(),
  dayGapRewardLogs: method(),
});
