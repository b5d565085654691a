import type { MyGameRecord } from '../api/game';

/** What the waiting energy of a game is computed from, beside the player's record of it. */
export interface EnergyInputs {
  /** Server time, seconds. */
  nowS: number;
  /** Play time that waits to be turned into energy. */
  playMS: number;
  /** Multiple of the mining speed of stored games. */
  storedMultiple: number;
  /** What the VIP level adds to speed and to the cap, in percent. */
  vipSpeed: number;
  vipCap: number;
  /** What the player's guild in the game adds, in percent. */
  guild: number;
}

const isStored = ({ status }: MyGameRecord) => status === 0;
/** Never below 0: what the app knows of the server's clock may lag behind a collection that just took place. */
const awayMinutes = ({ lastEndTimeS = 0 }: MyGameRecord, { nowS }: EnergyInputs) =>
  Math.max(0, Math.floor((nowS - lastEndTimeS) / 60));
const playMinutes = ({ playMS }: EnergyInputs) => Math.floor(Math.floor(playMS / 1000) / 60);

export const storedEnergy = (game: MyGameRecord, inputs: EnergyInputs) =>
  game.enshrinesSpeedM * awayMinutes(game, inputs);

export const playEnergy = (game: MyGameRecord, inputs: EnergyInputs) =>
  game.miningSpeedM * playMinutes(inputs) * (isStored(game) ? inputs.storedMultiple : 1);

/** The most that can wait at the player's VIP level. */
export const raisedCap = (game: MyGameRecord, { vipCap }: EnergyInputs) =>
  game.energyMax + Math.floor((game.energyMax * vipCap) / 100);

export function vipBonus(game: MyGameRecord, inputs: EnergyInputs) {
  if (!isStored(game) && game.status !== 1) return 0;
  const base = playEnergy(game, inputs) + (isStored(game) ? storedEnergy(game, inputs) : 0);
  return Math.floor((base * inputs.vipSpeed) / 100);
}

/** The energy that waits: `baseNum` from the game itself, `vipProNum` from VIP level and guild. Together never above the raised cap. */
export function waitingEnergy(game: MyGameRecord, inputs: EnergyInputs): { baseNum: number; vipProNum: number } {
  const play = playEnergy(game, inputs);
  const vip = vipBonus(game, inputs);
  const cap = raisedCap(game, inputs);
  if (game.status === 1) {
    const total = Math.min(cap, vip + play);
    const bonus = total >= cap - vip ? cap - total : vip;
    return { baseNum: total - bonus, vipProNum: bonus };
  }
  const stored = storedEnergy(game, inputs);
  const base = Math.min(stored + play, game.energyMax);
  const guild = Math.floor((stored * inputs.guild) / 100 + (play * inputs.guild) / 100);
  return { baseNum: base, vipProNum: Math.max(0, Math.min(vip + guild, cap - base)) };
}
