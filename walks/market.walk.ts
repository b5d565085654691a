/*
 * Trades in the city game as a player would, first goods on the market and then a contract for a
 * company. Amounts are followed through each step, so a purchase or listing counted twice shows up
 * in the next number. The world's clock is moved by hand to let sales and deliveries happen, and
 * pages are left and opened again to show their results.
 */
import { expect, it } from 'vitest';
import { TaxType } from '../src/core/enums/city-game';
import { tapAt } from './fingers';
import { type Phone, usePhones } from './phone';

const openPhone = usePhones();
const hourMS = 3_600_000;

function on({ page }: Phone) {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  return {
    button,
    // Waits until the message has gone, too. The same text can come twice in a row, as after two
    // listings, and the second wait would otherwise be met by the first message.
    async read(text: string) {
      await page.getByText(text).waitFor();
      await button('确定').tap();
      await page.getByText(text).waitFor({ state: 'hidden' });
    },
  };
}

it('buys rice, sells some of it dearer, takes a part back, and finds the rest sold', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { button, read } = on(phone);
  await signIn('13812345678');
  await button('仓库').tap();
  await button(/^新米 .*60$/).tap();
  await button('采购').tap();
  await page.getByRole('heading', { name: '采购中心' }).waitFor();
  await expect.poll(() => page.getByLabel('搜索').inputValue()).toBe('新米');
  await button('全部').tap();
  await button('金币').tap();
  await expect.poll(() => page.locator('.price').getByLabel('钻石').count()).toBe(0);
  await button('购买').last().tap();
  const number = page.getByLabel('购买数量');
  // More than is on sale, to be refused by the form before a valid amount is tried.
  await number.fill('99999');
  await button('购买').last().tap();
  await page.getByText('且不超过售卖数量').waitFor();
  await number.fill('10');
  // Tapped twice, yet the 60 in stock must become 70, not 80.
  await button('购买').last().dblclick();
  await read('购买商品成功');
  await button('返回').tap();

  // The open box knows the new amount.
  await page.getByRole('dialog', { name: '新米' }).getByText('70').waitFor();
  await button('上架').tap();
  const putUp = async (price: string, num: string) => {
    await page.getByLabel('出售单价').fill(price);
    await page.getByLabel('出售数量').fill(num);
    await button('上架商品').last().tap();
    await read('上架成功！');
  };
  // The mayor has just raised the tax: she reads so before anything is sold at it.
  sandbox.world.cityGame.cities.setTaxes(1, [{ cityId: 1, type: TaxType.PveTrade, objectId: 9102, rate: 0.08 }]);
  // The form was opened before the tax changed, so this attempt brings the notice instead of a
  // listing. The stock is still 70 for the next one.
  await page.getByLabel('出售单价').fill('10');
  await button('上架商品').last().tap();
  await read('价格已变为10%交易税');
  await putUp('10', '20');
  await page.getByText('库存：50').waitFor();
  // Takes 5 of the 50 left. Withdrawing this listing gives them back, which is why the box shows
  // 50 again at the end.
  await putUp('99', '5');
  await button('已上架商品').tap();
  await page.locator('own-listings .td').filter({ hasText: '99' }).getByRole('button', { name: '下架' }).tap();
  await read('下架商品成功');
  await expect.poll(() => page.locator('own-listings .td').count()).toBe(1);

  const { house } = sandbox.world.cityGame.people.citizen(10001);
  // Read after both listings and before the clock moves, so the difference is the sale alone: 20
  // pieces at 10 make 200, less 10% tax 180.
  const coins = house.stock.get(2)!;
  sandbox.world.clock.pass(hourMS);
  await button('返回').tap();
  await page.getByRole('dialog', { name: '新米' }).getByText('50').waitFor();
  await tapAt(page, 195, 830);
  await page
    .locator('.purse')
    .getByText(String(coins + 180))
    .waitFor(); // less the tax
  await button('资产记录').tap();
  await page.getByText('市场交易：新米×5').first().waitFor();
  expect(errors).toEqual([]);
});

it('orders for a company, which another one delivers day by day, and leaves a contract for its margin', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { button, read } = on(phone);
  await signIn('13812345678');
  await button('公司管理').tap();
  await page.getByRole('dialog').getByRole('button', { name: /酒楼$/ }).tap();
  await button('市场部').tap();
  await button('发布合同').tap();
  const form = page.locator('city-game-contract-release');
  await form.getByText('牛肉面').waitFor();
  const publish = form.getByRole('button', { name: '发布合同' });
  await publish.tap();
  await page.getByText('采购时限为正整数').waitFor();
  await page.getByLabel('采购时限').fill('7');
  await page.getByLabel('采购数量').fill('2');
  await page.getByLabel('采购价格').fill('80.5');
  // Typed key by key, so the field passes through the unfinished 0. on its way to 0.5 and must not
  // drop the point.
  await page.getByLabel('保证金').pressSequentially('0.5');
  await publish.tap();
  await page.getByText('缴纳保证金0.5金币').waitFor();
  await button('确定').tap();
  await read('发布成功');
  await button('我的合同').tap();
  const contract = page.locator('cg-contract-item').first();
  await contract.getByText('暂无厂商接受合同').waitFor();

  // Two days of the seven agreed, hence the 2/7 after the list was opened anew.
  sandbox.world.clock.pass(48 * hourMS);
  await button('返回').last().tap();
  await button('我的合同').tap();
  await contract.getByText('2/7天').waitFor();
  await contract.getByRole('button', { name: '放弃合同' }).tap();
  await page.getByText('是否解除合同，并损失保证金0.5金币').waitFor();
  await button('确定').tap();
  await read('操作成功！');
  await contract.getByText('发布方(己方)已违约').waitFor();
  expect(errors).toEqual([]);
});
