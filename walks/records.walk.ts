import { expect, it } from 'vitest';
import { usePhones } from './phone';

const openPhone = usePhones();

it('redeems a gift code, claims a mission’s reward once, and shows both in the header', async () => {
  const { page, signIn, errors } = await openPhone();
  await signIn('13812345678');
  const coins = async () => Number(await page.locator('page-city-game-home .pill').nth(1).innerText());
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('礼包码').waitFor();
  await expect.poll(coins).toBeGreaterThan(0);
  const before = await coins();
  await button('礼包码').tap();

  await button('兑换礼包').tap();
  const code = page.getByLabel('CDK兑换码');
  await code.fill('没有这个码');
  await button('兑换').tap();
  await page.getByText('兑换码不存在').waitFor();
  expect(await code.inputValue()).toBe('没有这个码');
  await code.fill('SHANGTU888');
  await button('兑换').tap();
  await page.getByText('获得奖励：').waitFor();
  await button('确定').tap();
  await button('返回').tap();
  await expect.poll(coins).toBeGreaterThan(before);

  await button('任务').tap();
  const claim = button('领取');
  await claim.first().waitFor();
  const claims = await claim.count();
  await claim.first().dblclick();
  await page.getByText('领取成功').waitFor();
  await button('确定').tap();
  await expect.poll(() => claim.count()).toBe(claims - 1);
  expect(errors).toEqual([]);
});
