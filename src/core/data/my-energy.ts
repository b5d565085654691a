/*
 * Gathers what the waiting energy of one game depends on and hands it to the formulas of
 * `waiting-energy`. Each exported reckoner takes a game record or null; for a record, `inputsOf`
 * first collects play time, VIP values, guild bonus and server time. Guild bonuses are loaded
 * together for the stored games and kept in `player.guildProLists`, where the reckoners look
 * before they load.
 */
import { api } from '../api';
import type { MyGameRecord } from '../api/game';
import { VIPPermissionTypeCode } from '../enums/vip';
import { answerOf } from '../rpc/answer-of';
import { appConfig } from '../settings/app-config';
import { callAsyncSingle } from '../util/call-async';
import { DeviceData } from './device-data';
import { GuildData } from './guild-data';
import { player } from './player';
import { VIPData } from './vip-data';
import { EnergyInputs, playEnergy, raisedCap, storedEnergy, vipBonus, waitingEnergy } from './waiting-energy';

/** Mining bonus per game from the player's guilds. Filled once a run; callers that come meanwhile share the load. */
export async function guildProEnergyAll() {
  if (!(await player.isLogin.getLastKnown())) return undefined;
  return (player.guildProLists = await callAsyncSingle(loadGuildPros, 'guildProEnergyAll'));
}

/**
 * The first guild call stands outside the try: when it fails, the callers get the error and
 * `guildProLists` stays as it was. A failure further down gives an empty object, which is kept, so
 * energy is still reckoned, with a guild bonus of 0.
 */
async function loadGuildPros() {
  const gIds = (await player.myTotalGames.getData())?.gameIds ?? [];
  const { rst } = await answerOf(api.guild.getMyGuildIdByGameIds({ gIds }), 'getMyGuildIdByGameIds err: ');
  const guildIds = (rst ?? []).flatMap(guild => guild?.guId || []);
  const pros: Record<number, { pro: number }> = {};
  if (!guildIds.length) return pros;
  try {
    const { list = [] } = await answerOf(api.guild.getGuildLevelListByIds({ guildIds }));
    // Levels are matched to guilds by position, so the keys must stay in the order of `list`.
    const levels = await GuildData.inst.guildLevelItems.getDatasByKeys(list.map(({ level }) => String(level)));
    // everyone gets the president's percent, whatever their position
    list.forEach(({ gId }, index) => (pros[gId] = { pro: levels[index]?.presidentMinePercent ?? 0 }));
    return pros;
  } catch (error) {
    console.error('guild bonus not loaded:', error);
    return {};
  }
}

async function inputsOf(game: MyGameRecord): Promise<EnergyInputs> {
  const playMS = await player.energyByPlayGameTimeMS.getEnergyTimeMSByGameId(game.gId);
  const [vipSpeed, vipCap] = await VIPData.inst.getCurVipPermissionValues([
    VIPPermissionTypeCode.MINING_ENERGY,
    VIPPermissionTypeCode.ENERGY_PRODUCT,
  ]);
  const guilds = player.guildProLists ?? (await guildProEnergyAll());
  return {
    nowS: DeviceData.inst.timeOfServerS(),
    playMS,
    storedMultiple: appConfig.collection_addition,
    vipSpeed,
    vipCap,
    guild: guilds?.[game.gId]?.pro ?? 0,
  };
}
/** `none` is for a game that the player hasn't. */
const ofGame =
  <T>(reckon: (game: MyGameRecord, inputs: EnergyInputs) => T, none: T) =>
  async (game: MyGameRecord | null): Promise<T> =>
    game ? reckon(game, await inputsOf(game)) : none;

export const waitEnergyOfPlayGame = ofGame(playEnergy, 0);
export const waitEnergyOfEnshrines = ofGame(storedEnergy, 0);
/**
 * Without a game the same zero object is handed out each time, so callers must not change it.
 */
export const vipProEnergy = ofGame(
  (game, inputs) => ({ vipTotalEnergy: vipBonus(game, inputs), energyMAX: raisedCap(game, inputs) }),
  { vipTotalEnergy: 0, energyMAX: 0 },
);
export const waitEnergyOfAll = ofGame(waitingEnergy, { baseNum: 0, vipProNum: 0 });
