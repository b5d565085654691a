import { api } from '../../core/api';
import { RpcErrorCode } from '../../core/enums/rpc-error-code';
import type { PayRequestBy3rd } from '../../core/partner/partner-bridge';
import { errorText, isLost, withoutOutcome } from '../../core/rpc/error-text';
import type { RpcResult } from '../../core/rpc/call';
import { keepForPlayer, readRecord } from '../../core/storage/local-storage';
import { orderOf } from './order';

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

/** His session has ended: once he is back he pays the same order. */
const isSignedOut = async () => (await api.user.isLogin({})).result?.state === false;

/**
 * Pays a partner game's order; one that has been paid already is not charged again. An error means that it isn't settled:
 * the player may try again, or leave.
 */
export async function payOrder(
  request: Readonly<PayRequestBy3rd>,
  options?: { byItself?: boolean; hint?: string },
): Promise<RpcResult<Outcome>> {
  const wasUnsettled = isUnsettled(request);
  note(request, null); // nobody may be left to hear the answer
  const { error, result } = await api.user.payFor3rdApp({ request: structuredClone(request) }, options);
  if (error && isLost(error)) return { error };
  const answer = result?.result;
  if (!error && !answer) return { error: { ...withoutOutcome } };
  if (answer?.code === 0) {
    note(request, answer);
    return { result: { answer } };
  }
  const isOpen = !!error && (isOpenAfter.includes(error.code) || (await isSignedOut()));
  if (!isOpen || !wasUnsettled) forget(request); // an earlier try may have been paid all the same
  if (isOpen) return { error };
  const { appId, cpOrderId } = request;
  const failed = error
    ? { title: '支付异常', message: errorText(error) }
    : { title: '支付失败', message: answer?.errMsg ?? '' };
  const errMsg = error && failed.message;
  return { result: { answer: { appId, code: 1, cpOrderId, ...(errMsg && { errMsg }) }, failed } };
}

/** Whom an order pays, and what: a game that asks for another sum under the same number has another order. */
function keyOf(request: PayRequestBy3rd) {
  const { ticker, value } = orderOf(request) ?? {};
  return [request.appId, request.cpOrderId, value, ticker].join(' ');
}
/** What the games were told of the player's orders; null: no answer came, and it may have been paid. */
type Paid = Record<string, object | null | undefined>;
const storageKey = 'paidPartnerOrders';
const paidOrders = (): Paid => readRecord<Paid>(storageKey) ?? {};

/** What a game was told of an order that has been paid: the phone may hand it out again. */
export const answerOfPaid = (request: PayRequestBy3rd) => paidOrders()[keyOf(request)] ?? undefined;

/** It may have been paid, and the balance lack that very sum: asking once more settles it, and buying tokens doesn't. */
export const isUnsettled = (request: PayRequestBy3rd) => paidOrders()[keyOf(request)] === null;

const others = (request: PayRequestBy3rd) => Object.entries(paidOrders()).filter(([key]) => key !== keyOf(request));
/** For this player: whoever signs in after him neither pays his orders nor takes them for paid. */
const keep = (orders: [string, unknown][]) =>
  keepForPlayer(storageKey, JSON.stringify(Object.fromEntries(orders.slice(-100))));

function note(request: PayRequestBy3rd, answer: object | null) {
  if (request.cpOrderId) keep([...others(request), [keyOf(request), answer]]); // without, it can't be told from the next
}
const forget = (request: PayRequestBy3rd) => keep(others(request));
