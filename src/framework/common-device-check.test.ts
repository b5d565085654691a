/*
 * Checks `versionSupport` against a stubbed app version and a fake server, row by row: no version
 * known, an update that helps, a newest app that is itself too old, and an app that is new enough.
 */
import { fakeServer } from '../core/rpc/fake-server';
import { CommonDeviceCheck } from './common-device-check';
import { pageHelp } from './page-help';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it.each([
  [undefined, '1.6.0', '该版本不支持该功能, 去下载新版本吧'],
  ['1.5.0', '1.6.0', '该版本不支持该功能,去下载新版本吧'],
  ['1.5.0', '1.5.2', '该功能尚未开放，敬请期待'],
  ['1.5.4', '1.6.0', undefined],
])('asks 1.5.4 of app %s while %s is the newest: %s', async (own, newest, prompt) => {
  const alert = vi.spyOn(pageHelp, 'alert').mockReturnValue();
  if (own) vi.stubGlobal('AppVersion', { version: own });
  fakeServer({ 'system.getAppInfo': () => ({ version: newest, lowestVersion: '1.0.0', download: 'https://x/app' }) });
  expect(await CommonDeviceCheck.inst.versionSupport('1.5.4')).toBe(!prompt);
  // The refusal without an update has a title, hence the fallback to `message`.
  expect(alert.mock.calls.map(([{ title, message }]) => title ?? message)).toEqual(prompt ? [prompt] : []);
});
