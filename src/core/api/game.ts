import { method, namespace } from './method';

/** A pool of gift packs that a player can take one from. */
export interface GamePackPool {
  id: number;
  name: string;
  /** What the pack holds and how to use it. */
  content: string;
  /** The player's own code or web address; absent until he has taken a pack. */
  key?: string;
  /** Price in the city game's resources: "id,amount;id,amount"; empty: free. */
  costCityGameResStr?: string;
  /** Price in platform tokens, 0 for a free pack, and its `TokenType`. */
  consume?: number;
  token_type?: number;
  /** How much the player must have recharged in the game; 0: no condition. */
  rechargeNum?: number;
  recharge_type?: number;
  /** How long he must have played it; 0: no condition. */
  gameTimeMS?: number;
  startTimeS?: number;
  endTimeS?: number;
  /** Packs left. */
  packsNum?: number;
}

export const game = namespace('game', {
  getGameIdList: method(),
  getGameInfoByIds: method(),
  getAllGameTotal: method(),
  getGameActivateDataByGameIds: method(),
  getMyGameInfoByIds: method(),
  getMyGameInfo: method(),
  getGameBrieflyInfoByIds: method(),
  getGameLabel: method(),
  getTopTenforGame: method(),
  getGameById: method(),
  loaderLocalGame: method(),
  downLoadGame: method(),
  startGame: method(),
  getMyGameIds: method(),
  enshrineMyGame: method(),
  cancelEnshrineMyGame: method(),
  isExistMygame: method(),
  isSelfGame: method(),
  getGameMineConfig: method(),
  myGameUpgrade: method(),
  crowdFundingItems: method(),
  crowdFundingItemPayload: method(),
  crowdFundingGears: method(),
  crowdFundingItemsStatisticsByIds: method(),
  crowdFundingGearsStatisticsByIds: method(),
  myCrowdFundingLogs: method(),
  /** `pageNo` from 1. The city game is game 193. */
  gamePacksPoolList: method<{ pageNo: number; pageSize: number; gameId: number }, { list?: GamePackPool[] }>(),
  gamePackKeys: method(),
  /** Takes a pack and pays its price. */
  drawPacks: method<{ poolId: number }, { key: string }>(),
  checkGamePack: method(),
  comments: method(),
  postComment: method(),
  setCommentLikeState: method(),
  invitedCpOrderLogs: method(),
  dayGapRewardLogs: method(),
  rewardValuesByInvitedIds: method(),
});
