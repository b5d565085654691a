import { mkdtempSync, readlinkSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import process from 'node:process';
import { afterAll, expect, it } from 'vitest';
import { BindAccountType } from '../src/core/enums/user';
import { type Phone, usePhones } from './phone';
import { toPlatform } from './platform';

const openPhone = usePhones();
const profile = mkdtempSync(join(tmpdir(), 'phone-'));
/** The browser names itself there, and leads a group of processes. */
const kill = () => process.kill(-readlinkSync(join(profile, 'SingletonLock')).split('-').at(-1)!, 'SIGKILL');
afterAll(() => rmSync(profile, { recursive: true, maxRetries: 9 }));

/** Runs in the page: the database takes nothing while `refuses` is set. Safari's does so for a moment when the app comes back. */
function installRefusal() {
  const { transaction } = IDBDatabase.prototype;
  IDBDatabase.prototype.transaction = function (stores, mode) {
    if (mode === 'readwrite' && 'refuses' in window && window.refuses)
      throw new DOMException('The database connection is closing.', 'InvalidStateError');
    return transaction.call(this, stores, mode);
  };
}
/** Runs in the page: the database opens late, as on a slow phone while the city comes. */
function installDelay() {
  const { open } = IDBFactory.prototype;
  IDBFactory.prototype.open = function (name, version) {
    const request = open.call(this, name, version);
    const answerLate = (done: () => void) => request.addEventListener('success', () => setTimeout(done, 2000));
    return Object.defineProperty(request, 'onsuccess', { set: answerLate });
  };
}
/** Where a player writes to the platform. */
async function words(phone: Phone) {
  await toPlatform(phone, '个人');
  await phone.page.locator('page-contact .entry', { hasText: '设置' }).tap();
  await phone.page.getByText('问题反馈').tap();
  return phone.page.getByLabel('请输入详细问题和意见');
}

it('still knows the player and what he was writing after the phone has ended the app', async () => {
  const phone = await openPhone('', { profile });
  const { page, sandbox, signIn } = phone;
  await signIn(sandbox.world.accounts.all[0].phone);
  await (await words(phone)).fill('写到一半，手机没电了');
  await page.waitForTimeout(5000); // by then a browser hasn't saved its local storage yet
  kill();
  const again = await openPhone('', { profile, sandbox });
  expect(await (await words(again)).inputValue()).toBe('写到一半，手机没电了');
});

it('gives the next player nothing of the last one, and his own words back, though the database refused them at first', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn } = phone;
  const [last, next] = sandbox.world.accounts.all;
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  const refuse = (refuses: boolean) => page.evaluate(refuses => void Object.assign(window, { refuses }), refuses);
  const forget = async () => {
    await page.waitForTimeout(2000); // what he has typed is kept when he rests
    await page.evaluate(() => localStorage.clear());
    await page.reload();
  };
  await page.context().addInitScript(installRefusal);
  await page.reload();
  await signIn(last.phone);
  await (await words(phone)).fill('前一位玩家的话');
  await page.waitForTimeout(2000);
  await button('返回').tap();
  await refuse(true);
  await button('退出登录').tap();
  await button('确定').tap();
  await signIn(next.phone);
  await page.getByRole('button', { name: '任务' }).waitFor();
  await forget();
  const field = await words(phone);
  expect(await field.inputValue()).toBe('');
  await refuse(true);
  await field.fill('我的话');
  await page.waitForTimeout(2000);
  await refuse(false);
  await button('返回').tap();
  await page.locator('page-fqa').waitFor({ state: 'detached' });
  await button('返回').tap();
  await page.getByText('我的钱包').tap(); // keeps something, too
  await page.locator('page-wallet').getByText('QXS').first().waitFor();
  await page.context().addInitScript(installDelay);
  await forget();
  expect(await (await words(phone)).inputValue()).toBe('我的话');
});

it('leaves a player signed in who has come through WeChat after the browser had lost the last one', async () => {
  const { page, sandbox, signIn } = await openPhone();
  const [last, next] = sandbox.world.accounts.all;
  const { bound } = sandbox.world.accounts;
  bound.set(`${BindAccountType.Weixin} his`, next);
  await signIn(last.phone);
  await page.locator('page-city-game-home').waitFor();
  await page.waitForTimeout(1000);
  await page.evaluate(() => {
    localStorage.clear();
    sessionStorage.setItem('wechatTrip', 'ours');
  });
  await page.goto(`${sandbox.url}?trip=ours&code=his&state=${btoa('{}')}`);
  await page.getByRole('button', { name: '任务' }).waitFor();
  await page.waitForTimeout(3000);
  expect(await page.evaluate(() => localStorage.getItem('player'))).toBe(String(next.id));
});

it('finds the player again in all windows when the browser has lost him', async () => {
  const { page, sandbox, signIn } = await openPhone();
  await signIn(sandbox.world.accounts.all[0].phone);
  const windows = [page, await page.context().newPage()];
  await windows[1].goto(sandbox.url);
  const inCity = () => Promise.all(windows.map(page => page.getByRole('button', { name: '任务' }).waitFor()));
  await inCity();
  await page.waitForTimeout(2000);
  await page.evaluate(() => localStorage.clear());
  await Promise.all(windows.map(page => page.reload()));
  await inCity();
});

it('starts also where the browser forgets at each start what was put back', async () => {
  const { page } = await openPhone();
  const field = page.getByLabel('手机号', { exact: true });
  await field.waitFor();
  await page.context().addInitScript(() => localStorage.clear());
  await page.reload();
  await field.waitFor();
});
