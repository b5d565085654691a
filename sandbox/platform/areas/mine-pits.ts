import { Clock } from '../../clock';
import { residents } from '../../citygame/people/residents';
import { dice } from './area-days';

export interface Pit {
  id: number;
  areaCode: string;
  ownerId: number;
}
interface Deal {
  price: number;
  timeS: number;
}

/** More pits than the lists show at once. */
const crowded = '330100';
/** The first player's, beside those of the residents. */
const herPits = ['330600', '330600', '330100', '320500'];

function pitCount(code: string): number {
  if (code === crowded) return 120;
  if (code.endsWith('0000')) return 24;
  return Math.floor(dice(`${code} pits`) * (code.endsWith('0100') ? 16 : 7));
}

/** The mine pits of all cities, and the prices at which they were sold. */
export class MinePits {
  readonly all: Pit[] = [];
  private readonly deals = new Map<string, Deal[]>();

  constructor(
    private readonly clock: Clock,
    codes: string[],
    firstPlayerId: number,
  ) {
    const add = (areaCode: string, ownerId: number) => this.all.push({ id: 5001 + this.all.length, areaCode, ownerId });
    for (const code of herPits) add(code, firstPlayerId);
    for (const code of codes)
      for (let number = 0; number < pitCount(code); number++)
        add(code, residents[Math.floor(dice(`${code} owner ${number}`) * residents.length)].id);
    for (const code of codes) this.deals.set(code, this.past(code));
  }

  pit(id: number): Pit | undefined {
    return this.all.find(pit => pit.id === id);
  }
  /** The newest first. */
  dealsIn(code: string): readonly Deal[] {
    return this.deals.get(code) ?? [];
  }
  sell(pit: Pit, buyerId: number, price: number) {
    pit.ownerId = buyerId;
    const { nowS } = this.clock; // past auctions come after the seeds of newer days
    const deals = this.deals.get(pit.areaCode) ?? [];
    deals.splice(deals.filter(({ timeS }) => timeS > nowS).length, 0, { price, timeS: nowS });
  }

  private past(code: string): Deal[] {
    const count = code === crowded ? 45 : Math.min(pitCount(code), 8);
    return Array.from({ length: count }, (_, index) => ({
      price: Math.round(900 + 700 * dice(`${code} deal ${index}`) - 8 * index),
      timeS: this.clock.nowS - Math.floor((index + dice(`${code} hour ${index}`)) * 86_400 * (45 / count)),
    }));
  }
}
