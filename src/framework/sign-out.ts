import { TDEventId, tdApi } from '../core/analytics/td-api';
import { api } from '../core/api';
import { UserData } from '../core/data/user-data';
import { forgetCookies } from '../core/rpc/cookies';
import { isLost } from '../core/rpc/error-text';
import { keptForGood } from '../core/storage/local-copy';
import { windowReload } from '../core/util/page-address';
import { CommonAlert } from './common-alert';
import { Deed } from './deed';
import { forgetGuest } from './draft';

/** Asks, signs the player out, and starts the app anew for the next one. A page's button shows that `leaving` runs. */
export function signOut(leaving: Deed): void {
  CommonAlert.inst.createAlert({
    title: '确定要退出登录吗？',
    button1: { text: '确定', handler: () => leave(leaving) },
    button2: { text: '取消' },
  });
}
async function leave(leaving: Deed): Promise<void> {
  const userId = UserData.inst.userInfo.data?.id;
  const done = await leaving.run(
    async () => {
      const reply = await api.user.logout(null);
      const isOut = reply.error && isLost(reply.error) && (await api.user.isLogin({})).result?.state === false;
      return isOut ? { result: { state: true } } : reply; // or what he has written would wait for the next one
    },
    () => UserData.inst.isLogin.setModified(),
  );
  if (!done?.result?.state) {
    if (done || leaving.fault)
      CommonAlert.inst.createAlert({
        title: '退出登录失败',
        message: leaving.fault,
        enableBackdropDismiss: false,
      });
    return;
  }
  tdApi.onEventWithParameters(TDEventId.Logout, '', `{userId:${userId}}`);
  forgetCookies();
  UserData.inst.userChanged(); // what was stored of him outlives the reload
  forgetGuest();
  await keptForGood();
  windowReload.reLoad();
}
