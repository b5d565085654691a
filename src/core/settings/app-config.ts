import { AppCustomVersion } from '../enums/app';
import { serverUrl } from './deployment';
import { publish } from './publish';

/** Feature switches, times, addresses of static content and display names, as this build has them. */
export const appConfig = {
  invitePageUrl: serverUrl('contentServer', '/invite/index.html'),
  citygameInvitePageUrl: serverUrl('contentServer', '/invite/citygame_download.html'),
  /** In the background for longer, the web app is reloaded. */
  reloadWebAppTimeS: 3600,
  /** In the background for longer, play time is reported on return. */
  minPlayGameTimeMS: 60_000,
  /** How often the mining tab looks for a new app version: seven days. */
  minCheckUpdateTimeMS: 604_800_000,
  offlineNoticeUrl: serverUrl('contentServer', '/staticpage/notice/notice.json'),
  offlineAuctionRuleUrl: serverUrl('contentServer', '/staticpage/auction_rule/rule.json'),
  /** The same for goods, whose bids cost a token each. */
  goodsAuctionRuleUrl: serverUrl('contentServer', '/staticpage/auction_rule/rule_invite.json'),
  /** Folder of the leaderboards' rules: "rule_", the ranking's name and ".json". */
  offlineRankingRuleUrl: serverUrl('contentServer', '/staticpage/reward_rule/'),
  /** Folder of the map outline of China and of its regions. */
  mapsUrl: serverUrl('contentServer', '/staticpage/maps/'),
  sendAppLogUrl: serverUrl('contentServer', '/setjson/log_set.json'),
  /** Display names of the units. */
  NAMES: { QXT: 'QXT', QXS: 'QXS', ENERGY: '活力值', CNY: '¥' },
  /** Multiple of the mining speed of collected games; start-up takes the server's `enshrineGameMultiple`. */
  collection_addition: 1,
  /** Intervals of the energy-collection animation. */
  homeEnergyIntervalTime: { ballTimeMs: 200, bubbleTimtMs: 250 },
  /** Shows the VIP reward entries and their log page. */
  vip_reward_open: false,
  /** Shows the withdraw and recharge buttons of a token's page. */
  withdraw_recharge_open: false,
  /** Chooses the invite page, the sign-in page's ways, the recharge page's choices and the text of the quit prompt. */
  appContentVersion: AppCustomVersion.citygame as AppCustomVersion,

  // Known to the server and shown from its own tables.
  VIP: { ordinary: 0, silver: 1, gold: 2, platinum: 3, diamonds: 4 },
  memberOption_time: 48,
  viceChairman_num: 3,
  create_expense: 1_000_000_000,
  guild_reward_percent: 10,
  city_game_refresh_reward_task_cost: [{ id: 1, num: 10 }],
  cityGameRefreshRewardTaskTimeS: 43_200,
};
publish({ appConfig });
