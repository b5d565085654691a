/*
 * Walks through what a player does on his own tab and checks each result on the page against a
 * sandbox world that the walk can read and change. Every walk opens a phone, signs an account in
 * through toOwnTab, and notes balances or counts before the step that changes them. The steps
 * build on each other, so a page left open or a dialog not confirmed blocks what follows. Each
 * walk ends with the errors that the phone has gathered, which must be none.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { TokenType } from '../src/core/enums';
import { companiesOf } from './companies';
import { type Phone, usePhones } from './phone';
import { toPlatform, toTab } from './platform';

const openPhone = usePhones();

/** Signs a player in and goes to his own tab. */
async function toOwnTab(phone: Phone, number: string) {
  await phone.signIn(number);
  await ownTab(phone);
}
/**
 * Kept apart from the sign-in because it also runs after a reload and after the caches are
 * cleared, where the player must still be signed in.
 */
async function ownTab(phone: Phone) {
  await toPlatform(phone, '个人');
  await phone.page.locator('page-contact').getByText('消息中心').waitFor();
}
const entry = (page: Page, name: string) => page.locator('page-contact .entry', { hasText: name });

it('reads a message, finds its gift in the wallet, and tells the platform who one is', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { button } = companiesOf(phone);
  const [me] = sandbox.world.accounts.all;
  await toOwnTab(phone, me.phone);
  // Reads the badge anew on each call, so one function gives the count before and serves the poll
  // afterwards.
  const unread = async () => Number(await entry(page, '消息中心').locator('.count').textContent());
  // Both are read before the message is opened, since the checks below expect purse + 188 and one
  // unread message less. A purse of 1000 would have to show as 1,188.
  const [before, purse] = [await unread(), sandbox.world.wallets.balance(me.id, TokenType.QXS)];

  await entry(page, '消息中心').tap();
  // The message is clicked twice, yet the count must drop by one and the wallet grow by 188 once.
  await page.getByText('星火寻宝奖励').dblclick();
  await page
    .locator('page-wallet')
    .getByText((purse + 188).toLocaleString('en'))
    .waitFor();
  await button('返回').last().tap();
  await page.locator('page-news-center .row', { hasText: '星火寻宝奖励' }).getByText('已读').waitFor();
  await button('返回').last().tap();
  await expect.poll(unread).toBe(before - 1);

  await button('个人信息').tap();
  // The wait starts before the tap and is awaited after it; otherwise the event could pass before
  // anyone listens.
  const chooser = page.waitForEvent('filechooser');
  await button(/上传一张/).tap();
  await (await chooser).setFiles('src/assets/imgs/logo.png');
  await button('确认上传').tap();
  await page.getByText('上传头像成功').waitFor();
  await button('确定').tap();
  for (const choice of [/生日/, /地区/]) {
    await button(choice).tap();
    await page.getByRole('dialog', { name: choice }).waitFor(); // so a screen reader calls it
    await page.locator('page-wheels').getByText('确认').tap();
    // Both rounds confirm through the same page-wheels element, so the first has to be gone before
    // the second opens.
    await page.locator('page-wheels').waitFor({ state: 'detached' });
  }
  // Keeps whatever the wheels were left at, as the reference for the comparison after the reload.
  const said = await page.locator('page-user-info .entry', { hasText: /生日|地区/ }).allTextContents();
  // The anchors keep out longer names that contain the same word, such as the one that confirms
  // the upload.
  await button(/^确认$/).dblclick();
  await page.getByText('修改信息成功').waitFor();
  await button('确定').tap();
  await page.locator('page-user-info').waitFor({ state: 'detached' });

  // Moves the sandbox's clock on by 86,400,000 ms, one day, so picture, birthday and region must
  // outlast both that time and a fresh page.
  sandbox.world.clock.pass(24 * 3_600_000);
  await page.reload();
  await ownTab(phone);
  expect(await page.locator('page-contact .face img').getAttribute('src')).toContain(me.headImg);
  await button('个人信息').tap();
  await expect
    .poll(() => page.locator('page-user-info .entry', { hasText: /生日|地区/ }).allTextContents())
    .toEqual(said);
  expect(errors).toEqual([]);
});

