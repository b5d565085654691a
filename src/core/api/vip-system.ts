import { method, namespace } from './method';

export const vipSystem = namespace('vipSystem', {
  buyVip: method(),
  getVipConfigListInfo: method(),
  getVipPermissonsByVipLevels: method(),
  getVIPPaymentRebate: method(),
});
