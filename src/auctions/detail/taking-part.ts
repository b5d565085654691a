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
export type Step = 'unknown' | 'deposit' | 'bid' | 'soon' | 'closing' | 'pay' | 'over' | 'own';

/** An auction as one player sees it. */
export class TakingPart {
  readonly bids: Bids;
  me?: Readonly<UserInfoRecord> | null;
  /** Undefined: not known yet. */
  hasDeposit?: boolean;
  /** Bids for goods cost one of these each. */
  auctionTokenBalance?: number;
  points: PricePoint[] = [];
  failure = '';
  nowMS = DeviceData.inst.timeOfServerMS();
  private readonly live: LiveItems;

  constructor(readonly goods: AuctionItem) {
    this.bids = new Bids(goods);
    this.live = new LiveItems(() => [goods]);
  }

  /** Asks for everything that others, or a lost answer, may have changed. */
  async sync(): Promise<void> {
    const [me, , answered] = await Promise.all([
      UserData.inst.userInfo.getData().catch(() => this.me),
      this.live.refresh([this.goods]),
      this.bids.load(),
    ]);
    this.me = me;
    this.failure = answered || this.bids.known ? '' : '出价记录加载失败';
    await Promise.all([this.loadDeposit(), this.loadChips()]);
    this.look();
  }
  private async loadDeposit() {
    const { goods } = this;
    if (!depositOf(goods)) this.hasDeposit = true;
    else if (!this.me) this.hasDeposit = false;
    else if (isRunning(goods) && !this.hasDeposit) {
      const { result } = await api.market.myDepositLogs({ itemId: goods.id });
      if (result) this.hasDeposit = !!result.logs?.length;
    }
  }
  private async loadChips() {
    if (this.goods.type !== AuctionItemType.entity || !this.me) return;
    const chips = await TokenData.inst.getUserTokenInfoData(TokenType.WFB).catch(() => null);
    if (chips) this.auctionTokenBalance = Number(chips.balance);
  }
  /** The time has moved on: another price, another step. */
  look() {
    this.nowMS = DeviceData.inst.timeOfServerMS();
    this.points = pricePoints(this.goods, this.bids.list, this.nowMS);
  }

  get step(): Step {
    const { goods, me, nowMS } = this;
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
