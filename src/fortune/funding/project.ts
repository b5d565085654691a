import { api } from '../../core/api';
import type { CrowdFundingItem, CrowdFundingStatistics } from '../../core/api/crowd-funding';
import { DeviceData } from '../../core/data/device-data';
import { CrowdFundingState } from '../../core/enums';
import { safeDiv, safeMul } from '../../core/util/decimals';
import { toFixed } from '../../core/util/numbers';

/** A project with what its backers have put into it; without these figures while they aren't known. */
export type Project = CrowdFundingItem &
  Partial<CrowdFundingStatistics> & {
    /** Whether the player has backed it; undefined while nobody knows. */
    supported?: boolean;
  };

export const isFunding = ({ deadlineTimeS }: Project): boolean => DeviceData.inst.timeOfServerS() < deadlineTimeS;
export const showsProgress = ({ state }: Project): boolean =>
  state !== CrowdFundingState.HideProgress && state !== CrowdFundingState.EndAndHideProgress;
export const remainDays = ({ deadlineTimeS }: Project): number =>
  Math.round((deadlineTimeS - DeviceData.inst.timeOfServerS()) / 86_400);

/** How much of the target has been raised, in percent; nothing while that isn't known. */
export function fundPercent({ fundTotalValue, targetValue }: Project): number | undefined {
  if (fundTotalValue == null) return undefined;
  return targetValue > 0 ? toFixed(safeMul(safeDiv(fundTotalValue, targetValue), 100), 2) : 0;
}

const none: CrowdFundingStatistics = { fundTotalNumber: 0, fundTotalValue: 0, fundUserNumber: 0 };
/** Fills in the figures of these projects as they are now. What can't be loaded stays as it was. */
export async function loadStatistics(projects: Project[]): Promise<void> {
  if (!projects.length) return;
  const { result } = await api.game.crowdFundingItemsStatisticsByIds({ ids: projects.map(({ id }) => id) });
  const { statistics } = result ?? {};
  if (statistics) projects.forEach((project, i) => Object.assign(project, statistics[i] ?? none));
}
