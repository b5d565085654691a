/*
 * Upgrades a company in the city game and then uses a prop on a competitor's company, checking the
 * page against the live company objects of the sandbox. The upgrade comes first and its cost is
 * compared with the stock noted beforehand. The competitor is then looked up by name through a
 * building on the map, and its page is opened again to show the effect that was left there.
 */
import { expect, it } from 'vitest';
import { companiesOf } from './companies';
import { usePhones } from './phone';

const openPhone = usePhones();

it('raises a company by one level, and leaves something at a competitor’s', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { arrived, button, enter, ok, tapBuilding } = companiesOf(phone);
  const back = () => button('返回').last().tap();
  await signIn('13812345678');
  const { all } = sandbox.world.cityGame.companies;
  const farm = all.find(({ name }) => name === '知意农庄')!;
  // Looks for a company in the same city that belongs to somebody else.
  const rival = all.find(({ cityId, bossId }) => cityId === farm.cityId && bossId !== farm.bossId)!;
  // Noted before the upgrade, because `farm` is the world's own object and its stock changes with
  // it.
  const coins = farm.house.stock.get(2)!;

  await enter('Lv.3 农场');
  await button(/^Lv.3$/).tap();
  // Clicks twice within one script call, so no answer from the server can arrive between the two
  // clicks.
  await button('确认升级').evaluate((upgrade: HTMLButtonElement) => {
    upgrade.click();
    upgrade.click();
  });
  await page.getByText('公司升级成功').waitFor();
  await ok();
  await page.locator('figcaption', { hasText: 'Lv.5' }).waitFor(); // the next one
  // One level up and 6400 coins less; a second upgrade would show as a higher level or a larger
  // loss.
  expect([farm.level, farm.house.stock.get(2)]).toEqual([4, coins - 6400]);
  await back();
  await button(/^Lv.4$/).waitFor();
  await button('人事部').tap();
  await page.getByText('员工数量：6/9').waitFor();
  await back();

  await arrived();
  await tapBuilding('财经中心');
  await page.getByLabel('公司名称').fill(rival.name);
  await button('搜索').tap();
  await page.getByText(rival.name).tap();
  await page.getByText('没有任何附加效果').waitFor();
  await button('使用道具').tap();
  await page.locator('cg-prop-item', { hasText: '丰收卡' }).getByRole('button', { name: '使用' }).tap();
  await page.getByText('使用成功').waitFor();
  await button('关闭').tap();
  await back();
  await page.getByText(rival.name).last().tap();
  await page.getByText('丰收季：资源产量提高 20%').waitFor();
  expect(errors).toEqual([]);
});
