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
  /** For what only a signed-in player has. Whoever shows it leads to the sign-in page, and then tries again. */
  static forPlayers(text: string): Failure {
    return new Failure(text, { code: RpcErrorCode.SYSTEM, message: text, needsPlayer: true });
  }
  /** The label says to the console which call failed. */
  static of(error: RpcError, label = '', said = `${error.code} ${error.message}`): Failure {
    return new Failure(errorText(error), error, label + said);
  }
  get needsPlayer() {
    return !!this.error.needsPlayer;
  }
  /** A template shows it as it stands. */
  override toString() {
    return this.text;
  }
}

/** Anything that was caught, with words for the player. */
export const failureOf = (caught: unknown, otherwise = '获取数据失败'): Failure =>
  caught instanceof Failure ? caught : new Failure(otherwise);
export const failureText = (caught: unknown, otherwise?: string): string => failureOf(caught, otherwise).text;
