import { CompanyState, EventRecordType, StoreHouseType, TransferEventCode } from '../../../src/core/enums/city-game';
import type { CityBooks } from '../city-books';
import type { Company } from '../companies/companies';
import { roomAt } from '../companies/running';
import { payWages } from '../days/nights';
import { resItems } from '../goods/goods';
import type { Citizen } from '../people/people';
import { answer, opener } from '../people/small-talk';

const hourMS = 3_600_000;
const dayMS = 24 * hourMS;
/** Every section of the tutorial, its end included. */
const wholeTutorial = [...Array.from({ length: 19 }, (_, index) => index + 1), 100];

/** Players who were here before: their tutorial is over. The first has come far, the second has just got going. */
export function settlePlayers(game: CityBooks) {
  const [first, second, ...others] = game.accounts.all.map(({ id }) => {
    const player = game.clock.at(game.clock.nowMS - 12 * dayMS, () => game.people.citizen(id));
    player.guide = new Set(wholeTutorial);
    game.missions.skip(player, 1);
    return player;
  });
  magnate(game, first);
  beginner(game, second);
  for (const other of others) grant(game, other, 3, '2,2400;9102,12', '任务奖励');
  game.friends.join(first.id, second.id, 18);
}

function grant(game: CityBooks, { house }: Citizen | Company, daysAgo: number, items: string, desc: string) {
  const { clock, warehouses } = game;
  clock.at(clock.nowMS - daysAgo * dayMS, () => warehouses.move(warehouses.system, house, resItems(items), desc));
}

function found(game: CityBooks, { id }: Citizen, companyId: number, cityId: number, name: string, notice: string) {
  return game.companies.found({ companyId, cityId, bossId: id, name, notice });
}

function magnate(game: CityBooks, player: Citizen) {
  const { chat, clock, companies, events, friends, missions, posts, productions, staff, warehouses } = game;
  const now = clock.nowMS;
  player.influence = 560;
  player.sales = 186_400;
  player.skills = [
    { skillId: 201, level: 3 },
    { skillId: 204, level: 2 },
    { skillId: 206, level: 3 },
  ];
  player.worn = [9504, 9503];
  game.cities.byId(1)!.mayorId = player.id;

  missions.skip(player, 2, 3, 6);
  for (let day = 8; day > 1; day--) clock.at(now - day * dayMS, () => missions.count(player.id, 'explore'));

  grant(game, player, 11, '2,420000;1,1500', '合伙人注资');
  grant(game, player, 9, '9504,1;9503,1;9501,1;9505,1;9508,1;9513,1;9514,1;9515,1', '系统商店采购');
  grant(game, player, 6, '9601,4;9603,6;9602,2;9605,1;101,8', '活动奖励');
  grant(game, player, 4, '9102,60;9405,12;9417,2;9421,1;9311,20', '探险所得');

  const farm = found(game, player, 1031, 1, '知意农庄', '黄浦江边的一块好田，新米现收现发。');
  const restaurant = found(game, player, 1053, 1, '知味楼', '四时有味，宾至如归。');
  const bakery = found(game, player, 1043, 1, '知意食品', '清晨第一炉面包，从这里出发。');
  const orchard = found(game, player, 1032, 2, '栖霞果园', '秋天来摘苹果。');
  grow(farm, 3, 46);
  grow(restaurant, 2, 38);
  // Its rent has run out: it stands still until she pays.
  Object.assign(bakery, { brandAwareness: 12, rentEndTimeS: clock.nowS - 3 * 3600 });
  staff.settle(farm, 6, 3);
  staff.settle(restaurant, 5, 2);
  staff.settle(bakery, 3, 1);
  staff.settle(orchard, 2, 1);
  grant(game, bakery, 2, '2,900;9101,120;9209,80;9122,30;9208,60', '开业物资');
  ventures(game, player);

  // Money put into the companies, and what came back out of them, day by day.
  for (let day = 10; day > 0; day--)
    clock.at(now - day * dayMS + hourMS, () => {
      warehouses.move(player.house, farm.house, resItems('2,1800'), `向${farm.name}注资`);
      warehouses.move(
        warehouses.system,
        farm.house,
        resItems('9208,900;9209,500'),
        '采购原料',
        TransferEventCode.SYSTEM_SELL,
      );
      warehouses.move(farm.house, warehouses.system, resItems('2,950'), '采购原料', TransferEventCode.SYSTEM_SELL);
      if (day < 10) for (const company of [farm, restaurant]) payWages(game, company);
      warehouses.move(restaurant.house, player.house, day < 10 ? resItems('1,3') : [], `从${restaurant.name}提取`);
      warehouses.move(
        warehouses.system,
        restaurant.house,
        resItems('1,46;2,400'),
        '堂食收入',
        TransferEventCode.RETAIL_GAIN,
      );
    });
  grant(game, farm, 1, '2,4000;9201,20;9602,3;9605,1', '活动奖励');
  clock.at(now - 50 * 60_000, () => {
    for (const line of [10_311, 10_313]) productions.start(farm, line);
  });

  // She also runs the works of a friend.
  const works = companies.of(1001)[0];
  grant(game, works, 5, '9208,2400;9209,1200', '采购原料');
  posts.appoint(works, player.id, 38, Math.floor((now - 20 * dayMS) / 1000));

  for (const [id, intimacy] of [
    [1001, 64],
    [1002, 41],
    [1003, 22],
    [1004, 17],
    [1005, 9],
  ]) {
    friends.join(player.id, id, intimacy);
    talked(game, player, game.people.citizen(id), intimacy);
  }
  friends.ask(1009, player.id, '久仰，想请教食品厂的经营。');
  chat.say(chat.between(1002, player.id).id, 1002, '知意，上次那批电池还有吗？我这边急用。', now - 25 * 60_000);

  const happened = (hoursAgo: number, type: EventRecordType, desc: string) =>
    events.add(StoreHouseType.Person, player.id, type, desc, Math.floor((now - hoursAgo * hourMS) / 1000));
  happened(480, EventRecordType.ApplyProManager, `${works.name}聘请你为总经理，日薪 38 钻石。`);
  happened(200, EventRecordType.ManageCity, '你当选为上海市的执行官。');
  happened(90, EventRecordType.ChangeInfluence, '你的影响力提升到 560。');
  happened(30, EventRecordType.ChangeIntimacy, '林溪送给你一份伴手礼盒，亲密度 +5。');
  happened(3, EventRecordType.ManageCompany, '知意食品的运营时间已到期，生产已经停止。');
  events.add(StoreHouseType.Company, works.id, EventRecordType.CreateStatistics, '昨日经营报表已经生成。');
}

