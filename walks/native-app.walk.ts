/*
 * Checks how the app starts and updates, installed on a phone or in a browser. The installed cases
 * pass release numbers to the bridge and read from nativeCalls what the app asked of its plugins;
 * the browser case changes the release that the sandbox announces.
 */
import { expect, it } from 'vitest';
import { backKey, leaveFor, nativeCalls } from './native-app';
import { usePhones } from './phone';

const openPhone = usePhones();
const android = 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/140 Mobile';

it('tells the server about the installed app, and installs an update after a long absence', async () => {
  const app = { release: '10300', readyRelease: '10311' };
  const { page } = await openPhone('', { app, userAgent: android });
  await expect.poll(() => nativeCalls(page)).toContain('hideSplashScreen');
  await expect.poll(() => nativeCalls(page)).toContain('qxoraSdk.get productid');
  // Listens before the absence begins, as the request goes out on return. A request without a body
  // gives null, which counts as no match.
  const switchBack = page.waitForRequest(request => request.postData()?.includes('energy.switchApp') ?? false);
  // 700,000 ms are 11 minutes and 40 seconds.
  await leaveFor(page, 700_000);
  expect((await switchBack).postDataJSON()).toMatchObject({ hotVer: '10300', productId: 'android', device: 'Pixel 8' });
  await expect.poll(() => nativeCalls(page)).toContain('installUpdate');
});

it('starts also when one of the phone’s plugins never gets ready', async () => {
  const { page } = await openPhone('', { app: { isStuck: true }, userAgent: android });
  await expect.poll(() => nativeCalls(page)).toContain('hideSplashScreen');
});

it('lets who doesn’t want to wait for an update go on, and starts nothing anew beneath him', async () => {
  // readyRelease falls back to release, so nothing is ready to install and the update must be
  // downloaded first.
  const { page, sandbox, signIn } = await openPhone('', { app: { release: '10300' }, userAgent: android });
  await signIn(sandbox.world.accounts.all[0].phone);
  await page.getByText('发现新版本').waitFor();
  // The download now ends only when the walk sends the event, which leaves time to go back while
  // it runs.
  await page.evaluate(() => {
    const chcp = (window as unknown as { chcp: Record<string, unknown> }).chcp;
    chcp['fetchUpdate'] = (done: () => void) => addEventListener('downloaded', () => done());
  });
  await page.getByRole('button', { name: '立即更新' }).tap();
  await page.waitForTimeout(6000); // the download is asked for every 5 seconds
  await backKey(page);
  await page.getByText('正在下载更新中').waitFor({ state: 'detached' });
  await page.evaluate(() => dispatchEvent(new Event('downloaded')));
  await page.getByRole('button', { name: '任务' }).tap();
  expect(await nativeCalls(page)).not.toContain('installUpdate');
});

it('takes a browser to the newest release, once its files are there', async () => {
  const { page, sandbox } = await openPhone();
  const { release } = sandbox.world.platform;
  sandbox.world.platform.release = { ...release, content_url: '/not-there-yet/' };
  // Set up before the page is opened, so that the request for the missing release cannot slip by.
  const asked = page.waitForResponse('**/not-there-yet/**');
  await page.goto(`${sandbox.url}appcode/10300/?a=1`);
  await asked;
  sandbox.world.platform.release = release;
  // The files exist now, so this load must move from 10300 to 10311 and keep the query.
  await page.reload();
  await page.waitForURL(`${sandbox.url}appcode/10311/?a=1`);
});
