/*
 * Runs MoneyPayment against a faked server, a stubbed pay app and fake timers, so that a wait of
 * half a minute passes at once. A test sets what the order's state will be, starts buy or goOn,
 * advances the clock and then looks at the result, the last alert and the number of calls. The
 * noted money order is the state that links one purchase to the next: while one is open, buy
 * follows it instead of placing another. Several tests therefore count payments and placed orders,
 * not only results.
 */
import { moneyOrder, noteMoneyOrder } from '../../core/data/money-order';
import { UserData } from '../../core/data/user-data';
import { TokenType } from '../../core/enums/token-type';
import { OrderState } from '../../core/enums/wallet';
import { fakeServer } from '../../core/rpc/fake-server';
import { CommonAlert } from '../../framework/common-alert';
import { pageHelp } from '../../framework/page-help';
import { MoneyPayment } from './money-payment';

// A noted order outlives the MoneyPayment that placed it, so the storage is emptied here: one left
// open would be followed by the next test in place of its own.
beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
  localStorage.clear();
  UserData.inst.userInfo.setData({ id: 7 } as never);
});
// Restoring the mocks doesn't undo stubGlobal, so the stubbed plugins and fetch need a reset of
// their own.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it('takes the money once, however long the tokens take', async () => {
  const told = vi.spyOn(CommonAlert.inst, 'createAlert').mockReturnValue();
  // Calling done without an answer counts as paid, so the wait begins at once.
  const pay = vi.fn((_: string, done: () => void) => done());
  vi.stubGlobal('plugins', { alipay: { pay } });
  let rst = OrderState.SHIPPING;
  const { asked } = fakeServer({
    'pay.buyTokenType': () => ({ orderId: 'o1', code: 'c1' }),
    'pay.getOrderState': () => ({ rst }),
  });
  const payment = new MoneyPayment();
  const purchase = { tokenType: TokenType.QXS, value: 1000 };
  // The clock has to move before the promise is awaited. 16 queries with pauses of 2 s take 32 s,
  // so 60 s also cover a purchase that times out.
  const buy = async () => {
    const bought = payment.buy(purchase, 'alipay');
    await vi.advanceTimersByTimeAsync(60_000);
    return bought;
  };
  expect(await buy()).toBe(false);
  expect(told.mock.lastCall![0]).toMatchObject({ message: '等待超时间，请稍后确认' });
  rst = OrderState.Completed;
  // The order was still open after the timeout, so this call only asks for it again and the pay
  // app isn't called a second time.
  expect(await buy()).toBe(true);
  expect(pay).toHaveBeenCalledOnce();
  // Its end has closed the first order, so the same purchase now places and pays a second one.
  expect(await buy()).toBe(true);
  expect(pay).toHaveBeenCalledTimes(2);
  expect(asked('pay.buyTokenType')).toHaveLength(2);

  rst = OrderState.SHIPPING;
  expect(await buy()).toBe(false);
  rst = OrderState.Completed;
  // No clock is moved here: the first query already brings the end, before any pause.
  expect(await payment.goOn()).toBe(true); // he is back on the page
  expect(await payment.goOn()).toBeUndefined();
  expect(await buy()).toBe(true);
  expect(pay).toHaveBeenCalledTimes(4);
});

