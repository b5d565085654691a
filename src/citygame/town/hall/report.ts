/*
 * Turns the city's report into four named figures of ready text, in a fixed order. The first two
 * can carry a change; GDP and tax have none.
 */
import type { CityReportForm } from '../../../core/api/city-game-city';
import { numberToComputeString } from '../../../core/util/numbers';

/** A figure of the town, with how it has changed where that is known. */
export interface Figure {
  name: string;
  value: string;
  change?: { rise: boolean; value: string };
}

export function figuresOf(report?: Partial<CityReportForm>): Figure[] {
  // The sign moves into rise and the value is written without it: -1200 gives rise false and
  // '1,200'. A change of 0 counts as a rise, and != null lets it through while stopping null and
  // undefined.
  const change = (by?: number) =>
    report?.isCompare && by != null ? { rise: by >= 0, value: numberToComputeString(Math.abs(by)) } : undefined;
  const { onJobRobotNumRise, companyNumRise } = report?.compare ?? {};
  return [
    { name: '在职员工数', value: numberToComputeString(report?.onJobRobotNum), change: change(onJobRobotNumRise) },
    { name: '企业数量', value: numberToComputeString(report?.companyNum), change: change(companyNumRise) },
    { name: 'GDP', value: numberToComputeString(report?.tradeGDP) },
    { name: '昨日税收', value: numberToComputeString(report?.tax) },
  ];
}
