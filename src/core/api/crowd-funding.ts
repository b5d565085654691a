import type { CrowdFundingState } from '../enums/game';

/** A project that players can back. */
export interface CrowdFundingItem {
  id: number;
  name: string;
  /** Who started it. */
  owner: string;
  /** Picture names. */
  icon: string;
  introduceImg: string;
  backImg?: string;
  /** In QXS. */
  targetValue: number;
  deadlineTimeS: number;
  /** Says whether the progress is shown; the deadline alone says whether the project still runs. */
  state: CrowdFundingState;
  /** Rich text: the description, which lists may leave out, and a note for backers. */
  payload?: string;
  supportNote?: string;
}

/** A package of a project, backed as often as a player likes. */
export interface CrowdFundingGear {
  id: number;
  name: string;
  /** Price in QXS. */
  value: number;
  /** Rich text: what the backer receives. */
  gifts: string;
}

/** The signed-in player has backed a project once. */
export interface CrowdFundingLog {
  gearId: number;
  name: string;
  createTimeMS: number;
  /** The how-manieth backing of the project it was. */
  sortNumber: number;
  /** In QXS. */
  value: number;
}

/** What all backers have put into a project; `fundTotalNumber` counts packages. */
export interface CrowdFundingStatistics {
  fundTotalNumber: number;
  fundTotalValue: number;
  fundUserNumber: number;
}
