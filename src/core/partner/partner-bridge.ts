import { getSdkFor3rdPlugins } from '../device/qxora-sdk';
import { toPromise } from '../util/promises';

export enum Request3rdType {
  Login = 1,
  Pay = 2,
}
/** A partner game asks to sign the player in. Its further fields go to the server as they are. */
export interface LoginRequestBy3rd {
  /** The game's id in the game centre. */
  appId: string | number;
  [more: string]: unknown;
}
/** A partner game asks for a payment: so much QXT, or `payValue` of the token `payType`. */
export interface PayRequestBy3rd extends LoginRequestBy3rd {
  cpOrderId: string;
  qxt?: number;
  payType?: string;
  payValue?: number;
}

interface Envelope {
  reqType?: Request3rdType;
  data?: unknown;
}
/**
 * A request of the other kind than was asked for. The app asks for a sign-in first and then for a payment, and the
 * phone may hand out a request only once: the payment must not get lost in between.
 */
let unclaimed: Envelope | null = null;

async function readRequest(): Promise<Envelope | null> {
  const sdk = getSdkFor3rdPlugins();
  if (!sdk) return null;
  let text: string | undefined;
  try {
    text = await toPromise<string | undefined>(callback => sdk.get3rdRequestBy3rdApp(callback));
  } catch (error) {
    console.error('查询三方请求异常, err:', error);
  }
  if (!text) return null;
  try {
    return JSON.parse(text) as Envelope | null;
  } catch (error) {
    console.error('查询三方数据解析异常, err:', error);
    return null;
  }
}

async function pendingRequest<T>(type: Request3rdType): Promise<T | null> {
  const request = (await readRequest()) ?? unclaimed;
  const wanted = request?.reqType === type;
  unclaimed = wanted ? null : request;
  return wanted ? ((request.data as T | undefined) ?? null) : null;
}
export const get3rdLoginRequestBy3rdApp = () => pendingRequest<LoginRequestBy3rd>(Request3rdType.Login);
export const get3rdPayRequestBy3rdApp = () => pendingRequest<PayRequestBy3rd>(Request3rdType.Pay);

async function sendResult(reqType: Request3rdType, data: unknown, schemeUrl: string | null): Promise<void> {
  const sdk = getSdkFor3rdPlugins();
  if (!sdk) return console.log('无法获取qxoraSdkFor3rd插件, 导致无法退回app');
  const text = JSON.stringify({ reqType, data });
  try {
    await toPromise(callback => sdk.endWith3rdResultBy3rdApp(text, schemeUrl, callback));
  } catch (error) {
    console.error('结束三方登陆请求异常, err:', error);
  }
}
/** Answers the game and returns to it; iOS needs the game's scheme address for that. */
export const endWith3rdLoginResultBy3rdApp = (result: unknown, schemeUrl: string | null = null) =>
  sendResult(Request3rdType.Login, result, schemeUrl);
export const endWith3rdPayResultBy3rdApp = (result: unknown, schemeUrl: string | null = null) =>
  sendResult(Request3rdType.Pay, result, schemeUrl);
