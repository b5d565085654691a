import type { ResNum, TransferLog } from '../../../src/core/api/city-game-resource';
import { TransferEventCode } from '../../../src/core/enums/city-game';
import { safeAdd, safeMul, safeSub } from '../../../src/core/util/decimals';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import { goodOf } from './goods';

export interface Warehouse {
  id: number;
  totalSize: number;
  stock: Map<number, number>;
}

/** One move of a settlement. */
interface Leg {
  from: Warehouse;
  to: Warehouse;
  items: readonly ResNum[];
  desc: string;
  code: TransferEventCode;
}

/** A transfer, and what it was for. */
export interface Move extends TransferLog {
  code: TransferEventCode;
  atMS: number;
}

/**
 * Every warehouse, and every transfer between them. Nothing appears or vanishes: what the system grants, makes or takes
 * comes out of its own warehouse, which alone may owe.
 */
export class Warehouses {
  private readonly houses = new Map<number, Warehouse>();
  private readonly moves: Move[] = [];
  readonly system = this.open(0);
  /** Told when a warehouse has nothing left of a good. */
  onUsedUp: (house: Warehouse, resId: number) => void = () => undefined;
  constructor(private readonly clock: Clock) {}

  open(totalSize: number): Warehouse {
    const house = { id: this.houses.size + 1, totalSize, stock: new Map<number, number>() };
    this.houses.set(house.id, house);
    return house;
  }

  /** Moves everything or nothing; refuses when the giver has too little. */
  move(from: Warehouse, to: Warehouse, items: readonly ResNum[], desc: string, code = TransferEventCode.SYSTEM_GRANT) {
    this.settle([{ from, to, items, desc, code }]);
  }
  /** Moves that belong together, a price, its tax and its goods for example: all of them, one after another, or none. */
  settle(legs: Leg[]) {
    const parts = legs.flatMap(({ items, ...leg }) => items.map(item => ({ ...leg, ...item })));
    parts.forEach(({ from, id, num }, index) => {
      if (!(num >= 0) || !goodOf(id)) throw new Refusal(2001, '数量有误');
      const held = parts.slice(0, index).reduce(
        (sum, part) => {
          if (part.id !== id) return sum;
          return safeSub(part.to === from ? safeAdd(sum, part.num) : sum, part.from === from ? part.num : 0);
        },
        amountIn(from, id),
      );
      if (from !== this.system && held < num) throw new Refusal(2002, `${goodOf(id)?.name}不足`);
    });
    const atMS = this.clock.nowMS;
    const createDate = new Date(atMS).toISOString();
    for (const { from, to, id, num, desc, code } of parts) {
      if (!num) continue;
      from.stock.set(id, safeSub(amountIn(from, id), num));
      to.stock.set(id, safeAdd(amountIn(to, id), num));
      this.moves.push({ resId: id, value: num, createDate, fromId: from.id, toId: to.id, desc, code, atMS });
      if (!amountIn(from, id)) this.onUsedUp(from, id);
    }
  }

  /** The transfers of one warehouse, newest first. */
  logs({ id }: Warehouse): Move[] {
    return this.moves
      .filter(({ fromId, toId }) => fromId === id || toId === id)
      .reverse()
      .sort((a, b) => b.atMS - a.atMS); // what settled a world's past didn't come in order
  }
  get all(): Warehouse[] {
    return [...this.houses.values()];
  }
}

export const amountIn = ({ stock }: Warehouse, id: number) => stock.get(Number(id)) ?? 0;

/** A warehouse as its owner sees it. */
export function contents(house: Warehouse) {
  const resources = [...house.stock].filter(([, num]) => num > 0).map(([resId, num]) => ({ resId, num }));
  const curSize = resources.reduce((sum, { resId, num }) => safeAdd(sum, safeMul(num, goodOf(resId)?.size ?? 0)), 0);
  return { resources, house: { id: house.id, totalSize: house.totalSize, curSize } };
}

/** What a warehouse is worth, in 金币. */
export const worth = ({ stock }: Warehouse) =>
  [...stock].reduce((sum, [id, num]) => safeAdd(sum, safeMul(num, goodOf(id)?.pvePrice ?? 0)), 0);
