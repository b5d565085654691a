import type { AreaLog } from '../../../src/core/api/area';
import { safeAdd } from '../../../src/core/util/decimals';
import { Clock, dayOf, startOfDay } from '../../clock';

/** Always the same number from 0 to 1 for the same words: the cities grow alike in every sandbox. */
export function dice(words: string): number {
  let mix = 2166136261;
  for (const letter of words) mix = Math.imul(mix ^ letter.charCodeAt(0), 16777619);
  mix = Math.imul(mix ^ (mix >>> 15), 2246822507);
  return ((mix ^ (mix >>> 13)) >>> 0) / 2 ** 32;
}
const round = (value: number) => Number(value.toFixed(2));

/** Municipalities, capitals, other cities, counties: how many people came to each before its first day. */
function settlers(code: string): number {
  const luck = dice(code);
  if (code.endsWith('0000')) return Math.floor(2600 + 1800 * luck);
  if (code.endsWith('0100')) return Math.floor(900 + 900 * luck);
  return Math.floor(code.endsWith('00') ? 120 + 480 * luck : 30 + 90 * luck);
}

const daysBefore = 40;
export type Figure = 'dayMineValue' | 'dayProfitValue' | 'dayCostValue';

/** One city's book: who lives there now, and a record of every finished day. */
export class AreaDays {
  private people: number;
  private nextDay: number;
  private readonly logs: AreaLog[] = [];

  constructor(
    private readonly code: string,
    private readonly clock: Clock,
  ) {
    this.people = settlers(code);
    this.nextDay = dayOf(clock.nowMS) - daysBefore;
  }

  /** The newest day first. Days that have ended since the last look are written first. */
  get all(): readonly AreaLog[] {
    for (const today = dayOf(this.clock.nowMS); this.nextDay < today; this.nextDay++) this.write(this.nextDay);
    return this.logs;
  }
  get users(): number {
    void this.all; // grows with the days
    return this.people;
  }
  total(figure: Figure): number {
    return this.all.reduce((sum, log) => safeAdd(sum, log[figure]), 0);
  }
  /** Somebody moves in, or away. */
  move(by: 1 | -1) {
    this.people = this.users + by;
  }

  private write(day: number) {
    const luck = (what: string) => dice(`${this.code} ${day} ${what}`);
    this.people += Math.round(this.people * 0.012 * (luck('people') - 0.2));
    const mine = this.people * (0.1 + 0.06 * luck('mine'));
    this.logs.unshift({
      createTimeMS: startOfDay(day + 1) + 600_000,
      dayMineValue: round(mine),
      dayProfitValue: round(mine * (0.05 + 0.03 * luck('profit'))),
      dayCostValue: round(mine * (0.4 + 0.4 * luck('cost'))),
      userNumber: this.people,
    });
  }
}
