import type { ResNum } from './city-game-resource';
import { method, namespace } from './method';

export interface CityPlayer {
  userId: number;
  /** The home city. */
  cityId: number;
  influence: number;
}

export interface CityConfig {
  cityId: number;
  cityName: string;
  level: number;
  chatChannelId: number;
  /** User id and nickname of the mayor. */
  mayorId?: number;
  mayorName?: string;
}

/** One skill at one level. */
export interface SkillConfig {
  id: number;
  level: number;
  name?: string;
  desc?: string;
  /** The cost of learning this level. */
  resCosts: readonly ResNum[];
}

export interface PlayerSkill {
  skillId: number;
  level: number;
}

export interface PlayerEquip {
  resId: number;
  num: number;
  /** EquipPlace: where it is worn. */
  part: number;
  influence: number;
  isWear: boolean;
}

export const cityGamePlayer = namespace('cityGamePlayer', {
  /** The signed-in player, or another one. */
  getPlayer: method<{ userId?: number }, { player?: CityPlayer }>(),
  /** A player as others see him; `headImg` is a bare picture name. */
  getPlayerContainFriendInfo: method<
    { userId: number },
    { player?: { userId: number; nickName: string; headImg: string; intimacy?: number } }
  >(),
  /** `level`: the one to reach. */
  studySkill: method<{ skillId: number; level: number }>(),
  getSkillConfigs: method<{}, { configs?: SkillConfig[] }>(),
  getPlayerSkills: method<{ userId?: number }, { skills?: PlayerSkill[] }>(),
  /** Makes a city the player's home. */
  moveToOtherCity: method<{ cityId: number }>(),
  getCityConfigS: method<{}, { list?: CityConfig[] }>(),
  /** Tells which city the player is looking at. */
  enterCity: method<{ cityId: number }>(),
  /** `equipBonusInfo`: what the worn equipment adds. */
  getPlayerEquip: method<{ userId?: number }, { equipList?: PlayerEquip[]; equipBonusInfo?: { influence: number } }>(),
  /** Resource ids of everything that is to be worn, joined by ","; empty: nothing. */
  wearEquip: method<{ wearEquipIds: string }>(),
  /** Puts one thing on, in the place of what is worn there. */
  wearSingleEquip: method<{ wearEquipId: number }>(),
});
