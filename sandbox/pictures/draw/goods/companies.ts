import { KindName, building, place } from '../city/buildings';
import { sites } from '../city/city';
import { mapCentre } from '../city/geometry';
import { gold, mix, night } from './colours';
import { ball, flat, line, oval, picture, plate } from './shapes';

const skies = [
  ['#4a5cc4', '#ff9f86'],
  ['#2f7fb0', '#ffc88a'],
  ['#6a55c0', '#ff9ab0'],
  ['#2c8a98', '#ffd79a'],
];
const city =
  'M-100 22V-14H-82V-30H-66V-4H-52V-44H-40L-36-54L-32-44H-24V-10H-6V-26H12V0H26V-38H46V-16H58V-50H76V-22H88V-8H100V22Z';

/** A building of the city on a card. A company that isn't founded yet stands in grey and offers a golden plus. */
export function companyPicture(kind: KindName, founded = true, size = 240): string {
  const options = { sign: founded ? sites.find(site => site.kind === kind)?.name : '', lit: founded };
  const [width, height] = place(kind, mapCentre, options).size;
  const scale = Math.min(194 / width, 172 / height),
    [sky, light] = founded ? skies[kind.length % skies.length] : ['#3a4678', '#7c86b4'];
  const house = building(kind, { ...options, size: width * scale }).replace(
    '<svg',
    `<svg x="${(-width * scale) / 2}" y="${95 - height * scale}"`,
  );
  const asleep =
    `<filter id="asleep"><feColorMatrix values=".3 .3 .2 0 .08 .3 .3 .2 0 .11 .3 .3 .25 0 .24 0 0 0 1 0"/></filter>` +
    `<g filter="url(#asleep)">${house}</g>` +
    line(plate(-93, -93, 186, 186, 16), gold, 3, 'stroke-dasharray="12 10"') +
    ball(oval(68, 66, 22), gold) +
    line('M57 66H79M68 55V77', '#6a3d12', 7);
  return picture(
    flat('M-100-100H100V100H-100Z', sky) +
      flat(oval(30, 6, 104), mix(sky, light, 0.3)) +
      flat(oval(30, 6, 76), mix(sky, light, 0.6)) +
      flat(oval(30, 6, 48), light) +
      flat(city, mix(sky, night, 0.35)) +
      flat('M-100 20H100V100H-100Z', mix(sky, night, 0.6)) +
      (founded ? house : asleep),
    size,
    [-100, -100, 200, 200],
  );
}