it.each([
  ['got lost', '网络连接失败，支付结果未知，请稍后确认'],
  ['comes late', '等待超时间，请稍后确认'],
])(
  'asks again for an order whose end %s, also after a new start, instead of selling another one',
  async (end, said) => {
    const told = vi.spyOn(CommonAlert.inst, 'createAlert').mockReturnValue();
    const pay = vi.fn((_: string, done: () => void) => done());
    vi.stubGlobal('plugins', { alipay: { pay } });
    let rst = OrderState.PAYING;
    fakeServer({ 'pay.buyTokenType': () => ({ orderId: 'o1', code: 'c1' }), 'pay.getOrderState': () => ({ rst }) });
    // Taken after the server has been faked, so that the stub below can pass on the other
    // requests, and the connection can come back later.
    const online = globalThis.fetch;
    // Only the question for the state fails; the order itself is placed and paid. One lost answer
    // is borne, the second ends the wait with the order still open.
    if (end === 'got lost')
      vi.stubGlobal('fetch', (url: string, init: { body: string }) =>
        init.body.includes('getOrderState') ? Promise.reject(new TypeError('Failed to fetch')) : online(url, init),
      );
    const purchase = { tokenType: TokenType.QXS, value: 1000 };
    const bought = new MoneyPayment().buy(purchase, 'alipay');
    // Longer than the 32 s after which the queries run out.
    await vi.advanceTimersByTimeAsync(35_000);
    expect(await bought).toBe(false);
    expect(told.mock.lastCall![0]).toMatchObject({ message: said });
    vi.stubGlobal('fetch', online);
    rst = OrderState.Completed;
    // The new instance stands for the new start. It finds the open order of 1000, so the 3000
    // asked for now are neither ordered nor paid, and the alert names 1000.
    expect(await new MoneyPayment().buy({ ...purchase, value: 3000 }, 'alipay')).toBe(true);
    expect(told.mock.lastCall![0]).toMatchObject({ message: '恭喜您,1000 QXS充值成功!' });
    expect(pay).toHaveBeenCalledOnce();
    expect(moneyOrder()).toBeUndefined();
  },
);

it('leads nobody to a payment who has left meanwhile, and tells who has left after it how it ended', async () => {
  const told = vi.spyOn(CommonAlert.inst, 'createAlert').mockReturnValue();
  const pay = vi.fn((_: string, done: () => void) => done());
  vi.stubGlobal('plugins', { alipay: { pay } });
  fakeServer({
    'pay.buyTokenType': () => ({ orderId: 'o1', code: 'c1' }),
    'pay.getOrderState': () => ({ rst: OrderState.Completed }),
  });
  const request = { appId: 5, cpOrderId: 'a1' };
  let isHere = false;
  vi.spyOn(pageHelp, 'placeOfPlayer').mockReturnValue(() => isHere);
  const payment = new MoneyPayment();
  const buy = async () => {
    const bought = payment.buy({ tokenType: TokenType.QXS, value: 1000 }, 'alipay', request);
    await vi.advanceTimersByTimeAsync(10);
    return bought;
  };
  // The order was placed, but he had left before the answer came: nothing is noted, so the next
  // buy places a new one.
  expect(await buy()).toBe(false);
  expect(pay).not.toHaveBeenCalled();
  expect(told).not.toHaveBeenCalled();
  isHere = true;
  // He leaves while he pays. On the page, a purchase with a request ends without a word; away from
  // it he must be told.
  pay.mockImplementation((_, done) => {
    isHere = false;
    done();
  });
  expect(await buy()).toBe(true);
  expect(told.mock.lastCall![0]).toMatchObject({ message: '恭喜您,1000 QXS充值成功!' });
});

it('goes on with no other order of a partner game than the one that its tokens were bought for', async () => {
  vi.spyOn(CommonAlert.inst, 'createAlert').mockReturnValue();
  fakeServer({ 'pay.getOrderState': () => ({ rst: OrderState.Completed }) });
  const own = { appId: 5, cpOrderId: '1001', qxt: 3 };
  const unnumbered = { appId: 6, qxt: 900 } as never;
  // Each row has the request noted with the order, the one that goOn is called with, and the
  // result. The first three differ in being there at all, in appId and in qxt; the last is an
  // equal copy, which shows that contents are compared and not identity.
  for (const [request, asks, isBought] of [
    [undefined, unnumbered, undefined],
    [own, { ...own, appId: 6 }, undefined],
    [own, { ...own, qxt: 900 }, undefined],
    [own, { ...own }, true],
  ] as const) {
    // Replaces the order that a refused goOn has left open, so each row starts afresh.
    noteMoneyOrder({ orderId: 'o1', purchase: { tokenType: TokenType.QXT, value: 1000 }, request });
    expect(await new MoneyPayment().goOn(asks)).toBe(isBought);
  }
});

