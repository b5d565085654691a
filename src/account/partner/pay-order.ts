import { api } from '../../core/api';
import { storage } from '../../core/data/storage';
import { StorageKeys } from '../../core/data/storage-keys';
import { RpcErrorCode } from '../../core/enums/rpc-error-code';
import type { PayRequestBy3rd } from '../../core/partner/partner-bridge';
import { errorText, isLost } from '../../core/rpc/error-text';
import type { RpcResult } from '../../core/rpc/call';

/** How an order ended: what the game is told, and why it wasn't paid. */
export interface Outcome {
  answer: object;
  failed?: { title: string; message: string };
}

/** The order stays open after these: nothing was paid, and the player may try again. */
const isOpenAfter = [
  RpcErrorCode.SYSTEM, // he closed the keypad
  RpcErrorCode.NO_SIGNATURE,
  RpcErrorCode.NOT_SET_AUTH,
  RpcErrorCode.MAX_RETRY,
  RpcErrorCode.NEED_PUZZLE_VERIFY,
];

/**
 * Pays a partner game's order; one that has been paid already is not charged again. An error means that it isn't settled:
 * the player may try again, or leave.
 */
export async function payOrder(
  request: Readonly<PayRequestBy3rd>,
  options?: { byItself?: boolean; hint?: string },
): Promise<RpcResult<Outcome>> {
  const wasUnsettled = await isUnsettled(request);
  await note(request); // nobody may be left to hear the answer
  const { error, result } = await api.user.payFor3rdApp({ request: structuredClone(request) }, options);
  if (error && isLost(error)) return { error };
  const answer = result?.result;
  if (answer?.code === 0) {
    await note(request, answer);
    return { result: { answer } };
  }
  const isOpen = !!error && isOpenAfter.includes(error.code);
  if (!isOpen || !wasUnsettled) await forget(request); // an earlier try may have been paid all the same
  if (isOpen) return { error };
  const { appId, cpOrderId } = request;
  const failed = error
    ? { title: '支付异常', message: errorText(error) }
    : { title: '支付失败', message: answer?.errMsg ?? '' };
  const errMsg = error && failed.message;
  return { result: { answer: { appId, code: 1, cpOrderId, ...(errMsg && { errMsg }) }, failed } };
}

interface Paid {
  appId: string;
  cpOrderId: string;
  /** None came: it may have been paid. */
  answer?: object;
}
const paidOrders = async () => (await storage.get<Paid[]>(StorageKeys.paidPartnerOrders)) ?? [];
const isSame = (a: Paid, b: PayRequestBy3rd) => a.appId === String(b.appId) && a.cpOrderId === String(b.cpOrderId);

/** What a game was told of an order that has been paid: the phone may hand it out again. */
export const answerOfPaid = async (request: PayRequestBy3rd) =>
  (await paidOrders()).find(paid => isSame(paid, request))?.answer;

/** It may have been paid, and the balance lack that very sum: asking once more settles it, and buying tokens doesn't. */
export const isUnsettled = async (request: PayRequestBy3rd) =>
  (await paidOrders()).some(paid => isSame(paid, request) && !paid.answer);

async function note(request: PayRequestBy3rd, answer?: object) {
  if (!request.cpOrderId) return; // can't be told from the next one
  const paid = { appId: String(request.appId), cpOrderId: String(request.cpOrderId), answer };
  const others = (await paidOrders()).filter(other => !isSame(other, request));
  await storage.set(StorageKeys.paidPartnerOrders, [...others.slice(-99), paid]);
}
async function forget(request: PayRequestBy3rd) {
  const all = await paidOrders();
  const others = all.filter(paid => !isSame(paid, request));
  if (others.length < all.length) await storage.set(StorageKeys.paidPartnerOrders, others);
}
