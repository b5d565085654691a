import { RpcErrorCode } from '../enums/rpc-error-code';
import type { RpcError } from './call';

/** The call went out, and nobody knows whether the server carried it out. */
export const isLost = ({ code, message }: RpcError) =>
  code === RpcErrorCode.SYSTEM && !!message?.startsWith('post error: ');

/** An answer came without the word that the call is about: it may have been carried out, too. */
export const withoutOutcome = { code: RpcErrorCode.SYSTEM, message: 'post error: the answer names no outcome' };

/** The player closed the input that a call asked its pay password with. */
export const cancelledPassword = { code: RpcErrorCode.SYSTEM, message: '取消输入支付密码' };
/** He had left the page before anything was paid. */
export const leftPayment = { code: RpcErrorCode.SYSTEM, message: '您已离开，没有扣款' };
/** Nothing went wrong: the player didn't go on. */
export const isGivenUp = (error?: RpcError) =>
  error?.message === cancelledPassword.message || error?.message === leftPayment.message;

/** What a player can read of a failed call: the server's own words, as far as they are made for players. */
export function errorText(error: RpcError): string {
  if (isLost(error)) return '网络连接失败，请检查网络后重试';
  if (error.message === 'Permission denied') return '没有权限';
  return error.message || '操作失败，请稍后再试';
}
