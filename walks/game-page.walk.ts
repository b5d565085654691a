/*
 * Follows games through the phone app: opened from a shared link, collected, downloaded, played,
 * upgraded, and fitted into a limited number of collection slots. The page is driven by taps, the
 * native side is played by helpers that report download progress and absence, and the sandbox's
 * world confirms what was really stored or paid. Since native calls and server answers arrive
 * later than the tap that causes them, most checks poll or wait for a text. The first two walks
 * open the page inside the app, the third in a plain browser page.
 */
import { expect, it } from 'vitest';
import { TokenType } from '../src/core/enums';
import { appUrl, leaveFor, loadPackage, nativeCalls } from './native-app';
import { usePhones } from './phone';
import { shareLink } from './share-link';
import { hold } from './slow-answers';

const openPhone = usePhones();
const android = 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/140 Mobile';
/** 山海食肆, which the player doesn't have yet. */
const gId = 7;
/**
 * Gives only the part after the base address, so the same link works behind `appUrl` and behind
 * `sandbox.url`.
 */
const linkTo = (onegameId: number) => shareLink({ n: 'page-game-detail', p: { onegameId, hand: false } });
/**
 * Twenty minutes, 1,200,000 ms.
 */
const playedMS = 20 * 60_000;

it('leads from a shared link to a game that is collected, installed and played, and pays', async () => {
  const { page, sandbox, signIn, errors } = await openPhone('', { app: { version: '1.6.2' }, userAgent: android });
  const { world } = sandbox;
  const [me] = world.accounts.all;
  // Pages can lie on top of each other in the document, so several buttons may share a name; the
  // last one belongs to the page opened latest.
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
  await signIn(me.phone);
  await page.getByRole('button', { name: '任务' }).waitFor();

  await page.goto(appUrl + linkTo(gId));
  await page.getByRole('heading', { name: '山海食肆' }).waitFor();
  await button('第2张截图').tap();
  await page.locator('image-full').waitFor();
  await button('返回').tap();
  await button('+收藏').tap();
  await button('继续').tap();
  await button('已收藏').waitFor();
  expect(world.collections.stored(me.id)).toContain(gId);

  await button('下载游戏').dblclick();
  // The call to the native side follows the tap with a delay, so the list of calls is read again
  // until the download is in it.
  await expect
    .poll(() => nativeCalls(page))
    .toContain(`download ${sandbox.url}apk/game7/7.apk file:///android/game/game7/7.apk`);
  await loadPackage(page, 46);
  await page.getByRole('progressbar').getByText('下载中46%').first().waitFor();
  // Leaves in the middle of the download: the list of games has to show the same 46% as the page
  // where it was started.
  await button('返回').tap();
  await button('我的游戏').tap();
  await page.getByText('山海食肆').last().tap();
  await page.getByRole('progressbar').getByText('下载中46%').first().waitFor();
  await loadPackage(page, 100);
  await page.getByText('是否删除安装包？').waitFor();
  await button('确定').tap();

  await button('赚奖励').dblclick();
  await page.getByLabel('我知道了，不再提示').tap();
  await button('开始挖矿').dblclick();
  await expect.poll(() => nativeCalls(page)).toContain('launch sandbox.game7');
  // The world's clock and the phone's absence must advance by the same time, or the waiting time
  // the server credits would not match the time spent in the game.
  world.clock.pass(playedMS);
  await leaveFor(page, playedMS);
  await expect.poll(() => world.collections.of(me.id).get(gId)?.waitingMS).toBeGreaterThanOrEqual(playedMS);

  // Keeps the answer with the energy records back until `answer()` is called, so the button's
  // place can be measured both before and after they arrive.
  const { answer } = await hold(page, 'energy.getGameEnergyLog');
  await button('管理').tap();
  const figure = (name: string) => page.locator('game-mining dl > div', { hasText: name }).locator('dd');
  const isAt = async () => (await button('收取').boundingBox())!.y;
  const wasAt = await isAt();
  answer();
  // Waits for the second empty list, so the late records are on the page before the button is
  // measured again.
  await page.getByText('暂无记录').nth(1).waitFor();
  expect(await isAt()).toBe(wasAt); // under the finger, however late the records come
  await button('收取').tap();
  await expect.poll(() => world.collections.of(me.id).get(gId)?.energy).toBeGreaterThan(200);
  // The world's own figure is what the page has to show, so the exact yield need not be known
  // here.
  const { energy } = world.collections.of(me.id).get(gId)!;
  await expect.poll(() => figure('今日已收取活力值：').textContent()).toContain(`${energy}`);

  const held = world.wallets.balance(me.id, TokenType.QXS);
  await button('等级升级').tap();
  await button('确认升级').tap();
  await button('确定').dblclick();
  await page.getByText('恭喜你，游戏升级成功！').waitFor();
  await button('确定').tap();
  await page.locator('game-mining').getByText('Lv.2').waitFor();
  // Level 2 costs 500 QXS, taken once although the last confirmation was tapped twice.
  expect(world.wallets.balance(me.id, TokenType.QXS)).toBe(held - 500);
  expect(errors).toEqual([]);
});

