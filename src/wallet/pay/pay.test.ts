/*
 * Drives both payment sheets through the real pages, with a fake server behind them and clicks on
 * the button that is on screen. `balance` and `answer` are shared by the tests and read at each
 * request, so a test can change what the server says while a sheet is open. Cases that need a slow
 * or broken network wrap `fetch` after the fake server has been set up.
 */
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { TokenType } from '../../core/enums/token-type';
import { fakeServer } from '../../core/rpc/fake-server';
import { shownOverlay } from '../../framework/on-screen';
import { pageHelp } from '../../framework/page-help';
import { send } from '../../framework/page-life';
import { startTestApp } from '../../framework/test-app';
import { walletPages } from '../pages';
import { ModalPage, ShoppingType } from './modal-page';

/** null: it can't be read; nothing: the server has no record of that token for the player. */
let balance: number | null | undefined = 30;
/**
 * What buying a level returns; a test makes it throw for a refusal.
 */
let answer: () => unknown = () => ({});
const methods = {
  'wallet.getUserTokensByTokenTypes': ({ tokenTypes }: { tokenTypes: number[] }) => {
    if (balance === null) throw { code: 1, message: '系统繁忙' };
    // The list keeps a null in the place of a token without a record.
    return { tokens: tokenTypes.map(type => (balance === undefined ? null : { type, balance })) };
  },
  'wallet.getTokenExchangeRateByTokenPairs': () => ({ exchangeRates: [0.8] }),
  'vipSystem.buyVip': () => answer(),
};
/**
 * Looked up anew at each call, so that it follows the sheet now shown.
 */
const sheet = () => shownOverlay('ion-modal')?.querySelector('price-sign') as Element;
const text = () => sheet().textContent.replace(/\s+/g, ' ');
const button = () => sheet().querySelector<HTMLButtonElement>('.btn')!;
/**
 * Waits for a balance in digits or for the failure. The "--" of a balance still unknown doesn't
 * match.
 */
const ready = () => vi.waitFor(() => expect(text()).toMatch(/余额(不足)?: \d|系统繁忙/));

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  // `TokenData.inst` outlives a test, and a balance kept from the one before would be shown as
  // this one's.
  TokenData.inst.userTokenInfoItems.clear();
  startTestApp(walletPages);
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

async function confirmed(held: typeof balance, costValue: number) {
  balance = held;
  fakeServer(methods);
  const callback = vi.fn();
  // Opens it twice in a row, as a double tap would; the check below wants a single sheet.
  for (let taps = 2; taps; taps--) pageHelp.modalPayConfirm({ costValue, tokenType: TokenType.QXT, callback });
  await vi.waitFor(() => expect(sheet()).toBeTruthy());
  await ready();
  expect(document.querySelectorAll('ion-modal')).toHaveLength(1);
  return callback;
}
async function closed() {
  await vi.waitFor(() => expect(document.querySelector('ion-modal')).toBeNull());
}

// A balance equal to the cost isn't short, because `isShort` asks for a cost that is greater. At
// the rate of 0.8, 12.5 QXT make 10 yuan.
it('pays once when the balance just covers the price, however often it is tapped', async () => {
  const callback = await confirmed(12.5, 12.5);
  await vi.waitFor(() => expect(text()).toContain('折合人民币10元'));
  button().click();
  button().click();
  await closed();
  expect(callback).toHaveBeenCalledOnce();
});

