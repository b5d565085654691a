import { method, namespace } from './method';

export const view = namespace('view', {
  /** Whether something new waits behind an entry, tab or icon. */
  redDot: method<{ groupName: string; name: string }, { visible: boolean }>(),
  enterPage: method(),
});
