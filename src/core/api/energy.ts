import type { EnergyCode } from '../enums/game';
import type { InviterEnergyLog, InviterRewardQuery, RewardDays } from './invite-rewards';
import type { Page, Slice } from './list-query';
import { method, namespace } from './method';

/** One collection of energy. */
export interface EnergyLogRecord {
  content: string;
  /** Names the kind of collection; empty: `event` does. */
  content2?: string;
  event: EnergyCode;
  collectTimeMS: number;
  /** What the player got, and the parts of it that he owes to his VIP level and his guild. */
  energy: number;
  proVipEnergy: number;
  proGuildEnergy: number;
  /** What a discount took off. */
  discountEnergy: number;
}

export const energy = namespace('energy', {
  getWaitEnergy: method(),
  /** Collects what waits in a game. An error of code -2 has a message for the player. */
  setOneEnergy: method<{ gId: number }>(),
  /** Without `gId` of all games. */
  getEnergyLog: method<Page & { gId?: number }, { energyLog?: EnergyLogRecord[] }>(),
  getAllAlclnergy: method(),
  /** The player starts a game to make energy in it. */
  startMining: method<{ gId: number }>(),
  /** He is back from playing. */
  switchApp: method<{}>(),
  /** Play time per game that still waits to be turned into energy. */
  runTime: method<null | undefined, { totalTime: { gId: number; totalTimeMS: number }[] }>(),
  getGameEnergyLog: method<
    Page & { gId: number },
    { energyLog?: Pick<EnergyLogRecord, 'collectTimeMS' | 'energy'>[] }
  >(),
  invitedEnergyLogs: method<InviterRewardQuery, { logs?: InviterEnergyLog[] }>(),
  /** Energy from invited players, a record a day; today first. */
  dayGapRewardLogs: method<Slice, { logs?: RewardDays }>({ inOrder: true }),
});
