import { definitions } from '../city/definitions';
import { Sketch, round } from '../city/sketch';
import { night } from './colours';

const stop = (offset: number, colour: string, opacity: number) =>
  `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`;
const shade = (from: number) => stop(from, '#3a1f68', 0) + stop(from + 0.02, '#3a1f68', 0.35);
const lights = `<defs><radialGradient id="shiny" cx=".33" cy=".28" r=".8">${stop(0.2, '#fff', 0.34)}${stop(
  0.23,
  '#fff',
  0,
)}${shade(0.67)}</radialGradient>
<radialGradient id="matt" cx=".33" cy=".28" r=".8">${shade(0.67)}</radialGradient>
<radialGradient id="soft" cx=".22" cy=".42" r="1">${stop(0.69, '#b03a5e', 0)}${stop(0.71, '#b03a5e', 0.2)}</radialGradient>
<linearGradient id="upright">${stop(0.13, '#fff', 0.26)}${stop(0.15, '#fff', 0)}${shade(0.63)}</linearGradient></defs>`;

/** The drawings are made for a square of 100 × 100 whose middle is 0 0. */
export const picture = (content: string, width: number, [x, y, across, down] = [-50, -50, 100, 100]) =>
  '<svg xmlns="http://www.w3.org/2000/svg" ' +
  `width="${width}" height="${round((width * down) / across)}" viewBox="${x} ${y} ${across} ${down}">${definitions}${lights}${content}</svg>`;

export const flat = (path: string, colour: string, more = '') => `<path d="${path}" fill="${colour}" ${more}/>`;
export const line = (path: string, colour: string, width = 3, more = '') =>
  `<path d="${path}" fill="none" stroke="${colour}" ` +
  `stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** Shapes with a lit left and a shaded right side: round and shiny, round and dull, a face, or upright like a tin. */
export const ball = (path: string, colour: string, more = '') =>
  flat(path, colour, more) + flat(path, 'url(#shiny)', more);
export const lump = (path: string, colour: string, more = '') =>
  flat(path, colour, more) + flat(path, 'url(#matt)', more);
export const face = (path: string, colour: string) => flat(path, colour) + flat(path, 'url(#soft)');
export const slab = (path: string, colour: string, more = '') =>
  flat(path, colour, more) + flat(path, 'url(#upright)', more);

export const oval = (x: number, y: number, width: number, height = width) =>
  `M${x - width} ${y}a${width} ${height} 0 1 0 ${width * 2} 0a${width} ${height} 0 1 0 ${-width * 2} 0Z`;
export const plate = (x: number, y: number, width: number, height: number, corner = 3) =>
  `M${x + corner} ${y}h${width - corner * 2}` +
  `q${corner} 0 ${corner} ${corner}v${height - corner * 2}q0 ${corner} ${-corner} ${corner}h${corner * 2 - width}` +
  `q${-corner} 0 ${-corner} ${-corner}v${corner * 2 - height}q0 ${-corner} ${corner} ${-corner}Z`;

export const heart = 'M0 8C-14-2-7-11 0-4C7-11 14-2 0 8Z';

export const put = (drawing: string, x: number, y: number, scale = 1, turn = 0) =>
  `<g transform="translate(${round(x)} ${round(y)})scale(${round(scale, 3)})rotate(${turn})">${drawing}</g>`;
export const mirror = (drawing: string) => `<g transform="scale(-1 1)">${drawing}</g>`;
export const each = <T>(list: readonly T[], draw: (item: T, index: number) => string) => list.map(draw).join('');

/** Neighbouring seeds get different members; with `every`, two lists of equal length don't march in step. */
export const memberFor =
  (seed: number) =>
  <T>(list: readonly T[], every = Infinity) =>
    list[Math.abs(Math.trunc(seed) + Math.floor(seed / every)) % list.length];

export const shadow = (width: number, y = 42, x = 4) =>
  flat(oval(x, y, width, round(width * 0.16)), night, 'opacity=".34"');
export const spark = (x: number, y: number, size: number, colour = '#fff8e0') =>
  put(flat('M0-10Q1.4-1.4 10 0Q1.4 1.4 0 10Q-1.4 1.4-10 0Q-1.4-1.4 0-10Z', colour), x, y, size / 10);

/** Draws solid things in the slant of the city and fits them into the square. */
export function standing(draw: (sketch: Sketch) => unknown, size = 92): string {
  const sketch = new Sketch();
  draw(sketch);
  const [x, y, width, height] = sketch.frame(0),
    scale = size / Math.max(width, height);
  return put(sketch.toString(), -(x + width / 2) * scale, -(y + height / 2) * scale, scale);
}
