import { CommonData } from '../../core/data/common-data';
import { moneyOrder } from '../../core/data/money-order';
import { AuthTypeCode } from '../../core/enums/app';
import { type OpenRequest, openRequest, waitingRequests } from '../../core/partner/open-requests';
import { get3rdLoginRequestBy3rdApp, get3rdPayRequestBy3rdApp } from '../../core/partner/partner-bridge';
import { windowReload } from '../../core/util/page-address';
import { rootStack } from '../../framework/on-screen';
import { pageHelp } from '../../framework/page-help';

// Partner games open this app to have their player signed in or an order paid. The request waits on the phone until
// somebody asks for it.

/** The user is answering a request right now. */
const checkIsIn3rdAuthPage = () => rootStack()?.activePage?.pageName === 'AuthCorePage';

/** Opens the authorization screen for a waiting sign-in. */
export async function checkIs3rdLogin(): Promise<boolean> {
  if (checkIsIn3rdAuthPage()) return false;
  try {
    const request = await get3rdLoginRequestBy3rdApp();
    console.log(request ? `检测到三方登陆请求:${request.appId}` : '未检测到三方登陆请求');
    if (!request) return false;
    CommonData.inst.rpcLoginBy3rd = request;
    return await serve(openRequest(AuthTypeCode.Login, request));
  } catch (error) {
    console.error(error);
    return false;
  }
}

/** Opens the authorization screen for a waiting order. */
export async function checkIs3rdPay(): Promise<boolean> {
  if (checkIsIn3rdAuthPage()) return false;
  try {
    // or the order that a pay page has taken the player away from
    const request = (await get3rdPayRequestBy3rdApp()) ?? moneyOrder()?.request;
    console.log(request ? `检测到三方支付请求:${request.appId} ${request.cpOrderId}` : '未检测到三方支付请求');
    if (!request) return false;
    CommonData.inst.rpcPayBy3rd = request;
    return await serve(openRequest(AuthTypeCode.RechargeToken, request));
  } catch (error) {
    console.error(error);
    return false;
  }
}

/**
 * Whoever is on his way through an earlier request, as on the sign-in page that it led to, goes on there: the new one comes
 * by itself after that. The phone also hands out the same one again when he has only been away to read an SMS code.
 */
async function serve({ authType: authTypeVal }: OpenRequest): Promise<boolean> {
  CommonData.inst.isAuthTypeBy3rd = authTypeVal;
  const isOnTheWay = rootStack()?.el.querySelector(':scope > page-auth-core');
  if (!isOnTheWay) await pageHelp.openOnRoot('AuthCorePage', { authTypeVal });
  return true;
}

/** Serves what a partner game has left with the phone, or what was open when the app started anew, if anything. */
export async function serve3rdRequest(): Promise<boolean> {
  if ((await checkIs3rdLogin()) || (await checkIs3rdPay())) return true;
  const [before] = waitingRequests();
  return !!before && serve(before);
}

export function checkIs3rdPage() {
  console.log('进入判断第三方授权是否刷新页面');
  const common = CommonData.inst;
  if (common.intoAuthPageBy3rd !== 'authCore' || common.isAuthTypeBy3rd !== AuthTypeCode.None) return;
  common.intoAuthPageBy3rd = 'none';
  windowReload.reLoad();
}
