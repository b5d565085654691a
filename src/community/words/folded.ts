/** So many units of a long text and three dots; a character of two units isn't cut in half. */
export function folded(text: string | null | undefined, maxLength: number): string {
  if (!text) return '';
  if (text.length <= maxLength) return text;
  const isHalf = /[\uD800-\uDBFF]/.test(text[maxLength - 1]);
  return `${text.slice(0, isHalf ? maxLength - 1 : maxLength)}...`;
}
