/*
 * Walks through the player's own page: clothes, skills and signing out. Both walks step in between
 * the app and its server at the call that learns a skill. In the first the server does the work
 * but its answer is spoilt on the way; in the second the call is refused after its box has closed.
 * What counts is that nothing is done twice and that a message reaches the player in the right
 * place.
 */
import { expect, it } from 'vitest';
import { usePhones } from './phone';
import { hold } from './slow-answers';

const openPhone = usePhones();

it('lets a player change clothes and learn, each once, and sign out', async () => {
  const { page, sandbox, signIn, errors } = await openPhone();
  await signIn('13812345678');
  // Exact by default, since Playwright otherwise finds a name by any part of it; for a regular
  // expression `exact` has no effect.
  const button = (name: string | RegExp, exact = true) => page.getByRole('button', { name, exact });
  await button(/个人信息/).tap();
  await page.getByText('影响力：20').waitFor();
  await button('衣服').tap();
  await button('卸下').tap();
  // Without the clothes the influence falls from 20 to 12, and below the picture has to follow the
  // number.
  await page.getByText('影响力：12').waitFor();
  await expect.poll(() => page.locator('.figure img[src*="woman-6"]').count()).toBe(0);
  await button('关闭').last().tap();

  await button('我的技能').tap();
  const { house } = sandbox.world.cityGame.people.citizen(10001);
  // Counted before learning, to tell from the stock how often the server has done it.
  const books = house.stock.get(9603)!;
  await page.locator('.skill').filter({ hasText: '农牧经营' }).getByRole('button').tap();
  await page.getByText('Lv.3').last().waitFor();
  // The call does reach the server through route.fetch(), but the page gets a web page instead of
  // JSON. This happens to every call of the method, so sending it again brings no proper answer
  // either; other calls pass untouched.
  await page.route('**/rpc/v0', async (route, request) => {
    if (request.postDataJSON().method !== 'cityGamePlayer.studySkill') return route.fallback();
    await route.fetch();
    await route.fulfill({ contentType: 'text/html', body: '<p>WLAN</p>' }); // the answer is lost
  });
  await button('确认').dblclick();
  await page.getByText('升级技能成功').waitFor();
  // One step costs 4 books here. Had the double click or a repeated call counted twice, more would
  // be gone.
  expect(house.stock.get(9603)).toBe(books - 4);
  await button('确定').tap();
  await button('返回').last().tap();

  await button('退出登录').tap();
  await button('确定').tap();
  await page.getByLabel('手机号', { exact: true }).waitFor();
  expect(errors).toEqual([]);
});

it('tells a failure of what was done in a box that is closed by then, and leaves the next box alone', async () => {
  const { page, signIn } = await openPhone();
  await signIn('13812345678');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await button(/个人信息/).tap(); // while the app starts anew, the browser would let calls past what is routed below
  const study = 'cityGamePlayer.studySkill';
  // The refusal is made up here and the server never sees the call, so the walk doesn't depend on
  // how many books the player has.
  await page.route('**/rpc/v0', async (route, request) => {
    if (request.postDataJSON().method !== study) return route.fallback();
    await route.fulfill({ json: { jsonrpc: '2.0', id: '1', error: { code: 1001, message: '技能书不足' } } });
  });
  // Keeps the answer back until `answer()`, which gives time to close the first box and open the
  // next while the call is under way.
  const { asked, answer } = await hold(page, study);
  await button('我的技能').tap();
  const learn = (skill: string) => page.locator('.skill').filter({ hasText: skill }).getByRole('button').tap();
  await learn('农牧经营');
  await button('确认').tap();
  await asked; // who closes the box before that has sent nothing
  await button('关闭').last().tap();
  await learn('商业零售');
  const box = page.getByRole('dialog', { name: /技能$/ });
  await box.waitFor();
  // Let go when the second box is open, or there would be no other box that the failure could land
  // in.
  answer();
  await page.getByText('学习技能失败：技能书不足').waitFor();
  await button('确定').tap();
  // The message has been seen by now, so its absence here means that it stood outside this box.
  expect(await box.innerText()).not.toContain('技能书不足');
});
