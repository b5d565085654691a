import { readFileSync } from 'node:fs';
import { svgPath } from '../../src/core/media/svg-path';
import { linkBanners, linkIcons } from '../platform/home/link-pictures';
import type { Drawing } from './drawing';
import { city } from './puzzles';

const sprite = readFileSync('src/assets/icons.svg', 'utf8');
/** An icon of the app's own sprite, 24 units wide. */
function icon(name: string) {
  if (name === 'gavel') return `<path fill="#fff" transform="scale(${24 / 1024})" d="${svgPath.auction}"/>`;
  return new RegExp(`<symbol id="${name}"[^>]*>(.*?)</symbol>`, 's').exec(sprite)?.[1] ?? '';
}
const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" style="color:#fff;--spark:#ffd978">${content}</svg>`;

/** The banners and icons that lead to the platform's features. */
export function* linkDrawings(): Generator<Drawing> {
  for (const [name, [what, colour]] of Object.entries(linkIcons))
    yield {
      path: `common/link/${name}.png`,
      size: [144, 144],
      svg: svg(
        144,
        144,
        `<rect width="144" height="144" rx="40" fill="${colour}"/>
        <path d="M0 40A40 40 0 0 1 40 0h64a40 40 0 0 1 40 40Q72 84 0 78z" fill="#fff" fill-opacity=".12"/>
        <g transform="translate(30 30) scale(3.5)">${icon(what)}</g>`,
      ),
    };
  const map = city();
  for (const [name, { title, line, from }] of Object.entries(linkBanners))
    yield {
      path: `common/link/${name}.png`,
      size: [750, 300],
      svg: svg(
        750,
        300,
        `<linearGradient id="night"><stop stop-color="#0c143f"/><stop offset=".45" stop-color="#0c143f" stop-opacity=".82"/>
        <stop offset=".8" stop-color="#0c143f" stop-opacity="0"/></linearGradient>
        <g transform="scale(.6) translate(${-from[0]} ${-from[1]})">${map}</g>
        <rect width="750" height="300" fill="url(#night)"/>
        <g font-family="Noto Sans CJK SC"><text x="48" y="146" font-size="64" font-weight="800" fill="#ffc94d">${title}</text>
        <text x="50" y="204" font-size="30" fill="#fff">${line}</text></g>`,
      ),
    };
}
