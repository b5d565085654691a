import { outsideZone, unwatched } from '../../core/util/outside-zone';
import { BallWorld, type Point, boxSide, isOnBall } from './ball-world';
import { BoxDrawing } from './drawing';
import type { EnergyBallEntry } from './energy-ball';

/** What is on stage; looked up in every frame. */
interface Cast {
  everyEnergyBoxDatas: readonly EnergyBallEntry[];
  energyPlus(): number;
}

/** Keeps the balls moving on a canvas, and lets a finger hold and throw them. */
export class BallStage {
  readonly world = new BallWorld();
  private readonly drawing: BoxDrawing;
  private readonly size: ResizeObserver;
  private frame = 0;

  /** `released` hears where a finger left the box, also after a throw. */
  constructor(
    private readonly canvas: HTMLCanvasElement,
    private readonly cast: Cast,
    released: (point: Point) => void,
  ) {
    this.drawing = new BoxDrawing(canvas);
    this.size = new ResizeObserver(() => this.drawing.fit());
    this.size.observe(canvas);
    outsideZone(() => this.listen(released));
  }
  destroy() {
    this.pause();
    this.size.disconnect();
  }

  private listen(released: (point: Point) => void) {
    const { canvas, world } = this;
    let holding: number | undefined; // the finger that has the ball: others may tap meanwhile
    canvas.addEventListener('pointerdown', event => {
      const point = this.at(event);
      const ball = this.cast.everyEnergyBoxDatas.find(({ smallbox }) => isOnBall(smallbox, point));
      if (!ball) return;
      canvas.setPointerCapture(event.pointerId);
      world.hold(ball.smallbox, point);
      holding = event.pointerId;
    });
    const ofHand = (event: PointerEvent) => event.pointerId === holding;
    canvas.addEventListener('pointermove', event => ofHand(event) && world.moveHand(this.at(event)));
    canvas.addEventListener('pointercancel', event => ofHand(event) && world.letGo());
    canvas.addEventListener('pointerup', event => {
      if (ofHand(event)) world.letGo();
      released(this.at(event));
    });
    // a finger on a ball moves the ball, beside it the page
    canvas.addEventListener('touchstart', event => world.isHolding && event.preventDefault(), { passive: false });
  }
  private at({ offsetX, offsetY }: PointerEvent): Point {
    const scale = boxSide / this.canvas.clientWidth;
    return { x: offsetX * scale, y: offsetY * scale };
  }

  play() {
    const { world, drawing, cast } = this;
    const frame = unwatched(window, 'requestAnimationFrame').bind(window);
    let last = performance.now();
    const draw = (now: number) => {
      world.pass(now - last);
      last = now;
      drawing.draw(world, cast.everyEnergyBoxDatas, cast.energyPlus());
      this.frame = frame(draw);
    };
    this.pause();
    this.frame = frame(draw);
  }
  pause() {
    cancelAnimationFrame(this.frame);
    this.world.letGo();
  }
}
