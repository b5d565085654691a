import type { MyGameDetailItem } from '../../core/data/my-games';
import { Deed } from '../../framework/deed';
import { type Ball, type Point, logoRadius } from './ball-world';

/** A stored game in the box, with the energy that waits in it. */
export class EnergyBallEntry {
  waitCollecntEnergyNum = 0;
  /** The game's own part of it, and what VIP level and guild add. */
  waitBaseEnergyNum = 0;
  waitPlusEnergyNum = 0;
  /** The most that the game holds, without the VIP level's part. */
  energyMax = 0;
  /** The game's picture, once it is there. */
  logo?: HTMLCanvasElement;
  /** Grows with each step of a collection: figures that were asked for before are too old. */
  collections = 0;
  readonly collecting = new Deed({ name: 'collectEnergy', inForm: true });

  constructor(
    readonly item: MyGameDetailItem,
    readonly smallbox: Ball,
  ) {}
  get GameId() {
    return this.item.gameId;
  }
  /** A record with a gap gives no amounts: nothing waits there until it has them. */
  fill({ baseNum, vipProNum }: Amounts) {
    this.waitBaseEnergyNum = baseNum || 0;
    this.waitPlusEnergyNum = vipProNum || 0;
    this.waitCollecntEnergyNum = this.waitBaseEnergyNum + this.waitPlusEnergyNum;
  }
}
export interface Amounts {
  baseNum: number;
  vipProNum: number;
}

/** Which of the six pictures shows how full a ball is, from empty (0) to full (5). */
export function fillPicture(waiting: number, energyMax: number, energyPlus: number): number {
  if (waiting <= 0) return 0;
  const cap = energyMax * (1 + energyPlus / 100);
  return 1 + [0.2, 0.4, 0.6, 0.8].filter(part => waiting > part * cap).length;
}

/** Only the ball's middle takes a tap, so that of two touching ones it is clear which is meant. */
export function isTapped({ smallbox: { position } }: Pick<EnergyBallEntry, 'smallbox'>, point: Point): boolean {
  const near = logoRadius / 1.2;
  return Math.abs(position.x - point.x) < near && Math.abs(position.y - point.y) < near;
}
