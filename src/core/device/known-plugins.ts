import { isAndroid } from './platform';
import { type AlipayAnswer, type Done, type Plugins, type ShareAnswer, adopt, isCalledOff } from './plugins';

/** Plugins that anybody can install. They do what the app needs in words of their own; docs/deploying.md lists them all. */
interface KnownPlugins {
  Wechat?: {
    auth(done: Done<{ code?: string }>, failed: Done): void;
    sendPaymentRequest(request: Record<string, string>, done: Done, failed: Done): void;
    share(share: object, done: Done, failed: Done): void;
  };
  QQSDK?: Record<'shareNews' | 'shareImage', (done: Done, failed: Done, share: object) => void>;
  DeviceApps?: {
    getInstalledApplications(done: Done<{ packageName: string; appName?: string }[]>, failed: Done): void;
  };
  plugins?: {
    socialsharing?: {
      shareWithOptions(share: object, done: Done<{ completed: boolean; app?: string }>, failed: Done): void;
    };
  };
  cordova?: {
    plugins?: {
      /** Its published version only pays. */
      alipay?: {
        payment(order: string, done: Done<AlipayAnswer | undefined>, failed: Done<AlipayAnswer | undefined>): void;
        auth?(request: string, done: Done<AlipayAnswer>, failed: Done<AlipayAnswer>): void;
      };
    };
  };
}

/** Gives the app those that the phone has, in the form in which it asks for them. */
export const adoptKnownPlugins = () => adopt(knownPlugins);

function knownPlugins(): Partial<Plugins> {
  const { Wechat: wechat, QQSDK: qq, DeviceApps: apps, plugins, cordova } = globalThis as KnownPlugins;
  const alipay = cordova?.plugins?.alipay;
  const sheet = plugins?.socialsharing;
  return {
    installedApps: apps && {
      list: (done, failed) =>
        apps.getInstalledApplications(
          found => done(found.map(({ packageName, appName }) => ({ id: packageName, name: appName }))),
          failed,
        ),
    },
    wechat: wechat && {
      auth: (done, failed) => wechat.auth(done, failed),
      pay: (request, done, failed) => wechat.sendPaymentRequest(request, done, failed),
    },
    alipay: alipay && {
      auth: alipay.auth && ((request, done, failed) => alipay.auth!(request, done, failed)),
      pay: (order, done, failed) => alipay.payment(order, done, failed),
    },
    share: wechat || qq || sheet ? shareBy(wechat, qq, sheet) : undefined,
  };
}

/** WeChat and QQ say nothing more when something was sent, and take what was called off for a failure. */
const sent = (done: Done<ShareAnswer>) => () => done({ completed: true });
const notSent = (done: Done<ShareAnswer>, failed: Done) => (reason: unknown) =>
  isCalledOff(reason) ? done({ completed: false }) : failed(reason);

const shareBy = (
  wechat: KnownPlugins['Wechat'],
  qq: KnownPlugins['QQSDK'],
  sheet: NonNullable<KnownPlugins['plugins']>['socialsharing'],
): Plugins['share'] => ({
  wechat({ message }, done, failed) {
    if (!wechat) return failed('没有安装微信插件');
    const type = 'image' in message.media ? 4 : 7; // a picture, a web page
    const share = { scene: 0, message: { ...message, media: { type, ...message.media } } }; // to a chat
    wechat.share(share, sent(done), notSent(done, failed));
  },
  qq(share, done, failed) {
    if (!qq) return failed('没有安装QQ插件');
    const way = share.url ? 'shareNews' : 'shareImage';
    qq[way](sent(done), notSent(done, failed), { ...share, client: 0, scene: 0 }); // QQ itself, to a friend
  },
  system({ message, file, url }, done, failed) {
    if (!sheet) return failed('没有安装分享插件');
    // Android never knows whether something was sent, but to which app it went
    const answer = ({ completed, app }: { completed: boolean; app?: string }) =>
      done({ completed: completed || (isAndroid() && !!app) });
    sheet.shareWithOptions({ message, url, files: file ? [file] : [] }, answer, failed);
  },
});
