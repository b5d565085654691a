import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { failureText } from '../../core/rpc/failure';
import { type Purchase, sellingRate } from '../../wallet';
import { Order, tokensToBuy, yuanFor } from './order';

/** An order beside what the player has to pay it with. */
export class OrderFigures {
  readonly cpNeedTokenVal: number;
  readonly cpNeedTokenTypeName: Order['ticker'];
  /** The amount in yuan; empty without a rate, which keeps nobody from paying. */
  cpNeedTokenVal_cny = '';
  userTokeBalanceVal?: number;
  /** What is missing, as it is sold, and its price in whole yuan; without a price none is sold. */
  rechargeTokenNumVal = 0;
  rechargeMoneyVal?: number;
  icon = '';
  /** It may have been paid already: no tokens are sold for it. */
  isUnsettled = false;
  private bought?: Purchase;
  failure = '';

  constructor(private readonly order: Order) {
    this.cpNeedTokenVal = order.value;
    this.cpNeedTokenTypeName = order.ticker;
  }
  get purchase() {
    return (this.bought ??= { tokenType: this.order.type, value: this.rechargeTokenNumVal });
  }
  get isShort() {
    return !!this.rechargeTokenNumVal && !this.isUnsettled;
  }

  async load(): Promise<void> {
    const { type, value } = this.order;
    this.failure = '';
    void this.computeWorth();
    void TokenData.inst.getTokenIcon(type).then(icon => (this.icon = icon));
    try {
      const held = await TokenData.inst.getUserTokenInfoItem(type).getData(true);
      const balance = Number(held?.balance ?? NaN);
      if (!Number.isFinite(balance)) throw new Error(`no balance of ${this.order.ticker}`);
      const missing = Math.max(0, tokensToBuy(value, balance));
      if (missing) this.rechargeMoneyVal = yuanFor(missing, await sellingRate(type));
      this.rechargeTokenNumVal = missing;
      this.bought = undefined;
      this.userTokeBalanceVal = balance;
    } catch (error) {
      console.error(error);
      this.failure = failureText(error, '余额读取失败');
    }
  }
  private async computeWorth() {
    const { type, value } = this.order;
    try {
      const worth = await TokenData.inst.exchangeRateValue({ value, typeA: type, typeB: TokenType.CNY });
      this.cpNeedTokenVal_cny = worth.toFixed(2);
    } catch (error) {
      console.warn('没有人民币汇率:', error);
    }
  }
}
