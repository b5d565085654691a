import { method, namespace } from './method';

export const view = namespace('view', {
  /** Whether something new waits behind an entry, tab or icon. */
  redDot: method<{ groupName: string; name: string }, { visible: boolean }>(),
  /** Somebody came to a page by a link; who shared it gets a present. */
  enterPage: method<{ pageName: string; inviteCode: string }>(),
});
