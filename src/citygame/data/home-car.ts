import { ClientCarDirection } from './enums';

/** Map pixels: x to the right, y downwards. */
export type Point = [x: number, y: number];

export interface RoadPoint {
  id: number;
  pos: Point;
  /** Points that a car may drive to from here. */
  next: number[];
}

export interface CarPicture {
  dic: ClientCarDirection;
  img: HTMLImageElement;
  size: Point;
}

/** Without a text in between, as every car asks for it several times in every frame. */
const rounded = (x: number, decimals: 1 | 2) => (decimals === 1 ? Math.round(x * 10) / 10 : Math.round(x * 100) / 100);

/** A car on the home map: every `move` takes it one step along the roads. */
export class CityGameHomeBgCar {
  /** The picture is drawn up and left of it. */
  pos: Point = [0, 0];
  /** Pixels a step. */
  speed = 1;
  /** Of the current picture. */
  size: Point = [0, 0];
  imgs: CarPicture[] = [];
  curImg: HTMLImageElement | null = null;
  points: RoadPoint[] = [];
  /** The point last reached, and the one driven to. */
  curPoint: RoadPoint | null = null;
  nextPoint: RoadPoint | null = null;
  /** Share of a step along x and along y. */
  lineRate: Point = [1, 1];
  /** Sign of the movement along x and along y. */
  direct: Point = [1, 1];
  /** How near a point counts as reached, in x and in y. */
  range = 10;

  /** It starts on, or right beside, one of the points. */
  constructor(options: { pos: Point; points: RoadPoint[]; imgs: CarPicture[]; speed?: number }) {
    this.pos = options.pos;
    this.points = options.points;
    this.imgs = options.imgs;
    this.speed = options.speed || 1;
    this.init();
  }

  init(): void {
    this.curPoint = this.points.find(point => this.reaches(point)) ?? null;
    this.setDirect();
  }

  /** One step; says what to draw, and where. */
  move(): { pos: Point; img: HTMLImageElement | null } {
    this.turn();
    this.getMovePos();
    const half = Math.floor(this.range / 2);
    return { pos: [rounded(this.pos[0] - half, 2), rounded(this.pos[1] - half, 2)], img: this.curImg };
  }

  /** Heads for the next point once this one is reached. */
  turn(): void {
    if (!this.nextPoint || !this.reaches(this.nextPoint)) return;
    this.curPoint = this.nextPoint;
    this.setDirect();
  }

  getCenterPos(): Point {
    return [rounded(this.pos[0] + this.size[0] / 2, 2), rounded(this.pos[1] + this.size[1] / 2, 2)];
  }

  /** Chooses the next point and sets out for it from exactly the point just reached. */
  setDirect(): void {
    const from = this.curPoint;
    const id = from?.next[Math.floor(Math.random() * from.next.length)];
    const to = this.points.find(point => point.id === id);
    if (!from || !to) return;
    this.nextPoint = to;
    this.pos = [...from.pos];
    const dx = from.pos[0] - to.pos[0];
    const dy = from.pos[1] - to.pos[1];
    const distance = Math.hypot(dx, dy);
    this.direct = [dx > 0 ? -1 : 1, dy > 0 ? -1 : 1];
    this.lineRate = [rounded(Math.abs(dx) / distance, 2), rounded(Math.abs(dy) / distance, 2)];
    this.setImg();
  }

  setImg(): void {
    const [x, y] = this.direct;
    let direction = x < 0 ? ClientCarDirection.left : ClientCarDirection.right;
    if (this.lineRate[1] > this.lineRate[0]) direction = y < 0 ? ClientCarDirection.top : ClientCarDirection.bottom;
    const picture = this.imgs.find(({ dic }) => dic === direction);
    if (!picture) return;
    this.curImg = picture.img;
    this.size = picture.size;
    this.range = Math.max(Math.ceil(Math.max(...picture.size) / 2), 20);
  }

  getMovePos(): void {
    const step = (axis: 0 | 1) => rounded(rounded(this.speed * this.direct[axis], 1) * this.lineRate[axis], 2);
    this.pos = [rounded(this.pos[0] + step(0), 2), rounded(this.pos[1] + step(1), 2)];
  }

  private reaches({ pos }: RoadPoint): boolean {
    const center = this.getCenterPos();
    return Math.abs(center[0] - pos[0]) <= this.range && Math.abs(center[1] - pos[1]) <= this.range;
  }
}
