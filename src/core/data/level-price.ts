import { BigNumber } from 'bignumber.js';
import type { GameLevelConfig } from '../api/game';
import { decimal } from '../util/decimals';

/**
 * What the way from a level to the next costs, in whole QXS: the level's price, less for the experience (in millionths
 * of QXT) that the player has already. NaN while one of them isn't known.
 */
export function levelPrice({ value, qxtWei }: Pick<GameLevelConfig, 'value' | 'qxtWei'>, experience = 0): number {
  const missing = decimal(qxtWei).minus(experience);
  return missing.times(value).div(qxtWei).integerValue(BigNumber.ROUND_CEIL).toNumber();
}