it('verifies an account that a reward asks for, sends feedback, clears the caches and signs out', async () => {
  // An empty app object is enough to run as an installed app with the bridge's defaults; its
  // Wechat plugin answers the verification further down.
  const phone = await openPhone('', { app: {} });
  const { page, sandbox, errors } = phone;
  const { button } = companiesOf(phone);
  const { accounts, clock, family, wallets } = sandbox.world;
  const [, me] = accounts.all;
  family.guestComes(me.id); // the third friend: a reward waits, for players who have shown who they are
  await toOwnTab(phone, me.phone);
  await toTab(page, '挖矿');
  await button('任务').first().tap();
  await page.locator('page-task').getByText('成就').first().tap();
  const reward = page.locator('page-task article', { hasText: '邀请3位好友' });
  // This first claim only leads to the verification. The same button is tapped again once the
  // account is verified, and then it pays.
  await reward.getByText('领取').tap();
  await button('前往验证').tap();

  const official = page.locator('page-setting .entry', { hasText: '微信公众号验证' });
  await official.getByText('未验证').waitFor();
  await official.dblclick();
  await page.locator('wechat-code').getByText('操作步骤').waitFor();
  await page.locator('wechat-code').getByRole('button', { name: '关闭' }).tap();
  // The entry has to change without another tap once these 20 seconds have passed on the sandbox's
  // clock.
  clock.pass(20_000); // meanwhile he has sent the code
  await official.getByText('已验证').waitFor();
  await button('返回').last().tap();
  // Read right before the second claim, so that the 500 is the only change between the two
  // readings.
  const before = wallets.balance(me.id, TokenType.QXS);
  await reward.getByText('领取').tap();
  await page.getByText('恭喜你，已成功领取500QXS').waitFor();
  expect(wallets.balance(me.id, TokenType.QXS)).toBe(before + 500);
  await button('确定').tap();
  await button('返回').last().tap();

  await toTab(page, '个人');
  await entry(page, '设置').tap();
  const wechat = page.locator('page-setting .entry', { hasText: '微信验证' });
  await wechat.tap();
  await page.getByText('微信验证成功！').waitFor();
  await button('确定').tap();
  await wechat.getByText('已验证').waitFor();
  await page.getByText('问题反馈').tap();
  await page.getByLabel('请输入详细问题和意见').fill('转账记录往下拉的时候，偶尔会停在第二页。');
  await button('提交意见').dblclick();
  await page.getByText('上传反馈成功').waitFor();
  await button('确定').tap();
  await button('返回').last().tap();
  await page.getByText('清除缓存').tap();
  await button('确定').tap();
  // No sign-in comes in between: clearing the caches must leave the player signed in.
  await ownTab(phone);
  await entry(page, '设置').tap();
  await button('退出登录').tap();
  await button('确定').tap();
  await page.getByLabel('手机号', { exact: true }).waitFor();
  expect(errors).toEqual([]);
});

it('a newcomer enters a friend’s code and finds the reward in the wallet', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { button } = companiesOf(phone);
  const { accounts, cityGame, wallets } = sandbox.world;
  const me = accounts.register('18600000001', '新来的');
  const { guide } = cityGame.people.citizen(me.id);
  // Adds the sections 0 to 100, both included, before the sign-in, so the app finds them there
  // from its first load.
  for (let section = 0; section <= 100; section++) guide.add(section);
  await toOwnTab(phone, me.phone);
  await entry(page, '消息中心').tap();
  await page.getByText('好友带你来的吗？').tap();
  const held = wallets.balance(me.id, TokenType.QXT);
  // The code is XH followed by the id of the first account, another player than the newcomer; an
  // id of 7 would give XH7.
  await page.getByLabel('启明链邀请码').fill(`XH${accounts.all[0].id}`);
  // A second reward for the second click would show as held + 100, and the wait for held + 50
  // would fail.
  await button('确定').dblclick();
  await page.getByText('您已获得50QXT的填写邀请码奖励！').waitFor();
  await button('OK').tap();
  await button('关闭').last().tap();
  await entry(page, '我的钱包').tap();
  await page
    .locator('page-wallet')
    .getByText(String(held + 50))
    .waitFor();
  expect(errors).toEqual([]);
});
