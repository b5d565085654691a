import type { FileType, GameCommentLikeState } from '../enums/game';
import type { TokenType } from '../enums/token-type';
import type { CrowdFundingGear, CrowdFundingItem, CrowdFundingLog, CrowdFundingStatistics } from './crowd-funding';
import type { InviterRewardLog, InviterRewardQuery, RewardDays } from './invite-rewards';
import type { OrderBy, Page, Slice } from './list-query';
import { method, namespace } from './method';
import type { Person } from './people';

/** A pool of gift packs that a player can take one from. */
export interface GamePackPool {
  id: number;
  /** May hold tags; in the city game the pack's picture is named after it. */
  name: string;
  /** What the pack holds and how to use it. */
  content: string;
  /** The player's own code or web address; absent until he has taken a pack. */
  key?: string;
  /** Price in the city game's resources: "id,amount;id,amount"; empty: free. */
  costCityGameResStr?: string;
  /** Price in platform tokens, 0 for a free pack. */
  consume?: number;
  token_type?: TokenType;
  /** How much the player must have recharged in the game; 0: no condition. */
  rechargeNum?: number;
  recharge_type?: TokenType;
  /** How long he must have played it; 0: no condition. */
  gameTimeMS?: number;
  /** When it can be taken; 0: no limit. */
  startTimeS?: number;
  endTimeS?: number;
  /** Packs left. */
  packsNum?: number;
}
/** A partner game in the catalogue; lists carry it in brief. */
export interface GameRecord {
  id: number;
  name: string;
  /** Picture names; `detailImg` holds several, joined by ";". */
  icon: string;
  introduceImg?: string;
  backImg?: string;
  detailImg?: string;
  /** Rich text. */
  introduce?: string;
  /** QXT that the game pays out today, did yesterday, and does in the month, in millionths. */
  qxtWei?: number;
  yesDayQxtWei?: number;
  monthQxtWei?: number;
  /** Number of players. */
  aUserNum?: number;
  /** Joined by ",". */
  labelIds?: string;
  /** Whether it is in the signed-in player's collection. */
  isEnshrine?: boolean;
  /** Whether it runs there. */
  android?: boolean;
  ios?: boolean;
  /** JSON text of a list of records with `src`. */
  propagandaSrc?: string;
  propagandaType?: FileType;
  propagandaPoster?: string;
  /** Token and price of one more account in the game. */
  createUserCostType?: TokenType;
  createUserCostValue?: number;
  /** Release time. */
  timeMS?: number;
}
/** How a game is launched on Android and on iOS; missing where it doesn't run. */
export interface GameActivateData {
  packageNames?: string[];
  schemeUrls?: string[];
}
/** What the signed-in player has in one game. QXT amounts are in millionths. */
export interface MyGameRecord {
  gId: number;
  /** 0: stored in a collection slot; 1: not stored. */
  status: number;
  /** Energy per minute of play, and per minute while the game is stored. */
  miningSpeedM: number;
  enshrinesSpeedM: number;
  /** Server time of the last collection of this game's energy; missing or 0 before the first one. */
  lastEndTimeS?: number;
  /** The most energy that can wait. */
  energyMax: number;
  /** Energy collected in the game today by the player, and by everyone. */
  energyInfo?: number;
  GameTotalEnergy?: number;
  totalIncome?: number;
  experience?: number;
  yesTotalQXT?: number;
  /** Proficiency; missing or 0 counts as 1. */
  level?: number;
  /** Time mined, and time left to mine today; a day or more means no limit. */
  gameRuntimeMS?: number;
  remainMineTimeMS?: number;
  logo?: string;
}
/** One level of the proficiency table. */
export interface GameLevelConfig {
  level: number;
  /** Experience that completes the level, in millionths of QXT. */
  qxtWei: number;
  /** QXS price of buying the next level. */
  value: number;
  enshrinesSpeedM: number;
  miningSpeedM: number;
  energyMax: number;
}
/** A review of a game, or a reply to one. */
export interface GameCommentRecord {
  id: number;
  gameId: number;
  /** Number of a review within its game, under which its replies are filed. */
  index: number;
  content: string;
  /** Picture names, each followed by ";". */
  imgs?: string;
  createTimeMS: number;
  userInfo?: Person;
  likes: number;
  /** The signed-in player's opinion. */
  myLike?: GameCommentLikeState;
}

