import * as companies from './companies';
import * as contracts from './contracts';
import * as costs from './costs';
import * as employees from './employees';
import * as equipment from './equipment';
import * as homeMap from './home-map';
import * as lists from './lists';
import * as loans from './loans';
import * as market from './market';
import * as player from './player';
import * as resources from './resources';
import * as skills from './skills';
import * as texts from './texts';
import * as tradeLimits from './trade-limits';
import * as warehouse from './warehouse';

/** The game's rules and record builders, by the names that the pages call them. */
export const cityGameMethod = {
  matchResUsual: resources.matchResUsual,
  parseResStr: resources.parseResStr,
  isCoin: resources.isCoin,
  isGood: resources.isGood,
  isWaste: resources.isWaste,

  getResourcesAndConifgs: warehouse.getResourcesAndConifgs,
  replenishSpecial: warehouse.replenishSpecial,
  addResRate: warehouse.addResRate,
  taxesNow: warehouse.taxesNow,
  addResPrice: warehouse.addResPrice,
  addResRelation: warehouse.addResRelation,
  resourceWithPrice: warehouse.resourceWithPrice,
  getGold: warehouse.getGold,
  moneyIn: warehouse.moneyIn,
  updateResState: warehouse.updateResState,
  warehouseAddblank: warehouse.warehouseAddblank,

  getPlayerCompanies: companies.getPlayerCompanies,
  getCompanyModeType: companies.getCompanyModeType,
  matchLevelResByLevel: companies.matchLevelResByLevel,
  getCompanyAndConfigList: companies.getCompanyAndConfigList,
  getClientCompanyState: companies.getClientCompanyState,
  companyManagerState: companies.companyManagerState,
  cityDenied: companies.cityDenied,
  getCompaniesTrade: tradeLimits.getCompaniesTrade,
  getOneTradeLimit: tradeLimits.getOneTradeLimit,

  assemblyCostRes: costs.assemblyCostRes,
  costResEnough: costs.costResEnough,
  canProducetTime: costs.canProducetTime,
  computedCostTime: costs.computedCostTime,

  assemblyTradeRes: market.assemblyTradeRes,
  addSystemSellTradeRes: market.addSystemSellTradeRes,
  assemblyConstractData: contracts.assemblyConstractData,
  assemblyDebtList: loans.assemblyDebtList,
  assemblyRobotDesc: employees.assemblyRobotDesc,
  playerSkillProgress: skills.playerSkillProgress,
  skillLearened: skills.skillLearened,
  getEquipSlotConfig: equipment.getEquipSlotConfig,
  getEquipConfigs: equipment.getEquipConfigs,

  getBasePlayInfo: player.getBasePlayInfo,
  getQRCodeInvitation: player.getQRCodeInvitation,
  storyRecordTypeToDesc: texts.storyRecordTypeToDesc,
  computedCutDown: texts.computedCutDown,
  compareArrayMissing: lists.compareArrayMissing,

  getCarConifg: homeMap.getCarConifg,
  getBuiddingByData: homeMap.getBuiddingByData,
  getBuiddingAhead: homeMap.getBuiddingAhead,
  cityLandmark: homeMap.cityLandmark,
};
