/** For templates: tagString`got ${record}` writes records and lists as JSON. */
export const tagString = (parts: readonly string[], ...values: unknown[]): string =>
  parts.reduce((text, part, i) => text + textOf(values[i - 1]) + part);

function textOf(value: unknown): string {
  if (typeof value !== 'object') return String(value);
  try {
    return JSON.stringify(value);
  } catch (error) {
    console.error('tagString', error);
    return String(value);
  }
}

/** The same text, put together only when somebody reads it. */
export class StringGenerator {
  private text?: string;
  constructor(
    private readonly parts: readonly string[],
    private readonly values: unknown[],
  ) {}
  toString(): string {
    return (this.text ??= tagString(this.parts, ...this.values));
  }
}
export const genString = (parts: readonly string[], ...values: unknown[]) => new StringGenerator(parts, values);
