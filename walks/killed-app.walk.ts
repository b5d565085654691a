/*
 * Checks that a player's session and drafts outlive a browser that is killed or loses its local
 * storage, and that they don't pass to the next player. The app keeps a copy in the IndexedDB
 * database local-copy, which the walks read to know when it is complete. The usual order is to
 * write something, wait until it was copied, clear the local storage on a page without the app,
 * and start the app again. Scripts installed beforehand make the database refuse, answer late or
 * fail, to bring about the moments in which the two stores disagree.
 */
import { mkdtempSync, readlinkSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import process from 'node:process';
import type { Page } from 'playwright-core';
import { afterAll, expect, it } from 'vitest';
import { BindAccountType } from '../src/core/enums/user';
import { oneDayMS } from '../src/core/util/time';
import { putAhead } from './clock';
import { type Phone, usePhones } from './phone';
import { hold } from './slow-answers';
import { toPlatform } from './platform';

const openPhone = usePhones();
/**
 * Lets a second browser start with what the killed one had saved. Chromium's lock in it is a link
 * whose target ends in the process id: from host-4321 the last part is 4321, and the minus sign
 * turns it into the process group, so that the helper processes end as well.
 */
const profile = mkdtempSync(join(tmpdir(), 'phone-'));
/** The browser names itself there, and leads a group of processes. */
const kill = () => process.kill(-readlinkSync(join(profile, 'SingletonLock')).split('-').at(-1)!, 'SIGKILL');
// The killed processes may still be letting go of their files, so a busy or refilled directory is
// tried again.
afterAll(() => rmSync(profile, { recursive: true, maxRetries: 9 }));

/** Runs in the page: the database takes nothing while `refuses` is set. Safari's does so for a moment when the app comes back. */
function installRefusal() {
  const { transaction } = IDBDatabase.prototype;
  IDBDatabase.prototype.transaction = function (stores, mode) {
    // Reading goes on as usual. The flag belongs to the window object, so it is gone once another
    // document loads, while the init script installs the patch there anew.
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
    // An own property hides the built-in onsuccess, so a handler assigned to it lands in the
    // setter and is called later, without an event. Listeners added with addEventListener aren't
    // delayed, which is why readCopies can look into the database meanwhile.
    return Object.defineProperty(request, 'onsuccess', { set: answerLate });
  };
}
/** Runs in the page: the database opens only once `opens` is set for this window. */
function installWait() {
  const { open } = IDBFactory.prototype;
  IDBFactory.prototype.open = function (name, version) {
    const request = open.call(this, name, version);
    const answerLate = (done: () => void) =>
      request.addEventListener('success', () => {
        const waiting = setInterval(() => {
          // Session storage belongs to the tab and survives navigation, so a walk can set this on
          // one page for the next start.
          if (!sessionStorage.getItem('opens')) return;
          clearInterval(waiting);
          done();
        }, 50);
      });
    return Object.defineProperty(request, 'onsuccess', { set: answerLate });
  };
}
/** Runs in the page: the database fails to say whether something was lost. */
function installLostRead() {
  const { get } = IDBObjectStore.prototype;
  IDBObjectStore.prototype.get = function (key) {
    if (key !== 'copied' || sessionStorage.getItem('isRead')) return get.call(this, key);
    // Noted before the throw, so just one read fails in this tab and a later start gets its
    // answer.
    sessionStorage.setItem('isRead', 'true');
    throw new Error('too late');
  };
}
/** Runs in the page: what the copy of its local storage holds, once it holds all of it. */
const readCopies = () =>
  new Promise<string>(resolve => {
    const request = indexedDB.open('local-copy');
    request.addEventListener('upgradeneeded', () => request.transaction!.abort()); // it is for the app to make
    request.addEventListener('error', () => resolve(''));
    request.addEventListener('success', () => {
      const texts = request.result.transaction('texts').objectStore('texts');
      // Requests of one transaction are answered in order, so the first has its result by the time
      // the second succeeds.
      const [times, all] = [texts.get('copied'), texts.getAll()];
      all.onsuccess = () => {
        request.result.close();
        // The mark in the database has to equal the one in local storage, or the copy is behind
        // and counts as empty. If both are missing, undefined meets null, which is unequal, too.
        resolve(times.result === localStorage.getItem('copied') ? all.result.join() : '');
      };
    });
  });
const copied = (page: Page, text: string) => expect.poll(() => page.evaluate(readCopies)).toContain(text);
/** The browser has ended, without having saved its local storage: no page of the app runs as it goes. */
async function loseLocal(...windows: Page[]) {
  // A plain file of the same origin: it shares the app's storage but runs none of its code, which
  // could write again what is being cleared.
  const { href } = new URL('chcp.json', windows[0].url());
  // All windows have to leave before the clearing. They share one local storage, so clearing it in
  // the first is enough; session storage stays.
  await Promise.all(windows.map(page => page.goto(href)));
  await windows[0].evaluate(() => localStorage.clear());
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
  await copied(page, '写到一半，手机没电了'); // a browser hasn't saved its local storage by then
  kill();
  // Takes the same profile for what the browser kept, and the same sandbox so that the server
  // still knows the player.
  const again = await openPhone('', { profile, sandbox });
  expect(await (await words(again)).inputValue()).toBe('写到一半，手机没电了');
});

