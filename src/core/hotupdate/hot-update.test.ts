/*
 * Runs the update client and the plugin helpers against a fake plugin, a fake bridge and a fake
 * `fetch`. Time is faked too, since the client finds its plugins by polling every 500 ms and
 * updates every 5 seconds. Tests add the globals step by step to show what each one unlocks, and
 * everything is put back after each test.
 */
import { getHotUpdateInfo, getNewestAppVersionInfo } from '../data/newest-versions';
import { canHotUpdateAndReadied, getCurHotVersion, installHotUpdate } from './chcp';
import { HotCodePushClient } from './chcp-help';

type Callback = (error?: unknown, answer?: unknown) => void;
const version = { currentWebVersion: '10311', readyToInstallWebVersion: '10312', appVersion: '1.5.0' };
/** A hot code push plugin that knows these releases. */
const plugin = (info: object = version) => ({
  // Error first, then the answer: null means that it went well.
  getVersionInfo: (callback: Callback) => callback(null, info),
  isUpdateAvailableForInstallation: vi.fn((callback: Callback) => callback({ code: 1, description: 'nothing ready' })),
  fetchUpdate: vi.fn((callback: Callback) => callback(null)),
  installUpdate: vi.fn((callback: Callback) => callback(null)),
});
const bridge = { exec: (done: (values: unknown) => void) => done({ productid: 'android' }) };

/** What the server answers, and the addresses that were asked. */
function server(answer: unknown) {
  // Filled as requests come in, so a test may hold it from the start and look later.
  const asked: URL[] = [];
  vi.stubGlobal('fetch', async (url: string) => {
    asked.push(new URL(url));
    // A body can be read only once, so each request gets a fresh response.
    return new Response(JSON.stringify(answer));
  });
  return asked;
}

beforeEach(() => {
  vi.useFakeTimers({ now: 7000 });
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
  // 10300 differs from the plugin's 10311, which shows where a release came from. The slash in the
  // query would mislead code that splits the whole address.
  history.replaceState(null, '', '/appcode/10300/index.html?a=b/c#/route');
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  history.replaceState(null, '', '/');
});

it('takes the release from the folder until the plugin appears, and asks the server for a newer one', async () => {
  const asked = server({ release: '10312', updateType: 'option' });
  const client = new HotCodePushClient();
  expect(client.hotVersion).toBe('10300');
  // Polls at 7500 and 8000 find no plugin and leave the folder's release in place.
  await vi.advanceTimersByTimeAsync(1000);
  const chcp = plugin();
  vi.stubGlobal('chcp', chcp);
  await vi.advanceTimersByTimeAsync(500);
  expect(client.hotVersion).toBe('10311');
  expect(await client.newVersionChcp()).toBeUndefined(); // the product isn't known yet
  // Without a product id the client gives up before it sends anything.
  expect(asked).toEqual([]);
  vi.stubGlobal('cordova', bridge);
  // The product's poll is still running, though the one for the version has ended. This brings the
  // clock to 9000, the timestamp expected below.
  await vi.advanceTimersByTimeAsync(500);
  expect(await client.newVersionChcp()).toMatchObject({ release: '10312' });
  expect(asked[0].pathname).toBe('/chcp');
  expect(Object.fromEntries(asked[0].searchParams)).toEqual({ productid: 'android', appVersion: '1.5.0', hotVersion: '10311', timestamp: '9000' }); // prettier-ignore

  client.update();
  // The second call must not start a second timer, or the counts below would double.
  client.update();
  await vi.advanceTimersByTimeAsync(5000);
  // One round: the plugin has nothing ready, so the client fetches. An empty answer without an
  // error counts as success, and the install follows.
  expect([chcp.fetchUpdate.mock.calls.length, chcp.installUpdate.mock.calls.length]).toEqual([1, 1]);
});

it('has no newer release when the server names the running one', async () => {
  server({ release: '10311' });
  vi.stubGlobal('chcp', plugin());
  vi.stubGlobal('cordova', bridge);
  const client = new HotCodePushClient();
  // One tick gives both version and product; without them the result would be undefined whatever
  // the server said.
  await vi.advanceTimersByTimeAsync(500);
  expect(await client.newVersionChcp()).toBeUndefined();
  expect(await client.isUpdateAvailableForInstallation()).toBe(false);
});

it('does nothing in a browser, and stops asking for plugins after 101 times', async () => {
  const client = new HotCodePushClient();
  // Works after construction because the poll looks the method up anew each time.
  const asked = vi.spyOn(client, 'versionInfoFromChcp');
  await vi.advanceTimersByTimeAsync(120_000);
  expect(asked).toHaveBeenCalledTimes(101);
  expect([await client.newVersionChcp(), await client.installUpdate(), await client._update()]).toEqual([undefined, false, false]); // prettier-ignore
  expect([await canHotUpdateAndReadied(), await installHotUpdate()]).toEqual([null, '热更新插件获取失败']);
});

it('knows the running release and the one that waits', async () => {
  history.replaceState(null, '', '/');
  // The fallback isn't remembered, so the next call looks again; a release once found stays for
  // the life of the module.
  expect(await getCurHotVersion()).toBe('unknow');
  history.replaceState(null, '', '/appcode/10311/');
  expect(await getCurHotVersion()).toBe('10311');
  vi.stubGlobal('chcp', plugin());
  expect(await canHotUpdateAndReadied()).toBe('10312');
  vi.stubGlobal('chcp', plugin({ ...version, readyToInstallWebVersion: '10311' }));
  expect(await canHotUpdateAndReadied()).toBeNull();
});

it('judges the server’s newest app and release', async () => {
  expect(await getNewestAppVersionInfo()).toEqual({ canUpdate: false, forceUpdate: false, appInfo: null });
  vi.stubGlobal('AppVersion', { version: '1.5.0' });
  // The running 1.5.0 equals the lowest version allowed, so the update isn't forced.
  server({ result: { version: '1.6.0', lowestVersion: '1.5.0' } });
  expect(await getNewestAppVersionInfo()).toMatchObject({ canUpdate: true, forceUpdate: false });
  server({ error: { code: 1005, message: '' } });
  expect(await getHotUpdateInfo('10312')).toMatchObject({ info: { updateInfo: '暂无更新说明' }, forceUpdate: false });
  expect(await getNewestAppVersionInfo()).toMatchObject({ canUpdate: false, appInfo: null });
  // The same question as with 1005, but this code makes the update forced.
  server({ error: { code: 1001, message: '' } });
  expect(await getHotUpdateInfo('10312')).toMatchObject({ forceUpdate: true });
});
