import { CompanyMode } from '../../../src/core/enums/city-game';
import type { CityBooks } from '../city-books';
import { highestLevel } from '../companies/company-configs';
import { CompanyType, companyTypes } from '../companies/company-types';
import { goodOf } from '../goods/goods';
import { worldChannelId } from '../people/chat';
import type { Citizen } from '../people/people';
import { neighbours, residents } from '../people/residents';
import { answer, opener } from '../people/small-talk';

const brands = [...'北武海景长云澄南星稻听青万鼎东'].map(
  (first, index) => first + [...'辰夷岳和风起明栀野香潮石象新篱'][index],
);
const trades: Record<number, string> = {
  1031: '农庄',
  1032: '果业',
  1033: '牧业',
  1034: '矿业',
  1041: '钢铁',
  1042: '重工',
  1043: '食品',
  1061: '海运',
  1062: '微电子',
  1051: '衣橱',
  1052: '便利',
  1053: '酒家',
  1054: '乐园',
  101: '银行',
};

/** Gives the residents what they have built up: companies with people and goods, savings, and a name in the rankings. */
export function settleResidents(game: CityBooks) {
  residents.forEach(({ id }, index) => {
    const owner = game.people.citizen(id);
    const { influence } = owner;
    const savings = [
      { id: 2, num: influence * 130 + index * 17 },
      { id: 1, num: influence * 2 },
    ];
    game.warehouses.move(game.warehouses.system, owner.house, savings, '多年积蓄');
    owner.sales = influence * 310 + ((index * 7919) % 9000);
    const level = Math.min(highestLevel, 1 + Math.floor(influence / 110));
    open(game, owner, companyTypes[index % companyTypes.length], level, index);
  });
  careers(game);
  chatter(game);
}

function open(game: CityBooks, owner: Citizen, type: CompanyType, level: number, index: number) {
  const name = brands[index % brands.length] + trades[type.id];
  const company = game.companies.found({
    companyId: type.id,
    cityId: owner.cityId,
    bossId: owner.id,
    name,
    notice: `${name}，诚信经营，欢迎洽谈合作。`,
  });
  Object.assign(company, {
    level,
    mode: level >= 6 ? CompanyMode.PVP : company.mode,
    brandAwareness: level * 12 + (index % 9),
    // Residents see to their rent.
    rentEndTimeS: company.rentEndTimeS + 10 * 365 * 86_400,
  });
  // Some save on wages, and others win their people over.
  const paid = index % 4 === 1 ? 0.3 : 1;
  if (type.staff) game.staff.settle(company, type.staff + level - 1, level, paid);
  const goods = [...type.retail, ...type.wholesale]
    .slice(0, 4)
    .map(id => ({ id, num: Math.ceil((700 * level) / goodOf(id)!.pvePrice) }));
  const funds = [
    { id: 2, num: 3000 * level },
    { id: 1, num: 400 * level },
  ];
  game.warehouses.move(game.warehouses.system, company.house, [...funds, ...goods], '历年积累');
  const text = ['诚聘一位肯吃苦的总经理。', '想做大做强，就差一个你。', '待遇从优，来了就是一家人。'][index % 3];
  if (company.mode === CompanyMode.PVP && type.kind !== 'bank' && index % 5 !== 0)
    game.posts.publish(company, 8 + level * 6 + (index % 4) * 2, text);
}

/** Posts that neighbours have left, for whoever reads their CV. */
function careers({ clock, companies, posts }: CityBooks) {
  const day = 86_400;
  for (const [index, { id }] of neighbours.entries())
    for (const [turn, days] of [12, 40].slice(0, index % 3).entries()) {
      const leftS = clock.nowS - (20 + turn * 60 + index) * day;
      const company = companies.all[20 + index * 2 + turn];
      posts.all.push({
        companyId: company.id,
        userId: id,
        joinedS: leftS - (days + index) * day,
        leftS,
        dailyWage: 18 + index,
      });
    }
}

/** Two days of talk, so that nobody comes into an empty channel. */
function chatter(game: CityBooks) {
  const now = game.clock.nowMS;
  const channels = [worldChannelId, ...game.cities.all.map(({ chatChannelId }) => chatChannelId)];
  for (let turn = 0; turn < 40; turn++)
    for (const [place, channel] of channels.entries()) {
      const around = place ? neighbours.filter(({ cityId }) => cityId === place) : neighbours;
      const [one, other] = [0, 1].map(step => game.people.citizen(around[(turn + step) % around.length].id));
      const at = now - (40 - turn) * 70 * 60_000 + place * 300_000;
      const line = opener(game, one, turn);
      game.chat.say(channel, one.id, line, at);
      if (turn % 2 && one !== other) game.chat.say(channel, other.id, answer(game, other, one, line), at + 90_000);
    }
}
