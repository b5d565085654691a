import { expect, it } from 'vitest';
import { usePhones } from './phone';
import { guestToTabs, toTab } from './platform';
import { shareLink } from './share-link';

const openPhone = usePhones();

it('a guest signs in from the wallet and stands there', async () => {
  const { page, sandbox, signIn, errors } = await guestToTabs(await openPhone());
  const [me] = sandbox.world.accounts.all;
  await toTab(page, '个人');
  const entry = (name: string) => page.locator('page-contact .entry', { hasText: name });
  for (const name of ['消息中心', '我的公会', '我的钱包']) {
    await entry(name).tap();
    await page.getByRole('button', { name: '去登录' }).first().waitFor();
    if (name !== '我的钱包') await page.getByRole('button', { name: '返回' }).last().tap();
  }
  await page.getByRole('button', { name: '去登录' }).dblclick();
  await signIn(me.phone);
  const wallet = page.locator('page-wallet');
  await wallet.locator('.row', { hasText: 'QXS' }).first().waitFor();
  await page.getByRole('button', { name: '返回' }).last().tap();
  await page.locator('page-contact').getByText(me.nickName).waitFor();
  await toTab(page, '首页'); // it was there for the guest
  await page.locator('page-home').getByRole('button').first().waitFor();
  expect(errors.filter(error => !error.includes('请先登录'))).toEqual([]);
});

it('a guest’s feedback is sent once he has signed in', async () => {
  const { page, sandbox, signIn } = await guestToTabs(await openPhone());
  await toTab(page, '个人');
  await page.locator('page-contact .entry', { hasText: '设置' }).tap();
  await page.getByText('问题反馈').tap();
  await page.getByLabel('请输入详细问题和意见').fill('转账记录会停在第二页。');
  await page.getByRole('button', { name: '提交意见' }).dblclick();
  await signIn(sandbox.world.accounts.all[0].phone);
  await page.getByText('上传反馈成功').waitFor();
});

it('a guest’s post is published once he has signed in', async () => {
  const phone = await openPhone(shareLink({ n: 'page-game-detail', p: { onegameId: 1 } }));
  const { page, sandbox, signIn } = phone;
  const [me] = sandbox.world.accounts.all;
  const words = page.getByPlaceholder('写下你的想法...');
  const toForm = async () => {
    await page.getByRole('button', { name: '社区' }).tap();
    await page.getByRole('button', { name: '发 帖' }).tap();
  };
  await toForm();
  await page.getByLabel('手机号', { exact: true }).waitFor(); // he looks first
  await page.goBack();
  await page.getByPlaceholder('标题...').fill('一路的风景');
  await words.fill('都在这里');
  await page.getByRole('button', { name: '发 布' }).tap();
  await signIn(me.phone);
  await page.getByText('发帖成功').waitFor();
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByRole('button', { name: '发 帖' }).tap();
  expect(await words.inputValue()).toBe('');
});
