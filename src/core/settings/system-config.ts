import { deployment } from './deployment';
import { publish } from './publish';

export const systemConfig = {
  /** While false, nothing is written to the console; the settings page has a switch for it. */
  consoleLog: true,
  analytics: { appId: deployment.analyticsKey, channelId: 'app' },
};
publish({ systemConfig });
