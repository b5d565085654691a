import { TDEventId, tdApi } from '../analytics/td-api';
import { api } from '../api';
import type { GameActivateData, GameRecord } from '../api/game';
import { Failure } from '../rpc/failure';
import { answerOf } from '../rpc/answer-of';
import { patiently } from '../util/promises';
import { DataItemBase, DataItemsBase } from './data-item';
import type { GameDownloader } from './game-downloader';
import { myGameDetails } from './my-games';
import { player } from './player';

export class GameInfoItem extends DataItemBase<GameRecord> {
  constructor(readonly gameId: number) {
    super();
    this.storageFlag = `GameQueryItem_${gameId}`;
  }
  protected async loadData() {
    const call = api.game.getGameInfoByIds({ gameIds: [this.gameId] });
    return (await answerOf(call, 'getGameById err: ')).gameList?.[0] ?? null;
  }
  /** Whether the game is in the player's collection. */
  async isEnshrine(): Promise<boolean> {
    return !!(await player.myTotalGames.getData())?.gameIds.includes(this.gameId);
  }
}

/** How a game is launched. */
export class GameActivateItem extends DataItemBase<GameActivateData> {
  constructor(readonly gameId: number) {
    super();
  }
  protected async loadData() {
    const call = api.game.getGameActivateDataByGameIds({ gameIds: [this.gameId] });
    return (await answerOf(call, 'getGameById err: ')).gameActivateDatas?.[0] ?? null;
  }
}

export class GameTotalItem extends DataItemBase<number> {
  protected async loadData() {
    return (await answerOf(api.game.getAllGameTotal({}), 'getAllGameTotal err: ')).total ?? null;
  }
}

/** Label id → name. */
export class GameLabelDictItem extends DataItemBase<Record<string, string>> {
  protected async loadData() {
    const { labelList = [] } = await answerOf(api.game.getGameLabel({}), 'getGameLabel err: ');
    return Object.fromEntries(labelList.map(({ id, name }) => [id, name]));
  }
}

/** How collecting a game ended; the code is a BusinessReturnCode when the server gave a reason. */
export interface StoreGameResult {
  isSuccess: boolean;
  errCode: number | null;
  errMessage?: string;
}

/** The catalogue of partner games, and the player's collection of them. */
export class GameData {
  static readonly inst = new GameData();

  readonly gameInfos = new Map<number, GameInfoItem>();
  /** By game id; null once the page that started the download has released it. */
  readonly gameDownloaders: Record<string, GameDownloader | null> = {};
  readonly gameActivates = new DataItemsBase<GameActivateData, GameActivateItem>({
    createDataItem: key => new GameActivateItem(Number(key)),
    async getDatasByKeys(keys) {
      const { error, result } = await api.game.getGameActivateDataByGameIds({ gameIds: keys.map(Number) });
      if (error) throw Failure.of(error, '加载游戏启动参数失败, err:', JSON.stringify(error));
      return result?.gameActivateDatas ?? [];
    },
  });
  readonly allGameTotal = new GameTotalItem();
  readonly gameLabelDic = new GameLabelDictItem();
  private getGameInfoItemListLock: Promise<GameInfoItem[]> | null = null;

  /** One item per id, in order; empty for an id that the server doesn't know. One such batch runs at a time. */
  async getGameInfoItemList(gameIds: readonly number[]): Promise<GameInfoItem[]> {
    while (this.getGameInfoItemListLock) await this.getGameInfoItemListLock;
    this.getGameInfoItemListLock = patiently(this.__getGameInfoItemList(gameIds)).finally(
      () => (this.getGameInfoItemListLock = null),
    );
    return this.getGameInfoItemListLock;
  }
  async getGameActivteItem(gameId: number): Promise<GameActivateItem> {
    return (await this.gameActivates.getItemsByKeys([String(gameId)]))[0];
  }
  /** One record per id, in order; null for an id that the server doesn't know. */
  async getGameListByIds(gameIds: readonly number[]): Promise<(GameRecord | null)[]> {
    const records = [];
    for (const item of await this.getGameInfoItemList(gameIds)) records.push(await item.getData());
    return records;
  }
  async getGameInfoListByPage(pageNo: number, pageSize: number, search = ''): Promise<(GameRecord | null)[]> {
    const order = [
      { key: 'dayWeight', desc: true },
      { key: 'createDate', desc: true },
      { key: 'id', desc: false },
    ];
    const { error, result } = await api.game.getGameIdList({ pageNo, pageSize, search, order });
    if (error) throw Failure.of(error, '请求分页gameid异常, ', `code:${error.code} msg:${error.message}`);
    return this.getGameListByIds(result?.gameIds ?? []);
  }

  /** Puts a game into a collection slot. Never fails; what comes after the server's yes can't turn it into a no. */
  static async storeGame(gameId: number): Promise<StoreGameResult> {
    GameData.report('0', gameId);
    const { error, result } = await api.game.enshrineMyGame({ gId: gameId });
    if (error) return { isSuccess: false, errCode: error.code, errMessage: error.message };
    if (result?.code !== 0) return { isSuccess: false, errCode: null };
    GameData.report('1', gameId);
    GameData.collectionChanged(gameId);
    return { isSuccess: true, errCode: null };
  }
  /** Takes a game out of its slot. */
  static async cancelGame(gameId: number): Promise<StoreGameResult> {
    const { error, result } = await api.game.cancelEnshrineMyGame({ gId: gameId });
    if (error) return { isSuccess: false, errCode: error.code, errMessage: error.message };
    if (result?.code !== 0) return { isSuccess: false, errCode: null, errMessage: '取消收藏失败' };
    GameData.collectionChanged(gameId);
    return { isSuccess: true, errCode: null };
  }

  /** Label "0": the player asks for it; "1": it is done. */
  private static report(label: '0' | '1', gId: number) {
    player.userInfo
      .getData()
      .then(user =>
        tdApi.onEventWithParameters(TDEventId.EnshrineGame, label, JSON.stringify({ userId: user?.id, gId })),
      )
      .catch(error => console.error('not reported:', error));
  }
  private static collectionChanged(gameId: number) {
    const { myTotalGames, myTotalNoStoreGames, userInfo } = player;
    myTotalGames.setModified();
    // what nobody has read yet is loaded by its first reader
    for (const item of [myTotalNoStoreGames, userInfo, myGameDetails.items.get(`${gameId}`)])
      if (item?.data) item.setModified();
    GameData.inst
      .getGameInfoItemList([gameId])
      .then(([item]) => item.setModified())
      .catch(error => console.error('collected game not refreshed:', gameId, error));
  }

  private async __getGameInfoItemList(gameIds: readonly number[]) {
    const items: GameInfoItem[] = [];
    for (const id of gameIds) {
      const item = this.item(id);
      await item.getDataLocal();
      items.push(item);
    }
    const missing = items.filter(item => item.isOutdated());
    if (missing.length) {
      const answered = new Map(missing.map(item => [item.gameId, item.asking()]));
      const { error, result } = await api.game.getGameInfoByIds({ gameIds: [...answered.keys()] });
      if (error) throw Failure.of(error, '获取游戏列表错误: ', `code:${error.code} msg:${error.message}`);
      for (const record of result?.gameList ?? []) if (record) answered.get(record.id)?.(record);
    }
    return items;
  }
  private item(gameId: number): GameInfoItem {
    const item = this.gameInfos.get(gameId) ?? new GameInfoItem(gameId);
    this.gameInfos.set(gameId, item);
    return item;
  }
}
