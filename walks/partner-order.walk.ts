/*
 * Plays partner games that hand the app an order or a sign-in request, and checks what they are
 * told and what the wallet loses. The request enters through the bridge, the player signs in on a
 * second form, and the answers are read back from nativeCalls. A game must get its answer even
 * after a lost reply, a restart or a refusal, while an order is charged once at most. In the
 * answers, code 0 stands for done and code 1 for not done.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { TokenType, TransferEventCode } from '../src/core/enums';
import type { Sandbox } from '../sandbox/server';
import { backKey, comeFromGame, leaveFor, nativeCalls } from './native-app';
import { usePhones } from './phone';
import { pay } from './sign-in';

const openPhone = usePhones();
const phone = '13812345678';
const userAgent = 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/140 Mobile';
/**
 * Builds the app option for a payment request: order('a1', 100) asks for 100 QXT under the order
 * number a1.
 */
const order = (cpOrderId: string, qxt: number) => ({ request: { reqType: 2, data: { appId: '2', cpOrderId, qxt } } });

/** What the game was told so far. */
const answers = async (page: Page) =>
  (await nativeCalls(page))
    .filter(call => call.includes('endWith3rdResultBy3rdApp'))
    .map(call => JSON.parse(call.slice(call.indexOf('{'))).data as { code: number; cpOrderId: string });

const signInForm = (page: Page) => page.locator('page-login').nth(1);
/** On the sign-in page that the order asks for; the one that the app began with lies under it. */
async function signInForOrder(page: Page, sandbox: Sandbox) {
  const form = signInForm(page);
  await form.getByLabel('手机号', { exact: true }).fill(phone);
  await form.getByRole('button', { name: '获取验证码' }).click();
  await form.getByText('短信验证码已发送').waitFor();
  // lastCode has a value only after a code was sent, hence the wait for the notice before it.
  await form.getByLabel('验证码', { exact: true }).fill(sandbox.world.accounts.lastCode(phone)!);
  // Allows blanks between the two characters of the button's name.
  await form.getByRole('button', { name: /^确\s*认$/ }).click();
}

it('pays the order of a game that started the app, once, however often the game asks', async () => {
  const { page, sandbox, shot } = await openPhone('', { app: order('a1', 100), userAgent });
  const { id } = sandbox.world.accounts.byPhone(phone)!;
  const held = () => sandbox.world.wallets.balance(id, TokenType.QXT);
  const before = held();
  await signInForOrder(page, sandbox);
  // 100 QXT at 0.80 yuan each.
  await page.getByText('* 折合人民币80.00元').waitFor();
  await shot('partner-order');
  await page.getByRole('button', { name: '去支付' }).dblclick();
  await page.getByRole('button', { name: '确认支付' }).click();
  await pay(page, '123456');
  // toMatchObject also compares the length of the list, so a second answer would fail here.
  await expect.poll(() => answers(page)).toMatchObject([{ code: 0, cpOrderId: 'a1' }]);
  await expect.poll(() => page.locator('page-auth-core').count()).toBe(0); // also the one before the sign-in
  expect(held()).toBe(before - 100);
  // The bridge still hands out the same request on return. The game gets a second answer for a1,
  // but the balance must stay where it was.
  await leaveFor(page, 5000);
  await expect.poll(() => answers(page)).toHaveLength(2);
  expect((await answers(page))[1]).toMatchObject({ code: 0, cpOrderId: 'a1' });
  expect(held()).toBe(before - 100);
});

it('buys the tokens that an order lacks, and then pays it', async () => {
  const { page, sandbox } = await openPhone('', { app: order('a2', 200), userAgent });
  const { id } = sandbox.world.accounts.byPhone(phone)!;
  const before = sandbox.world.wallets.balance(id, TokenType.QXT);
  await signInForOrder(page, sandbox);
  await page.getByText('还需购买 100.00 QXT').waitFor();
  // Replaces the whole plugins object by one whose payment succeeds at once. It has to be in place
  // before the top-up is tapped.
  await page.evaluate(() =>
    Object.assign(window, { plugins: { alipay: { pay: (_: string, done: () => void) => done() } } }),
  );
  await page.getByRole('button', { name: '立即充值' }).click();
  await pay(page, '123456');
  await expect.poll(() => answers(page)).toMatchObject([{ code: 0, cpOrderId: 'a2' }]);
  // The player holds 100 of the 200, buys 100 and pays 200, which leaves him 100 below the start.
  expect(sandbox.world.wallets.balance(id, TokenType.QXT)).toBe(before - 100);
});

