import { RpcErrorCode } from '../enums/rpc-error-code';
import { netConfig } from '../settings/net-config';
import { postUnlessAsked } from './asked-ahead';
import { beforeSignIn, cookieValues, cookiesNow, keepCookies } from './cookies';
import type { RpcHelp, RpcRequestBody, RpcResult } from './call';
import { clientFacts } from './client-facts';
import { leftPayment } from './error-text';
import { type Gaps, readable } from './gaps';
import { maskedParams, maskedReply } from './masked';

export interface RpcOptions extends Gaps {
  /** Writes the call and its reply to the console; on unless switched off. */
  isLog?: boolean;
  noRpcCookie?: boolean;
  /** How long a result may answer the same call again. */
  cacheMS?: number;
  /** Another endpoint than the platform server's. */
  rpcUrl?: string;
  /** The session that comes with the answer is the player's, whatever came meanwhile. */
  signsIn?: boolean;
  /** What is paid, and how much: "转账 100 QXT". Stands over the keypad when the server asks for the pay password. */
  hint?: string;
  /** The app makes this call, not the player: he is asked for nothing, and a demand for the pay password is a refusal. */
  byItself?: boolean;
}

/** Angular's own switch; the production build sets it to false and drops what stands behind it. */
declare const ngDevMode: boolean;

let ui: RpcHelp | undefined;
let refused: (() => boolean) | undefined;
let calls = 0;

/** `onRefusal` hears of every call that the server has refused for good, and tells whether nobody is signed in. */
export function rpcHelpInit(help: RpcHelp, onRefusal?: () => boolean) {
  ui = help;
  refused = onRefusal;
}

const signatureCodes = [RpcErrorCode.NO_SIGNATURE, RpcErrorCode.NOT_SET_AUTH, RpcErrorCode.MAX_RETRY];

/**
 * The one way to the platform server. Always resolves: whatever goes wrong arrives in `error`. Whoever has left the page
 * that he paid on (`isHere`) is no longer asked for his pay password, nor for the puzzle that would let the payment go on.
 */
export async function rpc<R>(
  method: string,
  params?: unknown,
  options: RpcOptions = {},
  isHere = ui?.placeOfPlayer(),
): Promise<RpcResult<R>> {
  try {
    if (ngDevMode && netConfig.openMock) {
      const { rpcApiMock } = await import('./mock/rpc-api-mock');
      const [namespace, member] = method.split('.');
      const answer = rpcApiMock[namespace]?.[member];
      if (answer) return (await answer(params as never)) as RpcResult<R>;
    }

    const { isLog = true, noRpcCookie, cacheMS = 0, rpcUrl = '', signsIn, hint, byItself } = options;
    const url = rpcUrl || netConfig.rpcUrl;
    const id = (calls = (calls + 1) % 100_000);
    if (isLog) console.log(`rpc req(${id}): method:${method} params:${maskedParams(method, params)}`);
    const facts = clientFacts();
    // no pause without need: the app's first call leaves while its other files are still being taken up
    const known = facts instanceof Promise ? await facts : facts;
    const body: RpcRequestBody = { jsonrpc: '2.0', id: String(id), method, params, ...known };
    if (signsIn) beforeSignIn();
    const cookies = cookiesNow();
    if (!noRpcCookie) body.cookies = cookieValues(cookies);

    const cache = cacheMS > 0 ? (await import('./response-cache')).cacheHelp : undefined;
    const cacheKey = cache?.rpcCacheKey(body) ?? '';
    const held = cache && (await cache.get(cacheKey, cacheMS));
    if (held != null) return { result: held as R };

    let reply = await postUnlessAsked(url, body);
    if (reply.newCookies) keepCookies(reply.newCookies, signsIn ? undefined : cookies);
    const asking = byItself ? undefined : ui;
    if (asking && signatureCodes.includes(reply.error?.code as RpcErrorCode)) {
      const { signedReply } = await import('./signed-reply');
      const signed = await signedReply(url, body, reply, { ui: asking, hint, isHere });
      if ('failure' in signed) return { error: signed.failure };
      reply = signed;
      if (signsIn && reply.newCookies) keepCookies(reply.newCookies);
    }
    if (asking && reply.error?.code === RpcErrorCode.NEED_PUZZLE_VERIFY) {
      if (hint && isHere?.() === false) return { error: { ...leftPayment } };
      if (await asking.puzzleVerify()) return await rpc(method, params, options, isHere);
    }

    reply.result = readable(reply.result, options);
    if (isLog) console.log(`rpc res(${id}): ${maskedReply(method, reply)}`);
    if (reply.result) cache?.cache(cacheKey, reply.result, cacheMS);
    if (reply.error && refused?.()) reply.error.needsPlayer = true;
    return { error: reply.error, result: reply.result as R };
  } catch (failure) {
    console.warn('rpc', method, failure);
    return { error: { code: RpcErrorCode.SYSTEM, message: `post error: ${String(failure ?? 'no answer in time')}` } };
  }
}
