import { safeMul } from '../../../core/util/decimals';
import { type RobotRow, RoviVora } from '../../data';

/** Below this loyalty an employee listens to others. */
const LOYAL = 40;
export const isDisloyal = ({ loyalty = 100 }: Pick<RobotRow, 'loyalty'>) => loyalty < LOYAL;

/** Whether the general manager of `playerCompanyId` (0: of none) may offer him a post. Only 拓市 companies lose people. */
export const canPoach = (robot: RobotRow, playerCompanyId: number) =>
  playerCompanyId > 0 &&
  robot.playerCompanyId !== playerCompanyId &&
  robot.companyMode === RoviVora.CompanyMode.PVP &&
  isDisloyal(robot);

/** What to offer somebody at first: a fifth more than he has, in whole 钻石. */
export const firstOffer = (dailyWage = 0) => Math.ceil(safeMul(dailyWage, 1.2));
