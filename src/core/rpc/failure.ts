import { RpcErrorCode } from '../enums/rpc-error-code';
import { errorText } from './error-text';
import type { RpcError } from './call';

/** A failure that has a sentence for the player (`text`). Its `message` is for the console. */
export class Failure extends Error {
  /** What the server said, or -1 and the sentence for what failed on this side. */
  readonly error: RpcError;

  constructor(
    readonly text: string,
    error?: RpcError,
    message = text,
  ) {
    super(message);
    this.error = error ?? { code: RpcErrorCode.SYSTEM, message: text };
  }
  /** The label says to the console which call failed. */
  static of(error: RpcError, label = '', said = `${error.code} ${error.message}`): Failure {
    return new Failure(errorText(error), error, label + said);
  }
}

/** What a player can read of anything that was caught. */
export const failureText = (caught: unknown, otherwise = '获取数据失败'): string =>
  caught instanceof Failure ? caught.text : otherwise;
