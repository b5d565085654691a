/** Text with tags of our own. Only `markup` makes it, so what is put into it has been escaped. */
export class Markup {
  constructor(readonly html: string) {}
}

const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
const escape = (text: string) => text.replace(/[&<>"']/g, sign => signs[sign]);

/** markup`<b>${name}</b>`: the tags work, whatever `name` holds is shown as it stands. */
export function markup(tags: TemplateStringsArray, ...values: unknown[]): Markup {
  const show = (value: unknown) => (value instanceof Markup ? value.html : escape(String(value ?? '')));
  return new Markup(String.raw({ raw: tags }, ...values.map(show)));
}

/** As markup: a plain text keeps its signs and its line breaks. Nothing for a text that a record lacks. */
export const toHtml = (text: string | Markup | null | undefined) =>
  text instanceof Markup ? text.html : escape(text ?? '').replace(/\r?\n/g, '<br />');
