import type { TokenOrder } from '../../core/api/pay';
import { plugin } from '../../core/device/plugins';
import { OrderState, PayPlatform } from '../../core/enums/wallet';
import { Failure } from '../../core/rpc/failure';
import { waitForMS } from '../../core/util/promises';
import { CommonDeviceCheck } from '../../framework/common-device-check';

/** The native app that first knew the pay apps. */
const payAppsSince = '1.5.0';
/** How long a pay app may take to say how it ended, once the player is back. */
const wordMS = 4000;

/** Has an order paid in Alipay or WeChat, and fails with why it wasn't. Nothing: the app hasn't said whether it was. */
export function payInApp(platform: PayPlatform, order: TokenOrder): Promise<OrderState | undefined> {
  void CommonDeviceCheck.inst.versionSupport(payAppsSince); // tells who has an older app; the payment goes on
  return Promise.race([apps[platform](order), backWithoutWord()]);
}

/** Some pay apps say nothing when the player comes back: then the order's state has to tell. */
const backWithoutWord = () =>
  new Promise<undefined>(resolve => {
    const events = ['visibilitychange', 'resume']; // the first in browsers, the other in the installed app
    const back = () => {
      if (document.hidden) return;
      for (const event of events) document.removeEventListener(event, back);
      void waitForMS(wordMS).then(() => resolve(undefined));
    };
    for (const event of events) document.addEventListener(event, back);
  });

/** Each ends when it has been paid, or nobody knows yet, and fails with why it wasn't. */
const apps: Record<PayPlatform, (order: TokenOrder) => Promise<OrderState | undefined>> = {
  [PayPlatform.ALIPAY]: alipayHandler,
  [PayPlatform.WEIXIN]: weiXinPay,
};
type End = (state?: OrderState) => void;
const inApp = (pay: ((end: End, failed: () => void) => void) | undefined, missing: string, failed: string) =>
  new Promise<OrderState | undefined>((resolve, reject) => {
    const fail = (why: string) => reject(new Failure(why));
    try {
      if (pay) pay(resolve, () => fail(failed));
      else fail(missing);
    } catch (error) {
      console.error(error);
      fail(missing);
    }
  });

/** Alipay's words for a payment that is still under way, and for one of which it doesn't know what has become. */
const openStatuses = [8000, 6004];
async function alipayHandler({ code = '' }: TokenOrder) {
  const app = plugin('alipay');
  const pay = (end: End, failed: () => void) =>
    app!.pay(
      code,
      answer => end(Number(answer?.resultStatus ?? 9000) === 9000 ? OrderState.PAID : undefined),
      answer => (openStatuses.includes(Number(answer?.resultStatus)) ? end() : failed()),
    );
  return inApp(app && pay, '调起支付宝插件失败!', '支付失败!');
}
async function weiXinPay({ wxReqData }: TokenOrder) {
  const app = plugin('wechat');
  const sorry = '微信支付失败，请选择其他方式支付或稍后重试';
  if (!wxReqData) throw new Failure(sorry);
  const { partnerid: mch_id, prepayid: prepay_id, noncestr: nonce, timestamp, sign } = wxReqData;
  const request = { mch_id, prepay_id, nonce, timestamp: String(timestamp), sign };
  return inApp(app && ((end, failed) => app.pay(request, () => end(OrderState.PAID), failed)), sorry, sorry);
}
