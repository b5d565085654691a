/*
 * Follows a player through his own games: collecting energy, upgrading, unlocking a slot, and
 * buying packs and an account. The walks start at toMyGames, act on the page and compare the
 * outcome with the sandbox's wallets and collections. Purchases and claims are often
 * double-clicked, and the balance afterwards shows that they were charged once. Finger moves on
 * the charts depend on positions measured just before, as scrolling changes them.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { TokenType } from '../src/core/enums';
import { companiesOf } from './companies';
import { moveFingers } from './fingers';
import { type Phone, usePhones } from './phone';
import { toPlatform, toTab } from './platform';
import { pay } from './sign-in';
import { hold } from './slow-answers';

const openPhone = usePhones();

/** Signs the first player in and goes to the tab of his own games. */
async function toMyGames(phone: Phone) {
  const [me] = phone.sandbox.world.accounts.all;
  await phone.signIn(me.phone);
  await toPlatform(phone, '我的游戏');
  // The list is filled by now, so callers can use its cards at once.
  await card(phone.page, '云上茶馆').waitFor();
  return me;
}
const card = (page: Page, name: string) => page.locator('my-games article', { hasText: name });
/**
 * The name is matched as a part of the row's text, so callers pass the closing colon too. Without
 * it, the energy collected today would also match the row of its share in the total.
 */
const figure = (page: Page, name: string) => page.locator('game-mining dl > div', { hasText: name }).locator('dd');

it('collects what waits in a game, reads about its levels and buys the next one, and finds it everywhere', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { button } = companiesOf(phone);
  const { id } = await toMyGames(phone);
  const { wallets, collections } = sandbox.world;
  await card(page, '云上茶馆').getByText('Lv.2').waitFor();
  await card(page, '云上茶馆').getByText('今日已玩时长').tap();
  await button('管理').tap();

  const today = Number(await figure(page, '今日已收取活力值：').textContent());
  await button('收取').dblclick();
  // The button goes once nothing is left to collect; only then is the sandbox's figure read.
  await button('收取').waitFor({ state: 'detached' });
  const { energy } = collections.of(id).get(1)!;
  expect(energy).toBeGreaterThan(today);
  await expect.poll(() => figure(page, '今日已收取活力值：').textContent()).toBe(String(energy));
  // Wants a share below one percent with decimals, such as 0.25%; a bare 0% or 1.2% fails.
  expect(await figure(page, '今日已收取活力值总占比：').textContent()).toMatch(/^0\.\d+%$/);

  await button('等级说明').last().tap();
  const next = page.locator('page-game-rule .tr', { hasText: 'Lv.3' });
  await next.waitFor();
  // The fourth number, 1200, comes back below as the storage limit that the game must show after
  // the upgrade to this level.
  expect(await next.locator('span').allTextContents()).toEqual(['40', '3', '7', '1200', '1500']);
  await button('返回').last().tap();

  const before = wallets.balance(id, TokenType.QXS);
  await button('等级升级').tap();
  // The price is taken from the page and then held against the wallet: what the player was shown
  // is what he must pay.
  const cost = Number(await page.locator('page-game-upgrade .cost > b').textContent());
  await button('确认升级').tap();
  await button('确定').dblclick();
  await page.getByText('恭喜你，游戏升级成功！').waitFor();
  await button('确定').tap();
  await page.locator('page-game-upgrade').waitFor({ state: 'detached' });
  expect(wallets.balance(id, TokenType.QXS)).toBe(before - cost);
  await page.locator('game-mining').getByText('Lv.3').waitFor();
  await expect.poll(() => figure(page, '活力值产出存储上限：').textContent()).toBe('1200');

  // A tap on a chart tells of a day. A finger that moves on takes that with it, and beside the chart it leads back.
  const chart = page.locator('statistical-chart').first();
  const tip = chart.getByText('活力值');
  const ask = () => chart.locator('canvas').tap();
  // Each try taps again and looks at once, because isVisible does not wait.
  await expect.poll(() => ask().then(() => tip.isVisible())).toBe(true); // while it is drawn anew, it tells nothing
  const { x, y, height } = (await chart.boundingBox())!;
  // Starts in the middle of the chart and moves up by 50 pixels, which must hide the tip.
  await moveFingers(page, [{ from: [x + 100, y + height / 2], to: [x + 100, y + height / 2 - 50] }]);
  await tip.waitFor({ state: 'hidden' });
  const row = figure(page, '活力值产出存储上限：');
  await row.scrollIntoViewIfNeeded();
  // Measured after the scrolling, since positions count from the top of the visible page; 15
  // pixels further down lies inside the row.
  const below = (await row.boundingBox())!.y + 15;
  // A swipe of 200 pixels to the right outside the chart leads back to the game's community page.
  await moveFingers(page, [{ from: [x + 50, below], to: [x + 250, below] }]);
  await page.locator('game-community').waitFor();
  await button('返回').last().tap();
  await card(page, '云上茶馆').getByText('Lv.3').waitFor();
  expect(errors).toEqual([]);
});

