import { Sketch, round } from './sketch';
import { carAt } from './parts';

export const carSizes = { top: [24, 27], left: [30, 21], bottom: [20, 29], right: [27, 22] };
export type CarDirection = keyof typeof carSizes;

export function car(direction: CarDirection, colour = '#ffc93f'): string {
  const sketch = new Sketch(),
    [width, height] = carSizes[direction],
    street = direction === 'left' || direction === 'right' ? 'east' : 'south';
  const away = direction === 'top' || direction === 'left';
  carAt(sketch, street === 'east' ? [-11.5, -5.5, 0] : [-5.5, -11.5, 0], street, colour, away ? '#ff4d3d' : '#fffbe0');
  const [x, y] = sketch.at([0, 0, 5]);
  return sketch.picture(width, [round(x - width / 2), round(y - height / 2), width, height]);
}

export function cloud(): string {
  const puffs = [
    [62, 130, 38],
    [112, 98, 52],
    [176, 76, 62],
    [240, 98, 50],
    [292, 132, 36],
    [176, 120, 48],
    [52, 144, 26],
    [108, 148, 30],
    [170, 146, 34],
    [234, 148, 30],
    [298, 144, 27],
  ];
  const curls = [
    'M92 118q2-30 30-30t28 24t-22 20t-14-18',
    'M186 104q4-34 36-32t28 28t-24 20t-12-20',
    'M262 136q2-20 20-19t17 17',
  ];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="354" height="187">
<defs><linearGradient id="mist" gradientUnits="userSpaceOnUse" x2="60" y2="187">
<stop offset=".1" stop-color="#f4e6ff"/><stop offset=".5" stop-color="#b9bdf2"/><stop offset="1" stop-color="#8998e3"/></linearGradient></defs>
<g opacity=".62"><g fill="url(#mist)">${puffs.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}"/>`).join('')}</g>
<path d="${curls.join('')}" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".65"/></g></svg>`;
}
