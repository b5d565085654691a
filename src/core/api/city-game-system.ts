import { method, namespace } from './method';

export const cityGameSystem = namespace('cityGameSystem', {
  completeGuide: method(),
  getGuide: method(),
  getMainPageConfig: method(),
});
