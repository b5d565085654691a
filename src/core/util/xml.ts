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

/** The way back; a list makes one element for each of its entries. */
export function getXmlStringFromObj(record: Record<string, unknown>): string {
  const xml = document.implementation.createDocument(null, null);
  const fill = (parent: Node, members: object) => {
    for (const [name, value] of Object.entries(members))
      for (const entry of Array.isArray(value) ? value : [value]) {
        const element = parent.appendChild(xml.createElement(name));
        if (typeof entry === 'object' && entry) fill(element, entry);
        else element.textContent = String(entry ?? '');
      }
  };
  fill(xml, record);
  return new XMLSerializer().serializeToString(xml);
}
