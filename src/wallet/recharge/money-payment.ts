import { api } from '../../core/api';
import { MoneyOrder, moneyOrder, noteMoneyOrder } from '../../core/data/money-order';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { OrderState, PayType } from '../../core/enums/wallet';
import type { PayRequestBy3rd } from '../../core/partner/partner-bridge';
import { errorText, isLost } from '../../core/rpc/error-text';
import { failureText } from '../../core/rpc/failure';
import { appConfig } from '../../core/settings/app-config';
import { waitForMS } from '../../core/util/promises';
import { CommonAlert } from '../../framework/common-alert';
import { pageHelp } from '../../framework/page-help';
import { payInApp } from './pay-apps';
import { type PayWay, payTypeDatas } from './pay-ways';

export interface Purchase {
  tokenType: TokenType;
  value: number;
}

const queries = 16;
const pauseMS = 2000;
const unknown = '网络连接失败，支付结果未知，请稍后确认';
const waiting: Partial<Record<OrderState, string>> = {
  [OrderState.PAID]: '已支付,待处理中',
  [OrderState.SHIPPING]: '发货中',
};
/** How an order ends: with what went wrong, an empty text for a failed payment, nothing once the tokens are there. */
const ends = new Map<OrderState, string | undefined>([
  [OrderState.PAY_FAILED, ''],
  [OrderState.UnCompleted, '未完成!'],
  [OrderState.Completed, undefined],
]);

/**
 * Buys tokens with money: an order, its payment, and the wait until the tokens are there. One at a time, whatever page it
 * began on: who has left that one hears of the end where he is, and who comes back waits on.
 */
export class MoneyPayment {
  static readonly inst = new MoneyPayment();

  /** What the player waits for; empty while nothing runs. */
  pay_loading_text = '';
  /** Its money is paid, and its tokens take longer than anybody waited. */
  private paid?: MoneyOrder;

  /**
   * Whether the tokens have come; else the player has been told why not. `request`: a partner game's order needs them, and
   * the page goes on with that one without a word about the tokens.
   */
  async buy(purchase: Purchase, way: PayWay, request?: PayRequestBy3rd): Promise<boolean> {
    if (this.pay_loading_text) return false;
    const isHere = pageHelp.placeOfPlayer();
    const { open } = this;
    if (open?.purchase.value === purchase.value && open.purchase.tokenType === purchase.tokenType)
      return this.follow({ ...open, request }, isHere); // he waits once more, and doesn't pay a second time
    this.pay_loading_text = '待支付中';
    const { payPlatform, payType } = payTypeDatas[way];
    const { error, result } = await api.pay.buyTokenType({ ...purchase, payPlatform, payType });
    if (!isHere()) return this.end(); // nobody who has left is led to a payment
    if (error || !result?.orderId) return this.end(error ? errorText(error) : '下单失败，请稍后重试');
    const order = { orderId: result.orderId, purchase, request };
    if (payType === PayType.H5) {
      if (!/^https?:\/\//.test(result.code ?? '')) return this.end('支付页面打不开，请选择其他方式支付');
      noteMoneyOrder(order);
      location.assign(result.code!);
    } else {
      noteMoneyOrder(order);
      try {
        if (await payInApp(payPlatform, result)) this.paid = order;
      } catch (failure) {
        noteMoneyOrder();
        return this.end(failureText(failure));
      }
    }
    return this.follow(order, isHere);
  }
  /**
   * Back from the pay page, or after a wait that was too long, the player hears of that order and doesn't pay a second
   * time. Nothing when there is none.
   */
  async goOn(request?: PayRequestBy3rd): Promise<boolean | undefined> {
    const order = this.open;
    const isDue = order && !this.pay_loading_text && order.request?.cpOrderId === request?.cpOrderId;
    return isDue ? this.follow(order, pageHelp.placeOfPlayer()) : undefined;
  }

  /** The order whose end nobody has heard. */
  private get open() {
    return moneyOrder() ?? this.paid;
  }
  private async follow(order: MoneyOrder, isHere: () => boolean): Promise<boolean> {
    const fault = await this.faultOf(order);
    // whatever was said of the order, the tokens may have come
    void TokenData.inst.setAllUserTokenModified();
    if (fault !== unknown) noteMoneyOrder();
    const what = `${order.purchase.value} ${unitOf(order.purchase.tokenType)}`;
    if (fault !== undefined) return this.end(fault || `${what}充值失败!`);
    this.end(order.request && isHere() ? '' : `恭喜您,${what}充值成功!`);
    return true;
  }
  /** Asks for the order's state until it is settled, and gives its end, or why nobody knows it yet. */
  private async faultOf(order: MoneyOrder): Promise<string | undefined> {
    for (let query = 0, lost = 0; query < queries; query++) {
      this.pay_loading_text ||= '待支付中';
      const { error, result } = await api.pay.getOrderState({ orderId: order.orderId });
      if (error && !isLost(error)) return errorText(error);
      // the money may be on its way: nobody must be told to pay again
      if (error && ++lost > 1) return unknown;
      const state = result?.rst ?? OrderState.PAYING;
      if (ends.has(state)) {
        this.paid = undefined;
        return ends.get(state);
      }
      if (waiting[state]) this.paid = order;
      this.pay_loading_text = waiting[state] ?? '待支付中';
      await waitForMS(pauseMS);
    }
    return '等待超时间，请稍后确认';
  }
  private end(message = ''): false {
    this.pay_loading_text = '';
    if (message) CommonAlert.inst.createAlert({ title: '温馨提示', message, enableBackdropDismiss: false });
    return false;
  }
}

/** What amounts of a token are called where it is sold: as in the wallet, since the city has diamonds of its own. */
export function unitOf(type: TokenType): string {
  if (type === TokenType.CNY) return '元';
  return type === TokenType.QXS ? appConfig.NAMES.QXS : TokenType[type];
}
