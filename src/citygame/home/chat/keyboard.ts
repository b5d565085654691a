/**
 * Tells how much of a place the on-screen keyboard takes, in px from above and from below, at every change until the
 * returned function is called. Where the page itself gets smaller for the keyboard that is nothing; other browsers only
 * say that less of the page is to be seen, and iPhones push it up, its upper end out of sight.
 */
export function watchKeyboard(place: Element, takes: (above: number, below: number) => void): () => void {
  const seen = window.visualViewport;
  if (!seen) return () => undefined;
  const tell = () => {
    const { top, bottom } = place.getBoundingClientRect();
    const all = Math.max(0, Math.round(bottom - seen.height * seen.scale));
    const pushed = Math.min(all, Math.round(seen.offsetTop));
    takes(Math.max(0, pushed - top), all - pushed);
  };
  const changes = ['resize', 'scroll'];
  for (const change of changes) seen.addEventListener(change, tell);
  return () => changes.forEach(change => seen.removeEventListener(change, tell));
}
