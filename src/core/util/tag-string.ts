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
