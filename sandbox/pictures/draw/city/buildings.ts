import * as downtown from './downtown';
import { Point, spread } from './geometry';
import * as industry from './industry';
import * as landmarks from './landmarks';
import { lot } from './parts';
import { starHarbour } from './star-harbour';
import { Kind, Sketch, SketchOptions } from './sketch';

export const kinds = { ...industry, ...downtown, ...landmarks, starHarbour } satisfies Record<string, Kind>;
export type KindName = keyof typeof kinds;
export type LandmarkName = keyof typeof landmarks;
/** `size` is the width of the picture; `still` leaves out what the frames show. */
export interface BuildingOptions extends SketchOptions {
  size?: number;
  still?: boolean;
}

function sketch(name: KindName, options: BuildingOptions): Sketch {
  const kind: Kind = kinds[name],
    drawing = new Sketch(options);
  if (kind.lot[2]) lot(drawing, ...kind.lot);
  kind.draw(drawing);
  if (!options.still) kind.move?.(drawing, 0);
  return drawing;
}

export function building(name: KindName, options: BuildingOptions = {}): string {
  return sketch(name, options).picture(options.size, frame(name, options));
}

/** The glowing outline that is drawn over a building while it is touched. */
export function highlight(name: KindName, options: BuildingOptions = {}): string {
  return sketch(name, { ...options, still: true })
    .wrap(
      drawing => `<filter id="outline" x="-10%" y="-10%" width="120%" height="120%">
<feComponentTransfer in="SourceAlpha"><feFuncA type="linear" slope="4" intercept="-2"/></feComponentTransfer>
<feGaussianBlur stdDeviation=".6" result="shape"/>
<feGaussianBlur in="shape" stdDeviation="3.6"/>
<feComponentTransfer result="edge"><feFuncA type="linear" slope="4" intercept="-.3"/></feComponentTransfer>
<feGaussianBlur in="shape" stdDeviation="6" result="halo"/><feMerge result="light"><feMergeNode in="halo"/><feMergeNode in="edge"/></feMerge>
<feFlood flood-color="#ffe08a"/><feComposite in2="light" operator="in"/><feComposite in2="shape" operator="out" result="outline"/>
<feFlood flood-color="#ffe9a8" flood-opacity=".13"/><feComposite in2="shape" operator="in"/>
<feMerge><feMergeNode/><feMergeNode in="outline"/></feMerge></filter><g filter="url(#outline)">${drawing}</g>`,
    )
    .picture(options.size, frame(name, options));
}

/** In how many pictures a moving part comes round. */
export const frameCount = 8;

/** The moving part alone, in pictures of the size that `framesPlace` tells; empty for a kind that stands still. */
export function frames(name: KindName, options: BuildingOptions = {}): string[] {
  const frame = movingFrame(name, options);
  return frame ? phases(name, options).map(drawing => drawing.picture(options.size, frame)) : [];
}

/** Where the frames of a building that stands at `ground` are drawn on the map; nothing for a kind that stands still. */
export function framesPlace(name: KindName, ground: Point, options: BuildingOptions = {}) {
  const frame = movingFrame(name, { ...options, place: ground });
  return frame && placeOf(frame, ground);
}

const phases = (name: KindName, options: BuildingOptions) => {
  const { move }: Kind = kinds[name];
  return spread(0, 1 - 1 / frameCount, frameCount).flatMap(phase => {
    const drawing = new Sketch(options);
    move?.(drawing, phase);
    return move ? [drawing] : [];
  });
};

/** The part of the drawing plane that holds the moving part in all its phases. */
function movingFrame(name: KindName, options: BuildingOptions): number[] | undefined {
  const all = phases(name, options).map(drawing => drawing.frame(4));
  if (!all.length) return undefined;
  const [x, y] = [0, 1].map(axis => Math.min(...all.map(frame => frame[axis])));
  const [right, bottom] = [0, 1].map(axis => Math.max(...all.map(frame => frame[axis] + frame[axis + 2])));
  return [x, y, right - x, bottom - y];
}

/** Where the pictures of a building that stands at `ground` are drawn on the map, given the same options. */
export function place(name: KindName, ground: Point, options: BuildingOptions = {}) {
  return placeOf(frame(name, { ...options, place: ground }), ground);
}

const placeOf = ([x, y, width, height]: number[], ground: Point) => ({
  posi: [Math.round(ground[0] + x), Math.round(ground[1] + y)] as Point,
  size: [width, height] as Point,
});

const frame = (name: KindName, options: BuildingOptions) => sketch(name, { ...options, still: false }).frame();
