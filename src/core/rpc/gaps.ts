/** What a method says of the nulls in its answers. */
export interface Gaps {
  /** Its lists have an entry for each thing that was asked for: one that is null keeps its place. */
  inOrder?: boolean;
  /** What lies in the answer is for somebody else, who gets it as it was sent. */
  asSent?: boolean;
}

const sent = new WeakMap<readonly unknown[], number>();

/** Invisible signs that turn the direction of writing: at the end of a name they turn round the price that follows it. */
const turns = /\p{Bidi_Control}/gu;
/** More accents on one letter than any language has: they rise over the words of others. */
const towers = /(\p{M}{5})\p{M}+/gu;

/**
 * Servers write null for what is missing: here it is missing, too, so that `{ list = [] }` gives a list, and no list has
 * a record that is none. Texts come without signs that would change how others beside them read.
 */
export function readable(value: unknown, gaps: Gaps): unknown {
  if (typeof value === 'string') return value.replace(turns, '').replace(towers, '$1');
  if (!value || typeof value !== 'object') return value;
  const inside = (member: unknown, within = gaps) => (gaps.asSent ? member : readable(member, within));
  if (!Array.isArray(value))
    return Object.fromEntries(
      Object.entries(value).flatMap(([key, member]) => (member === null ? [] : [[key, inside(member)]])),
    );
  const list = value.map(entry => inside(entry, {})); // lists that lie in its entries have no such order
  if (gaps.inOrder || !list.includes(null)) return list;
  const known = list.filter(entry => entry !== null);
  sent.set(known, list.length);
  return known;
}

/** How many entries the server sent, with those that were left out: a page that was full isn't the last one. */
export const sentIn = (list: readonly unknown[] | null | undefined): number =>
  (list && (sent.get(list) ?? list.length)) ?? 0;
