/*
 * Sets up three reward pages, for spending on the platform, for orders in games and for energy,
 * that differ only in their settings. Each class supplies the `stream` that its base class reads
 * when it loads and draws, and all three share one template. The `ask` of a stream turns a window
 * of days into a server call; the rest are texts and drawing limits.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { LineChartComponent } from '../../framework/widgets/charts/line-chart.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { RewardDetail, type StreamSettings } from './reward-detail';

/**
 * Spread into the two QXT streams, which add only `title` and `ask`; a change here shows on both
 * pages.
 */
const costs = {
  heading: '消费返利详情 QXT',
  legend: '总返利',
  today: '今日返利：',
  yesterday: '昨日返利：',
  unit: ' QXT',
  maxGap: 2,
  decimals: 2,
};

@Component({
  selector: 'platform-cost-inviter-reward-detail',
  imports: [BlkHeaderComponent, LineChartComponent, PageWrapComponent, StateComponent],
  templateUrl: './reward-detail.html',
})
export class PlatformCostInviterRewardDetailPage extends RewardDetail {
  override pageName = 'PlatformCostInviterRewardDetailPage';
  readonly stream: StreamSettings = {
    ...costs,
    title: '平台消费返利详情',
    ask: days => api.pay.dayPlatformCostGapRewardLogs(days),
  };
}

@Component({
  selector: 'cp-order-inviter-reward-detail',
  imports: [BlkHeaderComponent, LineChartComponent, PageWrapComponent, StateComponent],
  templateUrl: './reward-detail.html',
})
export class CpOrderInviterRewardDetailPage extends RewardDetail {
  override pageName = 'CpOrderInviterRewardDetailPage';
  readonly stream: StreamSettings = {
    ...costs,
    title: '游戏充值返利详情',
    ask: days => api.game.dayGapRewardLogs(days),
  };
}

@Component({
  selector: 'energy-inviter-reward-detail',
  imports: [BlkHeaderComponent, LineChartComponent, PageWrapComponent, StateComponent],
  templateUrl: './reward-detail.html',
})
export class EnergyInviterRewardDetailPage extends RewardDetail {
  override pageName = 'EnergyInviterRewardDetailPage';
  /**
   * Without `decimals` the totals are drawn unrounded, and with `maxGap` 8 the second chart gets
   * eight lines instead of two.
   */
  readonly stream: StreamSettings = {
    title: '挖矿返活力值详情',
    heading: '挖矿返活力值详情',
    legend: '总回馈',
    today: '今日挖矿返活力值：',
    yesterday: '昨日挖矿返活力值：',
    unit: '',
    maxGap: 8,
    ask: days => api.energy.dayGapRewardLogs(days),
  };
}
