import { expect, it } from 'vitest';
import { TaxType } from '../src/core/enums/city-game';
import { upgradeCosts } from '../sandbox/citygame/cities/cities';
import { companiesOf } from './companies';
import { usePhones } from './phone';

const openPhone = usePhones();

it('lets a mayor set a tax once, raise the city, and move home', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { arrived, button, ok, tapBuilding } = companiesOf(phone);
  const { warehouses, people, cities } = sandbox.world.cityGame;
  const shanghai = cities.all[0];
  warehouses.move(warehouses.system, people.citizen(10001).house, upgradeCosts(shanghai), '');
  await signIn('13812345678');
  await arrived();
  await tapBuilding('公共服务中心');

  await button('设置税率').tap();
  await button('设置新米').tap();
  const rate = page.getByLabel('税率', { exact: true });
  await rate.fill('60');
  await ok();
  await page.getByText('税率不能大于50%').waitFor();
  await rate.fill('4.5');
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).dblclick();
  await page.getByText('修改成功！').waitFor();
  const rates = [TaxType.PvpTrade, TaxType.PveTrade].map(
    type => cities.taxList(1, type).find(({ objectId }) => objectId === 9102)?.rate,
  );
  expect(rates).toEqual([0.045, 0.045]);
  await button('返回').last().tap();

  await button('更换户口').tap();
  await page.getByRole('radio', { name: '南京市' }).tap();
  await ok();
  await page.getByText('更改成功').waitFor();
  await ok();
  await page.getByText('户口所在地：南京市').waitFor();

  await button('Lv.5，升级').tap();
  await button('确认升级').tap();
  await page.getByText('城市升级成功！').waitFor();
  await ok();
  await button('Lv.6，升级').waitFor();
  expect(errors).toEqual([]);
});
