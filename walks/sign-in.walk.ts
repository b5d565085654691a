import { expect, it } from 'vitest';
import { usePhones } from './phone';

const openPhone = usePhones();

it('signs a player in by phone and code, greets them by name and knows them after a reload', async () => {
  const { page, signIn, errors } = await openPhone();
  await signIn('13812345678');
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  await page.reload();
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  expect(errors).toEqual([]);
});

it('leads a player whom the server signs out meanwhile back to the sign-in page', async () => {
  const { page, signIn } = await openPhone();
  await signIn('13812345678');
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  await page.evaluate(async () => {
    const { session } = JSON.parse(localStorage.getItem('rpcCookie')!) as { session: { value: string } };
    const call = { jsonrpc: '2.0', id: '0', method: 'user.logout', cookies: { session: session.value } };
    await fetch('/rpc/v0', { method: 'POST', body: JSON.stringify(call) });
  });
  // The city asks for news by itself.
  const told = page.getByRole('dialog').filter({ hasText: '登录已失效' });
  await told.getByRole('button', { name: '确定' }).tap();
  await page.getByLabel('手机号', { exact: true }).waitFor();
});
