/** The answer of a server call for code that would rather fail, with a `Failure` that has words for the player. */
export { resultOf as answerOf } from '../core/rpc/result-of';
