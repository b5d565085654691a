import type { OrderState, PayPlatform, PayType } from '../enums/wallet';
import type { TokenType } from '../enums/token-type';
import type { InviterRewardLog, InviterRewardQuery, RewardDays } from './invite-rewards';
import type { Slice } from './list-query';
import { method, namespace } from './method';

/** An order for tokens, and what the payment app needs to have it paid. */
export interface TokenOrder {
  orderId: string;
  /** The order text for the Alipay app, or the address of a web page to pay on. */
  code?: string;
  wxReqData?: { partnerid: string; prepayid: string; noncestr: string; timestamp: string; sign: string };
}

export const pay = namespace('pay', {
  buyTokenType: method<
    { tokenType: TokenType; value: number; payPlatform: PayPlatform; payType: PayType },
    TokenOrder
  >(),
  getOrderState: method<{ orderId: string }, { rst: OrderState }>(),
  totalRecharge: method(),
  /** Rewards for what invited players spend on the platform: by player, one by one, and a record a day; today first. */
  platformRewardValuesByInvitedIds: method<{ invitedIds: number[] }, { rewardValues?: number[] }>({ inOrder: true }),
  invitedPlatformCostLogs: method<InviterRewardQuery, { logs?: InviterRewardLog[] }>(),
  dayPlatformCostGapRewardLogs: method<Slice, { logs?: RewardDays }>({ inOrder: true }),
});
