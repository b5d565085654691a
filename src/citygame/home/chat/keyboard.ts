/**
 * How much of a place the on-screen keyboard covers from below, in px. Browsers that make the whole page smaller for
 * the keyboard cover nothing; the others only tell that less of the page is to be seen.
 */
export function covered(place: Element, { visualViewport: seen } = window): number {
  if (!seen) return 0;
  return Math.max(0, Math.round(place.getBoundingClientRect().bottom - seen.height * seen.scale));
}
