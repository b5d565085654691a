import { coral, gold, leaf, mix, night, wood } from './colours';
import { definitions } from './definitions';
import { Solid, pick, spread } from './geometry';
import { crag } from './parts';
import { Sketch } from './sketch';

const slope = '#1c4a5c';
const needles = [leaf, '#23786f', '#38a08c'];

/** Explorers camp by a river; their way leads into the mountains. */
export function expedition(): string {
  const sketch = new Sketch({ seed: 5 });
  sketch.tile([-900, -900, 0], 1800, 1800, slope);
  river(sketch);
  for (const [x, y, width, height] of [
    [-600, -300, 290, 130],
    [-400, -370, 320, 170],
    [-130, -430, 270, 140],
    [110, -420, 340, 190],
  ])
    crag(sketch, [x, y, 0], width, width * 0.6, height, mix('#5d63a6', '#8d84bb', height / 210));
  trail(sketch);
  pines(sketch);
  camp(sketch);
  const [x, y] = sketch.at([10, -60, 0]);
  const frame = [x - 450, y - 345, 900, 600];
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="900" height="600" viewBox="${frame.join(' ')}">${definitions}${sketch}` +
    `<linearGradient id="evening" x2="0" y2="1"><stop offset="0" stop-color="#7a5cff" stop-opacity=".5"/>` +
    `<stop offset=".5" stop-color="#2b2f86" stop-opacity=".2"/><stop offset="1" stop-color="#ffb36b" stop-opacity=".25"/></linearGradient>` +
    `<rect x="${frame[0]}" y="${frame[1]}" width="900" height="600" fill="url(#evening)" style="mix-blend-mode:overlay"/></svg>`
  );
}

function river(sketch: Sketch) {
  const course = spread(-700, 800, 30).map((x): Solid => [x, 150 + Math.sin(x / 170) * 34, 0]);
  sketch.line(course, '#0e4a80', 84).line(course, '#1b6f9f', 68);
  sketch.line(course, '#7fc4e6', 2.5, 'stroke-dasharray="18 70 9 150" opacity=".45"');
}

/** Dashes as on a treasure map, up to the star at the pass. */
function trail(sketch: Sketch) {
  const way = spread(0, 1, 40).map((share): Solid => [70 + Math.sin(share * 8) * 34 - share * 60, 10 - share * 262, 0]);
  sketch.line(way, gold, 5, 'stroke-dasharray="12 12"');
  const [x, y] = sketch.at(way[39]);
  sketch.add(
    `<path d="M${x} ${y - 22}q2.4 16.6 18 18q-15.6 2.4-18 18q-2.4-15.6-18-18q15.6-1.4 18-18z" fill="${gold}" stroke="${night}" stroke-width="2"/>`,
  );
}

function pines(sketch: Sketch) {
  const { random } = sketch;
  const clear = (x: number, y: number) =>
    (Math.abs(x - 50) < 205 && y > -110) || Math.abs(x - 40) < 55 || Math.abs(y - 150 - Math.sin(x / 170) * 34) < 62;
  for (const south of spread(-190, 420, 20))
    for (const east of spread(-620, 640, 26)) {
      const [x, y] = [east + random() * 44, south + random() * 26];
      const tall = 0.85 + random() * 0.55;
      if (random() < 0.55 && !clear(x, y)) sketch.put('pine', [x, y, 0], tall, pick(random, needles));
    }
}

function camp(sketch: Sketch) {
  sketch.glow([0, 0, 0], 170);
  tent(sketch, -110, -60, coral);
  tent(sketch, 112, -76, '#3f8fd0');
  sketch.glow([30, 30, 8], 52, 'fire');
  for (const [from, to] of [
    [34, 26],
    [24, 38],
  ])
    sketch.line(
      [
        [16, from, 2],
        [46, to, 2],
      ],
      wood,
      6,
    );
  const [x, y] = sketch.at([31, 30, 4]);
  sketch.add(
    `<path d="M${x - 9} ${y}q-3-12 5-18q0 6 4 7q-1-10 5-16q0 10 5 15q4 6-1 12z" fill="#ff9a4a"/>` +
      `<path d="M${x - 4} ${y}q-1-7 4-11q2 6 5 7q1 3-2 4z" fill="#ffe6a8"/>`,
  );
  sketch.put('person', [-8, 38, 0], 1.9, '#f2574f').put('person', [74, 40, 0], 1.9, '#5aa4f4');
  sketch.box([128, 8, 0], 26, 22, 20, '#d9a066');
}

function tent(sketch: Sketch, x: number, y: number, colour: string) {
  sketch.tile([x + 6, y + 6, 0], 112, 74, night, 'opacity=".35"').gable([x, y, 0], 98, 68, 58, colour, true);
  sketch.polygon(
    [
      [x + 40, y + 68, 0],
      [x + 49, y + 68, 42],
      [x + 58, y + 68, 0],
    ],
    '#ffe6a8',
  );
}
