export interface Point {
  x: number;
  y: number;
}
/** The square part of a picture that is cut out, in the picture's own pixels. */
export interface Cut extends Point {
  side: number;
}
export interface Size {
  width: number;
  height: number;
}
/** Smaller parts would show nothing but blocks. */
const smallest = 20;
const within = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max));

/** The largest part, from the middle. */
export function firstCut({ width, height }: Size): Cut {
  const side = Math.min(width, height);
  return { x: (width - side) / 2, y: (height - side) / 2, side };
}

/**
 * The part after a movement of the fingers: what lay under them stays under them, as far as there is a picture.
 * Places count in sides of the frame, from its upper left corner; `spread`: how much farther apart the fingers are.
 */
export function dragged(cut: Cut, from: Point, to: Point, spread: number, { width, height }: Size): Cut {
  const largest = Math.min(width, height);
  const side = within(cut.side / spread, Math.min(smallest, largest), largest);
  return {
    x: within(cut.x + from.x * cut.side - to.x * side, 0, width - side),
    y: within(cut.y + from.y * cut.side - to.y * side, 0, height - side),
    side,
  };
}
