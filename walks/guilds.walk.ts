/*
 * Walks through the life of guilds: ranking, joining, founding, leading, handing over and leaving,
 * and finally the unions above them. A shared setup signs in the first player and hands out the
 * helpers and the world. The page does the work and the world's guilds and wallets confirm it; in
 * places the world is changed directly, so the page has to notice something it did not do itself.
 * The walk of the leader depends on its order, as members, awards and leadership are used up step
 * by step.
 */
import { expect, it } from 'vitest';
import { TokenType, TransferEventCode } from '../src/core/enums';
import { moveFingers } from './fingers';
import { usePhones } from './phone';
import { toTab } from './platform';
import { shareLink } from './share-link';
import { pay } from './sign-in';

const openPhone = usePhones();
const minuteMS = 60_000;

/** The first player on his phone, with the ways to a game's guilds and to what stands there. */
async function player() {
  const phone = await openPhone();
  const { page, sandbox, signIn } = phone;
  const [me] = sandbox.world.accounts.all;
  // Takes the last button of the name, which belongs to the page on top when others lie beneath.
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  // Loads the whole page anew through a shared link, so it can be called from anywhere in a walk.
  const toGuildsOf = async (onegameId: number) => {
    await page.goto(sandbox.url + shareLink({ n: 'page-game-detail', p: { onegameId, hand: false } }));
    await button('公会').tap();
  };
  await signIn(me.phone);
  await page.getByRole('button', { name: '任务' }).waitFor();
  // Spreads the phone's own tools into the result, so a walk gets everything from one call.
  return { ...phone, me, button, toGuildsOf, world: sandbox.world };
}

it('compares the weeks, joins a guild, and founds one with a photo that is paid once', async () => {
  const { page, world, me, button, toGuildsOf, errors } = await player();
  const names = page.locator('page-game-detail guild-card .name');
  await toGuildsOf(3);
  await expect.poll(() => names.count()).toBeGreaterThan(8);
  const thisWeek = await names.allTextContents();
  await button('上周排行').tap();
  // The other week's ranking arrives with a delay; the poll ends once the first five names differ
  // from this week's.
  await expect.poll(async () => (await names.allTextContents()).slice(0, 5)).not.toEqual(thisWeek.slice(0, 5));
  await page.getByPlaceholder('输入公会名称').fill(thisWeek[4]);
  await button('搜索').tap();
  await expect.poll(() => names.count()).toBe(1);
  await button('申请加入').dblclick();
  await page.getByText('等待审核').waitFor();
  // Two minutes on the world's clock are enough for the application to be accepted.
  world.clock.pass(2 * minuteMS);
  await button('本周排行').tap();
  await page.locator('guild-card', { hasText: '我的公会' }).getByText(thisWeek[4]).waitFor();
  // His own guild stands first in the list, although it was fifth in the ranking before.
  expect(await names.first().textContent()).toBe(thisWeek[4]);
  await button('管理').tap();
  await page.locator('game-mining .by-guild').first().waitFor();

  await toGuildsOf(7);
  await button('+收藏').tap();
  await button('继续').tap();
  await button('创建公会').tap();
  await button('更改').tap();
  // The wait for the file chooser has to start before the tap that opens it, or the event could be
  // missed.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button('从相册选择').tap()]);
  await chooser.setFiles('src/assets/imgs/test.png');
  await page.getByText('加载中').waitFor({ state: 'hidden' });
  await button('确认上传').tap();
  // The name is typed with a space, and the guild founded from it is shown without one as 渡口灯火.
  await page.locator('#guild-name').fill('渡口 灯火');
  await page.goBack(); // closes the sheet, which keeps what is in it
  await page.locator('page-create-guild').waitFor({ state: 'detached' });
  await button('创建公会').tap();
  await button('创建').dblclick();
  await pay(page, me.payPassword!);
  await page.locator('page-guild-detail').getByText('渡口灯火').waitFor();
  const paid = world.wallets.ledger(me.id, TokenType.QXS).filter(({ event }) => event === TransferEventCode.BUY_GUILD);
  // One entry of 10,000 QXS, although 创建 was tapped twice.
  expect(paid.map(({ value }) => value)).toEqual([10_000]);
  // The icon comes from the uploaded photo, which was chosen before the sheet was closed and
  // opened again.
  expect(world.guilds.in(me.id, 7)?.icon).toMatch(/^upload-/);
  expect(errors).toEqual([]);
});

