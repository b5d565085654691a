export type Done<T = unknown> = (answer: T) => void;
/** Error first, then the answer. */
type Callback<T = unknown> = (error?: unknown, answer?: T) => void;
/** Another app, by its package name (Android) or an address that it listens to. */
export type LaunchTarget = { packageName: string } | { uri: string };

/** Which web content release runs, and which one is downloaded and waits. */
export interface ChcpVersionInfo {
  currentWebVersion: string;
  readyToInstallWebVersion?: string;
  appVersion: string;
}
export interface InstalledApp {
  /** The package name. */
  id: string;
  name?: string;
}

export interface AlipayAnswer {
  /** 9000: the user agreed, or has paid. */
  resultStatus: number | string;
  result?: string;
}

/** Some apps say nothing when it went well. */
export type ShareAnswer = { completed: boolean } | undefined;
export interface WechatShare {
  /** A chat, not the moments or the favourites. */
  scene: 'chat';
  message: { title: string; description: string; thumb: string; media: { webpageUrl: string } | { image: string } };
}
/** A picture's bytes are Base64; `url` with `image`, an address, is a link with its picture. */
export type QqShare = { client: 'qq'; scene: 'qq'; title: string; description: string; image: string; url?: string };
export interface SystemShare {
  message: string;
  subject: null;
  /** Addresses, also of data. */
  file: string | null;
  url: string;
}

/** What the app uses of each native plugin. None of them exists in a plain browser. */
export interface Plugins {
  /** The way to the platform's own plugins: an action of a service, with a list of arguments. */
  bridge: { exec(done: Done, failed: Done, service: string, action: string, args: unknown[]): void };
  device: { model: string; platform?: string; version?: string };
  appVersion: { version: string; build: string | number };
  /** Android only. */
  installedApps: { list(done: Done<InstalledApp[]>, failed: Done): void };
  launcher: {
    canLaunch(target: LaunchTarget, done: Done, failed: Done): void;
    launch(target: LaunchTarget, done: Done, failed: Done): void;
  };
  /** Downloads and installs releases of the web content. */
  chcp: {
    getVersionInfo(callback: Callback<ChcpVersionInfo>): void;
    isUpdateAvailableForInstallation(callback: Callback): void;
    fetchUpdate(callback: Callback): void;
    installUpdate(callback: Callback): void;
  };
  analytics: Analytics;
  fileTransfer: new () => FileTransfer;
  /** Looks a file or a folder up by its address. */
  findFile(address: string, done: Done<LocalFile | LocalFolder>, failed: Done): void;
  folders: { externalDataDirectory?: string };
  fileOpener: { open(address: string, mimeType: string, callbacks: { success: Done; error: Done }): void };
  camera: { getPicture(done: Done<string>, failed: Done, options: Record<string, unknown>): void };
  /** Other platforms' own apps, asked who the user is there. */
  wechat: {
    auth(done: Done<{ code?: string }>, failed: Done): void;
    pay(request: Record<string, string>, done: Done, failed: Done): void;
  };
  alipay: {
    /** Not every plugin for payments can also ask who the user is. */
    auth?(request: string, done: Done<AlipayAnswer>, failed: Done<AlipayAnswer>): void;
    /** Some versions answer without a word. */
    pay(order: string, done: Done<AlipayAnswer | undefined>, failed: Done<AlipayAnswer | undefined>): void;
  };
  /** Sends something to friends through other apps; `completed` is false when the user called it off. */
  share: {
    wechat(share: WechatShare, done: Done<ShareAnswer>, failed: Done): void;
    qq(share: QqShare, done: Done<ShareAnswer>, failed: Done): void;
    /** The system's own sheet with all apps that take something. */
    system(share: SystemShare, done: Done<ShareAnswer>, failed: Done): void;
  };
  statusBar: {
    overlaysWebView(overlays: boolean): void;
    /** Both write light on dark: the first one's name is gone since the plugin's version 4. */
    styleBlackTranslucent?(): void;
    styleLightContent(): void;
    hide(): void;
  };
  splashScreen: { hide(): void };
  keyboard: { isVisible: boolean; hide(): void };
  app: { exitApp(): void };
}

export interface Analytics {
  init(appKey: string, channelId: string): void;
  setExceptionReportEnabled(enabled: boolean): void;
  /** Answers with the id first, not with an error. */
  getDeviceId(callback: Done<string>): void;
  onRegister(accountId: string, accountType: number, accountName: string): void;
  onLogin(accountId: string, accountType: number, accountName: string): void;
  onEvent(eventId: number): void;
  onEventWithLabel(eventId: number, label: string): void;
  onEventWithParameters(eventId: number, label: string, parameters: string): void;
  onPage(pageName?: string): void;
  onPageBegin(pageName?: string): void;
  onPageEnd(pageName?: string): void;
  onPlaceOrder(...args: unknown[]): void;
  onOrderPaySucc(...args: unknown[]): void;
  onViewItem(...args: unknown[]): void;
  onAddItemToShoppingCart(...args: unknown[]): void;
  onViewShoppingCart(...args: unknown[]): void;
  setLocation(...args: unknown[]): void;
}

/** One download; it must outlive the page that starts it. */
export interface FileTransfer {
  onprogress?: (event: { lengthComputable: boolean; loaded: number; total: number }) => void;
  download(source: string, target: string, done: Done, failed: Done, trustAllHosts?: boolean): void;
  abort(): void;
}

export interface LocalFile {
  remove(done: Done, failed: Done): void;
}
export interface LocalFolder {
  /** A folder in it; with `create` it is made where there is none. */
  getDirectory(name: string, options: { create: boolean }, done: Done<LocalFolder>, failed: Done): void;
}

/** Where each plugin puts itself on the web view's global object. A phone in a test is made by putting one there. */
const places: Record<keyof Plugins, string> = {
  bridge: 'cordova',
  device: 'device',
  appVersion: 'AppVersion',
  installedApps: 'installedApps',
  launcher: 'plugins.launcher',
  chcp: 'chcp',
  analytics: 'analyticsSdk',
  fileTransfer: 'FileTransfer',
  findFile: 'resolveLocalFileSystemURL',
  folders: 'cordova.file',
  fileOpener: 'cordova.plugins.fileOpener2',
  camera: 'navigator.camera',
  wechat: 'plugins.wechat',
  alipay: 'plugins.alipay',
  share: 'shareSdk',
  statusBar: 'StatusBar',
  splashScreen: 'navigator.splashscreen',
  keyboard: 'Keyboard',
  app: 'navigator.app',
};

/** Plugins that the web view has under other names and in other forms (known-plugins.ts); they appear late, too. */
let others = (): Partial<Plugins> => ({});
export const adopt = (find: typeof others) => void (others = find);

/** A native plugin, or nothing where it is missing. Asked at every use: plugins appear some time after the page. */
export function plugin<N extends keyof Plugins>(name: N): Plugins[N] | undefined {
  let found: unknown = globalThis;
  for (const part of places[name].split('.')) found = (found as Record<string, unknown> | undefined)?.[part];
  return (found as Plugins[N] | undefined) ?? others()[name];
}

/** Whether another app says that the user has called off what it was asked for. */
export const isCalledOff = (reason: unknown) => /cancel|取消/i.test(String(reason));
