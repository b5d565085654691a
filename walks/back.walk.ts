/*
 * Checks the ways of going back: the browser's history, the phone's back key, a swipe, Escape, and
 * a tap on the corner or beside a box. Passing an app object to openPhone makes the page run as in
 * the native app, where backKey stands in for the hardware key; without one, page.goBack() is
 * used. Several walks repeat the same steps for both. A way back must take away what lies in front
 * and leave the rest in place, so the walks check the page beneath as well.
 */
import { expect, it } from 'vitest';
import { moveFingers, tapAt } from './fingers';
import { type NativeApp, backKey, nativeCalls } from './native-app';
import { usePhones } from './phone';
import { guestToTabs } from './platform';

const openPhone = usePhones();
const atTabs = async (app?: NativeApp) => guestToTabs(await openPhone('', { app }));

it('steps back with the browser’s own back, and stays on the first page', async () => {
  const { page, errors } = await atTabs();
  await page.getByText('首页').first().waitFor();
  // A second round shows that the first one left the history fit for opening and leaving the page
  // again.
  for (let time = 0; time < 2; time++) {
    await page.getByRole('button', { name: '挖矿' }).click();
    await page.getByRole('heading', { name: '登录' }).waitFor();
    await page.goBack();
    await page.getByRole('heading', { name: '登录' }).waitFor({ state: 'detached' });
  }
  // Nothing is left to go back to. The app must still be there, which the next taps prove.
  await page.goBack();
  await page.getByRole('button', { name: '我的游戏' }).click();
  await page.locator('page-my-game').getByRole('button').first().waitFor();
  expect(errors).toEqual([]);
});

it('steps back with the phone’s back key, and asks before it leaves the app', async () => {
  const { page } = await atTabs({});
  await page.getByRole('button', { name: '挖矿' }).click();
  await page.getByRole('heading', { name: '登录' }).waitFor();
  await backKey(page);
  await page.getByRole('heading', { name: '登录' }).waitFor({ state: 'detached' });

  // Puts a visible keyboard in place for one press of the key. It is taken away again below, or
  // the next press would be spent on it as well.
  await page.evaluate(() => Object.assign(window, { Keyboard: { isVisible: true, hide: () => ({}) } }));
  await backKey(page); // only closes the keyboard
  await page.evaluate(() => Object.assign(window, { Keyboard: undefined }));

  const question = page.getByText('确定离开商途星火吗?');
  // For either answer the question is opened, closed by the key, and opened once more to be
  // answered. Of the four times it shows, only 确定 may leave the app, hence the single exitApp at
  // the end.
  for (const answer of ['取消', '确定']) {
    await backKey(page);
    await question.waitFor();
    await backKey(page); // back from the question, not out of the app
    await question.waitFor({ state: 'detached' });
    await backKey(page);
    await page.getByRole('button', { name: answer }).click();
    await question.waitFor({ state: 'detached' });
  }
  expect((await nativeCalls(page)).filter(call => call === 'exitApp')).toHaveLength(1);
});

it('gives a question up with each of them, also over a loading', async () => {
  // An empty object is enough to be the native app; undefined is the browser.
  for (const app of [{}, undefined]) {
    const { page, signIn } = await openPhone('', { app });
    await signIn('13900000003');
    await page.getByText('请输入6位支付密码').waitFor();
    await (app ? backKey(page) : page.goBack());
    await page.getByText('取消输入支付密码').waitFor();
    // Playwright clicks only what isn't covered, so a loading or a backdrop left behind would make
    // this fail.
    await page.getByLabel('手机号', { exact: true }).click(); // nothing lies over the page any more
  }
});

it('goes back by a swipe on an iPhone, but never from under a box', async () => {
  const userAgent = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_5 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148';
  const { page, signIn, errors } = await openPhone('', { userAgent });
  await signIn('13812345678');
  // A finger goes from near the left edge to the right, at one height.
  const swipe = () => moveFingers(page, [{ from: [10, 600], to: [340, 600] }]);
  const box = page.getByRole('dialog');
  const house = page.locator('city-game-warehouse');
  await page.getByRole('button', { name: '仓库' }).tap();
  await house.getByRole('button', { name: '新米' }).tap();
  await box.waitFor();
  await swipe();
  await page.waitForTimeout(600); // as long as a page takes to leave
  expect(await box.isVisible()).toBe(true);
  // With the box gone the same swipe must work, which shows that it was the box that held it off.
  await page.goBack();
  await box.waitFor({ state: 'detached' });
  await swipe();
  await house.waitFor({ state: 'detached' });
  expect(errors).toEqual([]);
});

it('closes boxes by every way back, the one in front first, and leaves the page beneath alone', async () => {
  for (const app of [{}, undefined]) {
    const { page, signIn, errors } = await openPhone('', { app, viewport: { width: 740, height: 360 } });
    await signIn('13812345678');
    const box = (name: string) => page.getByRole('dialog', { name, exact: true });
    const friends = page.getByRole('button', { name: '好友', exact: true });
    const back = () => (app ? backKey(page) : page.goBack());
    // Touches the left edge at half the height of this 360 pixel screen, outside the box.
    const beside = () => tapAt(page, 5, 180);
    const corner = () => page.getByLabel('关闭').last().tap();
    await page.getByRole('button', { name: '聊天', exact: true }).tap();
    await page.getByLabel('聊天内容').waitFor();
    await back();
    await page.getByLabel('聊天内容').waitFor({ state: 'detached' });
    // Each pair closes the front box and then the one behind it. The app has only its key; in the
    // browser two rounds cover four different ways.
    for (const [first, second] of app
      ? [[back, back]]
      : [
          [back, () => page.keyboard.press('Escape')],
          [corner, beside],
        ]) {
      await friends.tap();
      await page.getByLabel('删除好友').first().tap();
      await box('温馨提示').waitFor();
      expect(await box('好友').isVisible()).toBe(false); // one frame at a time
      await first();
      await box('温馨提示').waitFor({ state: 'detached' });
      await box('好友').waitFor();
      await second();
      await box('好友').waitFor({ state: 'detached' });
    }
    // The button of the page beneath is still there, so no step back went too far.
    await friends.waitFor();
    expect(errors).toEqual([]);
  }
});
