/*
 * Walks one player through the game tabs: he collects a game at home, scrolls a ranking and
 * returns to it, searches by name, and then meets the limit of his slots. The steps build on one
 * another, for the game collected first is looked for again in the search results and takes one of
 * the three slots. Locators made from onShow are resolved at each use, so the same helpers follow
 * him to whichever tab isn't hidden.
 */
import type { Locator } from 'playwright-core';
import { expect, it } from 'vitest';
import { usePhones } from './phone';
import { toPlatform, toTab } from './platform';

const openPhone = usePhones();

it('finds a game on the home tab and collects it, sees so everywhere, and is led to the slots once all are taken', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const onShow = page.locator('tabs ion-nav:not([hidden])');
  const game = (name: string) => onShow.locator('game-row').filter({ hasText: name });
  const names = () => onShow.locator('game-row b:first-child').allTextContents();
  /** Scrolls to the end, and to the next one, until it is there. */
  const readOnTo = async (what: Locator) => {
    const read = () =>
      onShow
        .locator('main')
        .first()
        .evaluate(main => main.scrollTo(0, main.scrollHeight));
    // Scrolls before it counts, so another poll loads more if the element is still missing. The
    // locator has to match exactly one element: two would fail as surely as none.
    await expect.poll(async () => (await read(), await what.count())).toBe(1);
  };
  await signIn('13812345678');
  await toPlatform(phone, '首页');

  // The home tab grows as he reads on.
  await page.getByRole('heading', { name: '本周三强' }).waitFor();
  await game('软软星球').getByText('+收藏').tap();
  await button('继续').tap();
  await game('软软星球').getByText('已收藏').waitFor();
  await readOnTo(page.getByRole('heading', { name: '睡前五分钟' }));
  await readOnTo(onShow.locator('img-game game-row').nth(8));
  await button('回到顶部').tap();
  await button('回到顶部').waitFor({ state: 'hidden' });

  // A game that he looked at leaves him at his place. Each ranking has an order of its own.
  await toTab(page, '游戏');
  await expect.poll(async () => (await names()).length).toBeGreaterThan(10);
  const mining = await names();
  await readOnTo(onShow.locator('game-row').nth(20));
  const place = () =>
    onShow
      .locator('page-game main')
      .first()
      .evaluate(main => main.scrollTop);
  const game20 = onShow.locator('game-row').nth(20);
  await game20.scrollIntoViewIfNeeded();
  // Measured after scrolling to the row, since that may move the list itself. An earlier value
  // would differ from the one after the return even if the place was kept.
  const before = await place();
  const name = await game20.locator('b').first().innerText();
  await game20.locator('.open').tap();
  await page.getByRole('heading', { name, exact: true }).waitFor();
  await button('返回').last().tap();
  await page.locator('page-game-detail').waitFor({ state: 'detached' });
  expect(await place()).toBe(before);
  await button('热搜榜').tap();
  await expect.poll(async () => (await names()).length).toBeGreaterThan(mining.length + 10);
  // The count before this spans the whole visible tab, with the first ranking in it. To compare
  // the order, the names must come from one list alone.
  const searched = await onShow.locator('main').nth(3).locator('game-row b:first-child').allTextContents();
  expect(searched.slice(0, 5)).not.toEqual(mining.slice(0, 5));

  // By name, from the keyboard.
  await onShow.getByPlaceholder('输入游戏名称').fill('星球');
  await page.keyboard.press('Enter');
  await page.getByRole('heading', { name: '游戏搜索结果' }).waitFor();
  await page.getByText('没有更多', { exact: true }).last().waitFor();
  await page.locator('page-search-game game-row').filter({ hasText: '软软星球' }).getByText('已收藏').waitFor();

  // All slots are taken now: the next game has to wait until he has bought another one.
  expect(sandbox.world.collections.stored(sandbox.world.accounts.all[0].id)).toHaveLength(3);
  await button('返回').last().tap();
  await button('挖矿榜').tap();
  await onShow.getByText('+收藏').first().tap();
  await button('继续').tap();
  await page.getByText('收藏槽位已满').waitFor();
  await button('确定').tap();
  await onShow.getByText(/QXS解锁/).waitFor();
  await onShow.getByText('软软星球').waitFor({ state: 'attached' });
  expect(errors).toEqual([]);
});
