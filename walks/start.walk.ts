import { expect, it } from 'vitest';
import { backKey, nativeCalls } from './native-app';
import { usePhones } from './phone';
import { shareLink } from './share-link';

const openPhone = usePhones();
const player = '13812345678';
const inWeChat = { userAgent: 'Mozilla/5.0 (Linux; Android 14) Chrome/120 Mobile MicroMessenger/8.0' };
const intoCity = shareLink({ n: 'page-city-game-home', p: 'RoviVora', i: 'a1b2' });

it('takes a link into the city to the sign-in page, and to the city once the player is known', async () => {
  const { page, signIn, errors } = await openPhone(intoCity);
  await signIn(player);
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  expect(await page.evaluate(() => localStorage.getItem('inviteCode'))).toBe('a1b2');
  expect(errors).toEqual([]);
});

it('opens no page that the app’s own links don’t name', async () => {
  const { page } = await openPhone(shareLink({ n: 'page-set-pwd', p: { passwordType: 'PayPassword' } }));
  await page.getByRole('heading', { name: '登录' }).waitFor();
});

it('registers who comes from WeChat by a share link; the city is then the first page, and a reload asks for nothing again', async () => {
  const { page, sandbox, signIn, errors } = await openPhone(intoCity, inWeChat);
  await page.getByRole('heading', { name: '注册' }).waitFor();
  await signIn(player);
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  expect(page.url()).toBe(sandbox.url + intoCity.replace(/=+$/, ''));
  await page.getByRole('button', { name: '好友' }).waitFor();
  await page.reload();
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  expect(await page.getByText('获取微信授权失败').count()).toBe(0);
  expect(errors).toEqual([]);
});

it('signs nobody in with a code that somebody else has put into a link', async () => {
  const { page, sandbox } = await openPhone();
  const { accounts } = sandbox.world;
  accounts.bound.set('1001 theirs', accounts.byPhone(player)!);
  await page.goto(`${sandbox.url}?code=theirs&state=QXORAWX`);
  await page.getByRole('heading', { name: '登录' }).waitFor();
  expect(page.url()).toBe(sandbox.url);
});

it('says when the server can’t be reached, with the phone at its service, and goes on by itself once it can', async () => {
  const { page } = await openPhone('', { app: {} });
  await page.getByRole('heading', { name: '登录' }).waitFor();
  await page.route('**/rpc/v0', route => route.abort());
  await page.reload();
  await page.getByText('连接不上服务器，请检查网络').waitFor();
  await expect
    .poll(() => nativeCalls(page))
    .toEqual(expect.arrayContaining(['styleBlackTranslucent', 'hideSplashScreen']));
  const question = page.getByText('确定离开商途星火吗?');
  const asks = () =>
    question.waitFor({ timeout: 10_000 }).then(
      () => true,
      () => false,
    );
  // The key is heard some moments after the start. A second one would take the question back.
  await expect.poll(() => backKey(page).then(asks)).toBe(true);
  await page.getByRole('button', { name: '取消' }).click();
  await page.getByRole('button', { name: '重试' }).click();
  await page.getByRole('button', { name: '重试' }).waitFor();
  await page.unroute('**/rpc/v0');
  await page.getByRole('heading', { name: '登录' }).waitFor();
  expect(await page.getByText('连接不上服务器，请检查网络').count()).toBe(0);
});

it('brings the city and the player’s money by itself once a lost network is back', async () => {
  const { page, signIn } = await openPhone();
  const calls = (url: URL) => url.pathname === '/rpc/v0';
  await page.route(calls, route =>
    route.request().postData()?.includes('"method":"cityGame') ? route.abort() : route.continue(),
  );
  await signIn(player);
  await page.getByText('城市加载失败，请检查网络').waitFor();
  await page.unroute(calls);
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await page.getByText('402500').waitFor();
  await page.getByRole('button', { name: '上海市' }).waitFor();
  expect(await page.getByText('城市加载失败，请检查网络').count()).toBe(0);
});

