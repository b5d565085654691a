import { api } from '../../core/api';
import type { AsymmetricBidInfo, AuctionBidLog, AuctionItem, AuctionJackpot } from '../../core/api/market';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums';
import { DeviceData } from '../../core/data/device-data';
import { UserData } from '../../core/data/user-data';
import { patiently } from '../../core/util/promises';
import { answerOf } from '../../core/rpc/answer-of';
import { Reading } from '../../framework/reading';
import { isRunning, mergeBids, mergeItem } from '../rules';
import { phaseOf } from './change-rules';
import { PollTiming } from './poll-timing.component';

/** Prices move every few seconds: a request that takes longer than that is given up for a new one. */
const patienceMS = 10_000;
const soon = <T>(task: Promise<T>) => patiently(task, patienceMS);

/** Of who has bid nothing yet the server may have no record. */
const newcomer: AsymmetricBidInfo = { bidValue: 0, numberOfBids: 0 };

/** One small-change lot as its page knows it. What isn't known yet is missing: nothing is offered for a price of it. */
export class ChangeLot {
  /** Newest first. */
  bidLogs: AuctionBidLog[] = [];
  /** The log has been answered at least once. */
  loaded = false;
  myBidInfo?: AsymmetricBidInfo;
  jackpots?: AuctionJackpot[];
  balance?: number;
  readonly timing = new PollTiming();
  private mine?: Promise<void>;
  private readonly readingPots = new Reading();
  private asking?: Promise<void>;
  private askingMissing?: Promise<void>;

  constructor(
    readonly itemId: number,
    public item?: AuctionItem,
  ) {}

  get phase() {
    return this.item && phaseOf(this.item, DeviceData.inst.timeOfServerMS());
  }

  /** Everything anew, each by itself. False: the lot itself didn't come. */
  async load(): Promise<boolean> {
    void this.loadBidLogs();
    void this.loadJackpots();
    void this.loadMine().catch(() => undefined);
    return this.updateItem();
  }
  async updateItem(): Promise<boolean> {
    const query = { pageNo: 1, pageSize: 1, filter: { ids: [this.itemId] } };
    const { result } = await soon(api.market.auctionItems(query)).catch(() => ({ result: undefined }));
    const fresh = result?.items?.[0];
    if (!fresh) return false;
    const wasOpen = this.item && isRunning(this.item);
    if (this.item) mergeItem(this.item, fresh);
    else this.item = fresh;
    if (wasOpen && !isRunning(this.item)) this.loadShares();
    return true;
  }
  /** At the end the jackpots are split among all who have bid. */
  private loadShares() {
    void this.loadJackpots();
    void this.loadMine().catch(() => undefined);
  }
  /**
   * What the player has in it, and what he could pay with. Fails when it can't be had; nothing for a visitor. Of several
   * loads the last one counts, and all wait for it.
   */
  loadMine(): Promise<void> {
    const load: Promise<void> = this.askMine().then(
      mine => (load === this.mine ? void Object.assign(this, mine) : this.mine),
      error => (load === this.mine ? Promise.reject(error) : this.mine),
    );
    return (this.mine = load);
  }
  private async askMine(): Promise<Partial<Pick<ChangeLot, 'myBidInfo' | 'balance'>>> {
    const { itemId } = this;
    if (!(await soon(UserData.inst.getIsLogin()))) return {};
    const [{ info }, balance] = await Promise.all([
      soon(answerOf(api.market.asymmetricBidInfo({ itemId }))),
      this.computeBalance(),
    ]);
    return { myBidInfo: { ...newcomer, ...info }, balance };
  }
  private async computeBalance(): Promise<number> {
    await TokenData.inst.setAllUserTokenModified();
    const token = await soon(TokenData.inst.getUserTokenInfoData(this.item?.tokenType ?? TokenType.HZM));
    return Number(token?.balance ?? 0);
  }
  loadJackpots(): Promise<void> {
    return this.readingPots.run(
      () => soon(answerOf(api.market.auctionJackpots({ itemId: this.itemId }))),
      ({ jackpots = [] }) => (this.jackpots = jackpots),
    );
  }
  private async loadMissing() {
    if (!this.jackpots) await this.loadJackpots();
    if (!this.myBidInfo) await this.loadMine().catch(() => undefined);
  }

  /** Fetches the new bids and what follows from them; a call while one runs waits for it. */
  loadBidLogs(): Promise<void> {
    const sent = this.timing.called();
    return (this.asking ??= this.askBidLogs(sent)
      .catch(error => console.error('bid log:', error))
      .finally(() => (this.asking = undefined)));
  }
  private async askBidLogs(sent: () => void) {
    const { itemId } = this;
    // the server gives the bid of that very moment again
    const startTimeMS = this.bidLogs[0]?.createTimeMS ?? 0;
    sent();
    const { logs = [] } = await soon(answerOf(api.market.auctionBidLogs({ itemId, startTimeMS })));
    const news = logs.filter(({ value }) => value > (this.bidLogs[0]?.value ?? -1));
    this.bidLogs = [...news, ...this.bidLogs];
    this.loaded = true;
    if (this.item) mergeBids(this.item, news);
    if (startTimeMS && news.length) void this.loadJackpots();
    if (news.length || this.phase === 'ending') await this.updateItem();
  }
  /** Runs every two seconds, and asks for what may have changed or didn't come. */
  poll() {
    if (!this.loaded || this.phase === 'running' || this.phase === 'ending') void this.loadBidLogs();
    this.askingMissing ??= this.loadMissing().finally(() => (this.askingMissing = undefined));
  }
}
