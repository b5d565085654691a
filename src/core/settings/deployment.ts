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
  /** Access key of the map service's IP location. */
  mapKey: string;
} = settings;

type Server = 'rpcServer' | 'uploadServer' | 'contentServer' | 'wechatServer';

/** The address of a path on one of the servers. */
export function serverUrl(server: Server, path: string): string {
  return (deployment[server] || globalThis.location?.origin || '') + path;
}
