/*
 * Works out the energy that waits in one of the player's games, by collecting the inputs and
 * handing them to the formulas in waiting-energy. The four functions at the end go through
 * inputsOf, which reads the game's record, play time, VIP percents and guild percent; without a
 * record they answer zeros. Guild percents lie by game id in UserData.inst.guildProLists, which
 * inputsOf fills on first need.
 */
import { api } from '../api';
import { VIPPermissionTypeCode } from '../enums/vip';
import { answerOf } from '../rpc/answer-of';
import { appConfig } from '../settings/app-config';
import { callAsyncSingle } from '../util/call-async';
import { DeviceData } from './device-data';
import { GuildData } from './guild-data';
import { MyGameDetailItem, UserData } from './user-data';
import { VIPData } from './vip-data';
import { EnergyInputs, playEnergy, raisedCap, storedEnergy, vipBonus, waitingEnergy } from './waiting-energy';

/** Mining bonus per game from the player's guilds. Filled once a run; callers that come meanwhile share the load. */
export async function guildProEnergyAll() {
  // While signed out, guildProLists stays untouched, so a later call can still load it.
  if (!(await UserData.inst.getIsLogin())) return undefined;
  return (UserData.inst.guildProLists = await callAsyncSingle(loadGuildPros, 'guildProEnergyAll'));
}

async function loadGuildPros() {
  const gIds = (await UserData.inst.myTotalGames.getData())?.gameIds ?? [];
  const { rst } = await answerOf(api.guild.getMyGuildIdByGameIds({ gIds }), 'getMyGuildIdByGameIds err: ');
  // flatMap drops the empty arrays, so games without a guild id disappear: ids 7, 0 and 9 become 7
  // and 9.
  const guildIds = (rst ?? []).flatMap(guild => guild?.guId || []);
  const pros: Record<number, { pro: number }> = {};
  if (!guildIds.length) return pros;
  try {
    const { list = [] } = await answerOf(api.guild.getGuildLevelListByIds({ guildIds }));
    // The percents are matched to guilds by index below, so levels must keep the order and length
    // of list.
    const levels = await GuildData.inst.guildLevelItems.getDatasByKeys(list.map(({ level }) => String(level)));
    // everyone gets the president's percent, whatever their position
    list.forEach(({ gId }, index) => (pros[gId] = { pro: levels[index]?.presidentMinePercent ?? 0 }));
    return pros;
  } catch (error) {
    console.error('guild bonus not loaded:', error);
    // An empty table still counts as loaded: once it is stored, inputsOf reads 0 percent and
    // doesn't ask again.
    return {};
  }
}

async function inputsOf(item: MyGameDetailItem) {
  const game = await item.getData();
  if (!game) return undefined;
  const playMS = await UserData.inst.energyByPlayGameTimeMS.getEnergyTimeMSByGameId(game.gId);
  const [vipSpeed, vipCap] = await VIPData.inst.getCurVipPermissionValues([
    VIPPermissionTypeCode.MINING_ENERGY,
    VIPPermissionTypeCode.ENERGY_PRODUCT,
  ]);
  // Undefined when signed out, which makes the guild percent 0.
  const guilds = UserData.inst.guildProLists ?? (await guildProEnergyAll());
  const inputs: EnergyInputs = {
    nowS: DeviceData.inst.timeOfServerS(),
    playMS,
    storedMultiple: appConfig.collection_addition,
    vipSpeed,
    vipCap,
    guild: guilds?.[game.gId]?.pro ?? 0,
  };
  return { game, inputs };
}

export async function waitEnergyOfPlayGame(item: MyGameDetailItem) {
  const known = await inputsOf(item);
  return known ? playEnergy(known.game, known.inputs) : 0;
}
export async function waitEnergyOfEnshrines(item: MyGameDetailItem) {
  const known = await inputsOf(item);
  return known ? storedEnergy(known.game, known.inputs) : 0;
}
export async function vipProEnergy(item: MyGameDetailItem) {
  const known = await inputsOf(item);
  if (!known) return { vipTotalEnergy: 0, energyMAX: 0 };
  return { vipTotalEnergy: vipBonus(known.game, known.inputs), energyMAX: raisedCap(known.game, known.inputs) };
}
export async function waitEnergyOfAll(item: MyGameDetailItem) {
  const known = await inputsOf(item);
  return known ? waitingEnergy(known.game, known.inputs) : { baseNum: 0, vipProNum: 0 };
}
