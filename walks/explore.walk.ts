/*
 * Sends a party exploring and compares the reward it names with the coins in the header, then
 * tries again too early and, in a second walk, stages a reply without a draw.
 */
import { expect, it } from 'vitest';
import { Phone, usePhones } from './phone';

const openPhone = usePhones();

async function explore({ page }: Phone) {
  await page.getByRole('button', { name: '探险', exact: true }).tap();
  await page.getByRole('button', { name: '开始探险' }).tap();
}

it('brings home goods that the header counts, and lets the party rest afterwards', async () => {
  const phone = await openPhone();
  const { page, signIn, errors } = phone;
  await signIn('13812345678');
  const coins = async () => Number(await page.locator('.pill').nth(1).innerText());
  // Waits for a real sum; `before` taken from a header that isn't filled yet would spoil the
  // comparison.
  await expect.poll(coins).toBeGreaterThan(0);
  const before = await coins();

  await explore(phone);
  await page.getByText('探险中').waitFor();
  await page.getByText('获得奖励：新米*8，金币*60').waitFor();
  await expect.poll(coins).toBeCloseTo(before + 60);
  await page.getByRole('button', { name: '确认' }).tap();
  await page.getByRole('dialog', { name: '探险' }).waitFor({ state: 'detached' });

  await explore(phone);
  await page.getByText('探险队还在休整').waitFor();
  expect(errors).toEqual([]);
});

it('says so when a reply brings no draw', async () => {
  const phone = await openPhone();
  // The reply keeps the request's id, so that it is taken as the answer to this call, but its
  // result is empty. Other calls go on to the server.
  await phone.page.route('**/rpc/v0', (route, request) =>
    request.postDataJSON().method === 'cityGameResource.luckDraw'
      ? route.fulfill({ json: { jsonrpc: '2.0', id: request.postDataJSON().id, result: {} } })
      : route.continue(),
  );
  await phone.signIn('13812345678');
  await explore(phone);
  await phone.page.getByText('这次探险没有结果').waitFor();
  await phone.page.getByRole('dialog', { name: '探险' }).waitFor({ state: 'detached' });
});
