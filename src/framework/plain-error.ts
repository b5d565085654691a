/** A failure that has a sentence for the user. */
export class PlainError extends Error {}
