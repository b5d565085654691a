/*
 * Checks what the mine pays out and sells: the reward of a task, a VIP level for money, and a
 * level for invited friends. Each walk starts from the mine's page, acts there through the icons
 * or the badge, and compares the result with the sandbox's world or with what the page shows after
 * going back. Where something may happen once, the walk tries more often, or opens the page a
 * second time.
 */
import { expect, it } from 'vitest';
import { TaskTitle, TokenType } from '../src/core/enums';
import { takesFingers } from './fingers';
import { toMine } from './mine';
import { type Phone, usePhones } from './phone';
import { pay } from './sign-in';

const openPhone = usePhones();

const icon = ({ page }: Phone, name: string) => page.locator('page-mining .lift').getByRole('button', { name });

it('pays for a task that collecting finished, once, and remembers it', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { world } = sandbox;
  const { id } = await toMine(phone, 0);
  const { energyLog } = world.collections.playerOf(id);
  const before = energyLog.length;
  // Taps and then tells how many entries the log has gained. As a poll it is called again every
  // half second, so the tapping goes on until something was there to collect.
  const collect = async () => {
    await icon(phone, '一键收取').tap(); // the balls fill a moment after they fell
    return energyLog.length - before;
  };
  await expect.poll(collect, { interval: 500 }).toBeGreaterThan(0);
  // Read after collecting and before claiming, so that the difference below is the reward alone.
  const qxt = world.wallets.balance(id, TokenType.QXT);

  await icon(phone, '任务').tap();
  await page.getByRole('button', { name: TaskTitle.Achievement }).tap();
  const card = page.locator('page-task article').filter({ hasText: '初次收获' });
  const button = card.getByRole('button');
  await button.getByText('领取', { exact: true }).waitFor();
  // The place is kept, because the button changes after the first tap. A locator's tap would look
  // for it again and wait, whereas a finger simply hits the same spot.
  const { x, y, width, height } = (await button.boundingBox())!;
  await takesFingers(page);
  // Three quick taps on the middle of the button, with no wait for an answer between them.
  for (let tap = 0; tap < 3; tap++) await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.getByText('恭喜你，已成功领取5QXT').waitFor();
  await page.getByRole('button', { name: '确定' }).tap();
  await card.getByText('已领取').waitFor();
  // 5 for one claim; three would have made it 15.
  expect(world.wallets.balance(id, TokenType.QXT)).toBe(qxt + 5);

  // Leaving and coming back shows that the header has the new balance and that the task is still
  // marked as claimed when its page opens anew.
  await page.locator('page-task').getByLabel('返回').tap();
  await page
    .locator('user-balances')
    .getByText(String(qxt + 5), { exact: true })
    .waitFor();
  await icon(phone, '任务').tap();
  await page.getByRole('button', { name: TaskTitle.Achievement }).tap();
  await card.getByText('已领取').waitFor();
  expect(errors).toEqual([]);
});

it('sells a VIP level at the price shown, and badge and name follow', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { id } = await toMine(phone, 0);
  const qxs = sandbox.world.wallets.balance(id, TokenType.QXS);
  await page.locator('user-balances .rank').getByText('白银').tap();
  const center = page.locator('page-vip-center');
  // Passes another level on the way, so the price below has to belong to the tab tapped last.
  for (const level of ['王者会员', '黄金会员']) await center.getByRole('tab', { name: level }).tap();
  await center.getByText('白银会员抵扣9800QXS').waitFor();
  await center.getByRole('button', { name: '升级会员' }).tap();
  const sheet = page.locator('page-modal-content');
  await sheet.getByText('20000').waitFor();
  await sheet.getByRole('button', { name: '确认支付' }).tap();
  await pay(page, '123456');
  await center.getByRole('img', { name: '黄金会员' }).waitFor();
  // The level now held is no longer on sale, so its button has to go.
  await center.getByRole('button', { name: '升级会员' }).waitFor({ state: 'detached' });
  // 20000 is what the sheet asked for, with the 9800 for the old level already taken off.
  expect(sandbox.world.wallets.balance(id, TokenType.QXS)).toBe(qxs - 20_000);
  await center.getByLabel('返回').tap();
  await page.locator('user-balances .rank').getByText('黄金').waitFor();
  expect(errors).toEqual([]);
});

it('raises a player once for three friends, and marks the packet that this released', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { world } = sandbox;
  const { id } = await toMine(phone, 1);
  // The friends come in the sandbox behind the phone's back; the raise happens when the page is
  // opened.
  while (world.family.playingFriendsOf(id) < 3) world.tasks.friendCame(id);
  // Kept from before the raise, as the released sum is checked as a growth of 8 and not as a fixed
  // number.
  const { claimed } = world.tasks.giftBalance(id);
  const raised = page.getByText('你邀请的好友数量已达标');
  const activity = page.locator('page-active-task');
  await icon(phone, '1888元礼包').tap();
  await raised.waitFor();
  await page.getByRole('button', { name: '确定' }).tap();
  await activity.locator('.packets > *').filter({ hasText: '升级白银会员' }).getByAltText('已发放').waitFor();
  await activity.getByText(`已释放${claimed + 8}元礼包`).waitFor();
  await activity.getByText('再推荐7人升级黄金会员').waitFor();
  await activity.getByLabel('返回').tap();
  await page.locator('user-balances .rank').getByText('白银').waitFor();
  // The second visit finds three friends still there, but the raise is done. The wait for the
  // page's text comes first, since count() would find no message on a page that is still loading.
  await icon(phone, '1888元礼包').tap();
  await activity.getByText('再推荐7人升级黄金会员').waitFor();
  expect(await raised.count()).toBe(0);
  expect(errors).toEqual([]);
});
