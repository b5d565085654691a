/** Thrown by a method: reaches the app as the reply's `error`. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** Thrown by a method: the app gets no answer at all. */
export class LostConnection extends Error {}
