import { KindName, LandmarkName } from '../city/buildings';
import { pick, randomFrom, spread } from '../city/geometry';
import { round } from '../city/sketch';
import { cardboard, coral, grass, ink, leaf, mix, night, steel, stone, teal, white } from './colours';
import { GoodName, drawings } from './goods';
import { each, flat, line, lump, oval, picture, plate, put, slab } from './shapes';

const [width, height, foot] = [750, 1334, 930];
const block = (x: number, y: number, across: number, down: number, colour: string, more = '') =>
  flat(`M${x} ${y}h${across}v${down}h${-across}z`, colour, more);

interface Style {
  pane: string;
  bars: string;
  frame: string;
  floor: string;
  wall: (colour: string) => string;
  fields?: boolean;
}
const square = plate(90, 170, 570, 420, 10);
const styles = {
  barn: {
    pane: square,
    bars: 'M375 170V590M90 380H660',
    frame: '#a8704c',
    floor: '#6b4a5a',
    fields: true,
    wall: colour =>
      line(
        each(spread(50, 700, 14), x => `M${x} 0V930`),
        mix(colour, night, 0.28),
        4,
      ) +
      block(0, 80, width, 34, '#7a5468') +
      line('M60 114L150 40M690 114L600 40', '#7a5468', 26),
  },
  works: {
    pane: plate(70, 190, 610, 380, 4),
    bars: each(spread(172, 578, 5), x => `M${x} 190V570`) + 'M70 285H680M70 380H680M70 475H680',
    frame: steel,
    floor: '#44508a',
    wall: colour =>
      line('M0 96H750M0 126H750', mix(colour, white, 0.16), 12) +
      line('M40 126V930M710 126V930', mix(colour, night, 0.3), 22),
  },
  hall: {
    pane: 'M180 600V330A195 195 0 0 1 570 330V600Z',
    bars: 'M375 135V600M180 360H570M237 192L375 330L513 192',
    frame: '#cdb98e',
    floor: '#5a5a9a',
    wall: colour =>
      each(
        [20, 640],
        x =>
          slab(plate(x, 90, 90, 840, 8), mix(stone, colour, 0.45)) +
          block(x - 12, 60, 114, 34, mix(stone, colour, 0.3)) +
          block(x - 12, 896, 114, 34, mix(stone, colour, 0.3)),
      ),
  },
  shop: {
    pane: square,
    bars: 'M280 170V590M470 170V590',
    frame: '#e0b98a',
    floor: '#5c4f8c',
    wall: colour =>
      block(0, 700, width, 230, mix(colour, night, 0.22)) +
      line('M0 700H750', mix(colour, white, 0.25), 8) +
      each(spread(60, 606, 7), (x, index) =>
        flat(`M${x} 130h91v50a45.5 26 0 0 1-91 0z`, index % 2 ? mix(white, colour, 0.3) : mix(coral, colour, 0.25)),
      ),
  },
  study: {
    pane: plate(120, 160, 510, 430, 210),
    bars: 'M375 160V590M120 375H630',
    frame: '#b9c6f4',
    floor: '#3f4f92',
    wall: colour =>
      line('M0 700H750M130 700V930M320 700V930M430 700V930M620 700V930', mix(colour, white, 0.2), 5) +
      line('M20 90H730', mix(teal, colour, 0.3), 6),
  },
} satisfies Record<string, Style>;

const rooms: Record<
  Exclude<KindName, LandmarkName | 'starHarbour'>,
  [style: keyof typeof styles, wall: string, ...wares: GoodName[]]
> = {
  farm: ['barn', '#5b4a80', 'wheat', 'corn', 'vegetables', 'rice'],
  orchard: ['barn', '#4a5a80', 'apples', 'juice', 'grapes', 'wine'],
  ranch: ['barn', '#44608c', 'milk', 'eggs', 'beef', 'leather'],
  mine: ['works', '#4d4a86', 'ironOre', 'coal', 'copper', 'stone'],
  steelworks: ['works', '#3f4f94', 'steel', 'copper', 'screws', 'coal'],
  machineFactory: ['works', '#2f6488', 'gears', 'screws', 'batteries', 'car'],
  foodFactory: ['works', '#5a5290', 'flour', 'bread', 'noodles', 'cake'],
  port: ['works', '#2f5c94', 'oil', 'fish', 'wood', 'cement'],
  clothesShop: ['shop', '#7a4a86', 'cloth', 'clothes', 'shoes', 'hat'],
  supermarket: ['shop', '#2f6c80', 'vegetables', 'milk', 'iceCream', 'toy'],
  restaurant: ['shop', '#7a4668', 'noodles', 'tea', 'wine', 'porcelain'],
  funfair: ['shop', '#5a4a9c', 'toy', 'iceCream', 'giftPack', 'cake'],
  bank: ['hall', '#46508e', 'coin', 'diamond', 'briefcase', 'paper'],
  townHall: ['hall', '#6a4a74', 'letterOfAppointment', 'books', 'porcelain', 'tea'],
  exchange: ['study', '#2f4a9a', 'computer', 'coin', 'briefcase', 'phone'],
  institute: ['study', '#3a5c9c', 'books', 'chips', 'medicine', 'computer'],
  school: ['study', '#5a5496', 'books', 'skillBook', 'paper', 'glasses'],
  talentMarket: ['study', '#2f5f94', 'suit', 'letterOfAppointment', 'watch', 'phone'],
  serviceCentre: ['hall', '#3f5a98', 'paper', 'medicine', 'water', 'electricity'],
};

