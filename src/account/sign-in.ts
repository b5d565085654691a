import { TDAccountType, tdApi } from '../core/analytics/td-api';
import type { LoginResult } from '../core/api/user';
import { UserData } from '../core/data/user-data';
import { AuthTypeCode } from '../core/enums/app';
import { LoginReturnCode } from '../core/enums/user';
import { errorText } from '../core/rpc/error-text';
import type { RpcResult } from '../core/rpc/call';
import { isSessionOnlyHere } from '../core/rpc/cookies';
import { forgetPlayer } from '../core/storage/local-storage';
import { storage } from '../core/storage/storage';
import { StorageKeys } from '../core/storage/storage-keys';
import { windowReload } from '../core/util/page-address';
import { waitForMS } from '../core/util/promises';
import { pageHelp } from '../framework/page-help';
import { backToAsker } from '../framework/sign-in-here';

const tips: Record<number, string | undefined> = {
  [LoginReturnCode.LoginFail]: '登录失败，请重新尝试',
  [LoginReturnCode.RegisterFail]: '注册失败，请重新尝试',
  [LoginReturnCode.VerifyCodeFail]: '验证码错误',
  [LoginReturnCode.AccountFreeze]: '账号被冻结,请联系相关管理员',
  [LoginReturnCode.PasswordError]: '密码错误,请重新输入密码',
  [LoginReturnCode.AuthCodeErrot]: '授权错误，请重新尝试',
};

/** Takes note of a sign-in by phone. Gives what the player has to read; nothing when it succeeded. */
export async function signedIn(phone: string, { error, result }: RpcResult<LoginResult>): Promise<string> {
  if (error) return errorText(error);
  const { code, userId } = result ?? {};
  if (code !== LoginReturnCode.LoginSuccess && code !== LoginReturnCode.RegisterSuccess)
    return tips[code ?? -1] ?? '未知错误，请重新尝试';
  forgetPlayer(userId); // before any wait: a phone may end the app now, and his session finds what the last player has left
  const report = code === LoginReturnCode.LoginSuccess ? tdApi.onLogin : tdApi.onRegister;
  report(String(userId ?? ''), TDAccountType.TYPE1, phone);
  // the app may restart right after this: give the store a moment, but never more
  const stored = [storage.set(StorageKeys.userPhoneVal, phone), storage.set(StorageKeys.typedPhone, null)];
  await Promise.race([Promise.all(stored), waitForMS(500)]);
  return '';
}

/**
 * Goes on after a sign-in: to the partner game's request or the page that waits, or into the app, which starts anew. That takes
 * seconds on a weak network; who waits for the end keeps the form covered until it is gone. The pages of a player whose
 * session had ended are for nobody else.
 */
export async function enterApp(authTypeVal: AuthTypeCode, userId?: number): Promise<void> {
  const { data: before } = UserData.inst.userInfo;
  const isOther = !!before && before.id !== userId;
  UserData.inst.userChanged(userId);
  if (authTypeVal !== AuthTypeCode.None)
    return void pageHelp[isOther ? 'setRoot' : 'push']('AuthCorePage', { authTypeVal });
  const goneBack = isOther ? undefined : backToAsker();
  if (goneBack) return goneBack;
  if (isSessionOnlyHere()) return void (await pageHelp.setRoot('CityGameHome')); // a full or locked store
  windowReload.reLoad();
  await waitForMS(10_000);
}
