import { api } from '../api';
import type { GameLevelConfig, GameRecord, MyGameRecord } from '../api/game';
import type { UserInfoRecord } from '../api/user';
import type { TaskParamName } from '../enums/task';
import type { UserRole } from '../enums/user';
import { Failure } from '../rpc/failure';
import { answerOf } from '../rpc/answer-of';
import { DataEvent, DataItemBase, DataItemsBase, clearAllDataItemsCache } from './data-item';
import { forgetPlayer } from './local-storage';

/** Start-up reads this file; what only games need comes with the first page that asks for it. */
const games = () => import('./user-games');

export class IsLoginItem extends DataItemBase<boolean> {
  override valiedTimeMS = 60_000;
  protected async loadData() {
    return !!(await answerOf(api.user.isLogin({}), 'islogin err: ')).state;
  }
}

export class UserInfoItem extends DataItemBase<UserInfoRecord> {
  override cacheTimeMS = 300_000;
  protected async loadData() {
    if (!(await UserData.inst.getIsLogin())) return undefined;
    return (await answerOf(api.user.getUserInfo({}), 'getUserInfo err: ')).user ?? null;
  }
}

/** Ids of the games stored in the player's collection slots. */
export class MyTotalGamesItem extends DataItemBase<{ gameIds: readonly number[] }> {
  protected async loadData() {
    if (!(await UserData.inst.getIsLogin())) return undefined;
    const { myGameIds = [] } = await answerOf(api.game.getMyGameIds({ status: 0 }), 'getMyGameTotal err: ');
    return { gameIds: myGameIds };
  }
}

/** Ids of the player's games that are not stored. */
export class MyNoStoreGamesItem extends DataItemBase<{ gameIds: readonly number[] }> {
  protected async loadData() {
    const { myGameIds = [] } = await answerOf(api.game.getMyGameIds({ status: 1 }), 'getMyGameTotal err: ');
    return { gameIds: myGameIds };
  }
}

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

/** Play time per game that still waits to be turned into energy. */
export class PlayTimeItem extends DataItemBase<{ gId: number; totalTimeMS: number }[]> {
  override valiedTimeMS = 5000;
  protected async loadData() {
    return (await answerOf(api.energy.runTime(null), 'mainPageItem ')).totalTime ?? null;
  }
  async getEnergyTimeMSByGameId(gId: number | string): Promise<number> {
    return (await this.getData())?.find(game => Number(game.gId) === Number(gId))?.totalTimeMS ?? 0;
  }
}

/** What the player has in one game. */
export class MyGameDetailItem extends DataItemBase<MyGameRecord> {
  override cacheTimeMS = 60_000;
  constructor(readonly gameId: number) {
    super();
  }
  protected async loadData() {
    const call = api.game.getMyGameInfoByIds({ gameIds: [this.gameId] });
    return (await answerOf(call, 'getMyGameInfo err: ')).myGames?.[0] ?? null;
  }

  /** Energy waiting from play. */
  async getWaitEnergyOfPlayGame(): Promise<number> {
    return (await games()).waitEnergyOfPlayGame(this);
  }
  /** Energy waiting because the game is stored in a slot. */
  async getWaitEnergyOfEnshrines(): Promise<number> {
    return (await games()).waitEnergyOfEnshrines(this);
  }
  async getVipProEnergy(): Promise<{ vipTotalEnergy: number; energyMAX: number }> {
    return (await games()).vipProEnergy(this);
  }
  /** The energy waiting to be collected: the game's own, and what VIP level and guild add to it. */
  async getWaitEnergyofAll(): Promise<{ baseNum: number; vipProNum: number }> {
    return (await games()).waitEnergyOfAll(this);
  }
}

/** What the server says about the signed-in player. */
export class UserData {
  static readonly inst = new UserData();

  /** Somebody else plays here from now on, or nobody: whoever keeps something of the player lets go of it. */
  readonly onUserChanged = new DataEvent<void>();

  readonly isLogin = new IsLoginItem();
  readonly userInfo = new UserInfoItem();
  readonly myTotalGames = new MyTotalGamesItem();
  readonly myTotalNoStoreGames = new MyNoStoreGamesItem();
  /** The first game's levels serve for every game. */
  readonly myGameLevel = new GameMineConfigItem(1);
  readonly energyByPlayGameTimeMS = new PlayTimeItem();
  /** By game id the mining bonus of the player's guild there, in percent; null until first loaded. */
  guildProLists: Record<number, { pro: number }> | null = null;
  /** By game id. */
  readonly myGameDetails = new DataItemsBase<MyGameRecord, MyGameDetailItem>({
    createDataItem: key => new MyGameDetailItem(Number(key)),
    async getDatasByKeys(keys) {
      const { error, result } = await api.game.getMyGameInfoByIds({ gameIds: keys.map(Number) });
      if (error) throw Failure.of(error, '获取我的游戏详情列表错误: ', `code:${error.code} msg:${error.message}`);
      return result?.myGames ?? [];
    },
  });

  /** After a sign-in or sign-out, also when a reload follows: what is stored outlives it. */
  userChanged() {
    clearAllDataItemsCache();
    forgetPlayer();
    this.guildProLists = null;
    this.isLogin.setModified();
    this.userInfo.setModified();
    this.onUserChanged.emit();
  }
  /** Fails only as long as it was never known: a lost connection signs nobody out. */
  async getIsLogin(): Promise<boolean> {
    try {
      return (await this.isLogin.getData()) ?? false;
    } catch (error) {
      if (this.isLogin.data === null) throw error;
      console.warn(error);
      return this.isLogin.data;
    }
  }
  /** Fills `guildProLists`; nothing when nobody is signed in. */
  async getGuildProEnergyAll(): Promise<Record<number, { pro: number }> | undefined> {
    return (await games()).guildProEnergyAll();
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