const dismiss = () => void document.querySelector<HTMLIonModalElement>('ion-modal')!.dismiss();
it.each([
  ['pays once the balance is there', 30, '', undefined],
  ['leads to the recharge page when that doesn’t suffice', 3, '余额不足, 请前往充值', undefined],
  ['pays nothing for who has left', 30, '您已离开，没有扣款', dismiss],
])('counts a tap that was quicker than the balance: it %s', async (_, held, said, leave) => {
  const told: unknown[] = [];
  vi.spyOn(pageHelp, 'alert').mockImplementation(({ title }) => void told.push(title));
  vi.spyOn(pageHelp, 'toast').mockImplementation(message => void told.push(message));
  // A placeholder until the Promise below puts its `resolve` here, which happens at once.
  let answer = () => {};
  const late = new Promise<void>(resolve => (answer = resolve));
  fakeServer(methods);
  // Kept before the stub replaces it, so that requests held back by `late` still reach the fake
  // server afterwards.
  const online = globalThis.fetch;
  vi.stubGlobal('fetch', (...call: Parameters<typeof fetch>) => late.then(() => online(...call)));
  balance = held;
  const callback = vi.fn();
  pageHelp.modalPayConfirm({ costValue: 12.5, tokenType: TokenType.QXT, callback });
  await vi.waitFor(() => expect(sheet()).toBeTruthy());
  expect(button().ariaBusy).not.toBe('true');
  button().click();
  button().click();
  // Busy while the tap waits for the balance, although no payment runs yet; the second click falls
  // into that time and is dropped.
  await vi.waitFor(() => expect(button().ariaBusy).toBe('true'));
  expect(text()).toContain('余额: --');
  // Leaves before the balance is let through, so that the waiting tap finds its player gone.
  leave?.();
  if (leave) await closed();
  answer();
  if (said) await vi.waitFor(() => expect(told).toEqual([said]));
  else await vi.waitFor(() => expect(callback).toHaveBeenCalled());
  // The recharge hint leaves the sheet open, so it has to be closed here; in the other cases it
  // closes by itself or is closed already.
  if (said && !leave) dismiss();
  await closed();
  expect(callback).toHaveBeenCalledTimes(said ? 0 : 1);
});

// NaN stands for a price that couldn't be read: it is shown as "--", and the tap complains about
// the price, not about the balance.
it.each([
  ['a balance that is short', 30, 50, '余额不足: 30', '余额不足, 请前往充值'],
  ['a token that he has never had', undefined, 50, '余额不足: 0', '余额不足, 请前往充值'],
  ['no price', 30, NaN, '--', '价格读取失败，请返回后重试'],
])('with %s it pays nothing, and says so', async (_, held, cost, shown, said) => {
  const alert = vi.spyOn(pageHelp, 'alert').mockReturnValue();
  const callback = await confirmed(held, cost);
  expect(text()).toContain(shown);
  button().click();
  await vi.waitFor(() => expect(alert.mock.lastCall?.[0].title).toBe(said));
  dismiss();
  await closed();
  expect(callback).not.toHaveBeenCalled();
});

// The first tap, on "重试", only reads the balance. Even though 5 now covers the cost of 5, it takes
// a second tap to pay.
it('reads a balance again that didn’t come, and pays only then', async () => {
  const callback = await confirmed(null, 5);
  expect(text()).toContain('系统繁忙');
  balance = 5;
  button().click();
  await vi.waitFor(() => expect(text()).toContain('余额: 5'));
  button().click();
  await closed();
  expect(callback).toHaveBeenCalledOnce();
});

// The sheet opens with 3 against a cost of 12.5. In the first case entering it again starts a
// reading, and the tap waits for that; in the second there is no event, and the tap itself asks
// again because the known balance is short.
it.each([
  ['who comes back from topping it up', ['ionViewWillEnter']],
  ['who was sent the rest while the sheet was open', []],
])('waits for the balance of %s, and pays from that', async (_, events) => {
  const callback = await confirmed(3, 12.5);
  balance = 30;
  send(document.querySelector('page-pay-confirm-modal'), ...events);
  button().click();
  await closed();
  expect(callback).toHaveBeenCalledOnce();
});

it('pays no price that has changed since the sheet opened, until the player has seen the new one', async () => {
  balance = 700;
  fakeServer(methods);
  const callback = vi.fn();
  const priceNow = vi.fn().mockResolvedValue(90);
  pageHelp.modalPayConfirm({ costValue: 50, priceNow, tokenType: TokenType.QXT, title: '购买礼包', callback });
  await vi.waitFor(() => expect(text()).toContain('50 QXT'));
  await ready();
  button().click();
  await vi.waitFor(() => expect(text()).toContain('价格已变为90 QXT'));
  expect(text()).toContain('90 QXT (余额: 700)');
  expect(callback).not.toHaveBeenCalled();
  button().click();
  await closed();
  // The callback gets the title and the new price, not the 50 it was opened with.
  expect(callback).toHaveBeenCalledExactlyOnceWith('购买礼包：90 QXT');
});

