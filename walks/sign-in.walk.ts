import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { usePhones } from './phone';
import { signIn as signInOn } from './sign-in';

const openPhone = usePhones();
/** On the server alone: the app isn't told. */
const signOut = (page: Page) =>
  page.evaluate(async () => {
    const { session } = JSON.parse(localStorage.getItem('rpcCookie')!) as { session: { value: string } };
    const call = { jsonrpc: '2.0', id: '0', method: 'user.logout', cookies: { session: session.value } };
    await fetch('/rpc/v0', { method: 'POST', body: JSON.stringify(call) });
  });

it('signs a player in by phone and code, greets them by name and knows them after a reload', async () => {
  const { page, signIn, errors } = await openPhone();
  await signIn('13812345678');
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  await page.reload();
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  expect(errors).toEqual([]);
});

it('tells that a code was sent, also when a busy phone shows the page late', async () => {
  const { page, signIn } = await openPhone();
  await page.addInitScript(() => {
    const draw = requestAnimationFrame.bind(window);
    const drawLate = (shown: FrameRequestCallback) => Number(setTimeout(draw, 500, shown));
    window.requestAnimationFrame = shown => (document.querySelector('page-login') ? drawLate : draw)(shown);
  });
  await page.reload();
  await signIn('13812345678');
  await page.getByRole('button', { name: '沈知意' }).waitFor();
});

it('follows in every window when somebody else signs in', async () => {
  const { page, sandbox, signIn } = await openPhone();
  await signIn('13812345678');
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  await signOut(page);
  const other = await page.context().newPage();
  await other.goto(sandbox.url);
  const { phone, nickName } = sandbox.world.accounts.all[1];
  await page.bringToFront(); // Chromium 156 crashes now and then when a window behind another starts anew under a debugger
  await signInOn(other, sandbox, phone);
  await page.getByRole('button', { name: nickName }).waitFor();
});

it('signs a player in although the browser stores nothing', async () => {
  const { page, signIn } = await openPhone();
  await page.addInitScript(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('blocked', 'SecurityError');
    };
  });
  await page.reload();
  await signIn('13812345678');
  await page.getByRole('button', { name: '沈知意' }).waitFor();
});

it('leads a player whom the server signs out meanwhile back to the sign-in page', async () => {
  const { page, signIn } = await openPhone();
  await signIn('13812345678');
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  await signOut(page);
  // The city asks for news by itself.
  const told = page.getByRole('dialog').filter({ hasText: '登录已失效' });
  await told.getByRole('button', { name: '确定' }).tap();
  await page.getByLabel('手机号', { exact: true }).waitFor();
});
