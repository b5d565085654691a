import { loadPicture } from '../../core/media/load-picture';

/**
 * Of every poster, in pixels: whoever scans it has no use for the size of the phone that drew it. A photo behind it makes
 * larger ones too heavy for the apps that send them.
 */
const [WIDTH, HEIGHT] = [1200, 1600];
const CODE = 240;
const LINE = 40;
const GAP = 24;

/** Pixels of a picture that lies on a server; it has to allow that (CORS). */
export const loadPixels = (address: string): Promise<HTMLImageElement> =>
  loadPicture(address, Object.assign(new Image(), { crossOrigin: 'anonymous' }));

interface Parts {
  background: HTMLImageElement;
  link: string;
  slogan: string[];
  color: string;
}

/** The picture with code and slogan where the screen shows them. Gives a PNG's data address. */
export async function drawPoster({ background, link, slogan, color }: Parts): Promise<string> {
  const { encode } = await import('uqr');
  const canvas = Object.assign(document.createElement('canvas'), { width: WIDTH, height: HEIGHT });
  const context = canvas.getContext('2d')!;
  context.drawImage(background, 0, 0, WIDTH, HEIGHT);
  context.font = `600 26px ${getComputedStyle(document.body).fontFamily}`;
  const textWidth = Math.max(...slogan.map(line => context.measureText(line).width));
  const left = Math.round((WIDTH - CODE - 2 * GAP - textWidth) / 2);
  const top = Math.round(0.8 * HEIGHT);
  drawCode(context, encode(link, { border: 2 }), left, top);
  context.fillStyle = color;
  context.textBaseline = 'middle';
  for (const [i, line] of slogan.entries()) {
    const middle = top + CODE / 2 + (i - (slogan.length - 1) / 2) * LINE;
    context.fillText(line, left + CODE + 2 * GAP, middle);
    context.beginPath();
    context.arc(left + CODE + GAP, middle, 5, 0, 2 * Math.PI);
    context.fill();
  }
  return canvas.toDataURL('image/png');
}

function drawCode(
  context: CanvasRenderingContext2D,
  { size, data }: { size: number; data: boolean[][] },
  left: number,
  top: number,
) {
  context.fillStyle = '#fff';
  context.fillRect(left, top, CODE, CODE);
  context.fillStyle = '#000';
  const square = Math.floor(CODE / size); // whole pixels: a blurred edge is what scanners fail at
  const margin = Math.round((CODE - square * size) / 2);
  for (const [y, row] of data.entries())
    for (const [x, dark] of row.entries())
      if (dark) context.fillRect(left + margin + x * square, top + margin + y * square, square, square);
}
