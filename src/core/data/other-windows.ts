import { followSession } from '../rpc/cookies';
import { signedInOrOut, whileNobodySignsIn } from '../storage/local-copy';
import { whoPlays } from '../storage/local-storage';
import { windowReload } from '../util/page-address';
import { player } from './player';

// All windows of a browser share one session: what another one still shows of the last player, it would do as the new one.

/**
 * Starts this window anew when somebody has signed in or out in another one. The player himself, who was signed out by the
 * server, goes on here with what he has typed.
 */
export function followOtherWindows() {
  addEventListener('storage', ({ key }) => {
    if (key === signedInOrOut) void whileNobodySignsIn().then(follow);
  });
}

function follow() {
  if (String(player.userInfo.data?.id ?? '') !== whoPlays()) return windowReload.reLoad();
  followSession();
  player.isLogin.setModified();
}
