import { CommonDeviceCheck } from './common-device-check';
import { pageHelp } from './page-help';

const published = (version: string) =>
  vi.stubGlobal('fetch', async () => {
    const result = { version, lowestVersion: '1.0.0', download: 'https://qxora.example/app' };
    return new Response(JSON.stringify({ result }));
  });

beforeEach(() => {
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
});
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
  published(newest);
  expect(await CommonDeviceCheck.inst.versionSupport('1.5.4')).toBe(!prompt);
  expect(alert.mock.calls.map(([{ title, message }]) => title ?? message)).toEqual(prompt ? [prompt] : []);
});
