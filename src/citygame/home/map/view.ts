import type { Point } from '../../data';

export const mapSize: Point = [4000, 3000];
/** The map is shown 1.1333 times as wide as high, narrower than it is drawn. */
const SHOWN_WIDTH = 1.1333;
/** By so much a unit across is shorter than one down. */
export const narrowness = (SHOWN_WIDTH * mapSize[1]) / mapSize[0];

const round = (value: number) => Math.round(value * 100) / 100;

/** Which part of the city the frame shows: a scale, and the place of the map's corner in the frame's pixels. */
export class MapView {
  readonly maxScale = 2.5;
  readonly minScale = 1.5;
  curScale = this.maxScale;
  newCanvasWidth = 0;
  newCanvasHeight = 0;
  newCanvasLeft = 0;
  newCanvasTop = 0;
  private frame: Point = [0, 0];

  /** Height and width of the map at a scale. On a wide screen the map is larger than the rule says, to fill it. */
  getOffsetHeight(scale = this.curScale): [height: number, width: number] {
    const [width, height] = this.frame;
    const base = Math.max(height, width / SHOWN_WIDTH / this.minScale);
    const shown = Math.round(scale * 10_000) / 10_000;
    return [round(base * shown), round(round(base * SHOWN_WIDTH) * shown)];
  }

  /** The frame has another size: the place in its middle stays there. */
  resize(frame: Point) {
    const middle = this.newCanvasWidth ? this.toMap([this.frame[0] / 2, this.frame[1] / 2]) : undefined;
    this.frame = frame;
    [this.newCanvasHeight, this.newCanvasWidth] = this.getOffsetHeight();
    if (!middle) return;
    const [x, y] = this.toFrame(middle);
    this.addPosition(frame[0] / 2 - x, frame[1] / 2 - y);
  }

  /** Brings a place of the map to about the upper left corner. Both ways are measured by the height. */
  moveToBuidding([x, y]: Point) {
    [this.newCanvasHeight, this.newCanvasWidth] = this.getOffsetHeight();
    const factor = round(this.newCanvasHeight / mapSize[1]);
    this.newCanvasLeft = -round(x * factor);
    this.newCanvasTop = -round(y * factor);
  }
  addPosition(dx: number, dy: number) {
    this.setPosition(round(this.newCanvasLeft + dx), round(this.newCanvasTop + dy));
  }
  /** Never shows what lies beside the map. */
  setPosition(left: number, top: number) {
    this.newCanvasLeft = Math.max(Math.min(left, 0), round(this.frame[0] - this.newCanvasWidth));
    this.newCanvasTop = Math.max(Math.min(top, 0), round(this.frame[1] - this.newCanvasHeight));
  }
  /**
   * Two fingers moved apart (or, negative, together) by so many pixels; slow ones by less than one in a frame. `at` is the
   * place between them.
   */
  pinch(pixels: number, at: Point) {
    this.setCanvasScroll(Math.min(this.maxScale, Math.max(this.minScale, this.curScale + pixels / 300)), at);
  }
  /** What lies at a place of the frame stays there, as far as the edges of the map allow. */
  setCanvasScroll(scale: number, [x, y]: Point) {
    if (scale === this.curScale) return;
    const [height, width] = this.getOffsetHeight(scale);
    const left = x - ((x - this.newCanvasLeft) * width) / this.newCanvasWidth;
    const top = y - ((y - this.newCanvasTop) * height) / this.newCanvasHeight;
    [this.newCanvasHeight, this.newCanvasWidth] = [height, width];
    this.curScale = scale;
    this.setPosition(round(left), round(top));
  }

  /** Pixels of the screen for one unit of the map, across and down. */
  get factors(): Point {
    return [this.newCanvasWidth / mapSize[0], this.newCanvasHeight / mapSize[1]];
  }
  toMap([x, y]: Point): Point {
    const [across, down] = this.factors;
    return [round((x - this.newCanvasLeft) / across), round((y - this.newCanvasTop) / down)];
  }
  toFrame([x, y]: Point): Point {
    const [across, down] = this.factors;
    return [x * across + this.newCanvasLeft, y * down + this.newCanvasTop];
  }
}