it('gives the next player nothing of the last one, and his own words back, though the database refused them at first', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn } = phone;
  const [last, next] = sandbox.world.accounts.all;
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  // The void keeps evaluate from returning the window, which Object.assign would hand back.
  const refuse = (refuses: boolean) => page.evaluate(refuses => void Object.assign(window, { refuses }), refuses);
  const forget = async (text: string) => {
    // Waiting first makes sure that the copy has the text before local storage is emptied;
    // otherwise there would be nothing to bring back.
    await copied(page, text);
    await loseLocal(page);
    await page.goto(sandbox.url);
  };
  await page.context().addInitScript(installRefusal);
  await page.reload();
  await signIn(last.phone);
  await (await words(phone)).fill('前一位玩家的话');
  await copied(page, '前一位玩家的话');
  await button('返回').tap();
  // From here the database can't be told that the last player has gone, so his words are still in
  // the copy as he signs out.
  await refuse(true);
  await button('退出登录').tap();
  await button('确定').tap();
  await signIn(next.phone);
  await page.getByRole('button', { name: '任务' }).waitFor();
  // The copied values are joined by commas, so an id between two commas is a whole value: 7 is
  // found in a,7,b but not in a,17,b.
  await forget(`,${next.id},`);
  const field = await words(phone);
  expect(await field.inputValue()).toBe('');
  await refuse(true);
  await field.fill('我的话');
  // Leaves time for the copying to be tried and refused. The words aren't typed again afterwards,
  // so they must reach the copy by a later attempt.
  await page.waitForTimeout(2000);
  await refuse(false);
  await button('返回').tap();
  await page.locator('page-fqa').waitFor({ state: 'detached' });
  await button('返回').tap();
  await page.getByText('我的钱包').tap(); // keeps something, too
  await page.locator('page-wallet').getByText('QXS').first().waitFor();
  await page.context().addInitScript(installDelay);
  await forget('我的话');
  expect(await (await words(phone)).inputValue()).toBe('我的话');
});

// The columns are the title, the index of the account that signs in, whether the database opens
// before the sign-in is answered, the words expected in the field, and the shift of the clock. The
// last row signs in account 0 again, who wrote the draft, and so expects it back.
it.each([
  ['another player who signs in', 1, false, '', 0],
  ['another player who is about to sign in', 1, true, '', 0],
  ['another player who signs in after the clock was set back', 1, false, '', -oneDayMS],
  ['the player himself, who signs in anew, with his words', 0, false, '写到一半', 0],
])('keeps %s before the phone finds what the browser has lost', async (_, who, isMeanwhile, left, aheadMS) => {
  const phone = await openPhone();
  const { page, sandbox, signIn } = phone;
  const { all } = sandbox.world.accounts;
  await signIn(all[0].phone);
  await (await words(phone)).fill('写到一半');
  await copied(page, '写到一半');
  await loseLocal(page);
  await putAhead(page, aheadMS);
  await page.context().addInitScript(installWait);
  await page.goto(sandbox.url);
  const signingIn = await hold(page, 'user.loginOrRegister', { once: true });
  await signIn(all[who].phone);
  await signingIn.asked;
  const open = () => page.evaluate(() => sessionStorage.setItem('opens', 'true'));
  if (isMeanwhile) await open();
  await page.waitForTimeout(2000);
  signingIn.answer();
  await page.getByRole('button', { name: all[who].nickName }).waitFor();
  await open();
  // An empty string is contained in every text, so this waits just in the row that expects words.
  // For the others the pause after it gives a late restore time to show.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('drafts') ?? '')).toContain(left);
  await page.waitForTimeout(3000); // a new start would take place now
  expect(await (await words(phone)).inputValue()).toBe(left);
  await page.reload();
  await page.getByRole('button', { name: all[who].nickName }).waitFor();
});

