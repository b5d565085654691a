import { api } from '../../core/api';
import { type MoneyOrder, changeMoneyOrder, moneyOrder, noteMoneyOrder } from '../../core/data/money-order';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { OrderState, PayType } from '../../core/enums/wallet';
import type { PayRequestBy3rd } from '../../core/partner/partner-bridge';
import { errorText, isLost } from '../../core/rpc/error-text';
import { failureText } from '../../core/rpc/failure';
import { appConfig } from '../../core/settings/app-config';
import { keptForGood } from '../../core/storage/local-copy';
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
/** How long the way to a pay page may take. Until then nobody is asked whether he has paid. */
const leavingMS = 10_000;

const { PAYING, PAID, SHIPPING, UnCompleted, PAY_FAILED, Completed } = OrderState;
/** What the player reads while an order is open. */
const waits: Record<number, string> = {
  [PAYING]: '待支付中',
  [PAID]: '已支付,待处理中',
  [SHIPPING]: '发货中',
};
/** What he reads when it has ended; `tokens` is what he ordered, "1000 QXS". */
const ends: Record<number, (tokens: string) => string> = {
  [UnCompleted]: () => '未完成!',
  [PAY_FAILED]: tokens => `${tokens}充值失败!`,
  [Completed]: tokens => `恭喜您,${tokens}充值成功!`,
};

/**
 * Buys tokens with money: an order, its payment, and the wait until the tokens are there. One at a time, whatever page it
 * began on: who has left that one hears of the end where he is, and who comes back waits on. An order stays open until its
 * end is known or the player lets it go, and is heard of before another one is placed.
 */
export class MoneyPayment {
  static readonly inst = new MoneyPayment();

  /** What the player waits for; empty while nothing runs. */
  pay_loading_text = '';
  /** With these words he waits no more, and may place another order. */
  wayOut = '';
  /** The one that he waits for. */
  private order?: MoneyOrder;

  /**
   * Whether the tokens have come; else the player has been told why not. `request`: a partner game's order needs them, and
   * the page goes on with that one without a word about the tokens.
   */
  async buy(purchase: Purchase, way: PayWay, request?: PayRequestBy3rd): Promise<boolean> {
    if (this.pay_loading_text) return false;
    const isHere = pageHelp.placeOfPlayer();
    const open = moneyOrder();
    if (open) {
      const isOwn = isFor(open, request);
      // only the page of the order that needs the tokens goes on without a word about them
      return (await this.follow(isOwn ? open : { ...open, request: undefined }, isHere)) && isOwn;
    }
    this.pay_loading_text = waits[PAYING];
    const { payPlatform, payType } = payTypeDatas[way];
    const { error, result } = await api.pay.buyTokenType({ ...purchase, payPlatform, payType });
    if (!isHere()) return this.end(); // nobody who has left is led to a payment
    if (error || !result?.orderId) return this.end(error ? errorText(error) : '下单失败，请稍后重试');
    const order: MoneyOrder = { orderId: result.orderId, purchase, request };
    const isOnPage = payType === PayType.H5;
    if (isOnPage && !/^https?:\/\//.test(result.code ?? '')) return this.end('支付页面打不开，请选择其他方式支付');
    noteMoneyOrder(order);
    let state: OrderState | undefined;
    if (isOnPage) {
      await keptForGood(); // the phone may end the app while he pays
      location.assign(result.code!);
      await waitForMS(leavingMS);
    } else {
      try {
        state = await payInApp(payPlatform, result);
      } catch (failure) {
        noteMoneyOrder();
        return this.end(failureText(failure));
      }
    }
    return this.follow(order, isHere, state);
  }
  /** Who is back from the pay page, or has waited too long before, hears of that order. Nothing when there is none. */
  async goOn(request?: PayRequestBy3rd): Promise<boolean | undefined> {
    const open = moneyOrder();
    const isDue = open && !this.pay_loading_text && isFor(open, request);
    return isDue ? this.follow(open, pageHelp.placeOfPlayer()) : undefined;
  }
  letGo() {
    noteMoneyOrder();
    this.end();
  }

  /** Asks for the order until it has ended, for as long as the player waits. */
  private async follow(order: MoneyOrder, isHere: () => boolean, state = order.state ?? PAYING): Promise<boolean> {
    const isAwaited = () => this.order === order;
    const isLate = order.state !== undefined;
    this.order = order;
    for (let query = 0, lost = 0; query < queries && isAwaited(); query++) {
      this.pay_loading_text = waits[state];
      this.wayOut = state === PAYING ? '没有支付，重新下单' : isLate ? '再下一单' : '';
      const { error, result } = await api.pay.getOrderState({ orderId: order.orderId });
      if (!isAwaited()) return false;
      if (error && !isLost(error)) {
        if (!error.needsPlayer) noteMoneyOrder(); // nothing will be heard of it any more
        return this.end(errorText(error));
      }
      // the money may be on its way: nobody must be told to pay again
      if (error && ++lost > 1) return this.end('网络连接失败，支付结果未知，请稍后确认');
      const { rst = PAYING } = result ?? {};
      const end = ends[rst];
      if (end) {
        const isBought = rst === Completed;
        const { purchase, request } = order;
        noteMoneyOrder();
        this.end(isBought && request && isHere() ? '' : end(`${purchase.value} ${unitOf(purchase.tokenType)}`));
        return isBought;
      }
      if (rst !== PAYING && waits[rst]) state = rst; // a pay app knows of the payment before the server does
      await waitForMS(pauseMS);
    }
    if (!isAwaited()) return false;
    changeMoneyOrder({ state });
    return this.end('等待超时间，请稍后确认');
  }
  private end(message = ''): false {
    Object.assign(this, { pay_loading_text: '', wayOut: '', order: undefined });
    void TokenData.inst.setAllUserTokenModified(); // whatever was said of the order, the tokens may have come
    if (message) CommonAlert.inst.createAlert({ title: '温馨提示', message, enableBackdropDismiss: false });
    return false;
  }
}
/** Whether its tokens are for that order of a partner game, or for none. Another game may give the same number, or none. */
const isFor = (order: MoneyOrder, request?: PayRequestBy3rd) =>
  JSON.stringify(order.request) === JSON.stringify(request);

/** What amounts of a token are called where it is sold: as in the wallet, since the city has diamonds of its own. */
export function unitOf(type: TokenType): string {
  if (type === TokenType.CNY) return '元';
  return type === TokenType.QXS ? appConfig.NAMES.QXS : TokenType[type];
}