it('starts a game from its card as soon as it is installed, also when its package is kept', async () => {
  const { page, sandbox, signIn, errors } = await openPhone('', { app: { version: '1.6.2' }, userAgent: android });
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  await signIn(sandbox.world.accounts.all[0].phone);
  await page.getByRole('button', { name: '任务' }).waitFor();
  await page.goto(appUrl + linkTo(1));
  await page.getByRole('heading', { name: '云上茶馆' }).waitFor();
  await button('返回').tap();
  await button('我的游戏').tap();
  const card = page.locator('my-games article', { hasText: '云上茶馆' });
  await card.getByText('今日已玩时长').tap();
  await button('下载游戏').tap();
  // The calls are joined into one string because only the start of an entry is known; on an array,
  // `toContain` would need the whole entry.
  await expect.poll(async () => (await nativeCalls(page)).join()).toContain('download ');
  await loadPackage(page, 100);
  await page.getByText('是否删除安装包？').waitFor();
  // Declining to delete the package keeps it, and the card must offer the start all the same.
  await button('取消').tap();
  await button('返回').tap();
  await card.getByText('启动', { exact: true }).waitFor();
  expect(errors).toEqual([]);
});

it('makes room for a game where another one was, and tells once of a slot that has opened', async () => {
  const { page, sandbox, signIn, errors } = await openPhone();
  const { collections, accounts } = sandbox.world;
  const [me] = accounts.all;
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  await signIn(me.phone);
  await page.getByRole('button', { name: '任务' }).waitFor();
  // Fills the last free slot directly in the world, so collecting another game runs into the
  // full-slots message.
  collections.store(me.id, 5);

  await page.goto(sandbox.url + linkTo(gId));
  await button('+收藏').tap();
  await button('继续').tap();
  await page.getByText('收藏槽位已满').waitFor();
  await button('确定').tap();
  await page.getByText('花费1000QXS解锁').waitFor();
  await button('取消收藏').tap();
  await button('继续').tap();
  await page.getByText('已解锁，收藏游戏').waitFor();
  // Game 5 has made way, but game 7 is not collected yet: giving up the old game only frees the
  // slot.
  expect(collections.stored(me.id)).toEqual([1, 3]);

  await page.goto(sandbox.url + linkTo(gId));
  await button('+收藏').tap();
  await button('继续').tap();
  await button('已收藏').waitFor();
  // The slot opens in the world without the page being told, hence the reload.
  collections.openSlot(me.id);
  await page.reload();
  await button('返回').tap();
  await button('我的游戏').tap();
  const news = page.getByText('新槽位已开启，快去收藏游戏吧！');
  await news.waitFor();
  await button('我知道了').tap();
  await news.waitFor({ state: 'detached' });
  await page.getByText('已解锁，收藏游戏').waitFor();
  await button('游戏').tap();
  await button('我的游戏').tap();
  // `count()` does not wait, so the list has to be drawn before the absence of the news proves
  // anything.
  await page.getByText('山海食肆').last().waitFor();
  expect(await news.count()).toBe(0);
  expect(errors).toEqual([]);
});
