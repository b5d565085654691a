import { BusinessReturnCode, PayType } from '../../../src/core/enums';
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';

export const pay: Methods<'pay'> = {
  buyTokenType({ tokenType, value, payType }, { world, session }) {
    if (!(value > 0)) throw new Refusal(BusinessReturnCode.BuyFail, '数量不正确');
    const orderId = world.moneyOrders.open(session.me.id, tokenType, value);
    const wxReqData = { partnerid: 'sandbox', prepayid: orderId, noncestr: 'n', timestamp: '0', sign: 's' };
    return { orderId, code: payType === PayType.H5 ? `${world.url}pay.html` : orderId, wxReqData };
  },
  getOrderState({ orderId }, { world }) {
    const rst = world.moneyOrders.states.get(orderId);
    if (rst === undefined) throw new Refusal(BusinessReturnCode.BuyFail, '没有这个订单');
    return { rst };
  },
};
