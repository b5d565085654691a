import { api } from '../../core/api';
import type { AuctionItem } from '../../core/api/market';
import type { UserInfoRecord } from '../../core/api/user';
import { DeviceData } from '../../core/data/device-data';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { AuctionItemState, AuctionItemType, TokenType } from '../../core/enums';
import { LiveItems } from '../list/live-items';
import { depositOf, hasStarted, isRunning, nextMomentMS } from '../rules';
import { Bids } from './bids';
import { PricePoint, pricePoints } from './price-points';

/** What the player can do with an auction now. `closing`: its time is over, and the server hasn't said yet how it ended. */
export type Step = 'unknown' | 'deposit' | 'bid' | 'soon' | 'closing' | 'pay' | 'paid' | 'over' | 'own';

/** A call that moves money and got no answer. */
interface Doubt {
  hasArrived: () => boolean;
  tell: () => void;
}

/** An auction as one player sees it. */
export class TakingPart {
  readonly bids: Bids;
  me?: Readonly<UserInfoRecord> | null;
  /** Undefined: not known yet. */
  hasDeposit?: boolean;
  /** Bids for goods cost one of these each. */
  auctionTokenBalance?: number;
  /** He has paid the rest just now. */
  payOver = false;
  points: PricePoint[] = [];
  failure = '';
  nowMS = DeviceData.inst.timeOfServerMS();
  private readonly live: LiveItems;
  /** While there are any, nothing is offered. */
  private doubts: Doubt[] = [];
  private running = 0;

  constructor(readonly goods: AuctionItem) {
    this.bids = new Bids(goods);
    this.live = new LiveItems(() => [goods]);
  }

  get syncing() {
    return this.running > 0;
  }
  /** Asks for everything that others, or a lost answer, may have changed. */
  async sync(): Promise<void> {
    const asked = this.doubts;
    const ran = isRunning(this.goods);
    this.running++;
    const [, isFresh, hasBids] = await Promise.all([this.loadMe(), this.live.refresh([this.goods]), this.bids.load()]);
    this.failure = hasBids || this.bids.known ? '' : '出价记录加载失败';
    const [hasDeposit] = await Promise.all([this.loadDeposit(), this.loadChips()]);
    this.running--;
    if (ran && !isRunning(this.goods)) void TokenData.inst.setAllUserTokenModified(); // deposits come back
    this.look();
    if (isFresh && hasBids && hasDeposit) this.settle(asked);
  }
  /**
   * No answer came to a call that moves money: the server is asked what became of it. If it has arrived, `tell` says so,
   * perhaps only later, when the server can be reached again. Gives whether that is known by now.
   */
  async findOut(hasArrived: () => boolean, tell: () => void): Promise<boolean> {
    this.doubts = [...this.doubts, { hasArrived, tell }];
    await this.sync();
    return hasArrived();
  }
  private settle(asked: Doubt[]) {
    const settled = this.doubts.filter(doubt => asked.includes(doubt));
    this.doubts = this.doubts.filter(doubt => !asked.includes(doubt));
    for (const { hasArrived, tell } of settled) if (hasArrived()) tell();
  }
  private async loadMe() {
    const me = await UserData.inst.userInfo.getData().catch(() => this.me);
    if (me?.id !== this.me?.id) this.hasDeposit = undefined;
    this.me = me;
  }
  private async loadDeposit(): Promise<boolean> {
    const { goods, me } = this;
    if (!depositOf(goods)) this.hasDeposit = true;
    else if (me === null) this.hasDeposit = false;
    else if (me && isRunning(goods) && !this.hasDeposit) {
      const { result } = await api.market.myDepositLogs({ itemId: goods.id });
      if (!result) return false;
      this.hasDeposit ||= !!result.logs?.length; // a late answer doesn't take back what has been paid since
    }
    return true;
  }
  private async loadChips() {
    if (this.goods.type !== AuctionItemType.entity || !this.me) return;
    const chips = await TokenData.inst.getUserTokenInfoData(TokenType.WFB).catch(() => null);
    if (chips) this.auctionTokenBalance = Number(chips.balance);
  }
  /** Whether a bid of the player has arrived. */
  hasBid(value: number) {
    return this.bids.list.some(bid => bid.value === value && bid.bidder?.id === this.me?.id);
  }
  private get isMine() {
    return !!this.me && this.goods.topBidderId === this.me.id;
  }
  /** The lot is the player's, with nothing left to pay. */
  get isPaid() {
    return this.isMine && this.goods.state === AuctionItemState.dealed;
  }
  /** The time has moved on: another price, another step. */
  look() {
    this.nowMS = DeviceData.inst.timeOfServerMS();
    this.points = pricePoints(this.goods, this.bids.list, this.nowMS);
  }

  get step(): Step {
    const { goods, me, nowMS } = this;
    if (this.payOver) return 'paid';
    if (this.doubts.length || (me === undefined && goods.state <= AuctionItemState.waitPay)) return 'unknown';
    if (isRunning(goods)) {
      if (nextMomentMS(goods, nowMS) <= nowMS) return 'closing';
      if (me && goods.supplierId === me.id) return 'own';
      if (this.hasDeposit === undefined) return 'unknown';
      if (!this.hasDeposit) return 'deposit';
      return hasStarted(goods, nowMS) ? 'bid' : 'soon';
    }
    return goods.state === AuctionItemState.waitPay && this.isMine ? 'pay' : 'over';
  }
}
