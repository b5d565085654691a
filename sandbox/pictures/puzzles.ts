import { puzzles } from '../accounts/puzzles';
import { BuildingPicture, buildingPictures } from '../citygame/picture-names';
import { background, building, place, towns } from './draw/city';
import type { Drawing } from './drawing';
import { drawingOf } from './map';

/** Pixels per CSS px, and map units per pixel. */
const [dense, far] = [2, 1.9];
const [width, height, pieceSize] = [300 * dense, 180 * dense, 60 * dense];
/** A square with a knob at the top and at the right, and a notch at the left. */
const piece = 'M4 28h30a16 16 0 1 1 28 0h30v30a16 16 0 1 1 0 28v30H4V86a16 16 0 1 0 0-28z';

const image = (svg: string, [x, y]: readonly number[], [w, h]: readonly number[]) =>
  `<image x="${x}" y="${y}" width="${w}" height="${h}" href="data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}"/>`;

/** The whole city as it stands on the map, for pictures that show a piece of it. */
export function city(): string {
  const names = [...(Object.keys(buildingPictures) as BuildingPicture[]), 'skyTower' as const];
  const buildings = names.map(name => {
    const { ground, options } = drawingOf(name);
    const { posi, size } = place(name, ground, options);
    return image(building(name, { ...options, still: false }), posi, size);
  });
  return image(background(towns.citygamehome_2), [0, 0], [4000, 3000]) + buildings.join('');
}

/** For each puzzle the whole picture, the one with the hole, and the piece. */
export function* puzzleDrawings(): Generator<Drawing> {
  const map = city();
  const picture = (path: string, [w, h]: [number, number], content: string): Drawing => ({
    path: `common/puzzle/${path}.png`,
    size: [w, h],
    svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}">${content}</svg>`,
  });
  for (const [i, { at, hole }] of puzzles.entries()) {
    const whole = `<g transform="scale(${1 / far}) translate(${-at[0]} ${-at[1]})">${map}</g>`;
    const [x, y] = hole.map(px => px * dense);
    const line = 'stroke="#fff" stroke-width="3"';
    yield picture(`${i + 1}-whole`, [width, height], whole);
    yield picture(
      `${i + 1}-hole`,
      [width, height],
      `${whole}<path d="${piece}" transform="translate(${x} ${y})" fill="#0a1032" fill-opacity=".75" ${line}/>`,
    );
    yield picture(
      `${i + 1}-piece`,
      [pieceSize, pieceSize],
      `<clipPath id="p"><path d="${piece}"/></clipPath><g clip-path="url(#p)"><g transform="translate(${-x} ${-y})">${whole}</g></g>
      <path d="${piece}" fill="none" ${line}/>`,
    );
  }
}
