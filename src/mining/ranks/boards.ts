import { api } from '../../core/api';
import type { RankListEntry, RankReward } from '../../core/api/rank';
import { TokenType } from '../../core/enums/token-type';
import { RankingType } from '../../core/enums/community';
import { faceUrl } from '../../core/media/picture-data';
import { appConfig } from '../../core/settings/app-config';
import { decimal } from '../../core/util/decimals';
import { textOf } from '../../core/util/numbers';
import { publicName } from '../../core/util/texts';

/** What one leaderboard ranks players by. */
export interface Board {
  pageName: string;
  tab: string;
  icon: string;
  /** Over the ranked figures. */
  heading: string;
  ruleTitle: string;
  ask: typeof api.rank.userQxt;
  /** Its name where the server tells the player's own place, and for its rewards and rules. */
  listName: 'qxtBalance' | 'totalDayMine' | 'sumOfGameLevel' | 'pullNew';
  type: RankingType;
  /** Amounts have two decimals, numbers none. */
  isAmount: boolean;
}

export const boards: Board[] = [
  {
    pageName: 'QxtRankComponent',
    tab: `${appConfig.NAMES.QXT}持有量`,
    icon: 'coins',
    heading: `${appConfig.NAMES.QXT}持有量`,
    ruleTitle: `${appConfig.NAMES.QXT}持有量排行奖励说明`,
    ask: api.rank.userQxt,
    listName: 'qxtBalance',
    type: RankingType.userQxt,
    isAmount: true,
  },
  {
    pageName: 'DayqxtRankComponent',
    tab: '日产量',
    icon: 'output',
    heading: `昨日${appConfig.NAMES.QXT}产量`,
    ruleTitle: '日产量排行奖励说明',
    ask: api.rank.userDayMine,
    listName: 'totalDayMine',
    type: RankingType.totalDayMine,
    isAmount: true,
  },
  {
    pageName: 'GameLevelRankComponent',
    tab: '累计游戏等级',
    icon: 'levels',
    heading: '累计游戏等级',
    ruleTitle: '游戏累计等级排行奖励说明',
    ask: api.rank.userSumOfGameLevel,
    listName: 'sumOfGameLevel',
    type: RankingType.sumOfGameLevel,
    isAmount: false,
  },
  {
    pageName: 'InviteRankComponent',
    tab: '拉新榜',
    icon: 'invited',
    heading: '上周邀请人数',
    ruleTitle: '拉新榜排行奖励说明',
    ask: api.rank.pullNew,
    listName: 'pullNew',
    type: RankingType.pullNew,
    isAmount: false,
  },
];

/** One place on a board, ready to be shown. */
export interface RankRow {
  /** None: not on the board. */
  ranking?: number;
  name: string;
  face: string;
  vipLevel: number;
  value: string;
  award: string;
}

export const figureText = ({ isAmount }: Pick<Board, 'isAmount'>, value: number | null | undefined): string =>
  isAmount && value != null ? decimal(value).toFixed(2) : textOf(value ?? 0);
const ticker = (type: TokenType) => TokenType[type] ?? '';

const awardText = (reward?: RankReward | null): string =>
  reward ? decimal(reward.rewardValue).toFixed(2) + ticker(reward.rewardType) : '-';
/** The player's own award stands as it was sent. */
export const ownAwardText = (reward?: RankReward | null): string =>
  Number(reward?.rewardValue) ? textOf(reward!.rewardValue) + ticker(reward!.rewardType) : '-';

export const rankRow = (board: Board, { userInfo, ranking, value, reward }: RankListEntry): RankRow => ({
  ranking,
  name: publicName(userInfo),
  face: faceUrl(userInfo?.headImg),
  vipLevel: userInfo?.vipLevel ?? 0,
  value: figureText(board, value),
  award: awardText(reward),
});
