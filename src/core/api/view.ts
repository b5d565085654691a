import { method, namespace } from './method';

export const view = namespace('view', {
  redDot: method(),
  enterPage: method(),
});