it('asks the player’s record after a lost answer, instead of calling for money once more', async () => {
  balance = 600;
  let vipLevel = 1;
  const { asked } = fakeServer({
    ...methods,
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 7, vipLevel } }),
  });
  const online = globalThis.fetch;
  // Lets the purchase take effect and loses its answer: the level rises to 2, the balance falls to
  // 0, and `fetch` fails as it does offline. Reading the player's record fails too, while balances
  // still come through.
  const goesDown = (url: string, init: { body: string }) => {
    if (!/buyVip|getUserInfo/.test(init.body)) return online(url, init as RequestInit);
    if (init.body.includes('buyVip')) [vipLevel, balance] = [2, 0];
    return Promise.reject(new TypeError('Failed to fetch'));
  };
  const level = { shopping_type: ShoppingType.VipLevel, shopping_title: '黄金会员购买', vip_level: 2, money: 600 };
  const bought = ModalPage.inst.openModal(level);
  await vi.waitFor(() => expect(text()).toContain('600 QXT'));
  await ready();
  vi.stubGlobal('fetch', goesDown);
  button().click();
  await vi.waitFor(() => expect(text()).toContain('没有收到回复'));
  // The sheet reads the balance again after the lost answer. The cost of 600 is now far above it,
  // yet the next tap must not end at the recharge page.
  await vi.waitFor(() => expect(text()).toContain('余额: 0'));
  vi.stubGlobal('fetch', online);
  button().click();
  expect(await bought).toBe(true);
  // The lost call never got to the fake server, so the empty list shows that the second tap sent
  // no purchase.
  expect(asked('vipSystem.buyVip')).toEqual([]);
  await closed();
});

it('doesn’t tell who tapped before it showed that he has it already that nothing was paid', async () => {
  balance = 600;
  fakeServer({
    ...methods,
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 7, vipLevel: 2 } }),
  });
  const told = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  const online = globalThis.fetch;
  let answer = () => {};
  const late = new Promise<void>(resolve => (answer = resolve));
  // Holds back the wallet's requests alone; the player's record can overtake them.
  vi.stubGlobal('fetch', (url: string, init: { body: string }) =>
    (init.body.includes('wallet.') ? late : Promise.resolve()).then(() => online(url, init as RequestInit)),
  );
  const level = { shopping_type: ShoppingType.VipLevel, shopping_title: '黄金会员购买', vip_level: 2, money: 600 };
  const bought = ModalPage.inst.openModal(level);
  await vi.waitFor(() => expect(text()).toContain('600 QXT'));
  button().click();
  // Brings level 2 while the tap still waits for the balance, and the listener closes the sheet as
  // bought.
  await UserData.inst.userInfo.getData(true);
  expect(await bought).toBe(true);
  answer();
  await closed();
  // Gives the released tap time to end, as a wrong toast would come only then. `isPaid` is what
  // keeps it quiet.
  await new Promise(resolve => setTimeout(resolve, 100));
  expect(told.mock.calls).toEqual([['购买成功']]);
});

it('buys a level for the price after discounts, stays after a refusal, and sells no presents', async () => {
  balance = 700;
  const { asked } = fakeServer(methods);
  const level = { shopping_type: ShoppingType.VipLevel, shopping_title: '黄金会员购买', vip_level: 2, money: 1000 };
  const discount = [{ term: '升级会员,节省', count: 400 }];
  const bought = ModalPage.inst.openModal({ ...level, discount });
  // The same promise comes back while the first purchase is open, and the `sendId` of the second
  // call goes unused.
  expect(ModalPage.inst.openModal({ ...level, sendId: 7 })).toBe(bought);
  // 1000 less 400 leaves 600, which at 0.8 make 480 yuan.
  await vi.waitFor(() => expect(text()).toContain('折合人民币480元'));
  await ready();
  answer = () => {
    throw { code: 2002, message: '卖完了' };
  };
  button().click();
  await vi.waitFor(() => expect(text()).toContain('卖完了'));
  answer = () => ({});
  button().click();
  expect(await bought).toBe(true);
  // The refused try and the one that went through, both from the same sheet.
  expect(asked('vipSystem.buyVip')).toEqual([{ level: 2 }, { level: 2 }]);

  const alert = vi.spyOn(pageHelp, 'alert').mockReturnValue();
  // Not awaited: the present is turned down, the sheet stays open, and no answer comes.
  void ModalPage.inst.openModal({ ...level, money: 1, sendId: 7 });
  await vi.waitFor(() => expect(text()).toContain('1 QXT'));
  await ready();
  button().click();
  // Needs no wait: with 700 against a cost of 1 the tap gets to the alert without a pause.
  expect(alert.mock.calls[0][0].title).toContain('不能赠送');
  expect(asked('vipSystem.buyVip')).toHaveLength(2);
});
