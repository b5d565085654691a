import { api } from '../../core/api';
import { TokenType } from '../../core/enums/token-type';
import type { RpcResult } from '../../core/rpc/call';
import { PurchaseConfirmParams, ShoppingType } from './modal-page';

type Send = () => Promise<RpcResult<unknown>>;

/** The call that makes a purchase, or why there is none. */
export function purchaseOf(params: PurchaseConfirmParams, cost: number): Send | string {
  const { shopping_type, slotNum: slotNo, vip_level: level, sendId, pay } = params;
  // The server knows no receiver of a level: the giver would buy it for himself.
  if (sendId) return '暂时还不能赠送会员，没有扣款';
  if (shopping_type === ShoppingType.Slot && slotNo) return () => api.enshrineSystem.buyPosition({ slotNo });
  if (shopping_type === ShoppingType.VipLevel && level) return () => api.vipSystem.buyVip({ level });
  if (shopping_type === ShoppingType.GameOrder && pay) return pay;
  if (shopping_type === ShoppingType.Token) return exchange(params, cost);
  return '暂时还不能购买，没有扣款';
}

function exchange(params: PurchaseConfirmParams, valueA: number): Send | string {
  const { payTokenType, recharegeTokenType, qxsMoneyNum: valueB, exchangeRateAB } = params;
  if (!recharegeTokenType || !valueB || !exchangeRateAB) return '汇率读取失败，请返回后重试';
  const typeA = TokenType[payTokenType || 'QXT'];
  const typeB = TokenType[recharegeTokenType];
  return () =>
    api.wallet.exchangeTokenByToken({ typeA, typeB, valueA, valueB, exchangeRateAB, serviceChargeType: typeA });
}
