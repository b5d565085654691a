import { md5 } from 'js-md5';
import { serverUrl } from '../settings/deployment';
import { cookieValues, keepCookies } from './cookies';
import { post } from './http';
import { RpcErrorCode } from '../enums/rpc-error-code';

export interface RpcError {
  code: number;
  message: string;
}
/** What every call ends with; it never fails otherwise. */
export interface RpcResult<R = unknown> {
  error?: RpcError;
  result?: R;
}
export interface RpcOptions {
  isLog?: boolean;
  noRpcCookie?: boolean;
  cacheMS?: number;
  server?: 'upload';
}
/** What the client asks of the screens: handed in, since it stands below them. */
export interface RpcHelp {
  /** Six digits; fails with an RpcError when the user closes the input. */
  payPasswordFromInput(hideSetPayPwdLink: boolean, hint?: string): Promise<string>;
  alertMsg(message: string): void;
  alertNoPayPassword(): void;
  puzzleVerify(): Promise<boolean>;
}
interface Reply extends RpcResult {
  newCookies?: Record<string, { value?: string }>;
}

let help: RpcHelp | undefined;
let calls = 0;

export function rpcHelpInit(ui: RpcHelp) {
  help = ui;
}

export async function rpc<R>(method: string, params?: unknown, options: RpcOptions = {}): Promise<RpcResult<R>> {
  const id = (calls = (calls + 1) % 100_000);
  const url = serverUrl(options.server === 'upload' ? 'uploadServer' : 'rpcServer', '/rpc/v0');
  try {
    const body: Record<string, unknown> = { jsonrpc: '2.0', id: String(id), method, params, cookies: cookieValues() };
    let reply = (await post(url, body)) as Reply;
    if (reply.newCookies) keepCookies(reply.newCookies);
    while (
      help &&
      (reply.error?.code === RpcErrorCode.NO_SIGNATURE || reply.error?.code === RpcErrorCode.DIGEST_MISMATCH)
    ) {
      const hint = reply.error.code === RpcErrorCode.DIGEST_MISMATCH ? reply.error.message : undefined;
      const password = await help.payPasswordFromInput(false, hint);
      const authType = 'OnlyPayPassword';
      body['signature'] = { authType, digest: md5(JSON.stringify(params) + password + authType) };
      reply = (await post(url, body)) as Reply;
    }
    return { error: reply.error, result: reply.result as R };
  } catch (error) {
    return { error: { code: RpcErrorCode.SYSTEM, message: `post error: ${String(error)}` } };
  }
}
