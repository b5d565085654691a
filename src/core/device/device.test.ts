/*
 * Tests the device layer with faked globals: phone sets the user agent and puts plugins where the
 * code looks for them, and the hooks undo this after each test. Covered are platform detection,
 * version comparison, answers without plugins, the status bar, the analytics device id and the
 * finding and launching of other apps. Where the code waits, fake timers stand in for real
 * seconds.
 */
import { getDeviceId } from '../analytics/td-api';
import { cmpAppVersion, getAppVersion, getDeviceInfo } from './app-info';
import { canLaunchApp, getAllAppInDevice, launchApp } from './other-apps';
import { statusBar } from './phone';
import { checkNavigator, getDevicePlatform } from './platform';

/**
 * Two agents carry a second mark: Android has MicroMessenger for WeChat, Windows has QQ. The
 * Macintosh agent contains "Mac OS X" just as the iPhone's does, but must not count as iOS.
 */
const agents = {
  iPhone: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) AppleWebKit/605.1.15',
  Android: 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/120 MicroMessenger/8.0',
  Windows: 'Mozilla/5.0 (Windows NT 10.0; Win64; x64) QQ/9.7',
  Linux: 'Mozilla/5.0 (X11; Linux x86_64)',
  Other: 'Mozilla/5.0 (Macintosh; Intel Mac OS X 14_0)',
};
/** The web view of such a phone, with these plugins in it. */
function phone(agent: keyof typeof agents, plugins: Record<string, unknown> = {}) {
  vi.stubGlobal('navigator', { userAgent: agents[agent] });
  for (const [name, plugin] of Object.entries(plugins)) vi.stubGlobal(name, plugin);
}
beforeEach(() => {
  // Besides keeping the output quiet, the spy on warn is what the test of missing plugins counts.
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('tells platforms and browsers apart', () => {
  // Rows come in the order in which agents lists its keys, so the expected table below must follow
  // it.
  const seen = Object.keys(agents).map(agent => {
    phone(agent as keyof typeof agents);
    const { isiOS, isAndroid, isWeiXin, isQQ } = checkNavigator();
    return [getDevicePlatform(), isiOS, isAndroid, isWeiXin, isQQ];
  });
  expect(seen).toEqual([
    ['ios', true, false, false, false],
    ['android', false, true, true, false],
    ['windows', false, false, false, true],
    ['linux', false, false, false, false],
    ['unknow', false, false, false, false],
  ]);
});

// Parts are compared as numbers, so 2 is below 10 although it sorts after it as text. "1.2" has no
// third part; comparing undefined with 1 is false both ways, which leaves 0.
it.each([
  ['1.2.9', '1.10.0', -1],
  ['1.5', '1.5.0', 0],
  ['1.2', '1.2.1', 0],
  ['2.0.0', '1.9.9', 1],
])('compares version %s with %s: %i', (a, b, result) => {
  expect(cmpAppVersion(a, b)).toBe(result);
});

it('answers without plugins, and warns of their absence on phones only', async () => {
  // The spy isn't cleared between the rounds, so Linux has to come first with its 0 warnings for
  // Android's 2 to be an exact count.
  for (const [agent, warnings] of [
    ['Linux', 0],
    ['Android', 2],
  ] as const) {
    phone(agent);
    expect([getAppVersion(), getDeviceInfo(), await getDeviceId()]).toEqual([
      undefined,
      { available: false },
      undefined,
    ]);
    expect(await canLaunchApp(['a'], ['b'])).toEqual({ canLaunch: false });
    expect(console.warn).toHaveBeenCalledTimes(warnings);
  }
  await expect(getAllAppInDevice()).rejects.toThrow();
});

it.each([['styleBlackTranslucent', 'styleLightContent'], ['styleLightContent']])(
  'writes light in the status bar of a phone whose plugin knows %s',
  (...names) => {
    // The name listed first is the one that must be called: the translucent style where the plugin
    // has it, otherwise the light one.
    const styles = names.map(() => vi.fn());
    phone('Android', { StatusBar: Object.fromEntries(names.map((name, i) => [name, styles[i]])) });
    statusBar.styleBlackTranslucent();
    expect(styles[0]).toHaveBeenCalledOnce();
  },
);

it('asks the analytics SDK for the device id until it answers, for 5 seconds each time', async () => {
  // Must precede the first request, so that its 5 second limit runs on the fake clock.
  vi.useFakeTimers();
  const sdk = { init: vi.fn(), setExceptionReportEnabled: vi.fn(), getDeviceId: vi.fn() };
  phone('Android', { analyticsSdk: sdk });
  // The catch is attached before the clock moves, so the rejection is never unhandled. Wrapping
  // the reason tells a rejection with undefined from an answer of undefined.
  const silent = Promise.resolve(getDeviceId()).catch(reason => ({ reason }));
  await vi.advanceTimersByTimeAsync(5000);
  expect(await silent).toEqual({ reason: undefined });
  sdk.getDeviceId.mockImplementation((callback: (id: string) => void) => callback('d-7'));
  expect([await getDeviceId(), await getDeviceId()]).toEqual(['d-7', 'd-7']);
  // One call went unanswered and one succeeded; the last request got the id without asking the SDK
  // again.
  expect(sdk.getDeviceId).toHaveBeenCalledTimes(2);
  expect(sdk.init).toHaveBeenCalledTimes(1);
  vi.useRealTimers();
});

describe('other apps', () => {
  /** Can launch what ends in "!"; package names answer last. */
  const launched: unknown[] = [];
  type Target = { packageName?: string; uri?: string };
  // Package names take 5 ms and addresses 0, so a result chosen by speed instead of by order would
  // fail the cases below.
  const answer = (target: Target, done: (ok: unknown) => void, failed: (reason: unknown) => void) =>
    setTimeout(
      () => (/!/.test(target.packageName ?? target.uri ?? '') ? done('OK') : failed('unknown app')),
      target.uri ? 0 : 5,
    );
  const launcher = {
    canLaunch: answer,
    launch: (target: Target, done: (ok: unknown) => void, failed: (reason: unknown) => void) => {
      // Noted before the answer, so failed attempts are in the list too.
      launched.push(target);
      answer(target, done, failed);
    },
  };
  beforeEach(() => {
    // Emptied in place, because launcher keeps pushing to this same array.
    launched.length = 0;
  });

  it.each([
    [['a', 'b!', 'c!'], ['d!'], { canLaunch: true, packageName: 'b!' }],
    [['a'], ['c', 'd!'], { canLaunch: true, schemeUrl: 'd!' }],
    [['a'], [], { canLaunch: false }],
  ])('finds the first of %j and %j that can be launched', async (packageNames, schemeUrls, found) => {
    phone('Android', { plugins: { launcher } });
    expect(await canLaunchApp(packageNames, schemeUrls)).toEqual(found);
  });

  it('launches by package name first on Android', async () => {
    phone('Android', { plugins: { launcher } });
    expect(await launchApp({ packageName: 'game!', schemeUrl: 'game://' })).toBe(true);
    expect(await launchApp({ schemeUrl: 'game://' })).toBe(false);
    // The first launch succeeds by package name and never tries its address. The second has only
    // an address, which lacks the "!" and so fails, yet is recorded.
    expect(launched).toEqual([{ packageName: 'game!' }, { uri: 'game://' }]);
    await expect(launchApp({})).rejects.toThrow('参数错误,没有传入schemeUrl,也没有传入packageName');
  });

  it('opens a web address once on iOS, and apps through the native side', async () => {
    vi.useFakeTimers();
    // a window's `location` lets nobody replace what it does; jsdom has another object behind it
    const [behind] = Object.getOwnPropertySymbols(location) as unknown as [keyof Location];
    const assign = vi.spyOn(location[behind] as unknown as Location, 'assign').mockReturnValue();
    const exec = vi.fn((done: (answer: unknown) => void) => done(true));
    phone('iPhone', { cordova: { exec } });
    expect(await launchApp({ schemeUrl: ' https://game.example ' })).toBe(true);
    expect(exec).not.toHaveBeenCalled();
    // Gives a delayed second opening time to happen; the single recorded call, with the spaces
    // trimmed, shows that there was none.
    await vi.advanceTimersByTimeAsync(10_000);
    expect(assign.mock.calls).toEqual([['https://game.example']]);
    expect(await launchApp({ schemeUrl: 'game://' })).toBe(true);
    // The first two arguments of exec are the callbacks; after them come service, action and the
    // argument list.
    expect(exec.mock.lastCall?.slice(2)).toEqual(['qxoraSdkFor3rd', 'launchAppForIOS', ['game://']]);
    await expect(launchApp({ schemeUrl: ' ' })).rejects.toThrow('参数错误,没有传入schemeUrl');
    vi.useRealTimers();
  });
});
