import { errorText, isGivenUp, isLost } from '../core/rpc/error-text';
import { Failure } from '../core/rpc/failure';
import type { RpcResult } from '../core/rpc/call';
import { whoPlays } from '../core/storage/local-storage';
import { type OpenBox, frontForm, isStillOpen } from './box/open-boxes';
import { coverPage } from './cover-page';
import { activeStack } from './on-screen';
import { pageHelp } from './page-help';

/** What runs, and for which row. */
type Turn = { running?: boolean; target?: unknown };
const payments = new Map<string, Turn>();
/** The last try without an answer of each player's payment `of` something. */
const lostTries = new Map<string, object>();

interface Options {
  /** For the analytics. */
  name?: string;
  /** The page itself shows `fault` beside its fields, and nothing lies over them meanwhile. Otherwise a box tells it. */
  inForm?: boolean;
  /**
   * It spends money, points or goods. Of the Deeds with one such name only one runs at a time: who leaves while it is
   * under way, and comes back, finds the button busy and can't pay once more.
   */
  payment?: string;
  /**
   * The project or pack that is paid, for a page that offers it also while its records can't be read: who leaves after a
   * lost answer, and comes back, has to wait for them there, too.
   */
  of?: () => unknown;
  /** The action in a player's word ("转账"), for who has closed the form or left the payment's page when it ends. */
  what?: string;
  /** A notice of the page says that it is done, and goes with the page: who has left reads "转账成功" where he is. */
  pageTells?: boolean;
}

/** Where the player was when he began it: in an open form, or else on a page. */
interface Place {
  form?: OpenBox;
  page?: Element;
}

/**
 * An action that sends something. One call runs until its answer, a tap that comes meanwhile does nothing, and a
 * failure is told. Its button shows by itself that work is under way:
 *
 *     readonly buying = new Deed();
 *     async buy(goods: Goods) {
 *       const done = await this.buying.run(() => api.market.buy(goods), () => TokenData.inst.setAllUserTokenModified());
 *       if (done) pageHelp.toast('购买成功');
 *     }
 *
 *     <button class="btn yes" [attr.aria-busy]="buying.running" (click)="buy(goods)">购买</button>
 *
 * Actions that exclude each other (pay and cancel) share one Deed.
 */
export class Deed {
  /** Why the last one failed, in words for the player; nothing once he has been told, wherever that was. */
  fault = '';
  /** The server's number of that failure, for pages that have an answer of their own to some. */
  code?: number;
  /** It is for players, and nobody is signed in. */
  needsPlayer = false;
  /** No answer came: nobody knows whether it was done, until the page has read it and says so with `settled`. */
  unsure = false;
  private isDone = false;
  /** The last lost try that the page has read about, perhaps that of an earlier visit. */
  private settledTry?: object;
  private readonly turn: Turn;
  private place: Place = {};

  constructor(private readonly options: Options = {}) {
    const { payment } = options;
    this.turn = (payment && payments.get(payment)) || {};
    if (payment) payments.set(payment, this.turn);
  }
  get running() {
    return !!this.turn.running;
  }
  /** What it is done to, as `run` was told: in a list only that row's button is busy. */
  get target() {
    return this.turn.target;
  }
  /** The last tap has brought nothing to deal with: another one still runs, or the player knows already why it failed. */
  get silent() {
    return !this.isDone && !this.fault;
  }

  /**
   * Gives the reply, or nothing when it failed or another one still runs. `changed` marks what the call changes as
   * modified, so that it is loaded anew, and empties what was typed for it; also when no answer came, as nobody knows then
   * whether it was carried out.
   */
  async run<R>(
    call: () => Promise<RpcResult<R>>,
    changed?: () => unknown,
    target?: unknown,
  ): Promise<{ result?: R } | undefined> {
    this.fault = '';
    this.unsure = this.isDone = false;
    if (this.running) return undefined;
    Object.assign(this.turn, { running: true, target });
    const { triesKey } = this; // somebody else may have signed in by the answer
    const online = navigator.onLine;
    const { name, inForm, pageTells, what } = this.options;
    const page = activeStack()?.active ?? undefined;
    this.place = { form: inForm ? frontForm() : undefined, page };
    const uncover = coverPage(inForm ? null : page, name);
    const { error, result } = await settled(call);
    uncover();
    Object.assign(this.turn, { running: false, target: undefined });
    this.isDone = !error;
    this.code = error?.code;
    this.needsPlayer = !!error?.needsPlayer;
    this.unsure = !!error && !!changed && isLost(error) && online;
    if (this.unsure && triesKey) lostTries.set(triesKey, {});
    if (!error || this.unsure) changed?.();
    if (!error) {
      if (pageTells && page?.isConnected === false) pageHelp.toast(`${what}成功`);
      return { result };
    }
    this.fault = this.unsure ? '没有收到回复，操作可能已经完成，请核对后再试' : errorText(error);
    if (isGivenUp(error)) pageHelp.toast(this.fault);
    else if (!error.isTold) {
      if (inForm && this.isHere) return undefined;
      pageHelp.alertMsg(this.apart(what));
    }
    this.fault = '';
    return undefined;
  }
  /** The form in which it was done is still open, or the page there: only then is there something to close after it. */
  get isHere(): boolean {
    const { form, page } = this.place;
    return form ? isStillOpen(form) : !this.options.payment || page?.isConnected !== false;
  }
  /**
   * For a button that would do the same once more: whether no answer came to the last one, and the page hasn't read since
   * what became of it. `read` does so now, and the player hears why nothing else happens.
   */
  mustWait(read: () => unknown): boolean {
    if (!this.unsure && this.lostTry === this.settledTry) return false;
    pageHelp.toast('正在核对上一次操作的结果，请稍后再试');
    void read();
    return true;
  }
  /** The page has read its records: they tell what became of the last one. */
  settled() {
    this.unsure = false;
    this.settledTry = this.lostTry;
  }
  private get triesKey() {
    const { payment, of } = this.options;
    return of && [whoPlays(), payment, of()].join();
  }
  private get lostTry() {
    return lostTries.get(this.triesKey ?? '');
  }
  private apart(what?: string) {
    if (!what || !this.options.inForm) return this.fault;
    return this.unsure ? `${what}：${this.fault}` : `${what}失败：${this.fault}`;
  }

  /**
   * The last failure after the words that say what failed; that nobody knows stands alone. Nothing when there is nothing
   * left to say, and `pageHelp` and the boxes of the game say nothing of an empty text.
   */
  faultOf(what: string): string {
    return this.unsure || !this.fault ? this.fault : what + this.fault;
  }
  /** The same for an alert whose title says what failed. */
  faultUnder(title: string): { title: string; subTitle?: string } {
    return this.unsure ? { title: this.fault } : { title, subTitle: this.fault };
  }
}

/** Steps before the call may fail, too. */
async function settled<R>(call: () => Promise<RpcResult<R>>): Promise<RpcResult<R>> {
  try {
    return await call();
  } catch (failure) {
    if (failure instanceof Failure) return { error: failure.error };
    console.error(failure);
    return { error: new Failure('操作失败，请稍后再试').error };
  }
}