const sky =
  block(0, 100, width, 520, '#4656b4') +
  flat(oval(500, 480, 330), '#8a62b0') +
  flat(oval(500, 480, 220), '#d97f94') +
  flat(oval(500, 480, 110), '#ffb98a');

const fields =
  sky +
  flat('M0 470Q180 400 380 460T750 430V620H0Z', '#3f6a8c') +
  flat('M0 520Q240 450 460 510T750 500V620H0Z', '#2f7a7c') +
  each(spread(-60, 740, 9), (x, index) =>
    flat(`M${x} 620L${round(330 + x * 0.22)} 506h22L${x + 100} 620Z`, index % 2 ? '#d0a04c' : '#3f9478'),
  ) +
  each(
    [
      [140, 470],
      [170, 466],
      [600, 490],
      [640, 496],
    ],
    ([x, y]) => lump(oval(x, y, 20, 26), leaf),
  );

function skyline(seed: number): string {
  const random = randomFrom(seed);
  return (
    sky +
    each(['#5a5aa8', '#2c3a86'], (colour, row) =>
      each(spread(20, 700, row ? 8 : 11), x => {
        const [wide, up] = [Math.round(46 + random() * 40), Math.round(90 + random() * (row ? 130 : 230))],
          left = Math.round(x - wide / 2);
        const lights = Array.from(
          { length: row ? 9 : 0 },
          () => `M${round(left + 10 + random() * (wide - 20))} ${round(610 - random() * (up - 16))}h.1`,
        ).join('');
        return (
          block(left, 620 - up, wide, up, colour) + line(lights, pick(random, ['#ffe6a8', '#ffd27a', '#a8f4ea']), 7)
        );
      }),
    )
  );
}

const plant = put(
  flat(oval(6, 92, 62, 14), night, 'opacity=".3"') +
    each([-64, -34, 0, 30, 58], turn =>
      put(lump('M0 0Q-26-60 0-130Q26-60 0 0Z', turn % 4 ? leaf : grass), 0, 20, 1, turn),
    ) +
    slab('M-44 10H44L34 92H-34Z', coral),
  672,
  1010,
);

const lamp = (x: number) =>
  line(`M${x} 0V70`, ink, 5) +
  flat(oval(x, 104, 120), 'url(#warm)', 'opacity=".5"') +
  slab(`M${x - 34} 106Q${x - 30} 66 ${x} 66T${x + 34} 106Z`, '#e8ac56') +
  flat(oval(x, 108, 15, 8), '#fff1c9');

function windowOf(style: Style, name: string, seed: number): string {
  const shine = flat('M170 620L330 100H400L240 620ZM290 620L450 100H470L310 620Z', white, 'opacity=".1"');
  return (
    `<clipPath id="pane-${name}"><path d="${style.pane}"/></clipPath>` +
    `<g clip-path="url(#pane-${name})">${style.fields ? fields : skyline(seed)}${shine}</g>` +
    line(style.bars, style.frame, 9) +
    line(style.pane, style.frame, 18) +
    flat(plate(70, 590, 610, 24, 6), mix(style.frame, night, 0.25)) +
    flat(plate(70, 586, 610, 14, 6), mix(style.frame, white, 0.25))
  );
}

function floor(colour: string, rug: string): string {
  const boards = each(spread(-900, 1650, 18), x => `M${round(375 + (x - 375) * 0.42)} ${foot}L${x} ${height}`);
  return (
    block(0, foot, width, height - foot, colour) +
    line(boards, mix(colour, night, 0.3), 4) +
    flat('M250 930H560L800 1334H80Z', '#ffc88a', 'opacity=".13"') +
    flat(oval(375, 1130, 270, 78), rug) +
    line(oval(375, 1130, 232, 64), mix(rug, '#ffe6a8', 0.5), 5)
  );
}

const counter = (colour: string, wares: GoodName[]) =>
  flat('M70 930H680L724 966H96Z', night, 'opacity=".3"') +
  block(60, 850, 630, 90, colour) +
  block(520, 850, 170, 90, '#3a1f68', 'opacity=".25"') +
  line(
    each([78, 234, 390, 546], x => plate(x, 872, 126, 54, 6)),
    mix(colour, night, 0.35),
    4,
  ) +
  flat(plate(44, 830, 662, 26, 6), mix(cardboard, white, 0.2)) +
  each(wares, (ware, index) => put(drawings[ware], 144 + index * 154, 774, 1.2));

/** A quiet room for behind a company's figures: dusk in the window, its wares on a counter, an empty floor. */
export function roomBackground(kind: keyof typeof rooms, size = width): string {
  const [name, wall, ...wares] = rooms[kind],
    style: Style = styles[name];
  return picture(
    block(0, 0, width, foot, wall) +
      style.wall(wall) +
      windowOf(style, name, kind.charCodeAt(1)) +
      floor(style.floor, mix(coral, wall, 0.45)) +
      counter(mix(cardboard, wall, 0.3), wares) +
      plant +
      block(0, 0, width, height, '#9da4e2', 'style="mix-blend-mode:multiply"') +
      lamp(190) +
      lamp(560),
    size,
    [0, 0, width, height],
  );
}
