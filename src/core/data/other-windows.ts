import { windowReload } from '../util/page-address';
import { keepLocal } from './local-storage';

// All windows of a browser share one session: what another one still shows of the last player, it would do as the new one.

const mark = 'playerChanged';

export const tellOtherWindows = () => keepLocal(mark, String(Date.now()));

/** Starts this window anew when somebody has signed in or out in another one. */
export function followOtherWindows() {
  addEventListener('storage', ({ key }) => key === mark && windowReload.reLoad());
}