export const game = namespace('game', {
  getGameIdList: method<
    { pageNo: number; pageSize: number; search: string; type?: number; order?: { key: string; desc: boolean }[] },
    { gameIds: number[] }
  >(),
  /** A game that the server doesn't know is null or missing. */
  getGameInfoByIds: method<{ gameIds: number[] }, { gameList: (GameRecord | null)[] }>({ inOrder: true }),
  getAllGameTotal: method<{} | undefined, { total: number }>(),
  /** One record per game, in the order asked. */
  getGameActivateDataByGameIds: method<{ gameIds: number[] }, { gameActivateDatas: (GameActivateData | null)[] }>({
    inOrder: true,
  }),
  /** One record per game, in the order asked. */
  getMyGameInfoByIds: method<{ gameIds: number[] }, { myGames: (MyGameRecord | null)[] }>({ inOrder: true }),
  getMyGameInfo: method(),
  getGameBrieflyInfoByIds: method<{ gameIds: number[] }, { gameList: GameRecord[] }>(),
  getGameLabel: method<{} | undefined, { labelList: { id: number; name: string }[] }>(),
  getTopTenforGame: method(),
  getGameById: method(),
  loaderLocalGame: method(),
  /** The download page, and behind "#" the address of the package file in Base64. */
  downLoadGame: method<{ gId: number }, { downLoadUrl: string }>(),
  /** The player plays; `appActivate` is the app to launch on Android. Needs a bound WeChat or Alipay account. */
  startGame: method<{ gId: number }, { appActivate?: { packageName?: string; schemeUrl?: string } }>(),
  /** `status` 0: games stored in the collection; 1: the player's other games. */
  getMyGameIds: method<{ status: number }, { myGameIds: number[] }>(),
  /** Puts a game into a collection slot, and takes it out; `code` 0: done. Refusals are a BusinessReturnCode in `error`. */
  enshrineMyGame: method<{ gId: number }, { code: number }>(),
  cancelEnshrineMyGame: method<{ gId: number }, { code: number }>(),
  /** `state`: the player has collected the game. */
  isExistMygame: method<{ gId: number }, { state: boolean }>(),
  /** `state`: it is one of the platform's own games. */
  isSelfGame: method<{ gameId: number }, { state: boolean }>(),
  getGameMineConfig: method<{ gId: number }, { gameMineConfig: GameLevelConfig[] }>(),
  /**
   * Buys proficiency for `value` QXS, the price that the player was shown; `rst` 0: done. Errors: 1 he has too little
   * money, -1 the game has to be read again.
   */
  myGameUpgrade: method<{ gId: number; value: number }, { rst: number }>(),
  crowdFundingItems: method<Page, { items?: CrowdFundingItem[] }>(),
  crowdFundingItemPayload: method<{ itemId: number }, { payload?: string }>(),
  crowdFundingGears: method<{ itemId: number }, { gears?: CrowdFundingGear[] }>(),
  /** One record per id, in the order asked; null: nobody has backed it. Of a package only the number. */
  crowdFundingItemsStatisticsByIds: method<{ ids: number[] }, { statistics?: (CrowdFundingStatistics | null)[] }>({
    inOrder: true,
  }),
  crowdFundingGearsStatisticsByIds: method<
    { ids: number[] },
    { statistics?: (Pick<CrowdFundingStatistics, 'fundTotalNumber'> | null)[] }
  >({ inOrder: true }),
  myCrowdFundingLogs: method<{ itemId: number; pageSize?: number }, { logs?: CrowdFundingLog[] }>(),
  /** `pageNo` from 1. The city game is game 193. */
  gamePacksPoolList: method<{ pageNo: number; pageSize: number; gameId: number }, { list?: GamePackPool[] }>(),
  /** The codes that the player has got from a pool, and when. */
  gamePackKeys: method<{ poolId: number }, { keys?: { key: string; receiveTimeS: number }[] }>(),
  /** Takes a pack and pays its price. */
  drawPacks: method<{ poolId: number }, { key: string }>(),
  checkGamePack: method(),
  /** `repliedIndex` 0: the reviews of a game; otherwise the replies to the review of that `index`. */
  comments: method<
    Slice & { gameId: number; repliedIndex: number; orderBy: OrderBy<'createDate'> },
    { total: number; comments?: GameCommentRecord[] }
  >(),
  postComment: method<{ comment: { gameId: number; repliedIndex: number; content: string; imgs: string } }>(),
  setCommentLikeState: method<{ commentId: number; state: GameCommentLikeState }>(),
  /** Rewards for what invited players spend in games: one by one, a record a day (today first), and by player. */
  invitedCpOrderLogs: method<InviterRewardQuery, { logs?: InviterRewardLog[] }>(),
  dayGapRewardLogs: method<Slice, { logs?: RewardDays }>({ inOrder: true }),
  rewardValuesByInvitedIds: method<{ invitedIds: number[] }, { rewardValues?: number[] }>({ inOrder: true }),
});
