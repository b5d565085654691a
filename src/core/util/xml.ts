type Parsed = Record<string, Record<string, string[]>>;

/** { root: { child: [text of each child of that name] } }; fails on a text that is no XML. */
export async function getObjFromXmlString(text: string): Promise<Parsed> {
  const parsed = new DOMParser().parseFromString(text, 'text/xml');
  const error = parsed.querySelector('parsererror');
  if (error) throw new Error(error.textContent ?? 'no XML');
  const root = parsed.documentElement;
  const children: Record<string, string[]> = {};
  for (const { tagName, textContent } of root.children) (children[tagName] ??= []).push(textContent ?? '');
  return { [root.tagName]: children };
}
