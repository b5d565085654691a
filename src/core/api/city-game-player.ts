import { method, namespace } from './method';

export const cityGamePlayer = namespace('cityGamePlayer', {
  getPlayer: method(),
  getPlayerContainFriendInfo: method(),
  studySkill: method(),
  getSkillConfigs: method(),
  getPlayerSkills: method(),
  moveToOtherCity: method(),
  getCityConfigS: method(),
  enterCity: method(),
  getPlayerEquip: method(),
  wearEquip: method(),
  wearSingleEquip: method(),
});