it('leads a guild: applicants, posts, words and awards; then hands it over and leaves', async () => {
  const { page, world, me, button, toGuildsOf, errors } = await player();
  // The world's own guild object, so later checks on its manifesto, members and applicants see
  // each change made through the page.
  const guild = world.guilds.byId(501)!;
  await toGuildsOf(1);
  await button(guild.name).tap();
  const row = (name: string) => page.locator('guild-members .tr', { hasText: name });

  await page.getByRole('button', { name: '编辑' }).first().tap();
  await page.getByRole('textbox', { name: '宣言' }).fill('来了就是一家人');
  await button('提交').dblclick();
  await expect.poll(() => guild.manifesto).toBe('来了就是一家人');

  await button('人员审核').tap();
  const asks = page.locator('page-member-audit');
  await asks.getByRole('button', { name: '通过' }).first().dblclick();
  await asks.getByText('已通过').waitFor();
  // An exact number: a second applicant let in by the double tap would make it 27.
  expect(guild.members).toHaveLength(26);
  // Goes on until nobody is left. Each round waits until the button is no longer busy and then
  // until the number has really fallen, so no tap is spent on a request still under way.
  while (guild.applicants.length) {
    const left = guild.applicants.length;
    await button('全部拒绝').and(page.locator('[aria-busy=false]')).tap();
    await expect.poll(() => guild.applicants.length).toBeLessThan(left);
  }
  await asks.getByText('暂无数据').waitFor();
  await asks.getByRole('button', { name: '返回' }).tap();

  await row('林晚照').tap();
  await button('任职').tap();
  await button('确认任职').dblclick();
  await row('林晚照').getByText('副会长').waitFor();
  const pushAside = async () => {
    await row('程远舟').scrollIntoViewIfNeeded();
    // The finger starts 20 pixels inside the right edge and ends 60 from the left, at half height.
    // On a row 375 wide starting at 0 it moves from 355 to 60.
    const { x, y, width, height } = (await row('程远舟').boundingBox())!;
    const at = y + height / 2;
    await moveFingers(page, [{ from: [x + width - 20, at], to: [x + 60, at] }]);
    // `isVisible` answers at once without waiting, so the poll around it repeats the whole gesture
    // until the button shows.
    return button('踢出').isVisible();
  };
  await expect.poll(pushAside).toBe(true); // the list may still be moving under the finger
  await button('踢出').tap();
  await button('踢出').tap();
  await row('程远舟').waitFor({ state: 'detached' });

  const held = world.wallets.balance(me.id, TokenType.QXS);
  await button('公会奖励').tap();
  const awards = page.locator('page-reward-list');
  // There are two awards to collect; each is tapped twice and its message closed before the next.
  for (let left = 2; left > 0; left--) {
    await awards.getByRole('button', { name: '领取' }).first().dblclick();
    await page.getByText('领取奖励成功').waitFor();
    await button('确定').tap();
  }
  expect(world.wallets.balance(me.id, TokenType.QXS)).toBeGreaterThan(held + 20);
  // The change is made in the world alone, so the member list has to be read anew when the rewards
  // page closes, or the row would stay.
  world.guilds.leave(guild, 10_006); // meanwhile somebody goes
  await awards.getByRole('button', { name: '返回' }).tap();
  await row('许清和').waitFor({ state: 'detached' });
  await page.locator('.affairs .dot').waitFor({ state: 'detached' });

  // Opens the member's actions by keyboard, without the sideways movement of a finger.
  await button('周望舒的操作').press('Enter');
  await button('转让会长').tap();
  await button('确认转让').tap();
  // The leader leaves only after the leadership has passed to another member.
  await button('退出公会').tap();
  await button('退出').dblclick();
  await page.locator('page-guild-detail').waitFor({ state: 'detached' });
  await page.getByPlaceholder('输入公会名称').fill(guild.name);
  await button('搜索').tap();
  // The guild outlives its founder's departure and keeps the manifesto written at the start of the
  // walk.
  await page.locator('guild-card').getByText('来了就是一家人').waitFor();
  expect(world.guilds.in(me.id, 1)).toBeUndefined();
  expect(errors).toEqual([]);
});

it('goes down from the city to its unions and their guilds', async () => {
  const { page, button, errors, toGuildsOf } = await player();
  await toGuildsOf(1);
  await page.locator('guild-card').first().waitFor();
  await button('返回').tap();
  await toTab(page, '挖矿');
  await button('公会联盟').tap();
  await page.getByRole('heading', { name: '公会联盟 - 星河同盟' }).waitFor();
  await button('返回').tap();
  await page.getByText('3个联盟').tap();
  await button('长街同盟').tap();
  await page.getByText('3个公会').tap();
  // The union's first guild is opened whichever it is, so nothing here depends on its name.
  await page.locator('union-log .choices button').first().tap();
  await page.locator('guild-log canvas').waitFor();
  await page.locator('guild-log').getByText('昨日平台消费').waitFor();
  expect(errors).toEqual([]);
});
