import type { BrowserContext, Page } from 'playwright-core';
import { putAhead } from './clock';

/** The phone that the app is installed on. */
export interface NativeApp {
  /** The native app's version. */
  version?: string;
  /** The release of the web content that runs, and the one that waits to be installed. */
  release?: string;
  readyRelease?: string;
  /** One of its plugins never gets ready. */
  isStuck?: boolean;
  /** What a partner game asks for: { reqType: 1 sign-in or 2 payment, data }. */
  request?: object;
}

/** The address of an installed app's own package. */
export const appUrl = 'https://localhost/';

/** Installs the build that the server holds on an Android phone, together with the script that leads to the phone. */
export async function installNativeApp(context: BrowserContext, serverUrl: string, app: NativeApp) {
  await context.route(`${appUrl}**`, async route => {
    const path = route.request().url().slice(appUrl.length);
    if (path === 'cordova.js')
      return route.fulfill({ contentType: 'text/javascript', body: `(${bridge})(${JSON.stringify(app)})` });
    const response = await route.fetch({ url: serverUrl + path }).catch(() => undefined);
    return response ? route.fulfill({ response }) : route.abort();
  });
}

/** Runs in the page. What the app asks of the plugins is noted in `nativeCalls`. */
function bridge({ version = '1.6.0', release = '10311', readyRelease = release, isStuck, request }: NativeApp) {
  type Answer = (error?: unknown, answer?: unknown) => void;
  const calls: string[] = [];
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      void calls.push([name, ...args.filter(arg => typeof arg !== 'function')].join(' '));
  const done = (name: string) => (callback: Answer) => {
    note(name)();
    callback(null);
  };
  const answers: Record<string, unknown> = {
    get: { productid: 'android' },
    get3rdRequestBy3rdApp: request && JSON.stringify(request),
  };
  // other apps and their packages: a package that is opened gets installed
  const files = new Set<string>();
  const folder = 'file:///android/';
  const folders = new Set([folder]);
  const entryOf = (address: string) => ({
    remove: (done: () => void) => (files.delete(address), done()),
    getDirectory(name: string, _: object, done: (folder: object) => void) {
      folders.add(`${address}${name}/`);
      done(entryOf(`${address}${name}/`));
    },
  });
  const apps: string[] = [];
  let transfer: { load(percent: number): void } | undefined;
  class FileTransfer {
    onprogress?: (event: { lengthComputable: boolean; loaded: number; total: number }) => void;
    abort = note('abort');
    download(source: string, target: string, done: () => void, failed: () => void) {
      note('download')(source, target);
      if (!folders.has(target.slice(0, target.lastIndexOf('/') + 1))) return failed();
      const load = (loaded: number) => {
        this.onprogress?.({ lengthComputable: true, loaded, total: 100 });
        if (loaded < 100) return;
        files.add(target);
        done();
      };
      transfer = { load };
    }
  }
  Object.assign(window, {
    nativeCalls: calls,
    gameAsks: (request: object) => (answers['get3rdRequestBy3rdApp'] = JSON.stringify(request)),
    loadPackage: (percent: number) => transfer?.load(percent),
    FileTransfer,
    resolveLocalFileSystemURL: (file: string, found: (entry: object) => void, missing: () => void) =>
      files.has(file) || folders.has(file) ? found(entryOf(file)) : missing(),
    DeviceApps: {
      getInstalledApplications: (done: (apps: object[]) => void) => done(apps.map(packageName => ({ packageName }))),
    },
    Wechat: { auth: (done: (answer: object) => void) => done({ code: 'wechat-here' }) },
    plugins: {
      launcher: {
        launch: (app: { packageName: string }, done: () => void) => (note('launch')(app.packageName), done()),
      },
    },
    cordova: {
      file: { externalDataDirectory: folder },
      plugins: {
        fileOpener2: {
          open(file: string, type: string, { success }: { success(): void }) {
            note('open')(file, type);
            apps.push(`sandbox.${file.split('/').at(-2)}`);
            success();
          },
        },
      },
      exec(answer: (value: unknown) => void, _: unknown, service: string, action: string, args: unknown[]) {
        note(`${service}.${action}`)(...args);
        answer(answers[action] ?? true);
      },
    },
    device: { model: 'Pixel 8' },
    AppVersion: { version, build: 160 },
    chcp: {
      getVersionInfo: (callback: Answer) =>
        callback(null, { currentWebVersion: release, readyToInstallWebVersion: readyRelease, appVersion: version }),
      isUpdateAvailableForInstallation: (callback: Answer) =>
        callback(readyRelease === release ? { description: 'nothing to install' } : null),
      fetchUpdate: done('fetchUpdate'),
      installUpdate: done('installUpdate'),
    },
    StatusBar: {
      overlaysWebView: note('overlaysWebView'),
      styleBlackTranslucent: note('styleBlackTranslucent'),
      hide: note('hideStatusBar'),
    },
    Keyboard: { isVisible: false, hide: note('hideKeyboard') },
  });
  Object.assign(navigator, { app: { exitApp: note('exitApp') }, splashscreen: { hide: note('hideSplashScreen') } });

  // The phone calls the listeners to its own events itself, where zone.js doesn't see it.
  const listen = document.addEventListener;
  const unseen = (document as unknown as Record<string, typeof listen>)['__zone_symbol__addEventListener'];
  document.addEventListener = function (type: string, listener: EventListener, options?: AddEventListenerOptions) {
    const own = ['deviceready', 'pause', 'resume', 'backbutton'].includes(type);
    (own ? unseen : listen).call(document, type, listener, options);
    // who listens after the phone was ready is told at once
    if (type === 'deviceready' && !isStuck) setTimeout(() => document.dispatchEvent(new Event(type)));
  };
}

/** What the app has asked of the plugins so far. */
export const nativeCalls = (page: Page) =>
  page.evaluate(() => (window as unknown as { nativeCalls: string[] }).nativeCalls);

/** The player comes from a partner game that asks for something, or back from elsewhere while its request still waits. */
export const comeFromGame = (page: Page, request?: object) =>
  page.evaluate(request => {
    document.dispatchEvent(new Event('pause'));
    if (request) (window as unknown as { gameAsks(request: object): void }).gameAsks(request);
    document.dispatchEvent(new Event('resume'));
  }, request);

/** So much of the package that the app downloads has arrived. */
export const loadPackage = (page: Page, percent: number) =>
  page.evaluate(percent => (window as unknown as { loadPackage(percent: number): void }).loadPackage(percent), percent);

/** The user leaves the app and comes back after so long. */
export async function leaveFor(page: Page, ms: number) {
  await page.evaluate(() => document.dispatchEvent(new Event('pause')));
  await putAhead(page, ms);
  await page.evaluate(() => document.dispatchEvent(new Event('resume')));
}

export const backKey = (page: Page) => page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
