import settings from '../../../deployment.json';

/** Where this build lives. An empty server means: the origin that served the app. */
export const deployment: {
  /** Scheme, host and port of the platform server, e.g. "http://rpc.example:92". */
  rpcServer: string;
  /** The same for the server that takes picture uploads. */
  uploadServer: string;
  /** The same for pictures, rule texts and invite pages. */
  contentServer: string;
  /** Application key of the analytics service, 32 upper-case hex digits. */
  analyticsKey: string;
  /** Access key of the map service's IP location. */
  mapKey: string;
} = settings;

/** The address of a path on one of the servers. */
export function serverUrl(server: 'rpcServer' | 'uploadServer' | 'contentServer', path: string): string {
  return (deployment[server] || globalThis.location?.origin || '') + path;
}
