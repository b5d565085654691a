import { Failure, failureText } from '../core/rpc/failure';

/** The answer of a server call for code that would rather fail, with a `Failure` that has words for the player. */
export { answerOf } from '../core/rpc/answer-of';

/** What a Deed asks before it sends anything: without that answer nothing has been done, and nobody has to be unsure. */
export const askedFirst = <T>(answer: Promise<T>): Promise<T> =>
  answer.catch(error => {
    throw new Failure(failureText(error));
  });
