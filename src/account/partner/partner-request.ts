import { GameData } from '../../core/data/game-data';
import { changeMoneyOrder } from '../../core/data/money-order';
import { isIOS } from '../../core/device/platform';
import { AuthTypeCode } from '../../core/enums/app';
import { type OpenRequest, closeRequest, openRequest, waitingRequests } from '../../core/partner/open-requests';
import {
  LoginRequestBy3rd,
  PayRequestBy3rd,
  endWith3rdLoginResultBy3rdApp,
  endWith3rdPayResultBy3rdApp,
} from '../../core/partner/partner-bridge';
import { waitForMS } from '../../core/util/promises';
import { isLost } from '../../core/rpc/error-text';
import { failureOf } from '../../core/rpc/failure';
import type { RpcResult } from '../../core/rpc/call';
import { gameIdOf } from './order';
import { type Outcome, isUnsettled, payOrder } from './pay-order';

/** By what they ask for. */
const known = new WeakMap<OpenRequest, PartnerRequest>();

/** Between two questions whose answer was lost. */
const againMS = 5000;
const givenUp = { code: 1, errMsg: '返回原游戏' };

/** What a partner game waits for. However the player leaves, it gets one answer, and not a second one. */
export class PartnerRequest<Data extends LoginRequestBy3rd = LoginRequestBy3rd> {
  answered = false;
  readonly gameId?: number;
  private paying?: Promise<RpcResult<Outcome>>;

  /** The same for every page that serves the same request, as the one before and the one after a sign-in. */
  static of(authType: AuthTypeCode.Login, data?: LoginRequestBy3rd): PartnerRequest | undefined;
  static of(authType: AuthTypeCode.RechargeToken, data?: PayRequestBy3rd): PartnerRequest<PayRequestBy3rd> | undefined;
  static of(authType: OpenRequest['authType'], data?: LoginRequestBy3rd): PartnerRequest | undefined {
    return data && PartnerRequest.for(openRequest(authType, data));
  }
  /** All that wait for the player, the one to serve first in front. */
  static get waiting(): PartnerRequest[] {
    return waitingRequests().map(open => PartnerRequest.for(open));
  }
  private static for(open: OpenRequest) {
    const request = known.get(open) ?? new PartnerRequest(open);
    known.set(open, request);
    return request;
  }
  private constructor(private readonly open: OpenRequest) {
    this.gameId = gameIdOf(open.data);
    void this.returnAddress(); // by the time of the answer the network may be lost
  }
  get data() {
    return this.open.data as Readonly<Data>;
  }
  get authType() {
    return this.open.authType;
  }

  isOrder(): this is PartnerRequest<PayRequestBy3rd> {
    return this.authType === AuthTypeCode.RechargeToken;
  }

  async answer(result: unknown): Promise<void> {
    if (this.answered) return;
    this.answered = true;
    closeRequest(this.open);
    if (this.isOrder()) changeMoneyOrder({ request: undefined }); // the tokens that it lacked may still come
    const end = this.isOrder() ? endWith3rdPayResultBy3rdApp : endWith3rdLoginResultBy3rdApp;
    await end(result, await this.returnAddress());
  }
  /** `hint` says what is paid, for the keypad. */
  pay(this: PartnerRequest<PayRequestBy3rd>, hint: string): Promise<RpcResult<Outcome>> {
    return (this.paying = payOrder(this.data, { hint }));
  }
  /**
   * The player goes back without having done what the game asked for. Of an order that is being paid, or may have been, it
   * hears only once that is known.
   */
  async abandon(): Promise<void> {
    if (!this.isOrder()) return this.answer(givenUp);
    this.open.isGivenUp = true;
    const { appId, cpOrderId } = this.data;
    let reply = (await this.paying) ?? {};
    while (!reply.result && this.open.isGivenUp && !this.answered && isUnsettled(this.data)) {
      reply = await payOrder(this.data, { byItself: true });
      if (!reply.error || !isLost(reply.error)) break;
      await waitForMS(againMS);
    }
    if (this.open.isGivenUp) await this.answer(reply.result?.answer ?? { appId, cpOrderId, ...givenUp });
  }
  /** iOS opens the game by an address of its own, and without it the game would wait for ever. */
  private async returnAddress(): Promise<string | null> {
    if (!isIOS() || this.gameId === undefined) return null;
    try {
      const launch = await (await GameData.inst.getGameActivteItem(this.gameId)).getData();
      return launch?.schemeUrls?.[0] ?? null;
    } catch (error) {
      console.error('no way back to the game:', error);
      if (!isLost(failureOf(error).error)) return null;
      await waitForMS(againMS);
      return this.returnAddress();
    }
  }
}
