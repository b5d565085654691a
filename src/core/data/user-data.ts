import { api } from '../api';
import type { GameLevelConfig, GameRecord, MyGameRecord } from '../api/game';
import type { TaskParamName } from '../enums/task';
import type { UserRole } from '../enums/user';
import { answerOf } from '../rpc/answer-of';
import { forgetPlayer } from '../storage/local-storage';
import { DataEvent, DataItemBase, clearAllDataItemsCache } from './data-item';
import { type MyGameDetailItem, myGameDetails } from './my-games';
import { player } from './player';

/** The table of mining (proficiency) levels. */
export class GameMineConfigItem extends DataItemBase<GameLevelConfig[]> {
  constructor(readonly gameId: number) {
    super();
  }
  protected async loadData() {
    const call = api.game.getGameMineConfig({ gId: this.gameId });
    return (await answerOf(call, 'getGameMineConfig err: ')).gameMineConfig ?? null;
  }
}

/** What the server says about the signed-in player, and what the data of games, guilds and VIP levels makes of it. */
export class UserData {
  static readonly inst = new UserData();

  /** Somebody else plays here from now on, or nobody: whoever keeps something of the player lets go of it. */
  readonly onUserChanged = new DataEvent<void>();

  readonly isLogin = player.isLogin;
  readonly userInfo = player.userInfo;
  readonly myTotalGames = player.myTotalGames;
  readonly myTotalNoStoreGames = player.myTotalNoStoreGames;
  /** The first game's levels serve for every game. */
  readonly myGameLevel = new GameMineConfigItem(1);
  readonly energyByPlayGameTimeMS = player.energyByPlayGameTimeMS;
  readonly myGameDetails = myGameDetails;
  /** By game id the mining bonus of the player's guild there, in percent; null until first loaded. */
  get guildProLists() {
    return player.guildProLists;
  }
  set guildProLists(pros) {
    player.guildProLists = pros;
  }

  /** After a sign-in (of `userId`) or a sign-out, also when a reload follows: what is stored outlives it. */
  userChanged(userId?: number) {
    clearAllDataItemsCache();
    forgetPlayer(userId);
    this.guildProLists = null;
    this.isLogin.setModified();
    this.userInfo.setModified();
    this.onUserChanged.emit();
  }
  getIsLogin(): Promise<boolean> {
    return this.isLogin.getLastKnown();
  }
  /** Fills `guildProLists`; nothing when nobody is signed in. */
  async getGuildProEnergyAll(): Promise<Record<number, { pro: number }> | undefined> {
    return (await import('./my-energy')).guildProEnergyAll();
  }
  getMyGameItemList(gameIds: readonly number[]): Promise<MyGameDetailItem[]> {
    return this.myGameDetails.getItemsByKeys(gameIds.map(String));
  }
  getMyGameListByGameIds(gameIds: readonly number[]): Promise<(MyGameRecord | null)[]> {
    return this.myGameDetails.getDatasByKeys(gameIds.map(String));
  }
  /** Both lists follow the ids; a game that the catalogue lacks is null in `gameInfos`. */
  async getMyGameListWithGameInfoByGameIds(
    gameIds: readonly number[],
  ): Promise<{ myGames: (MyGameRecord | null)[]; gameInfos: (GameRecord | null)[] }> {
    const myGames = await this.getMyGameListByGameIds(gameIds);
    const { GameData } = await import('./game-data');
    return { myGames, gameInfos: await GameData.inst.getGameListByIds(gameIds) };
  }
  getGameMineConfigs(): Promise<readonly GameLevelConfig[] | null> {
    return this.myGameLevel.getData();
  }

  /** Reports a task as done. Never fails. */
  async submitTask(name: TaskParamName): Promise<void> {
    const { error } = await api.mission.setTaskMark({ name, value: 1, type: 0 });
    if (error) console.error('submitTask', name, error.code, error.message);
  }
  async hasRole(role: UserRole): Promise<boolean> {
    return !!(await api.user.hasRole({ role })).result;
  }
}
