/** A group's place in the scrolled content. */
export interface GroupPlace {
  top: number;
  height: number;
}

/** This much before its end a group gives the mark to the next one. */
const endPX = 103;

/** Which group's letter is marked at a scroll position; `marked` stays where no group claims it. */
export function letterAt(position: number, groups: GroupPlace[], marked: number): number {
  for (const [i, { top, height }] of groups.entries()) {
    const into = position - top;
    const allowance = Math.floor(height - endPX);
    if (into < 0 || into === allowance) continue;
    if (into < allowance) return i;
    marked = Math.min(i + 1, groups.length - 1);
  }
  return marked;
}
