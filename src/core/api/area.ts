import { method, namespace } from './method';

export const area = namespace('area', {
  areaCodes: method(),
  areasForCodes: method(),
  topAreas: method(),
  areaLogs: method(),
  setAreaInfo: method(),
  minePitIds: method(),
  minePitsForIds: method(),
  guildUnions: method(),
  guildUnionLogs: method(),
  pitPriceLogs: method(),
});