function grow(company: Company, level: number, brandAwareness: number) {
  Object.assign(company, { level, brandAwareness });
  company.house.totalSize = roomAt(level);
}

/** Companies that stand before a next step: another mode, a manager of their own, a level that opens new business. */
function ventures(game: CityBooks, player: Citizen) {
  const { accounts, posts, staff, stories } = game;
  const ranch = found(game, player, 1033, 1, '知意牧场', '草场在城北，鲜奶当天送到。');
  grow(ranch, 6, 73);
  staff.settle(ranch, 9, 5);
  grant(game, ranch, 3, '2,60000;1,900;9103,900;9208,1600;9602,2;9605,1', '合伙人注资');
  stories.begin(ranch);

  const market = found(game, player, 1052, 1, '知意超市', '货架每天换新，欢迎供应商洽谈。');
  grow(market, 3, 29);
  staff.settle(market, 6, 3);
  grant(game, market, 3, '1,700;2,3000;9401,60;9121,80;9414,12', '开业物资');
  posts.appoint(market, accounts.all[1].id, 24, game.clock.nowS - 6 * 86_400);

  const bank = found(game, player, 101, 1, '知意银行', '一分一厘，都替你看好。');
  grow(bank, 5, 51);
  const branch = found(game, player, 101, 2, '钟山银行', '再上一层楼，就能替你保管积蓄。');
  grow(branch, 4, 20);
  grant(game, branch, 3, '2,820000;1,26000;9206,1000;9303,500', '股东注资');

  const mine = found(game, player, 1034, 2, '钟山矿业', '山里的每一块石头都有用。');
  mine.state = CompanyState.SealUp;
}

/** What two friends have said to each other; the player has read it. */
function talked(game: CityBooks, player: Citizen, friend: Citizen, lines: number) {
  const { chat, clock } = game;
  const channel = chat.between(friend.id, player.id);
  for (let turn = 0; turn < lines; turn += 2) {
    const at = clock.nowMS - (lines - turn) * 3 * hourMS;
    const line = opener(game, player, turn);
    chat.say(channel.id, player.id, line, at);
    chat.say(channel.id, friend.id, answer(game, friend, player, line), at + 60_000);
  }
  chat.read(player.id, channel, 0, 1, true);
}

function beginner(game: CityBooks, player: Citizen) {
  player.influence = 45;
  player.sales = 2300;
  grant(game, player, 5, '2,5200;1,12', '任务奖励');
  grant(game, player, 2, '9601,1;9102,25;9603,1', '探险所得');
  const orchard = found(game, player, 1032, 1, '望舒果园', '月光下的苹果，更甜一点。');
  orchard.level = 2; // enough to borrow
  game.staff.settle(orchard, 2, 1);
  grant(game, orchard, 2, '2,600;9208,200;9209,120', '开业物资');
  game.clock.at(game.clock.nowMS - 15 * 60_000, () => game.productions.start(orchard, 10_321));
}
