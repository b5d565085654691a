import { method, namespace } from './method';

export const pay = namespace('pay', {
  buyTokenType: method(),
  getOrderState: method(),
  totalRecharge: method(),
  platformRewardValuesByInvitedIds: method(),
  invitedPlatformCostLogs: method(),
  dayPlatformCostGapRewardLogs: method(),
});
