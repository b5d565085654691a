/*
 * Answers the app's questions about time, versions and shared rules, and which names show a red
 * dot. Nothing here changes the world: the answers are fixed values, the world's clock, address
 * and release, or rule tables imported from the modules that own them.
 */
import { worldTaxes } from '../citygame/cities/cities';
import type { Methods } from '../contract';
import { guildRules } from '../guilds/levels';
import { packetRules } from '../invite/packets';
import { rewardConfig } from '../invite/rewards';
import { storedMultiple } from './games/game-progress';
import { auctionConfig } from './auctions/config';
import { transferConfig } from './wallet/transfers';
import { vipConfig } from './vip/vip-levels';

export const systemX: Methods<'systemX'> = {
  getServerTimeMS: (_, { world }) => world.clock.nowMS,
  getAppInfo: (_, { world }) => ({
    version: '1.6.0',
    lowestVersion: '1.2.0',
    download: `${world.url}invite/download.html`,
    updateInfo: '支持更多手机，启动更快',
  }),
  getHotInfo: (_, { world }) => {
    // `release` has to come before `lowestHotVersion` in this pattern, because it is the default
    // for it: a release that names no lowest version counts as its own lowest.
    const { release, updateType, description, lowestHotVersion = release } = world.platform.release;
    return {
      id: 1,
      hotVersion: release,
      lowestAppVersion: '1.0.0',
      lowestHotVersion,
      releaseTimeS: 1_700_000_000,
      updateInfo: description,
      productid: 'default',
      appVersion: '1.*',
      updateType,
    };
  },
  getCommonConfig: () => ({
    ...vipConfig,
    rst: {
      enshrineGameMultiple: storedMultiple,
      RMBToQXS: 0.01,
      ...guildRules,
    },
    cityGame: { systemWithdrawTaxRate: worldTaxes.income, systemTradeTaxRate: worldTaxes.trade },
    transfer: transferConfig,
    auction: auctionConfig,
    reward: rewardConfig,
    hongbao: { tokens: packetRules },
  }),
};

export const view: Methods<'view'> = {
  // Depends on the name alone, not on whether the player has a reward waiting.
  redDot: ({ name }) => ({ visible: ['任务', '任务集市'].includes(name) }),
};
