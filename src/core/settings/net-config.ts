import { serverUrl } from './deployment';
import { publish } from './publish';

/** Where the app's requests go. */
export const netConfig = {
  /** Development only: answers calls from the table of made-up answers where it has one. */
  openMock: false,
  rpcUrl: serverUrl('rpcServer', '/rpc/v0'),
  uploadFileRpcUrl: serverUrl('uploadServer', '/rpc/v0'),
  /** Configuration of hot updates. */
  chcpUrl: serverUrl('rpcServer', '/chcp'),
  /** Root of all pictures. */
  imgAllUrl: serverUrl('contentServer', '/imgs'),
  appLaunchUrl: serverUrl('contentServer', '/staticpage/launchApp.html'),
};
publish({ netConfig });
