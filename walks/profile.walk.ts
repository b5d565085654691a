import { expect, it } from 'vitest';
import { usePhones } from './phone';

const openPhone = usePhones();

it('lets a player change clothes and learn, each once, and sign out', async () => {
  const { page, sandbox, signIn, errors } = await openPhone();
  await signIn('13812345678');
  const button = (name: string | RegExp, exact = true) => page.getByRole('button', { name, exact });
  await button(/个人信息/).tap();
  await page.getByText('影响力：20').waitFor();
  await button('衣服').tap();
  await button('卸下').tap();
  await page.getByText('影响力：12').waitFor();
  await expect.poll(() => page.locator('.figure img[src*="woman-6"]').count()).toBe(0);
  await button('关闭').last().tap();

  await button('我的技能').tap();
  const { house } = sandbox.world.cityGame.people.citizen(10001);
  const books = house.stock.get(9603)!;
  await page.locator('.skill').filter({ hasText: '农牧经营' }).getByRole('button').tap();
  await page.getByText('Lv.3').last().waitFor();
  await button('确认').dblclick();
  await page.getByText('升级技能成功').waitFor();
  expect(house.stock.get(9603)).toBe(books - 4);
  await button('确定').tap();
  await button('返回').last().tap();

  await button('退出登录').tap();
  await page.getByLabel('手机号', { exact: true }).waitFor();
  expect(errors).toEqual([]);
});
