import { method, namespace } from './method';

export const enshrineSystem = namespace('enshrineSystem', {
  buyPosition: method(),
  getPositionConfigListInfo: method(),
  getEnshrineGameConfigByEnshrineNum: method(),
});