it('buys one more slot, and is told once where it is', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { button } = companiesOf(phone);
  const me = await toMyGames(phone);
  const before = sandbox.world.wallets.balance(me.id, TokenType.QXS);
  await button('去解锁').dblclick();
  await button('确认支付').tap();
  await pay(page, me.payPassword!);
  await page.locator('.slots', { hasText: '已解锁4个槽位，还有2个' }).waitFor();
  // One slot costs 1000, and the double click on the unlock button must not open a second payment.
  expect(sandbox.world.wallets.balance(me.id, TokenType.QXS)).toBe(before - 1000);
  await page.locator('page-modal-content').waitFor({ state: 'detached' });
  // The notice comes only on returning to the tab, so the walk leaves it and comes back.
  await toTab(page, '首页');
  await toTab(page, '我的游戏');
  await page.getByText('新槽位已开启，快去收藏游戏吧！').waitFor();
  await button('我知道了').tap();
  await page.locator('my-games .bay.new').waitFor();
  await toTab(page, '首页');
  await toTab(page, '我的游戏');
  await page.locator('my-games .bay.new').waitFor({ state: 'detached' });
  // count does not wait. The mark on the new slot has just gone, so the tab has been drawn anew by
  // the time this looks for a second notice.
  expect(await button('我知道了').count()).toBe(0);
  expect(errors).toEqual([]);
});

it('claims a free pack once, buys another one twice, and one more account, which gets a name', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { button, ok } = companiesOf(phone);
  const me = await toMyGames(phone);
  const { wallets } = sandbox.world;
  const held = () => wallets.balance(me.id, TokenType.QXS);
  const before = held();
  await card(page, '云上茶馆').getByText('今日已玩时长').tap();
  await button('更多详情').tap();
  const pack = (name: string) => page.locator('page-game-packs article', { hasText: name });
  await pack('常客礼包').waitFor();
  // Changes the pack in place after the page has loaded its list: the page still offers it for
  // free while the server already asks 5000. The tap must then report the new price instead of
  // buying.
  Object.assign(sandbox.world.packs.of(1)[2], { consume: 5000, token_type: TokenType.QXS, gameTimeMS: 0 });
  await pack('常客礼包').getByText('领取', { exact: true }).tap(); // free when the list came
  await page.getByText('价格已变为5000 QXS').waitFor();
  await ok();
  await pack('常客礼包').getByText('购买', { exact: true }).waitFor();
  await pack('见面礼包').getByText('领取', { exact: true }).dblclick();
  await page.getByText('恭喜你成功领取见面礼包').waitFor();
  await ok();
  // Also proves that the double click gave one code, because inputValue fails when its locator
  // matches two fields. A code has 13 characters: digits, A to F and hyphens.
  expect(await pack('见面礼包').getByLabel('礼包码').inputValue()).toMatch(/^[\dA-F-]{13}$/);
  for (const count of [1, 2]) {
    await pack('典藏礼包').getByText('购买', { exact: true }).tap();
    await button('确认购买').dblclick();
    await page.getByText('恭喜你成功购买典藏礼包').waitFor();
    await ok();
    // Each round may add one code only, despite the double click on the confirmation.
    await expect.poll(() => pack('典藏礼包').getByLabel('礼包码').count()).toBe(count);
  }
  // Two packs at 68 make 136. The free pack and the refused one cost nothing.
  expect(held()).toBe(before - 2 * 68);
  await pack('典藏礼包').getByText('复制').last().tap();
  await page.getByText('礼包码复制成功: ').waitFor();
  await ok();
  await button('返回').last().tap();

  // Who is quicker than the server isn't told that he has no account, and can buy one, too.
  const { answer } = await hold(page);
  await button('管理').tap();
  // The dashes show that the accounts are not known yet. The next tap has to fall into this gap,
  // so answer is called only after it.
  await page.locator('game-mining').getByText('ID:--').waitFor();
  await button('更多账号').tap();
  answer();
  await button('创建新账号').tap();
  await button('确认支付').tap();
  await pay(page, me.payPassword!);
  await expect.poll(() => page.locator('.row.user').count()).toBe(3);
  // Packs and account together: 136 + 120 = 256 less than at the start.
  expect(held()).toBe(before - 2 * 68 - 120);
  await button('修改备注').last().tap();
  // Types into whatever has the focus, so the edit button must put it into the field. The < checks
  // that a name is shown as plain text.
  await page.keyboard.type('茶馆 <3');
  await page.keyboard.press('Enter');
  await page.locator('.row.user').last().getByText('茶馆 <3').waitFor();
  expect(sandbox.world.gameAccounts.of(me.id, 1).at(-1)?.remarke).toBe('茶馆 <3');
  expect(errors).toEqual([]);
});
