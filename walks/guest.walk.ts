/*
 * Follows guests who start something before signing in and checks that it carries on afterwards:
 * opening the wallet, sending feedback, publishing a post. In each case the guest's tap brings up
 * the sign-in, and `signIn` has to be followed by the result without the player repeating the
 * step. The last walk covers the exception, where an older draft of the same player exists and has
 * to be shown instead of being published.
 */
import type { Page } from 'playwright-core';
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
  // Each entry has to offer the sign-in to a guest. The wallet comes last and is left open,
  // because the walk signs in from there.
  for (const name of ['消息中心', '我的公会', '我的钱包']) {
    await entry(name).tap();
    await page.getByRole('button', { name: '去登录' }).first().waitFor();
    if (name !== '我的钱包') await page.getByRole('button', { name: '返回' }).last().tap();
  }
  await page.getByRole('button', { name: '去登录' }).dblclick();
  await signIn(me.phone);
  const wallet = page.locator('page-wallet');
  // The wallet itself has to show the balances after the sign-in, without being opened again.
  await wallet.locator('.row', { hasText: 'QXS' }).first().waitFor();
  await page.getByRole('button', { name: '返回' }).last().tap();
  await page.locator('page-contact').getByText(me.nickName).waitFor();
  await toTab(page, '首页'); // it was there for the guest
  await page.locator('page-home').getByRole('button').first().waitFor();
  // Calls refused to the guest leave messages with 请先登录; they are expected, any others are not.
  expect(errors.filter(error => !error.includes('请先登录'))).toEqual([]);
});

it('a guest’s feedback is sent once he has signed in', async () => {
  const { page, sandbox, signIn } = await guestToTabs(await openPhone());
  await toTab(page, '个人');
  await page.locator('page-contact .entry', { hasText: '设置' }).tap();
  await page.getByText('问题反馈').tap();
  await page.getByLabel('请输入详细问题和意见').fill('转账记录会停在第二页。');
  // Tapped twice while still a guest, so the feedback has to survive the way through the sign-in.
  await page.getByRole('button', { name: '提交意见' }).dblclick();
  await signIn(sandbox.world.accounts.all[0].phone);
  await page.getByText('上传反馈成功').waitFor();
});

const community = shareLink({ n: 'page-game-detail', p: { onegameId: 1 } });
async function toForm(page: Page) {
  await page.getByRole('button', { name: '社区' }).tap();
  await page.getByRole('button', { name: '发 帖' }).tap();
}
/** He is asked to sign in, and looks at the form first. */
async function toFormAsGuest(page: Page) {
  await toForm(page);
  await page.getByLabel('手机号', { exact: true }).waitFor();
  // Going back closes only the sign-in page and leaves the form under it open.
  await page.goBack();
  await page.locator('page-login').waitFor({ state: 'detached' }); // what is typed into it on its way out is lost
}

it('a guest’s post is published once he has signed in', async () => {
  const { page, sandbox, signIn } = await openPhone(community);
  const [me] = sandbox.world.accounts.all;
  const words = page.getByPlaceholder('写下你的想法...');
  await toFormAsGuest(page);
  await page.getByPlaceholder('标题...').fill('一路的风景');
  await words.fill('都在这里');
  // As a guest, publishing leads to the sign-in first; the post then goes out without another tap.
  await page.getByRole('button', { name: '发 布' }).tap();
  await signIn(me.phone);
  await page.getByText('发帖成功').waitFor();
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByRole('button', { name: '管理' }).waitFor(); // the page below is a player's, too
  await page.getByRole('button', { name: '已收藏' }).waitFor();
  await page.locator('page-game-detail .kinds').getByText('经营').waitFor();
  // Once the post is published, the form has to open empty, without the text that was sent.
  await page.getByRole('button', { name: '发 帖' }).tap();
  expect(await words.inputValue()).toBe('');
});

it('what a player had left is shown to him when he signs in again, and not published unseen', async () => {
  const { page, sandbox, signIn } = await openPhone();
  const [me] = sandbox.world.accounts.all;
  const words = page.getByPlaceholder('写下你的想法...');
  await signIn(me.phone);
  await page.getByRole('button', { name: '任务' }).waitFor();
  await page.goto(sandbox.url + community);
  await toForm(page);
  await page.getByPlaceholder('标题...').fill('一路的风景');
  await words.fill('写到一半');
  // Without this entry the page treats him as a guest, while the unfinished post must still be
  // there for his return.
  await page.evaluate(() => localStorage.removeItem('rpcCookie')); // his session has ended
  await page.goto(sandbox.url + community);
  await toFormAsGuest(page);
  // The guest must not see the text of the player who used this phone before.
  expect(await words.inputValue()).toBe('');
  await page.getByRole('button', { name: '发 布' }).tap();
  await signIn(me.phone);
  // The tap on 发 布 came from an empty form. After the sign-in the old text appears, and the player
  // decides about it himself.
  await expect.poll(() => words.inputValue()).toBe('写到一半');
  await words.fill('写完了');
  await page.getByRole('button', { name: '发 布' }).tap();
  await page.getByText('发帖成功').waitFor();
  // The unfinished and the finished text both begin with 写, so the filter would also catch a draft
  // that had been published unseen.
  const said = sandbox.world.community.words.on('game 1').filter(({ authorId }) => authorId === me.id);
  expect(said.map(({ content }) => content).filter(content => content.startsWith('写'))).toEqual(['写完了']);
});
