import Matter from 'matter-js';
import { hostMineConfig } from './host-mine-config';

const { Bodies, Bounds, Composite, Constraint, Engine, Vertices } = Matter;
export type Ball = Matter.Body;
export interface Point {
  x: number;
  y: number;
}

/** The box has units of its own, so that it looks and moves the same on every screen. */
export const boxSide = 390;
export const ballRadius = hostMineConfig.energyBoxRadius * boxSide;
/** The inner hexagon with the game's picture; it also says how near a tap has to come. */
export const logoRadius = (ballRadius * Math.sqrt(3)) / (1 + Math.sqrt(3));
const stepMS = 1000 / 60;
const middle = { x: boxSide / 2, y: boxSide / 2 };

/** Inner faces are the edges of the box; so thick that no throw gets through. */
function walls(): Ball[] {
  const thick = 50_000;
  const long = boxSide + 5000;
  const out = boxSide + thick / 2;
  const wall = (x: number, y: number, width: number, height: number) =>
    Bodies.rectangle(x, y, width, height, { isStatic: true });
  return [
    wall(middle.x, out, long, thick),
    wall(middle.x, -thick / 2, long, thick),
    wall(-thick / 2, middle.y, thick, long),
    wall(out, middle.y, thick, long),
  ];
}

/** Five sides of a hexagonal ring; the sixth is the gap through which balls fall in and out. */
function wheel(): Matter.Composite {
  const side = boxSide / 10.5;
  const thick = side / 2;
  const far = (side * Math.sqrt(3)) / 2 + thick / 2 + 2;
  const beside = side - 2;
  const sides: [x: number, y: number, degrees: number][] = [
    [0, -far, 0],
    [-beside, -far / 2, -60],
    [-beside, far / 2, -120],
    [0, far, 180],
    [beside, far / 2, 120],
  ];
  const bodies = sides.map(([x, y, degrees]) =>
    Bodies.trapezoid(middle.x + x, middle.y + y, side, thick, -1 / Math.sqrt(3), {
      isStatic: true,
      angle: (degrees * Math.PI) / 180,
    }),
  );
  return Composite.create({ bodies });
}

/** Hexagonal balls that fall, bounce off each other and off a turning wheel, and can be held and thrown. */
export class BallWorld {
  /** How far the wheel has turned. */
  wheelAngle = 0;
  private readonly engine = Engine.create({ gravity: { ...hostMineConfig.gravity } });
  private readonly wheel = wheel();
  private hand?: Matter.Constraint;
  private leftMS = 0;

  constructor() {
    Composite.add(this.engine.world, [...walls(), this.wheel]);
  }
  /** From near the top, somewhere. */
  drop(): Ball {
    const x = ballRadius + Math.random() * (boxSide - 2 * ballRadius);
    const { density, restitution } = hostMineConfig;
    const ball = Bodies.polygon(x, 10, 6, ballRadius, { density, restitution });
    Composite.add(this.engine.world, ball);
    return ball;
  }
  remove(ball: Ball) {
    if (this.hand?.bodyB === ball) this.letGo();
    Composite.remove(this.engine.world, ball);
  }

  /** Lets time pass, in equal steps on every screen. After a pause the balls go on where they were. */
  pass(ms: number) {
    for (this.leftMS = Math.min(this.leftMS + ms, 4 * stepMS); this.leftMS >= stepMS; this.leftMS -= stepMS) {
      const turn = (hostMineConfig.turnAngle * stepMS) / 20;
      this.wheelAngle += turn;
      Composite.rotate(this.wheel, turn, middle);
      Engine.update(this.engine, stepMS);
    }
  }

  /** A finger takes the ball at this point. */
  hold(ball: Ball, point: Point) {
    this.letGo();
    const { x, y } = ball.position;
    this.hand = Constraint.create({
      pointA: point,
      bodyB: ball,
      pointB: { x: point.x - x, y: point.y - y },
      length: 0.01,
      stiffness: 0.1,
    });
    Composite.add(this.engine.world, this.hand);
  }
  get isHolding() {
    return !!this.hand;
  }
  moveHand(point: Point) {
    if (this.hand) this.hand.pointA = point;
  }
  letGo() {
    if (this.hand) Composite.remove(this.engine.world, this.hand);
    this.hand = undefined;
  }
}

export const isOnBall = (ball: Ball, point: Point) =>
  Bounds.contains(ball.bounds, point) && Vertices.contains(ball.vertices, point);
