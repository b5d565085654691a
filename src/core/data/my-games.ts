import { api } from '../api';
import type { MyGameRecord } from '../api/game';
import { answerOf } from '../rpc/answer-of';
import { Failure } from '../rpc/failure';
import { DataItemBase, DataItemsBase } from './data-item';

/** Start-up reads this file; what only waiting energy needs comes with the first page that asks for it. */
const energy = () => import('./my-energy');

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
    return (await energy()).waitEnergyOfPlayGame(await this.getData());
  }
  /** Energy waiting because the game is stored in a slot. */
  async getWaitEnergyOfEnshrines(): Promise<number> {
    return (await energy()).waitEnergyOfEnshrines(await this.getData());
  }
  async getVipProEnergy(): Promise<{ vipTotalEnergy: number; energyMAX: number }> {
    return (await energy()).vipProEnergy(await this.getData());
  }
  /** The energy waiting to be collected: the game's own, and what VIP level and guild add to it. */
  async getWaitEnergyofAll(): Promise<{ baseNum: number; vipProNum: number }> {
    return (await energy()).waitEnergyOfAll(await this.getData());
  }
}

/** By game id. */
export const myGameDetails = new DataItemsBase<MyGameRecord, MyGameDetailItem>({
  createDataItem: key => new MyGameDetailItem(Number(key)),
  async getDatasByKeys(keys) {
    const { error, result } = await api.game.getMyGameInfoByIds({ gameIds: keys.map(Number) });
    if (error) throw Failure.of(error, '获取我的游戏详情列表错误: ', `code:${error.code} msg:${error.message}`);
    return result?.myGames ?? [];
  },
});
