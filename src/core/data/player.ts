import { api } from '../api';
import type { UserInfoRecord } from '../api/user';
import { answerOf } from '../rpc/answer-of';
import { DataItemBase } from './data-item';

export class IsLoginItem extends DataItemBase<boolean> {
  override valiedTimeMS = 60_000;
  protected async loadData() {
    return !!(await answerOf(api.user.isLogin({}), 'islogin err: ')).state;
  }
  /** Fails only as long as it was never known: a lost connection signs nobody out. */
  async getLastKnown(): Promise<boolean> {
    try {
      return (await this.getData()) ?? false;
    } catch (error) {
      if (this.data === null) throw error;
      console.warn(error);
      return this.data;
    }
  }
}

export class UserInfoItem extends DataItemBase<UserInfoRecord> {
  override cacheTimeMS = 300_000;
  protected async loadData() {
    if (!(await player.isLogin.getLastKnown())) return undefined;
    return (await answerOf(api.user.getUserInfo({}), 'getUserInfo err: ')).user ?? null;
  }
}

/** Ids of the games stored in the player's collection slots. */
export class MyTotalGamesItem extends DataItemBase<{ gameIds: readonly number[] }> {
  protected async loadData() {
    if (!(await player.isLogin.getLastKnown())) return undefined;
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

/**
 * The signed-in player's own values, on which the data of games, guilds and VIP levels stands. Pages take them from
 * `UserData`, which stands above all of these.
 */
export const player = {
  isLogin: new IsLoginItem(),
  userInfo: new UserInfoItem(),
  myTotalGames: new MyTotalGamesItem(),
  myTotalNoStoreGames: new MyNoStoreGamesItem(),
  energyByPlayGameTimeMS: new PlayTimeItem(),
  /** By game id the mining bonus of the player's guild there, in percent; null until first loaded. */
  guildProLists: null as Record<number, { pro: number }> | null,
};
