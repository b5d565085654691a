import { api } from '../../core/api';
import type { UserInfoRecord } from '../../core/api/user';
import { TokenType } from '../../core/enums/token-type';
import type { RpcResult } from '../../core/rpc/call';
import { PurchaseConfirmParams, ShoppingType } from './modal-page';

/** `hint` says what is paid, and how much, for the keypad of the pay password. */
type Send = (hint: string) => Promise<RpcResult<unknown>>;

/** The call that makes a purchase, or why there is none. */
export function purchaseOf(params: PurchaseConfirmParams, cost: number): Send | string {
  const { shopping_type, slotNum: slotNo, vip_level: level, sendId, pay } = params;
  // The server knows no receiver of a level: the giver would buy it for himself.
  if (sendId) return '暂时还不能赠送会员，没有扣款';
  if (shopping_type === ShoppingType.Slot && slotNo)
    return hint => api.enshrineSystem.buyPosition({ slotNo }, { hint });
  if (shopping_type === ShoppingType.VipLevel && level) return hint => api.vipSystem.buyVip({ level }, { hint });
  if (shopping_type === ShoppingType.GameOrder && pay) return pay;
  if (shopping_type === ShoppingType.Token) return exchange(params, cost);
  return '暂时还不能购买，没有扣款';
}

/** Whether the player's record has it already: also a purchase whose answer was lost shows there. */
export function isOwned({ shopping_type, slotNum, vip_level, sendId }: PurchaseConfirmParams, me: UserInfoRecord) {
  const { vipLevel = 0, enshrineGameGrade = 0 } = me;
  if (shopping_type === ShoppingType.VipLevel && vip_level && !sendId) return vipLevel >= vip_level;
  return shopping_type === ShoppingType.Slot && !!slotNum && enshrineGameGrade >= slotNum;
}

function exchange(params: PurchaseConfirmParams, valueA: number): Send | string {
  const { payTokenType, recharegeTokenType, qxsMoneyNum: valueB, exchangeRateAB } = params;
  if (!recharegeTokenType || !valueB || !exchangeRateAB) return '汇率读取失败，请返回后重试';
  const typeA = TokenType[payTokenType || 'QXT'];
  const typeB = TokenType[recharegeTokenType];
  const order = { typeA, typeB, valueA, valueB, exchangeRateAB, serviceChargeType: typeA };
  return hint => api.wallet.exchangeTokenByToken(order, { hint });
}
