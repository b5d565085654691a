interface Point {
  clientX: number;
  clientY: number;
}
/** 1: the finger has pushed the page to the left, towards the next one; -1: back; 0: it wanted something else. */
export function swipeOf(from: Point, to: Point): -1 | 0 | 1 {
  const [x, y] = [to.clientX - from.clientX, to.clientY - from.clientY];
  if (Math.abs(x) < 60 || Math.abs(x) < 2 * Math.abs(y)) return 0;
  return x < 0 ? 1 : -1;
}
