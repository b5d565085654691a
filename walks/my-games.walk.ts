import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { TokenType } from '../src/core/enums';
import { companiesOf } from './companies';
import { type Phone, usePhones } from './phone';

const openPhone = usePhones();

/** Signs the first player in and goes to the tab of his own games. */
async function toMyGames(phone: Phone) {
  const { arrived, tapBuilding } = companiesOf(phone);
  const [me] = phone.sandbox.world.accounts.all;
  await phone.signIn(me.phone);
  await arrived();
  await tapBuilding('启明星港');
  await phone.page.locator('.footer_tabs').getByText('我的游戏').tap();
  await card(phone.page, '云上茶馆').waitFor();
  return me;
}
const card = (page: Page, name: string) => page.locator('my-games article', { hasText: name });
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
  await button('收取').waitFor({ state: 'detached' });
  const { energy } = collections.of(id).get(1)!;
  expect(energy).toBeGreaterThan(today);
  await expect.poll(() => figure(page, '今日已收取活力值：').textContent()).toBe(String(energy));
  expect(await figure(page, '今日已收取活力值总占比：').textContent()).toMatch(/^0\.\d+%$/);

  await button('等级说明').last().tap();
  const next = page.locator('page-game-rule .tr', { hasText: 'Lv.3' });
  await next.waitFor();
  expect(await next.locator('span').allTextContents()).toEqual(['40', '3', '7', '1200', '1500']);
  await button('返回').last().tap();

  const before = wallets.balance(id, TokenType.QXS);
  await button('等级升级').tap();
  const cost = Number(await page.locator('page-game-upgrade .cost > b').textContent());
  await button('确认升级').tap();
  await button('确定').dblclick();
  await page.getByText('恭喜你，游戏升级成功！').waitFor();
  await button('确定').tap();
  await page.locator('page-game-upgrade').waitFor({ state: 'detached' });
  expect(wallets.balance(id, TokenType.QXS)).toBe(before - cost);
  await page.locator('game-mining').getByText('Lv.3').waitFor();
  await expect.poll(() => figure(page, '活力值产出存储上限：').textContent()).toBe('1200');
  await button('返回').last().tap();
  await card(page, '云上茶馆').getByText('Lv.3').waitFor();
  expect(errors).toEqual([]);
});