it('shows a calm shade in place of lost pictures, fills them once the network is back, and keeps its icons', async () => {
  const { page, signIn } = await openPhone();
  await signIn(player);
  await page.getByRole('button', { name: '好友' }).waitFor();
  const pictures = '**/imgs/**';
  await page.route(pictures, route => route.abort());
  await page.route('**/icons.svg', route => route.abort());
  await page.getByRole('button', { name: '好友' }).tap();
  const face = page.locator('cg-friend-item img').first();
  const shade = () => face.evaluate(image => getComputedStyle(image).backgroundColor);
  await expect.poll(shade).not.toBe('rgba(0, 0, 0, 0)');
  const icon = page.locator('cg-friend-item use').first();
  expect(await icon.evaluate((use: SVGUseElement) => use.getBBox().width)).toBeGreaterThan(0);
  await page.unroute(pictures);
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await expect.poll(shade).toBe('rgba(0, 0, 0, 0)');
});

it('has asked who plays, once, before its own scripts arrive', async () => {
  const { page, signIn, errors } = await openPhone();
  await signIn(player);
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  await page.reload(); // the first start of this player
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  const asked: string[] = [];
  page.on('request', request => {
    const method = /"method":"(user\.\w+)"/.exec(request.postData() ?? '')?.[1];
    if (method) asked.push(method);
  });
  await page.route('**/main*.js', async route => {
    await expect.poll(() => asked).toEqual(['user.isLogin', 'user.getUserInfo']);
    await route.continue();
  });
  await page.reload();
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  expect(asked).toHaveLength(2);
  expect(errors).toEqual([]);
});

it('says so when its own scripts don’t arrive', async () => {
  const { page, sandbox } = await openPhone();
  await page.context().route('**/main*.js', route => route.abort());
  await page.goto(`${sandbox.url}?again`);
  await page.getByText('没有加载成功，请检查网络').waitFor();
  await page.context().unroute('**/main*.js');
  await page.getByText('重试').click();
  await page.getByRole('heading', { name: '登录' }).waitFor();
  // else an old page would come out of the browser's cache, and ask for scripts that a release has replaced
  const [start] = await page.evaluate(() => performance.getEntriesByType('navigation').map(entry => entry.toJSON()));
  expect(start).toMatchObject({ type: 'reload' });
});

it('gets its look although the first try lost the styles', async () => {
  const { page, sandbox } = await openPhone();
  const lost = page.waitForEvent('requestfailed', request => request.url().includes('/styles-'));
  await page.context().route('**/styles-*.css', route => route.abort(), { times: 1 });
  await page.goto(`${sandbox.url}?again`);
  await lost;
  await expect.poll(() => page.evaluate(() => document.querySelectorAll('link[media=all]').length)).toBe(1);
});

it('opens a page for the first time without a network', async () => {
  const { page, sandbox, signIn } = await openPhone('', { ahead: true });
  await signIn(player);
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  const missing = new Set<string>(await (await page.request.get(`${sandbox.url}scripts.json`)).json());
  page.on('requestfinished', request => missing.delete(request.url().replace(sandbox.url, '')));
  await page.reload();
  // They are fetched in the browser's idle moments, of which a busy machine has few.
  await expect.poll(() => missing.size, { timeout: 300_000 }).toBe(0);
  await page.context().setOffline(true);
  await page.getByRole('button', { name: '排行榜' }).tap();
  await page.getByRole('heading', { name: '胡不斯榜单' }).waitFor();
});

it('starts anew for a page that the browser keeps as lost, but not over what is typed', async () => {
  const { page } = await openPhone(shareLink({ n: 'nothing' }), inWeChat);
  await page.getByRole('heading', { name: '注册' }).waitFor();
  let lost = true;
  await page.context().route('**/*.js', async route => {
    const response = await route.fetch();
    const isTabsPage = (await response.text()).includes('footer_tabs');
    return isTabsPage && lost ? route.abort() : route.fulfill({ response });
  });
  await page.reload();
  await page.getByRole('button', { name: '微信登录' }).click();
  const back = page.getByRole('button', { name: '返回' });
  await back.click();
  await page.getByText('页面没有加载成功，请检查网络后重试').waitFor();
  const phone = page.getByLabel('手机号', { exact: true });
  await phone.fill('138');
  await back.click();
  await page.getByText('需要重新打开应用才能加载').waitFor();
  await phone.fill('');
  const started = page.waitForEvent('domcontentloaded');
  await back.click();
  await started;
  lost = false;
  await page.getByRole('button', { name: '微信登录' }).click();
  await back.click();
  await page.getByRole('button', { name: '首页' }).waitFor();
});
