import { RpcErrorCode } from '../enums/rpc-error-code';
import { AuthType } from '../enums/user';
import { signParams } from '../util/digest';
import type { Reply, RpcError, RpcHelp, RpcRequestBody } from './call';
import { leftPayment } from './error-text';
import { postCall } from './post-call';

/** Who is asked, and what the digits pay. */
interface Payer {
  ui: RpcHelp;
  hint?: string;
  isHere?: () => boolean;
}

/**
 * Asks for the pay password and posts the same call again with a proof of it, until the server takes it or gives up.
 * The password itself never leaves the device. Until it is right nothing has been paid, and whoever has left the page
 * meanwhile is neither asked nor told to set one.
 */
export async function signedReply(
  url: string,
  body: RpcRequestBody,
  reply: Reply,
  { ui, hint, isHere }: Payer,
): Promise<Reply | { failure: RpcError }> {
  const authType = AuthType.OnlyPayPassword;
  for (;;) {
    const { code, message = '' } = reply.error ?? {};
    const isWrong = code === RpcErrorCode.DIGEST_MISMATCH;
    const isOver = code === RpcErrorCode.MAX_RETRY || code === RpcErrorCode.NOT_SET_AUTH;
    if (!isWrong && !isOver && code !== RpcErrorCode.NO_SIGNATURE) return reply;
    if (isHere?.() === false) return { failure: { ...leftPayment } };
    if (isOver) {
      if (code === RpcErrorCode.MAX_RETRY) ui.alertMsg(message);
      else ui.alertNoPayPassword();
      return { ...reply, error: { ...reply.error!, isTold: true } };
    }
    let password: string;
    try {
      password = await ui.payPasswordFromInput(false, hint, isWrong ? message : undefined);
    } catch (closed) {
      const reason = (closed as Error | undefined)?.message ?? String(closed);
      return { failure: { code: RpcErrorCode.SYSTEM, message: reason } };
    }
    body.signature = { authType, digest: signParams(body.params, password, authType) };
    // A lost one fails like any other call: it may have been carried out.
    reply = await postCall(url, body);
  }
}
