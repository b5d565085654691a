import type { PlayerSkill } from '../../../src/core/api/city-game-player';
import type { UserBrief } from '../../../src/core/api/friend';
import type { Accounts } from '../../accounts/accounts';
import { Refusal } from '../../refusal';
import { equipment } from '../goods/goods';
import { Warehouse, Warehouses } from '../goods/warehouses';
import { residents } from './residents';

/** A player of the city game, with or without an account of his own. */
export interface Citizen {
  id: number;
  /** The home city. */
  cityId: number;
  influence: number;
  house: Warehouse;
  skills: PlayerSkill[];
  /** Resource ids of the equipment worn. */
  worn: number[];
  /** Sections of the tutorial that are done. */
  guide: Set<number>;
  /** Goods sold to others, in 金币. */
  sales: number;
}

export class People {
  private readonly citizens = new Map<number, Citizen>();
  /** Told of everybody who comes to the game for the first time. */
  onArrival: (citizen: Citizen) => void = () => undefined;
  constructor(
    private readonly accounts: Accounts,
    private readonly warehouses: Warehouses,
  ) {
    // What somebody sells or gives away he no longer wears.
    warehouses.onUsedUp = (house, resId) => {
      const owner = equipment.has(resId) && this.all.find(citizen => citizen.house === house);
      if (owner) owner.worn = owner.worn.filter(id => id !== resId);
    };
    for (const { id, cityId, influence } of residents) Object.assign(this.citizen(id), { cityId, influence });
  }

  /** Whoever signs in for the first time becomes a citizen here. */
  citizen(id: number): Citizen {
    const known = this.citizens.get(Number(id));
    if (known) return known;
    if (!this.brief(id)) throw new Refusal(2003, '没有找到该玩家');
    const house = this.warehouses.open(300);
    const citizen = {
      id: Number(id),
      cityId: 1,
      influence: 0,
      house,
      skills: [],
      worn: [],
      guide: new Set<number>(),
      sales: 0,
    };
    this.citizens.set(citizen.id, citizen);
    this.onArrival(citizen);
    return citizen;
  }
  get all(): Citizen[] {
    return [...this.citizens.values()];
  }

  /** Name and face as others see them. */
  brief(id: number): UserBrief | undefined {
    const person = this.everybody.find(person => person.id === Number(id));
    return person && { id: person.id, nickName: person.nickName, headImg: person.headImg ?? '' };
  }
  nameOf(id: number) {
    return this.brief(id)?.nickName ?? '';
  }
  search(text: string): UserBrief[] {
    return this.everybody.filter(({ nickName }) => nickName.includes(text.trim())).map(({ id }) => this.brief(id)!);
  }
  private get everybody(): (Omit<UserBrief, 'headImg'> & { headImg?: string })[] {
    return [...residents, ...this.accounts.all];
  }
}
