import { expect, it } from 'vitest';
import { companiesOf } from './companies';
import { type Phone, usePhones } from './phone';

const openPhone = usePhones();

const companyNamed = ({ sandbox }: Phone, wanted: string) =>
  sandbox.world.cityGame.companies.all.find(({ name }) => name === wanted)!;

it('hires into a free place, pays more and dismisses, and the productive power follows', async () => {
  const phone = await openPhone();
  const { page, signIn, errors } = phone;
  const { button, enter, ok } = companiesOf(phone);
  await signIn('13812345678');
  await enter('酒楼');
  const power = async () => {
    await button('概览').tap();
    return Number(await page.getByText('公司生产力').locator('..').locator('dd').innerText());
  };
  await page.getByText('公司生产力').waitFor();
  const before = await power();

  await button('人事部').tap();
  await page.getByText('员工数量：5/8').waitFor();
  await button('可以招聘员工').tap();
  await page.getByRole('radio', { name: '力量型' }).tap();
  await page.getByLabel('等级').fill('2');
  await expect.poll(() => page.getByLabel('薪资').inputValue()).toBe('4');
  await button(/^聘请$/).evaluate((hire: HTMLButtonElement) => {
    hire.click();
    hire.click();
  });
  const hired = page.getByRole('dialog', { name: '招聘成功' });
  const gain = parseInt((await hired.getByText('生产力：').innerText()).slice(4), 10);
  await ok();
  await button('取消').tap();
  await page.getByText('员工数量：6/8').waitFor();
  expect(await power()).toBe(before + gain);

  await button('人事部').tap();
  const first = page.locator('cg-employee-item').first();
  await first.getByRole('button', { name: '调薪' }).tap();
  await page.getByLabel('薪资').fill('0');
  await ok();
  await page.getByText('薪资为大于0的数值').waitFor();
  await page.getByLabel('薪资').fill('5.25');
  await ok();
  await page.getByText('调整员工薪资成功').waitFor();
  await ok();
  await first.getByText('当前薪资：5.25钻石/天').waitFor();

  const loss = companyNamed(phone, '知味楼').employees[0].productPower;
  await first.getByRole('button', { name: '解雇' }).tap();
  await ok();
  await page.getByText('解雇员工成功').waitFor();
  await ok();
  await page.getByText('员工数量：5/8').waitFor();
  expect(await power()).toBe(before + gain - loss);

  // Another company has just won the next one over: the refusal says so, and he leaves the list.
  companyNamed(phone, '知味楼').employees.shift();
  await button('人事部').tap();
  await first.getByRole('button', { name: '解雇' }).tap();
  await ok();
  await page.getByText('该员工已经离开公司').waitFor();
  await ok();
  await page.getByText('员工数量：4/8').waitFor();
  expect(errors).toEqual([]);
});

it('finds a general manager: published, applied for, hired, at work with his letter, and let go with three days’ wage', async () => {
  const hers = await openPhone();
  const his = await openPhone('', { sandbox: hers.sandbox });
  const chairman = companiesOf(hers);
  const manager = companiesOf(his);
  const { cityGame } = hers.sandbox.world;
  await hers.signIn('13812345678');
  await his.signIn('13900000001');
  await Promise.all([chairman.arrived(), manager.arrived()]);

  // He leaves the post that he holds.
  await manager.enter('超市');
  await manager.button('人事部').tap();
  await manager.button('离职').tap();
  await manager.ok();
  await his.page.getByText('操作成功').waitFor();

  await chairman.enter('酒楼');
  await chairman.button('人事部').tap();
  await chairman.button('招聘公司总经理').tap();
  await hers.page.getByLabel('薪资').fill('12.5');
  await hers.page.getByLabel('留言').fill('新手也欢迎');
  await chairman.ok();
  await hers.page.getByText('发布成功').waitFor();
  await chairman.ok();

  await manager.tapBuilding('BOSS亲聘');
  const vacancy = his.page.getByRole('article').filter({ hasText: '知味楼' });
  await manager.button('薪资').tap();
  await manager.button('时间').tap();
  await vacancy.getByText('新手也欢迎').waitFor();
  await vacancy.getByRole('button', { name: '应聘' }).tap();
  await his.page.getByText('应聘申请成功').waitFor();
  await manager.ok();
  await vacancy.getByRole('button', { name: '已申请' }).waitFor();
  await manager.button('返回').tap();

  await chairman.button('申请列表').tap();
  const applicant = hers.page.getByRole('article').filter({ hasText: '周望舒' });
  await applicant.getByRole('button', { name: '简历' }).tap();
  await hers.page.getByText('在公司【知意超市】任职6天。').waitFor();
  await chairman.ok();
  await applicant.getByRole('button', { name: '聘请' }).tap();
  await chairman.ok();
  await hers.page.getByText('公司招总经理成功').waitFor();
  await chairman.ok();
  await hers.page.locator('company-manager').getByText('12.5').waitFor();

  // His home screen looks again whenever he comes back to it.
  await manager.button('任务').tap();
  await manager.button('返回').tap();
  await manager.button('公司管理').tap();
  await manager.button('企业聘书').tap();
  await his.page.getByText('担任 知味楼 总经理一职').waitFor();
  await his.page.getByRole('dialog', { name: '企业聘书' }).getByRole('button', { name: '关闭' }).tap();
  await manager.enter('酒楼');
  await manager.button('人事部').tap();
  await manager.button('人才市场').tap();
  const unhappy = his.page.locator('cg-employee-item').filter({ hasText: '挖墙脚' }).first();
  const seek = async () => {
    await his.page.locator('talent-employees paged-end').scrollIntoViewIfNeeded();
    return unhappy.count();
  };
  await expect.poll(seek).toBe(1);
  await unhappy.getByRole('button', { name: '挖墙脚' }).tap();
  await manager.ok();
  await his.page.getByText('挖人成功').waitFor();
  await manager.ok();
  await manager.button('返回').tap();
  await his.page.getByText('员工数量：6/8').waitFor();

  const { house } = cityGame.people.citizen(10002);
  const diamonds = house.stock.get(1) ?? 0;
  await chairman.button('解雇').first().tap();
  await hers.page.getByText('赔偿总经理3天工资').waitFor();
  await chairman.ok();
  await hers.page.getByText('操作成功').waitFor();
  expect(house.stock.get(1)).toBe(diamonds + 37.5);
  expect([hers.errors, his.errors]).toEqual([[], []]);
});
