/**
 * Tells how much of a place the on-screen keyboard covers from below, in px, at every change until the returned
 * function is called. Where the page itself gets smaller for the keyboard nothing is covered; other browsers only say
 * that less of the page is to be seen.
 */
export function watchKeyboard(place: Element, covers: (px: number) => void): () => void {
  const seen = window.visualViewport;
  if (!seen) return () => undefined;
  const tell = () => covers(Math.max(0, Math.round(place.getBoundingClientRect().bottom - seen.height * seen.scale)));
  seen.addEventListener('resize', tell);
  return () => seen.removeEventListener('resize', tell);
}
