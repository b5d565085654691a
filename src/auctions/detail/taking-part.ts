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
  /** Calls without an answer so far, and after how many of them everything has been asked anew. */
  private lost = 0;
  private cleared = 0;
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
    const { lost } = this;
    const ran = isRunning(this.goods);
    this.running++;
    const [, isFresh, hasBids] = await Promise.all([this.loadMe(), this.live.refresh([this.goods]), this.bids.load()]);
    this.failure = hasBids || this.bids.known ? '' : '出价记录加载失败';
    const [hasDeposit] = await Promise.all([this.loadDeposit(), this.loadChips()]);
    this.running--;
    if (isFresh && hasBids && hasDeposit) this.cleared = Math.max(this.cleared, lost);
    if (ran && !isRunning(this.goods)) void TokenData.inst.setAllUserTokenModified(); // deposits come back
    this.look();
  }
  /** No answer came to a call that moves money: nothing is offered until the server has told what became of it. */
  doubt() {
    this.lost++;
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
    return this.bids.list.some(bid => bid.value === value && bid.bidder.id === this.me?.id);
  }
  /** The time has moved on: another price, another step. */
  look() {
    this.nowMS = DeviceData.inst.timeOfServerMS();
    this.points = pricePoints(this.goods, this.bids.list, this.nowMS);
  }

  get step(): Step {
    const { goods, me, nowMS } = this;
    if (this.payOver) return 'paid';
    if (this.cleared < this.lost || (me === undefined && goods.state <= AuctionItemState.waitPay)) return 'unknown';
    if (isRunning(goods)) {
      if (nextMomentMS(goods, nowMS) <= nowMS) return 'closing';
      if (me && goods.supplierId === me.id) return 'own';
      if (this.hasDeposit === undefined) return 'unknown';
      if (!this.hasDeposit) return 'deposit';
      return hasStarted(goods, nowMS) ? 'bid' : 'soon';
    }
    const isMine = !!me && goods.topBidderId === me.id;
    return goods.state === AuctionItemState.waitPay && isMine ? 'pay' : 'over';
  }
}
