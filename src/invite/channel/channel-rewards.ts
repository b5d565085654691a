/*
 * Gathers the friends' rewards from five requests and the common configuration, all started
 * together. The configuration and the VIP level decide how many levels are open; with that, each
 * stream's logs become rows for today and yesterday. If one request fails, the whole result fails.
 */
import { api } from '../../core/api';
import type { RewardDays } from '../../core/api/invite-rewards';
import { CommonData } from '../../core/data/common-data';
import { Failure } from '../../core/rpc/failure';
import { decimal } from '../../core/util/decimals';
import { answerOf } from '../../core/rpc/answer-of';
import { type LevelRow, type OpenLevels, levelRows } from '../levels';

export interface StreamDays {
  yesterday: LevelRow[];
  today: LevelRow[];
}
export interface ChannelRewards {
  energy: StreamDays;
  game: StreamDays;
  platform: StreamDays;
  /** In QXT, with two decimals. */
  rewardAllQXTByGame: string;
  rewardAllQXTByPlatform: string;
}

/** What friends brought yesterday, today and in all, as far as the player's VIP level lets him see it. */
export async function channelRewards(vipLevel: number): Promise<ChannelRewards> {
  // The two newest days: split takes the first log as today and the second as yesterday.
  const days = { offset: 0, limit: 2 };
  const [byGame, byPlatform, energy, game, platform, config] = await Promise.all([
    answerOf(api.wallet.totalRewardValue({})),
    answerOf(api.wallet.totalRewardValue({ type: 'platformCost' })),
    answerOf(api.energy.dayGapRewardLogs(days)),
    answerOf(api.game.dayGapRewardLogs(days)),
    answerOf(api.pay.dayPlatformCostGapRewardLogs(days)),
    CommonData.inst.commonConfig.getData(),
  ]);
  if (!config?.reward) throw new Failure('获取数据失败！');
  const { energyInviterReward = [], cpOrderInviterReward = [] } = config.reward;
  // Counts the levels within the player's VIP level: minimums of 0, 1 and 3 at level 1 give open 2
  // of all 3.
  const openOf = (levels: readonly { minVipLevel: number }[]): OpenLevels => ({
    open: levels.filter(({ minVipLevel }) => minVipLevel <= vipLevel).length,
    all: levels.length,
  });
  // A day without a log becomes an empty record, so its rows are still built. Only the energy
  // stream asks for tease.
  const split = ([today, yesterday]: RewardDays = [], open: OpenLevels, tease = false) => ({
    today: levelRows(today ?? {}, open, tease),
    yesterday: levelRows(yesterday ?? {}, open, tease),
  });
  // Game and platform rewards share the same level rules.
  const ofCosts = openOf(cpOrderInviterReward);
  return {
    energy: split(energy.logs, openOf(energyInviterReward), true),
    game: split(game.logs, ofCosts),
    platform: split(platform.logs, ofCosts),
    rewardAllQXTByGame: decimal(byGame.value ?? 0).toFixed(2),
    rewardAllQXTByPlatform: decimal(byPlatform.value ?? 0).toFixed(2),
  };
}
