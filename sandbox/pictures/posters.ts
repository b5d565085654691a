/*
 * Builds one 750 by 1624 SVG as a string, nesting the skyline file and the logo as inner svg
 * elements and placing them by rewriting their opening tags.
 */
import { readFileSync } from 'node:fs';
import { logo } from './draw/goods';

/** The poster behind the invitation: sky, city and name; the lower right stays free for the QR code. */
export function invitePoster(): string {
  const skyline = readFileSync('src/assets/imgs/skyline.svg', 'utf8');
  const lights = Array.from({ length: 26 }, (_, i) => {
    // Multiplying and wrapping scatters the strokes without random numbers, so they fall alike on
    // every run: i = 4 gives x 58, y 1512 and, below, a length of 52.
    const [x, y] = [(i * 197) % 730, 1180 + ((i * 83) % 420)];
    return `<path d="M${x} ${y}h${24 + ((i * 37) % 60)}" opacity="${0.25 + (i % 4) * 0.1}"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="1624" viewBox="0 0 750 1624">
    <path fill="#0c143f" d="M0 0h750v1624H0z"/>
    ${skyline.replace('<svg ', '<svg x="-560" y="360" width="1870" height="785" ')}
    <g stroke="#3a52ad" stroke-width="5" stroke-linecap="round">${lights.join('')}</g>
    ${logo().replace('<svg ', '<svg x="75" y="180" ')}
    <g font-family="Noto Sans CJK SC" fill="#fff" font-size="40" font-weight="700">
      <text x="56" y="1430">扫一扫</text>
      <text x="56" y="1486" fill="#ffc94d">来我的城市开公司</text>
      <text x="56" y="1540" font-size="26" font-weight="400" fill="#b7c4f2">创业、交易、交朋友</text>
    </g>
  </svg>`;
}
