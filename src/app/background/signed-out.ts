import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import { forgetCookies } from '../../core/rpc/cookies';
import { windowReload } from '../../core/util/page-address';
import { pageHelp } from '../../framework/page-help';

/** The server is asked, or the player has been told: calls that are refused meanwhile say nothing new. */
let isNoticed = false;

/**
 * After a long time, or for another phone, the server signs a player out, and from then on it refuses whatever he taps.
 * Its refusals don't say so: after each it is asked, and who is signed out is led to the sign-in page. Tells whether it
 * is known that nobody has signed in.
 */
export function noticeSignedOut(): boolean {
  if (isNoticed || !UserData.inst.userInfo.data) return UserData.inst.isLogin.data === false;
  isNoticed = true;
  void api.user.isLogin({}).then(({ result }) => {
    isNoticed = result?.state === false;
    if (!isNoticed) return;
    forgetCookies();
    pageHelp.alert({
      title: '登录已失效，请重新登录',
      enableBackdropDismiss: false,
      buttons: [{ text: '确定', handler: () => windowReload.reLoad() }],
    });
  });
  return false;
}
