import { TestBed } from '@angular/core/testing';
import { Platform } from '@ionic/angular';
import { api } from '../../core/api';
import { CommonData } from '../../core/data/common-data';
import { AuthTypeCode } from '../../core/enums/app';
import { chcpHelp } from '../../core/hotupdate/chcp-help';
import { windowReload } from '../../core/util/page-address';
import { pageHelp } from '../../framework/page-help';
import { watchBackground } from './pause-resume';
import { dealGameEventPlatformReady } from './switch-back';

const switchApp = vi.spyOn(api.energy, 'switchApp').mockResolvedValue({ result: {} });
const reload = vi.spyOn(windowReload, 'reLoad').mockReturnValue();
const install = vi.spyOn(chcpHelp, 'installUpdate').mockResolvedValue(true);
const updateReady = vi.spyOn(chcpHelp, 'isUpdateAvailableForInstallation');
const open = vi.spyOn(pageHelp, 'openOnRoot').mockResolvedValue(true);
/** What a partner game left with the phone. */
let request: string | undefined;

beforeAll(() => {
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
  vi.stubGlobal('cordova', { exec: (done: (text?: string) => void) => done(request) });
  vi.useFakeTimers();
  const platform = TestBed.inject(Platform);
  watchBackground(platform);
  dealGameEventPlatformReady(platform);
});
afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
beforeEach(() => {
  vi.clearAllMocks();
  request = undefined;
  updateReady.mockResolvedValue(true);
});

/** Elsewhere for so long; the phone holds the app's timers up meanwhile. */
async function away(seconds: number) {
  document.dispatchEvent(new Event('pause'));
  vi.setSystemTime(Date.now() + seconds * 1000);
  document.dispatchEvent(new Event('resume'));
  await vi.advanceTimersByTimeAsync(0);
}

it.each([
  [59, { reports: 0, checks: 0, installs: 0, reloads: 0 }],
  [61, { reports: 1, checks: 0, installs: 0, reloads: 0 }],
  [600, { reports: 1, checks: 0, installs: 0, reloads: 0 }],
  [601, { reports: 1, checks: 1, installs: 1, reloads: 0 }],
  [3601, { reports: 1, checks: 1, installs: 1, reloads: 1 }],
])('back after %i s: %o', async (seconds, expected) => {
  await away(seconds);
  expect({
    reports: switchApp.mock.calls.length,
    checks: updateReady.mock.calls.length,
    installs: install.mock.calls.length,
    reloads: reload.mock.calls.length,
  }).toEqual(expected);
});

it('never starts anew while the player is writing what no draft keeps', async () => {
  const field = document.body.appendChild(document.createElement('textarea'));
  const write = (text: string) => {
    field.value = text;
    field.dispatchEvent(new Event('input', { bubbles: true }));
  };
  write('周末来我的城市');
  await away(7200);
  expect([install.mock.calls.length, reload.mock.calls.length]).toEqual([0, 0]);
  write(''); // sent
  await away(7200);
  expect([install.mock.calls.length, reload.mock.calls.length]).toEqual([1, 1]);
  field.remove();
});

it('doesn’t start anew without a network', async () => {
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  await away(7200);
  expect([install.mock.calls.length, reload.mock.calls.length]).toEqual([0, 0]);
  online.mockRestore();
});

it('counts from the freeze in a browser, which never says that it pauses', async () => {
  vi.setSystemTime(Date.now() + 7_200_000); // two hours of play
  document.dispatchEvent(new Event('freeze'));
  document.dispatchEvent(new Event('resume'));
  await vi.advanceTimersByTimeAsync(0);
  expect(reload).not.toHaveBeenCalled();
});

it('serves a partner game’s order, also when the update check fails without a network', async () => {
  updateReady.mockRejectedValue(new Error('offline'));
  request = JSON.stringify({ reqType: 2, data: { appId: 5, cpOrderId: 'a1' } });
  await away(700);
  expect(open).toHaveBeenCalledWith('AuthCorePage', { authTypeVal: AuthTypeCode.RechargeToken });
  expect(CommonData.inst.rpcPayBy3rd).toMatchObject({ cpOrderId: 'a1' });
  expect(install).not.toHaveBeenCalled();
});

it('serves a partner game’s sign-in', async () => {
  request = JSON.stringify({ reqType: 1, data: { appId: 5 } });
  await away(1);
  expect(CommonData.inst.rpcLoginBy3rd).toEqual({ appId: 5 });
  expect(open).toHaveBeenCalledWith('AuthCorePage', { authTypeVal: AuthTypeCode.Login });
});

it('renews an app that was held up without a word, and leaves a playing user alone after that', async () => {
  await vi.advanceTimersByTimeAsync(120_000);
  vi.clearAllMocks();
  vi.setSystemTime(Date.now() + 700_000);
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(install).toHaveBeenCalledTimes(1);
  expect(reload).not.toHaveBeenCalled();
  vi.setSystemTime(Date.now() + 3_600_000);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(reload).toHaveBeenCalledTimes(1);
});

it.each([
  ['a browser, whose timers go on', []],
  ['an installed app, which tells it, too', ['pause', 'resume']],
])('starts anew at once, and once, when the player is back in sight after long: %s', async (_, [pause, resume]) => {
  const turn = (isHidden: boolean, told?: string) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden);
    for (const event of ['visibilitychange', told]) if (event) document.dispatchEvent(new Event(event));
  };
  await vi.advanceTimersByTimeAsync(60_000);
  turn(true, pause);
  await vi.advanceTimersByTimeAsync(3_700_000);
  expect(reload).not.toHaveBeenCalled();
  turn(false, resume);
  await vi.advanceTimersByTimeAsync(0);
  expect(reload).toHaveBeenCalledOnce();
});