it('tells who buys for himself that the tokens for a partner game have come, and places no order', async () => {
  const told = vi.spyOn(CommonAlert.inst, 'createAlert').mockReturnValue();
  const { asked } = fakeServer({ 'pay.getOrderState': () => ({ rst: OrderState.Completed }) });
  const purchase = { tokenType: TokenType.QXS, value: 1000 };
  noteMoneyOrder({ orderId: 'o1', purchase, request: { appId: 5, cpOrderId: 'a1' } });
  // False although the order was completed: its tokens belong to the partner game's request, not
  // to this purchase. The open order is followed without that request, so its end is announced.
  expect(await new MoneyPayment().buy({ ...purchase, value: 3000 }, 'alipay')).toBe(false);
  expect(told.mock.lastCall![0]).toMatchObject({ message: '恭喜您,1000 QXS充值成功!' });
  expect(asked('pay.buyTokenType')).toEqual([]);
});

it('asks for the order when the pay app says nothing', async () => {
  vi.spyOn(CommonAlert.inst, 'createAlert').mockReturnValue();
  vi.stubGlobal('plugins', { alipay: { pay: () => undefined } });
  const { asked } = fakeServer({
    'pay.buyTokenType': () => ({ orderId: 'o1', code: 'c1' }),
    'pay.getOrderState': () => ({ rst: OrderState.Completed }),
  });
  const bought = new MoneyPayment().buy({ tokenType: TokenType.QXS, value: 1000 }, 'alipay');
  await vi.advanceTimersByTimeAsync(60_000);
  // Without a word from the pay app or a return of the player, no query starts, however long it
  // takes.
  expect(asked('pay.getOrderState')).toEqual([]);
  // An event while the page is hidden means leaving, not coming back, and must start nothing.
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(asked('pay.getOrderState')).toEqual([]);
  hidden.mockReturnValue(false);
  document.dispatchEvent(new Event('visibilitychange'));
  // After the return the pay app still has 4 s to answer; only then is the order asked for.
  await vi.advanceTimersByTimeAsync(5000);
  expect(await bought).toBe(true);
});

// The last column is the text of the wait, empty where the purchase has failed and the order is
// dropped. "done" with 6001 isn't taken as paid, while "done" without a status is read as 9000,
// which is.
it.each([
  ['failed', '6001', ''],
  ['failed', '8000', '待支付中'],
  ['failed', '6004', '待支付中'],
  ['done', '6001', '待支付中'],
  ['done', undefined, '已支付,待处理中'],
])('takes Alipay’s "%s" with the status %s for what it is', async (word, resultStatus, waits) => {
  vi.spyOn(CommonAlert.inst, 'createAlert').mockReturnValue();
  const pay = (_: string, ...[done, failed]: ((answer?: object) => void)[]) =>
    (word === 'done' ? done : failed)(resultStatus ? { resultStatus } : undefined);
  vi.stubGlobal('plugins', { alipay: { pay } });
  fakeServer({
    'pay.buyTokenType': () => ({ orderId: 'o1', code: 'c1' }),
    'pay.getOrderState': () => ({ rst: OrderState.PAYING }),
  });
  const payment = new MoneyPayment();
  // Not awaited, since the server stays at PAYING and the wait would last 32 s. After 10 ms the
  // first query has been answered and the pause is running.
  void payment.buy({ tokenType: TokenType.QXS, value: 1000 }, 'alipay');
  await vi.advanceTimersByTimeAsync(10);
  // The text and the noted order go together: whoever still waits has an open order. PAYING from
  // the server doesn't take back the paid state that the app reported.
  expect([payment.pay_loading_text, !!moneyOrder()]).toEqual([waits, !!waits]);
});
