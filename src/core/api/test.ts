import { method, namespace } from './method';

export const test = namespace('test', {
  testFunction: method(),
  ab: method({ cacheMS: 60_000 }),
});
