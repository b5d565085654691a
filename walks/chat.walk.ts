/*
 * Follows the chat and the friends list from the page's side and from the world's. The first test
 * sends messages, accepts a friend, asks for another and loses both again; the second reads the
 * history of another city's channel. Answers of other players come when the test moves the world's
 * clock, while scrolling and polling run in real time. Both end by checking that the phone
 * collected no errors.
 */
import type { Locator } from 'playwright-core';
import { expect, it } from 'vitest';
import { doubleTap, takesFingers } from './fingers';
import { usePhones } from './phone';

const openPhone = usePhones();
const secondMS = 1000;
/** How far a record's end lies below what the chat shows. */
const below = (record: Locator) =>
  record.evaluate(
    element => element.getBoundingClientRect().bottom - element.closest('.log')!.getBoundingClientRect().bottom,
  );

it('chats with players who answer, makes friends by being asked and by asking, and parts from one', async () => {
  const { page, sandbox, signIn, errors } = await openPhone();
  const { clock, cityGame } = sandbox.world;
  const { friends, people } = cityGame;
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const row = (name: string) => page.locator('cg-friend-item').filter({ hasText: name });
  const heading = (name: string) => page.getByRole('heading', { name, exact: true });
  const field = page.getByLabel('聊天内容');
  await signIn('13900000001');

  await button('聊天').tap();
  // The markup has to appear as the characters typed; if it were taken as HTML, the text looked
  // for below wouldn't be found.
  await field.fill('新米<b>现在</b>什么价？');
  await button('发送').tap();
  await page.getByText('新米<b>现在</b>什么价？').waitFor();
  await expect.poll(() => field.inputValue()).toBe('');
  // Who is at the bottom sees the answer come.
  clock.pass(10 * secondMS);
  const answer = page.getByText(/^新米最近七天均价/);
  await answer.waitFor();
  // Near zero or less means that the log has scrolled to the answer; a large value means that it
  // lies out of sight below.
  await expect.poll(() => below(answer)).toBeLessThan(60);

  // What waits to be said in one channel isn't said in another.
  await field.fill('悄悄话');
  await page.getByRole('button', { name: /^世界频道/ }).tap();
  expect(await field.inputValue()).toBe('');
  await page.getByRole('button', { name: /^城市频道/ }).tap();
  await expect.poll(() => field.inputValue()).toBe('悄悄话');
  await field.fill('');

  // Whoever answered would like to be friends.
  await field.blur();
  await page.locator('.up').waitFor({ state: 'detached' }); // the keyboard has gone
  await button('返回').tap();
  await page.getByRole('region', { name: '聊天' }).waitFor({ state: 'detached' });
  // Both conditions hold for one element: the button of the friends itself bears the dot.
  await page.locator('.dot').and(button('好友')).waitFor();
  await button('好友').tap();
  await button('新朋友').tap();
  await button('同意').tap();
  await page.getByText('添加成功').waitFor();
  await button('确定').tap();

  await page.getByPlaceholder('添加好友的昵称').fill('顾川');
  await page.keyboard.press('Enter');
  await button('加为好友').tap();
  await page.getByLabel('备注').fill('想聊聊合同');
  await button('确定').tap();
  // 1004 is the id of 顾川. The request is seen in the world first; he accepts it only as the clock
  // moves on.
  await expect.poll(() => friends.requestsTo(1004).map(({ msg }) => msg)).toEqual(['想聊聊合同']);
  clock.pass(5 * secondMS);
  await button('好友列表').tap();
  await row('顾川').waitFor();
  // An empty text fits any row, so this counts the whole list.
  expect(await row('').count()).toBe(3);

  // The second tap of a double tap on the bin isn't the answer, wherever the buttons come to lie.
  const bin = row('沈知意').getByLabel('删除好友');
  await bin.tap();
  await button('确定').tap({ trial: true }); // it stands still
  // Measured while the dialog is open, since the double tap needs the place of its button after
  // the dialog has gone.
  const yes = (await button('确定').boundingBox())!;
  await button('取消').tap();
  await button('取消').waitFor({ state: 'detached' });
  await doubleTap(bin, [yes.x + yes.width / 2, yes.y + yes.height / 2]);
  // Had the second tap hit the button, the friend would be gone and the question with him.
  await page.getByText('确定要删除好友：沈知意？').waitFor();
  await button('确定').tap();
  await page.getByText('删除成功').waitFor();
  await button('确定').tap();
  expect(await row('沈知意').count()).toBe(0);

  await row('顾川').getByLabel('聊天').tap();
  await heading('与好友【顾川】聊天').waitFor();
  await page.getByText('很高兴认识你').waitFor();
  // The other side ends the friendship while the chat is open, so the page learns of it only by
  // sending. The refused text must stay in the field.
  friends.part(1004, people.search('周望舒')[0].id);
  await field.fill('合同你看了吗？');
  await button('发送').tap();
  await page.getByText('你们已经不是好友了').waitFor();
  expect(await field.inputValue()).toBe('合同你看了吗？');
  expect(errors).toEqual([]);
});

it('enters the channel of another city at once, goes back in its history, and rests behind other pages', async () => {
  const { page, sandbox, signIn, errors } = await openPhone();
  const asked: string[] = [];
  // Requests without a body add undefined, which the check at the end passes over.
  page.on('request', request => asked.push(request.postDataJSON()?.method));
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const records = page.locator('chat-log .say');
  await signIn('13900000001');
  await button('上海市').tap();
  await page.getByRole('radio', { name: '南京市' }).tap();
  await button('确定').tap();
  await button('聊天').tap();
  await expect.poll(() => records.count()).toBeGreaterThan(15);
  const { cities, chat } = sandbox.world.cityGame;
  const channel = cities.all.find(({ cityName }) => cityName === '南京市')!.chatChannelId;
  const newest = chat.channel(channel).records.at(-1)!.content;
  await records.last().getByText(newest).waitFor();

  const loaded = await records.count();
  await takesFingers(page);
  await page.locator('chat-log .log').evaluate(list => list.scrollTo(0, 0));
  const touch = await page.context().newCDPSession(page);
  // The finger goes down 100 px on a list that is already at its top, which fetches exactly ten
  // older records. The 0 of the last step stands for no finger: CDP wants an empty list of points
  // at touchEnd.
  for (const [type, y] of [
    ['touchStart', 500],
    ['touchMove', 560],
    ['touchMove', 600],
    ['touchEnd', 0],
  ] as const)
    // prettier-ignore
    await touch.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 200, y }] : [] });
  await expect.poll(() => records.count()).toBe(loaded + 10);

  // Who reads older ones isn't moved by a new one, and hears of it.
  sandbox.world.cityGame.chat.say(channel, 1001, '有人在吗？');
  await page.getByText('有人在吗？').waitFor({ state: 'attached' });
  await button('有未显示消息').waitFor();
  expect(await below(page.getByText('有人在吗？'))).toBeGreaterThan(100);

  await button('排行榜').tap();
  await page.locator('.tabs').getByText('影响力').waitFor();
  await page.locator('page-city-game-home.ion-page-hidden').waitFor({ state: 'attached' });
  // Emptied in place, as the listener keeps adding to this same array. Counting starts once the
  // game's page is hidden, so calls made before that don't matter.
  asked.length = 0;
  await page.waitForTimeout(6000);
  expect(asked.filter(method => method?.startsWith('chat.'))).toEqual([]);
  expect(errors).toEqual([]);
});
