/** Screens count in points: drawn at their size, scanners couldn't tell the code's squares apart. */
const SHARPNESS = 3;

/** Pixels of a picture that lies on a server; it has to allow that (CORS). */
export async function loadPicture(address: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = address;
  await image.decode();
  return image;
}

interface Parts {
  /** The page on which code and slogan stand. */
  page: HTMLElement;
  background: HTMLImageElement;
  link: string;
  code: HTMLElement;
  slogan: HTMLElement;
}

/** The poster as the screen shows it, but whole: its sides reach beyond a narrow screen. Gives a PNG's data address. */
export async function drawPoster({ page, background, link, code, slogan }: Parts): Promise<string> {
  const { encode } = await import('uqr');
  const frame = page.getBoundingClientRect();
  const [width, height] = [0.75 * frame.height, frame.height];
  const canvas = document.createElement('canvas');
  [canvas.width, canvas.height] = [width * SHARPNESS, height * SHARPNESS].map(Math.round);
  const context = canvas.getContext('2d')!;
  context.scale(SHARPNESS, SHARPNESS);
  context.drawImage(background, 0, 0, width, height);
  context.translate((width - frame.width) / 2 - frame.left, -frame.top); // from here on it counts as the screen does
  drawCode(context, encode(link, { border: 2 }), code.getBoundingClientRect());
  drawLines(context, slogan);
  return canvas.toDataURL('image/png');
}

function drawCode(
  context: CanvasRenderingContext2D,
  { size, data }: { size: number; data: boolean[][] },
  { left, top, width }: DOMRect,
) {
  context.fillStyle = '#fff';
  context.fillRect(left, top, width, width);
  context.fillStyle = '#000';
  // whole pixels for each square: a blurred edge is what scanners fail at
  const square = Math.floor((width * SHARPNESS) / size) / SHARPNESS;
  const [x0, y0] = [left, top].map(edge => Math.round((edge + (width - square * size) / 2) * SHARPNESS) / SHARPNESS);
  for (const [y, row] of data.entries())
    for (const [x, dark] of row.entries()) if (dark) context.fillRect(x0 + x * square, y0 + y * square, square, square);
}

function drawLines(context: CanvasRenderingContext2D, list: HTMLElement) {
  const { font, color } = getComputedStyle(list);
  context.fillStyle = color;
  context.font = font;
  context.textBaseline = 'middle';
  for (const line of Array.from(list.children)) {
    const { left, top, height } = line.getBoundingClientRect();
    const middle = top + height / 2;
    context.fillText(line.textContent.trim(), left, middle);
    context.beginPath();
    context.arc(left - 10, middle, 2.5, 0, 2 * Math.PI);
    context.fill();
  }
}
