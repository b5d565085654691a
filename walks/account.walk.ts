/*
 * Drives the sign-in page against a sandbox server: registering, failing, paying by password,
 * solving the slider puzzle and binding a WeChat account. Each walk opens a phone, types and
 * presses as a player would, and waits for words or elements to show up. The sandbox's world is
 * read directly from the test, for the SMS code last sent to a number and for the accounts that
 * the server holds. That the login page has left the document, or that the city is there, counts
 * as being signed in.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { puzzles } from '../sandbox/accounts/puzzles';
import { usePhones } from './phone';
import { pay } from './sign-in';

const openPhone = usePhones();

/**
 * Matches the whole label, so that a longer label with the same words in it isn't taken. The place
 * may be a page or one form in it.
 */
const field = (place: Page | Locator, name: string) => place.getByLabel(name, { exact: true });
const signedIn = (page: Page) => page.locator('page-login').waitFor({ state: 'detached' });

it('registers a new number, and knows it after a reload', async () => {
  const { page, signIn, sandbox, errors } = await openPhone();
  await signIn('13711112222');
  await signedIn(page);
  expect(sandbox.world.accounts.byPhone('13711112222')).toBeTruthy();
  await page.reload();
  await page.locator('page-city-game-home').waitFor();
  expect(await page.locator('page-login').count()).toBe(0);
  expect(errors).toEqual([]);
});

it('still has the number when the phone dropped the page while the SMS was read', async () => {
  const { page } = await openPhone();
  await field(page, '手机号').fill('13711112222');
  await page.getByRole('button', { name: '获取验证码' }).click();
  await page.getByText('短信验证码已发送').waitFor();
  await page.reload();
  // Polled, because the number may be put back into the field only some time after the page has
  // loaded.
  await expect.poll(() => field(page, '手机号').inputValue()).toBe('13711112222');
});

// Where the code is undefined, signIn chooses one itself. The last check still expects six digits
// in the field, so a failure must clear neither number nor code.
it.each([
  ['a wrong code', '13812345678', '000000', '验证码错误'],
  ['a frozen account', '13900000002', undefined, '账号被冻结,请联系相关管理员'],
  ['a lost connection', '13900000006', undefined, '网络连接失败，请检查网络后重试'],
])('says under the code that it was %s, and keeps what was typed', async (_, phone, code, tip) => {
  const { page, signIn } = await openPhone();
  await signIn(phone, code);
  await page.getByText(tip).waitFor();
  expect(await field(page, '手机号').inputValue()).toBe(phone);
  expect(await field(page, '验证码').inputValue()).toMatch(/^\d{6}$/);
});

it('signs a call with the pay password, after a wrong one with the server’s words', async () => {
  const { page, signIn } = await openPhone();
  await signIn('13900000003');
  await page.getByText('请输入6位支付密码').waitFor();
  await pay(page, '000000');
  await page.getByText('支付密码错误，还可以输入4次').waitFor();
  // Typed without signing in again: the wrong password must leave the question open for another
  // try.
  await pay(page, '123456');
  await signedIn(page);
});

it('leads a player without a pay password to setting one, which then serves', async () => {
  const phone = '13900000004';
  const { page, signIn, sandbox } = await openPhone();
  await signIn(phone);
  await page.getByRole('button', { name: '去设置' }).click();
  const form = page.locator('page-set-pwd');
  // Looked up inside the form, as the login page has fields with the same labels.
  await field(form, '手机号').fill(phone);
  await form.getByRole('button', { name: '获取验证码' }).click();
  await form.getByText('短信验证码已发送').waitFor();
  await field(form, '验证码').fill(sandbox.world.accounts.lastCode(phone) ?? '');
  // Either field opens the keypad that pay() types on, so the password is entered once for each.
  for (const name of ['请输入你的密码', '请再次输入密码']) {
    await field(form, name).click();
    await pay(page, '086420');
  }
  await form.getByRole('button', { name: '确认' }).click();
  await page.getByText('设置支付密码成功').waitFor();
  await page.getByRole('button', { name: '确定' }).click();
  expect(await page.getByText('还没有设置支付密码').count()).toBe(0);
  // The space in this label makes it another button than the form's 确认 above. It resumes the call
  // that lacked a password.
  await page.getByRole('button', { name: '确 认' }).click();
  await pay(page, '086420');
  await signedIn(page);
});

it('gets an SMS code through the slider puzzle, at the second try', async () => {
  const { page } = await openPhone();
  await field(page, '手机号').fill('13900000005');
  await page.getByRole('button', { name: '获取验证码' }).click();
  const puzzle = page.locator('puzzle-captcha');
  const name = await puzzle.locator('img').first().getAttribute('src');
  // The picture's number counts from 1 and the list from 0: a name with 3-hole in it leads to
  // puzzles[2]. The first value of its hole is how far the ball must go.
  const [hole] = puzzles[Number(/(\d+)-hole/.exec(name ?? '')?.[1]) - 1].hole;
  const ball = puzzle.getByRole('slider');
  const drag = async (toX: number) => {
    const bar = (await puzzle.locator('.slider').boundingBox())!;
    await ball.hover();
    await page.mouse.down();
    await page.mouse.move(bar.x + toX + 20, bar.y + 60, { steps: 8 }); // the finger may leave the bar
    await page.mouse.up();
  };
  const start = (await ball.boundingBox())!.x;
  // Stops 40 pixels short of the hole, so this try has to fail.
  await drag(hole - 40);
  await puzzle.getByText('按住左边滑块').waitFor();
  await expect.poll(async () => (await ball.boundingBox())?.x).toBe(start); // it slides back
  await drag(hole);
  await page.getByText('短信验证码已发送').waitFor();
  await puzzle.waitFor({ state: 'detached' });
});

it('binds a WeChat account to a phone number, and takes it straight to the city from then on', async () => {
  const { page, sandbox, errors } = await openPhone('', {
    userAgent: 'Mozilla/5.0 (Linux; Android 12) MicroMessenger/8',
  });
  await page.getByRole('heading', { name: '注册' }).waitFor(); // by way of WeChat's own page
  await field(page, '手机号').fill('13711112222');
  await page.getByRole('button', { name: '获取验证码' }).click();
  await page.getByText('短信验证码已发送').waitFor();
  await page.keyboard.type(sandbox.world.accounts.lastCode('13711112222')!); // the cursor is there already
  await page.getByRole('button', { name: '确认' }).click();
  await page.locator('page-city-game-home').waitFor();
  // The session is kept in local storage as well as in cookies. Both must go before the reload, or
  // the login page might not come up.
  await page.evaluate(() => localStorage.removeItem('rpcCookie')); // signed out
  await page.context().clearCookies();
  await page.reload();
  // No phone number is asked for this time, which shows that the account was bound above.
  await page.getByRole('button', { name: '微信登录' }).click();
  await page.locator('page-city-game-home').waitFor();
  expect(errors).toEqual([]);
});
