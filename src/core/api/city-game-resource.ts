import { method, namespace } from './method';

export const cityGameResource = namespace('cityGameResource', {
  getPlayerResources: method(),
  getCompanyResources: method(),
  getResourceConfigs: method(),
  depositQXTFromApp: method(),
  getTransferLogs: method(),
  getPvpCoinNum: method(),
  getPlayerResNumsByIds: method(),
  getResourceIdsByTags: method(),
  luckDraw: method(),
  getRetainLuckDrawTime: method(),
  getResRelationConfig: method(),
  getSystemSellResourceConfigs: method(),
});
