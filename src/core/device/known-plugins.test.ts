/*
 * Checks how adoptKnownPlugins translates between the app's own plugin interface and the words of
 * the installed plugins. Mocks take the place of the plugins; the tests call the app's side, look
 * at what arrived, then fire the recorded callbacks to see what the app hears.
 */
import { adoptKnownPlugins } from './known-plugins';
import { plugin } from './plugins';

type Calls = (...args: never[]) => void;
/** They appear only after the app has asked for them. */
const give = (plugins: Record<string, unknown>) => {
  adoptKnownPlugins();
  for (const [name, it] of Object.entries(plugins)) vi.stubGlobal(name, it);
};
// Android matters for the share sheet: only there does a named app count as sent when completed is
// false.
beforeEach(() => vi.stubGlobal('navigator', { userAgent: 'Android' }));
afterEach(() => vi.unstubAllGlobals());

it('shares through the plugins that there are, each in its own words', () => {
  const [wechat, shareNews, shareImage, sheet] = Array.from({ length: 4 }, () => vi.fn<Calls>());
  give({
    Wechat: { share: wechat },
    QQSDK: { shareNews, shareImage },
    plugins: { socialsharing: { shareWithOptions: sheet } },
  });
  const share = plugin('share')!;
  const text = { title: '山海食肆', description: '来一起开店' };
  const message = { ...text, thumb: 'https://a.example/logo.png' };
  const done = vi.fn();
  const failed = vi.fn();
  const url = 'https://a.example/app/';

  share.wechat({ scene: 'chat', message: { ...message, media: { webpageUrl: url } } }, done, failed);
  share.wechat(
    { scene: 'chat', message: { ...message, media: { image: 'data:image/png;base64,QUJD' } } },
    done,
    failed,
  );
  // The type follows from the media: 7 for a web page, 4 for a picture. Scene "chat" becomes 0.
  expect(wechat.mock.calls.map(([sent]) => sent)).toMatchObject([
    { scene: 0, message: { ...message, media: { type: 7, webpageUrl: url } } },
    { scene: 0, message: { media: { type: 4, image: 'data:image/png;base64,QUJD' } } },
  ]);
  // With a url the share goes out as shareNews, without one as shareImage.
  share.qq({ client: 'qq', scene: 'qq', ...text, image: message.thumb, url }, done, failed);
  share.qq({ client: 'qq', scene: 'qq', ...text, image: 'QUJD' }, done, failed);
  expect(shareNews.mock.lastCall![2]).toEqual({ client: 0, scene: 0, ...text, image: message.thumb, url });
  expect(shareImage.mock.lastCall![2]).toEqual({ client: 0, scene: 0, ...text, image: 'QUJD' });
  share.system({ message: '来', subject: null, file: null, url }, done, failed);
  // The subject isn't passed on, and a null file becomes an empty list.
  expect(sheet.mock.lastCall![0]).toEqual({ message: '来', url, files: [] });

  // Each row holds callbacks, what the plugin says and what the app should hear. WeChat and the
  // sheet take their callbacks after the share, QQ before it. Reversing puts the failure callback
  // first; slice has copied the arguments, so the mock's record keeps its order.
  const answers: [call: unknown[], answer: unknown, heard: unknown][] = [
    [wechat.mock.lastCall!.slice(1), undefined, true],
    [wechat.mock.lastCall!.slice(1).reverse(), '用户点击取消并返回', false],
    [wechat.mock.lastCall!.slice(1).reverse(), '未安装微信', '未安装微信'],
    [shareNews.mock.lastCall!.slice(0, 2).reverse(), 'cancelled by user', false],
    [sheet.mock.lastCall!.slice(1), { completed: false, app: 'ComponentInfo{com.tencent.mm}' }, true],
    [sheet.mock.lastCall!.slice(1), { completed: false, app: '' }, false],
  ];
  for (const [[say], answer, heard] of answers) {
    (say as (answer: unknown) => void)(answer);
    // A boolean must arrive through done as completed, even for a cancellation the plugin reported
    // as failure; other reasons reach failed unchanged.
    if (typeof heard === 'boolean') expect(done.mock.lastCall).toEqual([{ completed: heard }]);
    else expect(failed.mock.lastCall).toEqual([heard]);
  }
});

it('pays, and learns which apps are there', () => {
  const [sendPaymentRequest, payment, getInstalledApplications] = Array.from({ length: 3 }, () => vi.fn<Calls>());
  give({
    Wechat: { sendPaymentRequest },
    cordova: { plugins: { alipay: { payment } } },
    DeviceApps: { getInstalledApplications },
  });
  const [done, failed] = [vi.fn(), vi.fn()];
  plugin('wechat')!.pay({ sign: 's' }, done, failed);
  plugin('alipay')!.pay('order', done, failed);
  plugin('installedApps')!.list(done, failed);
  expect(sendPaymentRequest).toHaveBeenCalledWith({ sign: 's' }, done, failed);
  expect(payment).toHaveBeenCalledWith('order', done, failed);
  // The mock has no auth, and the adapter leaves it undefined instead of offering a function that
  // would throw.
  expect(plugin('alipay')!.auth).toBeUndefined();
  // The plugin gets a wrapped success callback, so the test fires that one to see packageName
  // turned into id. The name is undefined here, which toHaveBeenCalledWith ignores.
  (getInstalledApplications.mock.lastCall as unknown as ((apps: object[]) => void)[])[0]([{ packageName: 'a.b' }]);
  expect(done).toHaveBeenCalledWith([{ id: 'a.b' }]);
});
