import { RpcErrorCode } from '../enums/rpc-error-code';
import type { RpcError } from './rpc';

/**
 * What a player can read of a failed call. The server's words stand as they are; a failure on this side is worded
 * for developers, unless it is something that the player did (in Chinese, then).
 */
export function errorText({ code, message }: RpcError): string {
  const isForPlayers = !message.startsWith('post error: ') && /\p{Script=Han}/u.test(message);
  return code === RpcErrorCode.SYSTEM && !isForPlayers ? '网络连接失败，请检查网络后重试' : message;
}

/** The call went out, and nobody knows whether the server carried it out. */
export const isLost = ({ code, message }: RpcError) =>
  code === RpcErrorCode.SYSTEM && message.startsWith('post error: ');
