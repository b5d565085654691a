import type { WheelPrize } from '../prizes';

export interface WheelLooks {
  /** Of the square drawing, in its own units; distances from the centre are shares of half of it. */
  size: number;
  fontSize: number;
  fontColor: string;
  blockColorOne: string;
  blockColorTwo: string;
  fontPosition: number;
  imgPosition: number;
}

/** Paints the sectors with their names at once, and each picture when it has come: a missing one hides nothing. */
export function paintWheel(pen: CanvasRenderingContext2D, prizes: readonly WheelPrize[], looks: WheelLooks) {
  const radius = looks.size / 2;
  const width = (2 * Math.PI) / prizes.length;
  /** Draws with the middle of a sector pointing up. */
  const upright = (index: number, draw: () => void) => {
    pen.save();
    pen.translate(radius, radius);
    pen.rotate((index + 0.5) * width);
    draw();
    pen.restore();
  };
  prizes.forEach(({ name, image }, index) => {
    upright(index, () => {
      pen.fillStyle = index % 2 ? looks.blockColorTwo : looks.blockColorOne;
      pen.beginPath();
      pen.moveTo(0, 0);
      pen.arc(0, 0, radius, -Math.PI / 2 - width / 2, -Math.PI / 2 + width / 2);
      pen.fill();
      pen.fillStyle = looks.fontColor;
      pen.font = `bold ${looks.fontSize}px Arial, sans-serif`;
      pen.textAlign = 'center';
      pen.fillText(name, 0, -radius * looks.fontPosition);
    });
    if (!image) return;
    const picture = new Image();
    picture.addEventListener('load', () =>
      upright(index, () => pen.drawImage(picture, -radius / 6, -radius * looks.imgPosition, radius / 3, radius / 5)),
    );
    picture.src = image;
  });
}
