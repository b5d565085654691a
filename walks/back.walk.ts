import { expect, it } from 'vitest';
import { backKey, nativeCalls } from './native-app';
import { usePhones } from './phone';

const openPhone = usePhones();
/** An unknown WeChat account: the registration is the first page, and leads to the tabs. */
const toTabs = '?code=new&state=x';

it('steps back with the browser’s own back, and stays on the first page', async () => {
  const { page, errors } = await openPhone(toTabs);
  await page.getByRole('button', { name: '返回' }).click();
  await page.getByText('首页').first().waitFor();
  for (let time = 0; time < 2; time++) {
    await page.getByRole('button', { name: '挖矿' }).click();
    await page.getByRole('heading', { name: '登录' }).waitFor();
    await page.goBack();
    await page.getByRole('heading', { name: '登录' }).waitFor({ state: 'detached' });
  }
  await page.goBack();
  await page.getByRole('button', { name: '我的游戏' }).click();
  await page.getByRole('heading', { name: '我的游戏' }).waitFor();
  expect(errors).toEqual([]);
});

it('steps back with the phone’s back key, and asks before it leaves the app', async () => {
  const { page } = await openPhone(toTabs, { app: {} });
  await page.getByRole('button', { name: '返回' }).click();
  await page.getByRole('button', { name: '挖矿' }).click();
  await page.getByRole('heading', { name: '登录' }).waitFor();
  await backKey(page);
  await page.getByRole('heading', { name: '登录' }).waitFor({ state: 'detached' });

  const question = page.getByText('确定离开商途星火吗?');
  for (const answer of ['取消', '确定']) {
    await backKey(page);
    await question.waitFor();
    await backKey(page); // a question waits for its answer
    await page.getByRole('button', { name: answer }).click();
    await question.waitFor({ state: 'detached' });
  }
  expect((await nativeCalls(page)).filter(call => call === 'exitApp')).toHaveLength(1);
});
