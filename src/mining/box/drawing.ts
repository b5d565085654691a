/*
 * Draws the wheel and the balls on a canvas, afresh at each call of draw, from the positions and
 * angles that the world hands over. One scale, canvas width over boxSide, turns the box's units
 * into pixels, and fit sets that width. Pictures load in the background, and draw leaves out what
 * has not come yet. A game's picture is cut to its hexagon beforehand, so no frame has to clip.
 */
import { pictureData } from '../../core/media/picture-data';
import { type BallWorld, ballRadius, boxSide, logoRadius } from './ball-world';
import { type EnergyBallEntry, fillPicture } from './energy-ball';

const picture = (src: string) => Object.assign(new Image(), { src });
const wheelWidth = 0.311 * boxSide;
/**
 * A picture that failed is complete too, but has a width of 0, and drawImage would throw on it.
 */
const isThere = (image: HTMLImageElement) => image.complete && image.naturalWidth > 0;

/** A game's picture, cut to the hexagon in the middle of its ball. */
export function hexagonLogo(name?: string): Promise<HTMLCanvasElement> {
  const logo = picture(pictureData.getPicture(name));
  return new Promise((resolve, reject) => {
    logo.addEventListener('error', () => reject(new Error(`no picture ${name}`)));
    logo.addEventListener('load', () => {
      const canvas = document.createElement('canvas');
      const radius = 64;
      canvas.width = canvas.height = 2 * radius;
      const pen = canvas.getContext('2d')!;
      pen.translate(radius, radius);
      pen.beginPath();
      for (let corner = 0; corner < 6; corner++) {
        // Corner 0 lies straight below the middle, at (0, 64), so the hexagon stands on a corner.
        const angle = (corner * Math.PI) / 3;
        pen.lineTo(radius * Math.sin(angle), radius * Math.cos(angle));
      }
      pen.clip();
      pen.drawImage(logo, -radius, -radius, 2 * radius, 2 * radius);
      resolve(canvas);
    });
  });
}

/** Draws the wheel and the balls; the mine behind them is a picture that never changes. */
export class BoxDrawing {
  private readonly fills = [0, 1, 2, 3, 4, 5].map(n => picture(`assets/imgs/home/energyHave0${n}.webp`));
  private readonly wheel = picture('assets/imgs/home/LOGO-png1.webp');
  private readonly pen: CanvasRenderingContext2D;

  constructor(private readonly canvas: HTMLCanvasElement) {
    this.pen = canvas.getContext('2d')!;
  }
  /** As fine as the screen, up to where nobody sees a difference. */
  fit() {
    const pixels = Math.round(this.canvas.clientWidth * Math.min(devicePixelRatio, 2));
    // Setting the width clears the canvas even when the value is the same. A hidden canvas
    // measures 0 and keeps its old size. At 390 wide and a pixel ratio of 3, the cap of 2 gives
    // 780.
    if (pixels && pixels !== this.canvas.width) this.canvas.width = this.canvas.height = pixels;
  }
  draw(world: BallWorld, balls: readonly EnergyBallEntry[], energyPlus: number) {
    const { pen, canvas } = this;
    const scale = canvas.width / boxSide;
    // setTransform replaces the former transform, so no ball inherits the turn of the one before.
    const place = ({ x, y }: { x: number; y: number }, angle: number) => {
      const cos = Math.cos(angle) * scale;
      const sin = Math.sin(angle) * scale;
      pen.setTransform(cos, sin, -sin, cos, x * scale, y * scale);
    };
    const square = (image: CanvasImageSource, half: number) => pen.drawImage(image, -half, -half, 2 * half, 2 * half);

    // The last ball's transform is still set from the frame before, and clearRect would clear a
    // turned square.
    pen.resetTransform();
    pen.clearRect(0, 0, canvas.width, canvas.height);
    place({ x: boxSide / 2, y: boxSide / 2 }, world.wheelAngle);
    if (isThere(this.wheel)) square(this.wheel, wheelWidth / 2);
    for (const { smallbox, logo, waitCollecntEnergyNum, energyMax } of balls) {
      place(smallbox.position, smallbox.angle);
      const fill = this.fills[fillPicture(waitCollecntEnergyNum, energyMax, energyPlus)];
      if (isThere(fill)) square(fill, ballRadius);
      if (logo) square(logo, logoRadius);
    }
  }
}