it('sells none for an order when they have come meanwhile', async () => {
  const { page, sandbox } = await openPhone('', { app: order('a4', 200), userAgent });
  const { id } = sandbox.world.accounts.byPhone(phone)!;
  await signInForOrder(page, sandbox);
  await page.getByText('还需购买 100.00 QXT').waitFor();
  // Fills the gap behind the page's back: the page still offers to sell 100 when the button is
  // tapped.
  sandbox.world.wallets.change(id, TokenType.QXT, 100, { event: TransferEventCode.RECHARGQXS, payload: '', desc: '' });
  await page.getByRole('button', { name: '立即充值' }).click();
  await page.getByRole('button', { name: '去支付' }).waitFor();
  // That no order is made cannot be waited for, so a late one gets half a second to appear.
  await page.waitForTimeout(500);
  expect(sandbox.world.moneyOrders.states.size).toBe(0);
});

it('never tells a game that its order was given up when it has been charged without an answer', async () => {
  const { page, sandbox, shot } = await openPhone('', { app: order('a3', 100), userAgent });
  const { id } = sandbox.world.accounts.byPhone(phone)!;
  const before = sandbox.world.wallets.balance(id, TokenType.QXT);
  await signInForOrder(page, sandbox);
  await page.getByRole('button', { name: '去支付' }).click();
  let isDown = true;
  await page.route('**/rpc/v0', async (route, request) => {
    const { method, signature } = request.postDataJSON();
    // Only signed payment calls are caught, and only while isDown holds; everything else goes its
    // usual way.
    if (method !== 'user.payFor3rdApp' || !isDown || !signature) return route.fallback();
    // The call reaches the server first, so the order is charged, and only then does the page lose
    // the reply. Aborting alone would leave the order unpaid.
    await route.fetch({ url: `${sandbox.url}rpc/v0` });
    await route.abort();
  });
  await page.getByRole('button', { name: '确认支付' }).click();
  await pay(page, '123456');
  const sheet = page.locator('page-modal-content');
  await sheet.getByText('没有收到回复').waitFor();
  await page.getByText('订单可能已经支付').waitFor(); // behind it, and no offer of the tokens that it has just cost
  await sheet.getByRole('button', { name: '返回' }).click();
  await page.getByText('订单可能已经支付').waitFor();
  await shot('partner-unsettled');
  isDown = false;
  // The connection works again, so going back must find out that a3 was paid and report 0, not a
  // refusal.
  await page.locator('page-auth-core').last().getByRole('button', { name: '返回' }).click();
  await expect.poll(() => answers(page)).toMatchObject([{ code: 0, cpOrderId: 'a3' }]);
  expect(sandbox.world.wallets.balance(id, TokenType.QXT)).toBe(before - 100);
});

it('answers both games that ask while nobody is signed in, also after a new start of the app', async () => {
  const { page, sandbox } = await openPhone('', { app: order('b1', 10), userAgent });
  const typed = signInForm(page).getByLabel('手机号', { exact: true });
  await typed.fill('138');
  // Without a request the bridge keeps offering b1. The return must neither open another form nor
  // clear the digits typed so far.
  await comeFromGame(page); // he has only been away to read an SMS
  await comeFromGame(page, { reqType: 1, data: { appId: '3' } });
  // The second request has to be stored before the reload: sessionStorage outlasts it, while the
  // bridge starts again with b1 alone.
  await expect.poll(() => page.evaluate(() => sessionStorage.getItem('partnerRequests'))).toContain('"3"');
  expect([await typed.inputValue(), await page.locator('page-login').count()]).toEqual(['138', 2]);
  await page.reload(); // the phone hands out the first one alone by now
  await signInForOrder(page, sandbox);
  await page.getByRole('button', { name: '去支付' }).waitFor();
  // Turns the payment down, which gives b1 its code 1 and brings up the sign-in for the other
  // game.
  await page.locator('page-auth-core').last().getByRole('button', { name: '返回' }).click();
  await page.getByRole('button', { name: /^ID:/, pressed: true }).waitFor();
  await page.getByRole('button', { name: '确认登录' }).click();
  await expect
    .poll(() => answers(page))
    .toMatchObject([
      { code: 1, cpOrderId: 'b1' },
      { code: 0, appId: 3 },
    ]);
  await page.getByRole('button', { name: '首页' }).waitFor();
});

it('tells both games when nobody signs in for them', async () => {
  const { page } = await openPhone('', { app: order('b2', 10), userAgent });
  await signInForm(page).waitFor();
  await comeFromGame(page, { reqType: 1, data: { appId: '3' } });
  await expect.poll(() => page.evaluate(() => sessionStorage.getItem('partnerRequests'))).toContain('"3"');
  await backKey(page);
  // Leaving the form answers both waiting requests, in the order in which they came.
  await expect.poll(() => answers(page)).toMatchObject([{ code: 1, cpOrderId: 'b2' }, { code: 1 }]);
  // Only the form that the app began with is left.
  await expect.poll(() => page.locator('page-login').count()).toBe(1);
});
