import { method, namespace } from './method';

export const systemX = namespace('system', {
  getServerTimeMS: method(),
  getAppInfo: method(),
  getHotInfo: method(),
  getCommonConfig: method(),
  sendAppLog: method({ isLog: false }),
  getAdvertisement: method(),
  getHomegComponentsList: method(),
});
