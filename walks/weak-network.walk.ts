/*
 * Three walks disturb single RPC calls between the page and the sandbox: one gets a foreign
 * answer, one is delayed, one is held back until another has been served. The method's name in the
 * request body picks the call, and the rest pass through. A handler has to be in place before the
 * page makes its call, so each is set ahead of the tap or reload that triggers it.
 */
import type { Page, Route } from 'playwright-core';
import { expect, it } from 'vitest';
import { AuctionItemState } from '../src/core/enums';
import { waitForMS } from '../src/core/util/promises';
import { priceOf } from '../sandbox/platform/auctions/lot';
import { toMine } from './mine';
import { usePhones } from './phone';
import { shareLink } from './share-link';
import { pay } from './sign-in';
import { toWallet } from './wallet-way';

const openPhone = usePhones();
/** Leaves all calls but those of one method to the server. */
const onCall = (page: Page, method: string, answer: (route: Route) => Promise<unknown>) =>
  page.route('**/rpc/v0', route =>
    route.request().postData()?.includes(`"method":"${method}"`) ? answer(route) : route.fallback(),
  );
/**
 * Playwright fulfils with status 200 by default, so only the content tells that this is no reply
 * from the server, which never receives the call.
 */
const hotspotPage = (route: Route) =>
  route.fulfill({ contentType: 'text/html', body: '<html><title>无线网络登录</title></html>' });

it('tells no success when a hotspot answers in the server’s place, and keeps what was typed', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn } = phone;
  await signIn(sandbox.world.accounts.all[0].phone);
  await toWallet(phone);
  await onCall(page, 'activity.useCDK', hotspotPage);
  await page.getByRole('button', { name: '礼包兑换' }).tap();
  await page.getByLabel('兑换码').fill('XINGHUO');
  await page.getByRole('button', { name: '确认兑换' }).tap();
  await page.getByText('没有收到回复').waitFor();
  await page.getByRole('button', { name: '关闭' }).last().tap();
  expect(await page.getByLabel('兑换码').inputValue()).toBe('XINGHUO');

  await page.goto(sandbox.url + shareLink({ n: 'page-game-detail', p: { onegameId: 1 } }));
  // This joins the earlier handler on the page: the newest is asked first, and its fallback hands
  // other calls on to the older one.
  await onCall(page, 'community.post', hotspotPage);
  await page.getByRole('button', { name: '社区' }).tap();
  await page.getByRole('button', { name: '发 帖' }).tap();
  await page.getByPlaceholder('标题...').fill('一路的风景');
  await page.getByPlaceholder('写下你的想法...').fill('都在这里');
  await page.getByRole('button', { name: '发 布' }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  expect(await page.getByText('发帖成功').count()).toBe(0);
  expect(await page.getByPlaceholder('写下你的想法...').inputValue()).toBe('都在这里');
});

it('bids the server’s price with a phone that is 40 minutes behind and answers that take 1.5 s', async () => {
  const phone = await openPhone();
  const { page, sandbox } = phone;
  // An init script takes effect from the next page load, hence the reload below. The original
  // function is kept aside, or the new one would call itself without end.
  await page.addInitScript(() => {
    const now = Date.now;
    Date.now = () => now() - 40 * 60_000;
  });
  await onCall(page, 'system.getServerTimeMS', route => waitForMS(1500).then(() => route.continue()));
  await page.reload();
  const { auctions, clock } = sandbox.world;
  const lot = auctions.all.find(({ item }) => item.name.startsWith('城市') && item.state === AuctionItemState.waitBid)!;
  lot.crowd.opensAt = 0;
  // four steps lie between the phone's time and the server's, and none is near
  Object.assign(lot.item, { reduceIntervalS: 600, startTimeS: clock.nowS - 6300, endTimeS: clock.nowS + 9000 });
  // 6300 s are 10.5 steps of 600 s, so ten reductions count: 2000 - 10 * 100 = 1000. By the
  // phone's clock only 3900 s have passed, six steps, which would give 1400. The half step leaves
  // about 300 s before the price changes again.
  Object.assign(lot.item, { initialValue: 2000, reduceValue: 100, depositValue: 100 });
  await toMine(phone);
  await page.getByRole('button', { name: '竞拍大厅' }).tap();
  await page.locator('auction-card', { hasText: lot.item.name }).tap();
  await page.getByRole('button', { name: '支付保证金' }).tap();
  await page.getByRole('button', { name: '确认', exact: true }).tap();
  await page.locator('page-paypwd-input').getByText('保证金：100QXS').waitFor();
  await pay(page, '123456');
  await page.getByText('保证金支付成功').waitFor();
  const price = priceOf(lot, clock.nowS);
  await page.getByRole('button', { name: '出价', exact: true }).tap();
  await page.getByRole('button', { name: '确认出价' }).tap();
  await page.getByText('竞价成功').waitFor();
  // The literal checks the sandbox's price as well as the bid; comparing just the two would let a
  // shared error pass.
  expect([price, lot.bids.at(-1)?.value]).toEqual([1000, 1000]);
});

it('keeps a sign-in although a call from before it is answered late', async () => {
  const { page, sandbox, signIn } = await openPhone();
  await page.evaluate(() => localStorage.removeItem('rpcCookie')); // as at the very first start
  // Does nothing until a time call has been caught, so the sign-in handler can await it in either
  // case.
  let release = () => Promise.resolve();
  await onCall(page, 'system.getServerTimeMS', async route => {
    const response = await route.fetch();
    release = () => route.fulfill({ response });
  });
  // The server has already signed the player in when the older answer is let go; the page gets
  // that one first and the sign-in's own reply after it.
  await onCall(page, 'user.loginOrRegister', async route => {
    const response = await route.fetch();
    await release();
    await waitForMS(200); // what came late has been taken up
    await route.fulfill({ response });
  });
  await page.reload();
  await signIn(sandbox.world.accounts.all[0].phone);
  await page.getByRole('button', { name: '任务' }).waitFor();
});
