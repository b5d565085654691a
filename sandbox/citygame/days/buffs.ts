import type { BuffInfo } from '../../../src/core/api/city-game-company';
import type { StoreHouseType } from '../../../src/core/enums/city-game';
import type { Clock } from '../../clock';

/** What an effect does while it lasts. */
interface Buff extends BuffInfo {
  /** What a company makes more of everything, as a fraction. */
  harvest?: number;
}

/** Effects at work on players and companies. */
export class Buffs {
  private readonly all = new Map<string, Buff[]>();
  constructor(private readonly clock: Clock) {}

  add(type: StoreHouseType, id: number, { hours, ...buff }: Omit<Buff, 'endTime'> & { hours: number }) {
    const others = this.of(type, id).filter(({ name }) => name !== buff.name);
    this.all.set(`${type} ${id}`, [...others, { ...buff, endTime: this.clock.nowS + hours * 3600 }]);
  }
  of(type: StoreHouseType, id: number): Buff[] {
    return (this.all.get(`${Number(type)} ${Number(id)}`) ?? []).filter(({ endTime }) => endTime > this.clock.nowS);
  }
}
