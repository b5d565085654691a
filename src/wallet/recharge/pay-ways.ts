import { PayPlatform, PayType } from '../../core/enums/wallet';

const { ALIPAY, WEIXIN } = PayPlatform;
const { SDK, H5 } = PayType;

/**
 * The ways to pay with money: in the other party's app (SDK), or on a web page of it that takes this app's place meanwhile.
 * `payIcon` is a picture in assets/icon/recharge.
 */
export const payTypeDatas = {
  alipay: { payTypeName: '支付宝App支付', payIcon: 'alipay', payPlatform: ALIPAY, payType: SDK },
  wechat: { payTypeName: '微信支付', payIcon: 'weChat', payPlatform: WEIXIN, payType: SDK },
  payByAlipayByWeb: { payTypeName: '支付宝网页支付', payIcon: 'alipay', payPlatform: ALIPAY, payType: H5 },
  payByWechatByWeb: { payTypeName: '微信网页支付', payIcon: 'weChat', payPlatform: WEIXIN, payType: H5 },
};
export type PayWay = keyof typeof payTypeDatas;
