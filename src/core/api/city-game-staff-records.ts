import type { CompanyMode, RobotType } from '../enums/city-game';

/** An employee; the wire calls them robots. */
export interface RobotDetail {
  id: number;
  name: string;
  headImg?: string;
  level: number;
  type: RobotType;
  /** Intelligence, strength, stamina. */
  attr_1: number;
  attr_2: number;
  attr_3: number;
  loyalty?: number;
  productPower?: number;
  dailyWage?: number;
  pveDailyWage?: number;
  pvpDailyWage?: number;
  expectDailyWage?: number;
  /** The employer; absent when not hired. */
  playerCompanyId?: number;
  workPlayerCompanyId?: number;
  companyName?: string;
  companyMode?: CompanyMode;
}

/** A vacancy for a general manager. */
export interface RecruitDetail {
  id: number;
  workPlayerCompanyId: number;
  /** Name of the company type. */
  companyConfigName: string;
  companyName: string;
  bossName: string;
  /** In 钻石. */
  dailyWage: number;
  description: string;
  /** Skills that the post asks for: "skill id,level;…". */
  skillStrs: string;
  /** The signed-in player has applied. */
  isApplyProManager: boolean;
}

/** An application for a vacancy. */
export interface ApplyDetailInfo {
  managerUserId: number;
  userName: string;
  workPlayerCompanyId: number;
}

/** One post as general manager. */
export interface ExpDetailInfo {
  companyName: string;
  joinedCompanyTimeS: number;
  /** 0 while he still holds it. */
  leaveCompanyTimeS: number;
  /** In 钻石. */
  dailyWage: number;
}
