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

/** Each ends when it has been paid, and fails with why it wasn't. */
const apps: Record<PayPlatform, (order: TokenOrder) => Promise<OrderState>> = {
  [PayPlatform.ALIPAY]: alipayHandler,
  [PayPlatform.WEIXIN]: weiXinPay,
};
const inApp = (pay: ((done: () => void, failed: () => void) => void) | undefined, missing: string, failed: string) =>
  new Promise<OrderState>((resolve, reject) => {
    const fail = (why: string) => reject(new Failure(why));
    try {
      if (pay)
        pay(
          () => resolve(OrderState.PAID),
          () => fail(failed),
        );
      else fail(missing);
    } catch (error) {
      console.error(error);
      fail(missing);
    }
  });

async function alipayHandler({ code = '' }: TokenOrder) {
  const app = plugin('alipay');
  return inApp(app && ((done, failed) => app.pay(code, done, failed)), '调起支付宝插件失败!', '支付失败!');
}
async function weiXinPay({ wxReqData }: TokenOrder) {
  const app = plugin('wechat');
  const sorry = '微信支付失败，请选择其他方式支付或稍后重试';
  if (!wxReqData) throw new Failure(sorry);
  const { partnerid: mch_id, prepayid: prepay_id, noncestr: nonce, timestamp, sign } = wxReqData;
  const request = { mch_id, prepay_id, nonce, timestamp: String(timestamp), sign };
  return inApp(app && ((done, failed) => app.pay(request, done, failed)), sorry, sorry);
}
