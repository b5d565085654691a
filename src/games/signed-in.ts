import { UserData } from '../core/data/user-data';
import { CommonLoading } from '../framework/common-loading';
import { pageHelp } from '../framework/page-help';

/** Whether somebody is signed in; if not, the player is shown the way. */
export async function isSignedIn(): Promise<boolean> {
  const isIn = await CommonLoading.inst.showLoading('isLogin', () => UserData.inst.getIsLogin());
  if (isIn === false)
    pageHelp.alert({
      title: '请先登陆',
      enableBackdropDismiss: false,
      buttons: [{ text: '确定', handler: () => void pageHelp.push('LoginPage') }],
    });
  return !!isIn;
}
