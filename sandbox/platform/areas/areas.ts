import { BusinessReturnCode } from '../../../src/core/enums';
import { areaData } from '../../../src/core/data/area-data';
import { residents } from '../../citygame/people/residents';
import { type Clock, halfAYearMS } from '../../clock';
import { Refusal } from '../../refusal';
import type { Player } from '../../accounts/players';
import type { Wallets } from '../wallet/wallets';
import { AreaDays, dice } from './area-days';
import { MinePits } from './mine-pits';
import { payLords } from './profits';

export interface City {
  /** As auctions name it. */
  id: number;
  code: string;
  name: string;
  desc: string;
  /** 0: nobody rules there. */
  lordId: number;
  deputyLordId: number;
  days: AreaDays;
}

const greetings = [
  '欢迎来到这里，一起把城市建得更好！',
  '本城长期招募矿工，公会优先。',
  '每晚八点广场见，有事可以留言。',
  '',
];
/** Where the first player rules and lives, and where she helps to. */
const herCity = '330600';
const herNeighbour = '330100';

/** The cities of the mines: who rules and lives there, what the days brought, and the pits. */
export class Areas {
  readonly all: City[];
  readonly pits: MinePits;
  private readonly byCode: Map<string, City>;
  private readonly settledAt = new Map<number, number>();

  constructor(
    private readonly clock: Clock,
    firstPlayer: Player,
    wallets: Wallets,
  ) {
    this.all = areaData.cities.map(([code, name], index) => {
      const isRuled = dice(`${code} lord`) < 0.55;
      const someone = (post: string) => residents[Math.floor(dice(`${code} ${post}`) * residents.length)].id;
      return {
        id: index + 1,
        code,
        name,
        desc: isRuled ? greetings[index % greetings.length] : '',
        lordId: isRuled ? someone('name') : 0,
        deputyLordId: isRuled && index % 3 ? someone('deputy') : 0,
        days: new AreaDays(code, clock),
      };
    });
    this.byCode = new Map(this.all.map(city => [city.code, city]));
    this.pits = new MinePits(clock, [...this.byCode.keys()], firstPlayer.id);
    Object.assign(this.city(herCity), { lordId: firstPlayer.id, desc: '绍兴欢迎你：先喝茶，再下矿。' });
    Object.assign(this.city(herNeighbour), {
      lordId: residents[0].id,
      deputyLordId: firstPlayer.id,
      desc: '西湖边上的老城，日产稳定。周五晚上八点在交易中心放出三口新井，先到先得。',
    });
    firstPlayer.address ??= herCity;
    clock.everyNight(() => payLords(this.all, wallets));
  }

  /** The one in which a place lies. */
  find(code = ''): City | undefined {
    return this.byCode.get(areaData.cityOf(code));
  }
  city(code: string): City {
    const city = this.find(code);
    if (!city) throw new Refusal(BusinessReturnCode.BuyFail, '没有这个城市');
    return city;
  }

  /** A player lives somewhere else from now on. Who settles in a city by its office stays there for half a year. */
  move(player: Player, address: string, byOffice: boolean) {
    const [from, to] = [this.find(player.address), this.find(address)];
    if (from !== to) {
      const settledAt = this.settledAt.get(player.id);
      if (settledAt !== undefined && this.clock.nowMS < settledAt + halfAYearMS)
        throw new Refusal(BusinessReturnCode.BuyFail, '入驻城市后六个月内不能更改城市');
      from?.days.move(-1);
      to?.days.move(1);
      if (byOffice) this.settledAt.set(player.id, this.clock.nowMS);
    }
    player.address = address;
  }
}