it('keeps no copy of a lost player for the next one when it could not be read', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn } = phone;
  await signIn(sandbox.world.accounts.all[0].phone);
  await (await words(phone)).fill('前一位玩家的话');
  await copied(page, '前一位玩家的话');
  await loseLocal(page);
  await page.context().addInitScript(installLostRead);
  await page.goto(sandbox.url);
  await page.waitForFunction(() => sessionStorage.getItem('isRead'));
  // The lookahead rejects a copy with the old words anywhere in it, and the s flag lets the dots
  // cross line breaks. An empty result, from a copy that is behind, doesn't match either, so
  // polling goes on until user.isLogin is there.
  await expect.poll(() => page.evaluate(readCopies)).toMatch(/^(?!.*前一位玩家的话).*user\.isLogin/s);
});

it('leaves a player signed in who has come through WeChat after the browser had lost the last one', async () => {
  const { page, sandbox, signIn } = await openPhone();
  const [last, next] = sandbox.world.accounts.all;
  const { bound } = sandbox.world.accounts;
  // Binds the code his from the address below to the second account, so that coming back with it
  // signs him in.
  bound.set(`${BindAccountType.Weixin} his`, next);
  await signIn(last.phone);
  await page.locator('page-city-game-home').waitFor();
  await copied(page, `,${last.id},`);
  await loseLocal(page);
  // Must equal the trip in the address. Session storage wasn't cleared with the local one, and it
  // lasts through the navigation that follows.
  await page.evaluate(() => sessionStorage.setItem('wechatTrip', 'ours'));
  await page.goto(`${sandbox.url}?trip=ours&code=his&state=${btoa('{}')}`);
  await page.getByRole('button', { name: '任务' }).waitFor();
  await page.waitForTimeout(3000);
  expect(await page.evaluate(() => localStorage.getItem('player'))).toBe(String(next.id));
});

it('finds the player again in all windows when the browser has lost him', async () => {
  const { page, sandbox, signIn } = await openPhone();
  const player = sandbox.world.accounts.all[0];
  await page.context().addInitScript(installDelay); // nothing has been copied yet as the sign-in starts the app anew
  await page.reload();
  await signIn(player.phone);
  const windows = [page, await page.context().newPage()];
  await windows[1].goto(sandbox.url);
  const inCity = () => Promise.all(windows.map(page => page.getByRole('button', { name: '任务' }).waitFor()));
  await inCity();
  await copied(page, `,${player.id},`);
  await loseLocal(...windows);
  await Promise.all(windows.map(page => page.goto(sandbox.url)));
  await inCity();
});

it('finds the player again when his first window was closed before the phone had copied that he signed in', async () => {
  const { page, sandbox, signIn } = await openPhone();
  const player = sandbox.world.accounts.all[0];
  const city = page.getByRole('button', { name: '任务' });
  await page.context().addInitScript(installWait);
  // Init scripts take effect with the next document, so the page has to load again before the
  // database is held back.
  await page.reload();
  await signIn(player.phone);
  await city.waitFor();
  await page.goto(new URL('chcp.json', sandbox.url).href);
  // Local storage still has the sign-in here, but the copy doesn't. The next start must make up
  // for that before the storage is lost.
  await page.evaluate(() => {
    sessionStorage.clear(); // as in a new window
    sessionStorage.setItem('opens', 'true');
  });
  await page.goto(sandbox.url);
  await copied(page, `,${player.id},`);
  await loseLocal(page);
  await page.goto(sandbox.url);
  await city.waitFor();
});

it('starts also where the browser forgets at each start what was put back', async () => {
  const { page } = await openPhone();
  const field = page.getByLabel('手机号', { exact: true });
  await copied(page, '"session"');
  await page.context().addInitScript(() => localStorage.clear());
  let starts = 0;
  // Listens before the reload, which is therefore the first start; the second is the app's own
  // after it has put the session back. A third would mean that it goes on restarting for as long
  // as the browser forgets.
  page.on('domcontentloaded', () => starts++);
  await page.reload();
  await expect.poll(() => starts).toBe(2); // the app has put it back; a browser told to close just then never does
  await copied(page, '"session"');
  await field.waitFor();
  expect(starts).toBe(2);
});
