/*
 * Runs companies through founding, hiring, production, sale, rent and payout, partly in the page
 * and partly in the sandbox's world behind it. The page is used as a player would, while the world
 * is changed directly where the walk can't wait for it: goods are moved, the clock is advanced, a
 * tax is set. Many steps end in a dialog that `ok` has to close before the walk goes on. Stocks
 * read from the world serve as the measure for what was paid and what the page shows.
 */
import { expect, it } from 'vitest';
import { TaxType } from '../src/core/enums/city-game';
import { companiesOf } from './companies';
import { usePhones } from './phone';

const openPhone = usePhones();
const minuteMS = 60_000;

it('leads from an empty room to a company that hires, produces, sells and shows its money', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { arrived, button, ok, tapBuilding } = companiesOf(phone);
  await signIn('13900000001');
  const { cityGame } = sandbox.world;
  const wood = [{ id: 9201, num: 5 }];
  cityGame.warehouses.move(cityGame.warehouses.system, cityGame.people.citizen(10002).house, wood, '');

  await arrived();
  await tapBuilding('农场');
  await page.getByRole('dialog').getByRole('button', { name: '农场' }).tap();
  await button('创办公司').tap();
  await button('创建农场').tap();
  await page.getByPlaceholder('请设置名称').fill('知意农庄');
  await page.getByPlaceholder('请介绍一下你的公司吧！').fill('新米飘香');
  await ok();
  await page.getByText('该名称已存在').waitFor();
  await ok();
  // What was typed is still there.
  await button('创建农场').tap();
  await page.getByPlaceholder('请设置名称').fill('望舒农庄');
  await ok();
  await page.getByText('公司创建成功').waitFor();
  await ok();
  // Typed just once, in the attempt that was refused for its name, so it must have been carried
  // over to the second.
  await page.getByText('新米飘香').waitFor();

  await button('财务部').tap();
  await button('注资').last().tap();
  await page.getByPlaceholder('请输入金额').fill('500');
  await ok();
  await page.getByText('注入资金成功').waitFor();
  await ok();

  await button('人事部').tap();
  await button('可以招聘员工').tap();
  // The salary is filled in by the page; hiring waits until a number is there.
  await expect.poll(() => page.getByLabel('薪资').inputValue()).toMatch(/\d/);
  await button(/^聘请$/).tap();
  await page.getByRole('dialog', { name: '招聘成功' }).waitFor();
  await ok();
  await button('取消').tap(); // the box stays for the next one

  await button('生产部').tap();
  await page.getByRole('switch', { name: '种植新米' }).tap();
  await page.getByText('该生产已开始').waitFor();
  await ok();
  // Moves the sandbox's time by 120,000 ms, so the production is due without real waiting.
  sandbox.world.clock.pass(2 * minuteMS);
  await button('概览').tap();
  await button('返回').tap();
  await page.locator('city-game-factory').waitFor({ state: 'detached' });
  await button('返回').tap(); // from the page of all farms
  await companiesOf(phone).enter('农场');
  await button('生产部').tap();
  await button(/^收取$/)
    .first()
    .tap();
  await page.getByText('产出：新米*').waitFor();
  await ok();

  await button('财务部').tap();
  await button(/^新米 .*10$/).tap();
  await button('回收').tap();
  await page.getByRole('dialog').getByRole('button', { name: '回收' }).tap();
  await page.getByText('出售成功').waitFor();
  await ok();
  await page.locator('company-finance').getByText('706', { exact: true }).waitFor();
  await button('提取').last().tap();
  await page.getByPlaceholder('请输入金额').fill('100');
  const { cityId, companyId: objectId } = cityGame.companies.all.find(({ name }) => name === '望舒农庄')!;
  // The tax changes when the amount is already typed. The first `ok` thus meets a price that is
  // out of date and is answered with the new one; the next agrees to it, and then the money is
  // paid out.
  cityGame.cities.setTaxes(cityId, [{ cityId, objectId, type: TaxType.PveWithdraw, rate: 0.09 }]);
  await ok();
  await page.getByText(/价格已变为.+%所得税/).waitFor();
  await ok();
  await page.getByText('提取资金成功').waitFor();
  await ok();
  await button('资产记录').tap();
  await page.getByText('向望舒农庄注资').waitFor();
  expect(errors).toEqual([]);
});

it('pays the rent of a stopped company once, for the price shown, and produces again', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { button, enter, ok } = companiesOf(phone);
  await signIn('13812345678');
  await enter('食品厂');
  await page.getByText('公司运营已到期').waitFor();
  await ok();
  const company = sandbox.world.cityGame.companies.all.find(({ name }) => name === '知意食品')!;
  const coins = company.house.stock.get(2)!;
  await button('支出').tap();
  await page.getByLabel('运营天数').fill('3');
  await page.getByText('/240').waitFor();
  // Both clicks fall into one turn of the page's script, before any reply can come back and change
  // the button.
  await page.getByRole('button', { name: '确认支付' }).evaluate((pay: HTMLButtonElement) => {
    pay.click();
    pay.click();
  });
  await page.getByText('公司增加运营3天成功').waitFor();
  await ok();
  // Three days cost 240, so 80 a day; paid twice, 480 would be missing.
  expect(company.house.stock.get(2)).toBe(coins - 240);
  await button('生产部').tap();
  await page.getByRole('switch', { name: '磨制面粉' }).tap();
  await page.getByText('该生产已开始').waitFor();
  expect(errors).toEqual([]);
});

it('shows who comes back from another app the money that has come meanwhile', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { button, enter } = companiesOf(phone);
  const { warehouses, people, companies } = sandbox.world.cityGame;
  await signIn('13812345678');
  const comesBackTo = async (house: Parameters<typeof warehouses.move>[1], place: string, go?: () => Promise<void>) => {
    // The money comes first and the events after it, so that the page has to learn of the new sum
    // through its return.
    warehouses.move(warehouses.system, house, [{ id: 2, num: 1234 }], '');
    await page.evaluate(() => {
      for (const event of ['pause', 'visibilitychange', 'resume']) document.dispatchEvent(new Event(event));
    });
    // For a page that is hidden during the events: it is brought to the front afterwards and must
    // show the sum then.
    await go?.();
    const coins = String(house.stock.get(2));
    await page.locator(place).getByText(coins, { exact: true }).first().waitFor();
  };
  await enter('酒楼');
  await comesBackTo(companies.all.find(({ name }) => name === '知味楼')!.house, 'company-overview');
  await button('返回').tap();
  await page.locator('city-game-factory').waitFor({ state: 'detached' });
  const { house } = people.citizen(10001);
  await comesBackTo(house, 'page-city-game-home');
  await button('排行榜').tap();
  await page.locator('page-city-game-home').waitFor({ state: 'hidden' });
  await comesBackTo(house, 'page-city-game-home', () => button('返回').tap());
  expect(errors).toEqual([]);
});
