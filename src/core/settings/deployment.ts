import settings from '../../../deployment.json';

/** Where this build lives. An empty server means: the origin that served the app. */
export const deployment: {
  /** Name of this build's folder under "appcode/" on the content server; each new release gets a higher number. */
  release: string;
  /** Scheme, host and port of the platform server, e.g. "https://rpc.example:92". */
  rpcServer: string;
  /** The same for the server that takes picture uploads. */
  uploadServer: string;
  /** The same for pictures, rule texts and invite pages. */
  contentServer: string;
  /** The same for WeChat's web authorization, by which its browser signs players in. */
  wechatServer: string;
  /** The platform's official account there. */
  wechatAppId: string;
  /** Application key of the analytics service, 32 upper-case hex digits. */
  analyticsKey: string;
  /** Access key of the map service's IP location, for any web address: the call doesn't tell its own. */
  mapKey: string;
  /**
   * Scheme, host and port of outside services, each off while it is empty: the map service's IP location, the one that
   * tells a phone number's region, and QQ's authorization, where the app has a number of its own.
   */
  mapServer: string;
  phoneServer: string;
  qqServer: string;
  qqAppId: string;
  /** Who made the app and how to reach him: accounts, a mail address and two web addresses. Empty ones aren't shown. */
  company: string;
  serviceWechat: string;
  serviceQQ: string;
  officialWechat: string;
  serviceMail: string;
  appSite: string;
  projectSite: string;
} = settings;

type Server = 'rpcServer' | 'uploadServer' | 'contentServer' | 'wechatServer';

/** The address of a path on one of the servers. */
export function serverUrl(server: Server, path: string): string {
  return (deployment[server] || globalThis.location?.origin || '') + path;
}
