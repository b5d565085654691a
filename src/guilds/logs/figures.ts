import type { GuildLog } from '../../core/api/guild';
import { timeDay0MS } from '../../core/util/time';
import { dayLabels } from '../../framework/widgets/charts/axis-labels';

/** The server counts a day at its end: each log is of the day before. The chart goes from the oldest to the newest. */
export function linesOf(logs: GuildLog[]) {
  const days = [...logs].reverse();
  return {
    dates: dayLabels(logs.map(({ createTimeMS }) => createTimeMS)),
    series: [
      { name: '平台消费', data: days.map(({ dayPlatformCostValue }) => dayPlatformCostValue) },
      { name: '游戏消费', data: days.map(({ dayGameCostValue }) => dayGameCostValue) },
    ],
  };
}

/** Yesterday's log; nothing when the newest one is older. Where nothing was ever written, nothing was spent. */
export function yesterdayOf(logs: GuildLog[], nowMS: number): Partial<GuildLog> | undefined {
  const [newest] = logs;
  if (!newest) return {};
  return timeDay0MS(newest.createTimeMS) === timeDay0MS(nowMS) ? newest : undefined;
}

export interface Figure {
  name: string;
  field: keyof GuildLog;
  /** In QXT. */
  isAmount?: boolean;
}
const amount = (name: string, field: keyof GuildLog): Figure => ({ name, field, isAmount: true });
const platformCost = amount('昨日平台消费：', 'dayPlatformCostValue');
const gameCost = amount('昨日游戏消费：', 'dayGameCostValue');
const platformProfit = amount('昨日平台收益：', 'dayPlatformProfitValue');
const gameProfit = amount('昨日游戏收益：', 'dayGameProfitValue');

/** What stands below the chart, two in a row; earnings are for who leads. */
export const figures = {
  guild: (leads: boolean): Figure[] => [
    ...[platformCost, gameCost],
    ...(leads ? [platformProfit, gameProfit] : []),
    { name: '公会人数：', field: 'userNumber' },
    { name: '常驻人数：', field: 'fixedUserNumber' },
  ],
  union: (leads: boolean): Figure[] => [
    ...[platformCost, gameCost],
    ...(leads ? [platformProfit, gameProfit] : []),
    { name: '公会数量：', field: 'guildNumber' },
    { name: '总人数：', field: 'userNumber' },
  ],
  city: (): Figure[] => [platformCost, platformProfit, gameCost, gameProfit],
};
