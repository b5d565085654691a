import { expect, it } from 'vitest';
import { CompanyMode, CompanyState } from '../../../src/core/enums/city-game';
import { dayOf, startOfDay } from '../../clock';
import { World } from '../../world';
import { companyReport } from '../days/reports';
import { amountIn } from '../goods/warehouses';
import { visit } from '../../testing';
import type { Company } from './companies';
import { dailyWages } from './staff/staff';

const hourMS = 3_600_000;
const dayMS = 24 * hourMS;
const denied = { code: -1, message: 'Permission denied' };

/** The first player, whose companies stand before every kind of next step, and a company of hers by its name. */
async function start() {
  const world = new World();
  const { cityGame } = world;
  const [owner, manager] = [await visit(world, '13812345678'), await visit(world, '13900000001')];
  const named = (name: string) => cityGame.companies.all.find(company => company.name === name)!;
  const give = ({ house }: Company, id: number, num: number) =>
    cityGame.warehouses.move(cityGame.warehouses.system, house, [{ id, num }], '');
  return { world, cityGame, owner, manager, named, give };
}

it('lets nobody spend from a warehouse that he neither owns nor runs, nor anybody from a locked company’s', async () => {
  const { owner, manager: other, named } = await start();
  const company = named('知意农庄');
  const use = (id: number, storeHouseType: number) => ({
    objectId: id,
    storeHouseType,
    actionObjectId: company.id,
    actionStoreHouseType: 2,
    resItem: { id: 9602, num: 1 },
  });
  expect((await other.call('cityGameCompany.useProps', use(company.id, 2))).error).toEqual(denied);
  expect((await other.call('cityGameCompany.useProps', use(owner.id, 1))).error).toEqual(denied);
  expect((await owner.call('cityGameCompany.useProps', use(company.id, 2))).error).toBeUndefined();
  company.state = CompanyState.SealUp;
  expect((await owner.call('cityGameCompany.useProps', use(company.id, 2))).error?.message).toContain('锁定');
});

it('founds a farm with what newcomers have, once, under a free name, and it can produce at once', async () => {
  const world = new World();
  const { call, id, stock } = await visit(world, '18600000007');
  const plan = { cityId: 1, companyId: 1031, name: ' 晨光农场 ', notice: '新米飘香' };
  const bank = { ...plan, companyId: 101 };
  expect((await call('cityGameCompany.createCompany', bank)).error?.message).toBe('金币不足');
  expect((await call('cityGameCompany.checkCompanyName', { name: '知意农庄' })).result.checked).toBe(false);
  expect((await call('cityGameCompany.createCompany', { ...plan, name: '知意农庄' })).error?.message).toBe(
    '该名称已存在',
  );
  const coins = stock(2);
  expect((await call('cityGameCompany.createCompany', plan)).error).toBeUndefined();
  expect(stock(2)).toBe(coins - 800);
  expect((await call('cityGameCompany.createCompany', { ...plan, name: '又一家' })).error?.message).toContain('已经有');

  const [farm] = (await call('cityGameCompany.getPlayerCompanys', { userId: id, cityId: 1 })).result.companys;
  expect(farm).toMatchObject({ name: '晨光农场', notice: '新米飘香' });
  const playerCompanyId = farm.id;
  // As the tutorial does it: somebody of level 1 for a single coin.
  const hired = await call('cityGameCompany.recruitOneRobot', { playerCompanyId, type: 4, minLevel: 1, dailyWage: 1 });
  const { robotDetails } = (await call('cityGameCompany.getRobots', { playerCompanyId, ...hired.result })).result;
  expect(robotDetails).toMatchObject([{ companyName: '晨光农场', pveDailyWage: 1 }]);
  const line = { playerCompanyId, productionConfigId: 10_311, startOrStop: true, productPower: 0 };
  // Whoever learns the game doesn't wait long for his first rice, and can buy what the next needs.
  for (const startOrStop of [true, false, true])
    expect(
      (await call('cityGameCompany.BeginOrEndCompanyProductions', { ...line, startOrStop })).error,
    ).toBeUndefined();
  world.clock.pass(2 * 60_000);
  const { productions } = (await call('cityGameCompany.getCompanyProductions', { playerCompanyId })).result;
  expect(productions[0]).toMatchObject({ waitCollectRes: '9102,10', waitCollectFrequency: 1 });
  const water = { resItem: { id: 9208, num: 100 }, buyType: 2, cityId: 1, playerCompanyId };
  expect((await call('cityGameTrade.systemBuy', water)).error).toBeUndefined();
});

it('takes the rent once, from the later of now and the old end', async () => {
  const { world, owner, named } = await start();
  const bakery = named('知意食品');
  const coins = amountIn(bakery.house, 2);
  const rent = { playerCompanyId: bakery.id, days: 3, rentEndTimeS: bakery.rentEndTimeS };
  const answers = await Promise.all([1, 2].map(() => owner.call('cityGameCompany.payRent', rent)));
  expect(answers.map(({ error }) => error?.message)).toEqual([undefined, '运营时间已经更新，请刷新后再试']);
  expect(amountIn(bakery.house, 2)).toBe(coins - 3 * 80);
  expect(bakery.rentEndTimeS - world.clock.nowS).toBeCloseTo(3 * 86_400, -1);
});

it('pays out what is left after the income tax that it shows', async () => {
  const { owner, named } = await start();
  const farm = named('知意农庄');
  const tax = { cityId: 1, type: 4, objectIdArr: [1031] };
  const [{ rate }] = (await owner.call('cityGameCity.getCityObjectTax', tax)).result.taxArr;
  const [mine, theirs] = [owner.stock(2), amountIn(farm.house, 2)];
  const take = { playerCompanyId: farm.id, value: 1000, coinResId: 2 };
  expect((await owner.call('cityGameCompany.withdraw', take)).result).toEqual({ realValue: 940, fee: 1000 * rate });
  expect([owner.stock(2) - mine, theirs - amountIn(farm.house, 2)]).toEqual([940, 1000]);
  expect((await owner.call('cityGameCompany.withdraw', { ...take, value: 1e9 })).error?.message).toBe('金币不足');
});

it('changes the mode of a large company for the price shown; then each line has its own power, and the way back ends the manager’s post', async () => {
  const { owner, manager, named, cityGame } = await start();
  const ranch = named('知意牧场');
  const target = { playerCompanyId: ranch.id, mode: CompanyMode.PVP };
  const cost = (await owner.call('cityGameCompany.getSwitchCompanyModeCost', target)).result.totalCostRes;
  const before = cost.map(({ id }: { id: number }) => amountIn(ranch.house, id));
  expect((await owner.call('cityGameCompany.switchCompanyModel', target)).error).toBeUndefined();
  expect(cost.map(({ id }: { id: number }, index: number) => before[index] - amountIn(ranch.house, id))).toEqual(
    cost.map(({ num }: { num: number }) => num),
  );

  const { companyDetail } = (await owner.call('cityGameCompany.getCompanyDetailInfo', target)).result;
  const switchOn = (productionConfigId: number, productPower: number) =>
    owner.call('cityGameCompany.BeginOrEndCompanyProductions', {
      playerCompanyId: ranch.id,
      productionConfigId,
      startOrStop: true,
      productPower,
    });
  expect((await switchOn(10_331, companyDetail.productPower)).error).toBeUndefined();
  expect((await switchOn(10_332, 1)).error?.message).toBe('生产力不足或未设置生产力！');

  cityGame.posts.end(named('知意超市'));
  cityGame.posts.appoint(ranch, manager.id, 10);
  const back = { ...target, mode: CompanyMode.PVE };
  expect((await manager.call('cityGameCompany.switchCompanyModel', back)).error).toEqual(denied);
  const diamonds = manager.stock(1);
  await owner.call('cityGameCompany.switchCompanyModel', back);
  expect([manager.stock(1) - diamonds, ranch.proManagerId]).toEqual([30, 0]);
});

it('upgrades for goods from the company’s warehouse, one level a tap, and only under skilled leaders', async () => {
  const { owner, named, give } = await start();
  const [farm, market] = [named('知意农庄'), named('知意超市')];
  const up = ({ id }: Company, curLevel: number) =>
    owner.call('cityGameCompany.upgrade', { playerCompanyId: id, curLevel });
  expect((await up(farm, 3)).error).toBeUndefined();
  expect((await up(farm, 3)).error?.message).toBe('公司等级已经更新，请刷新后再试');
  expect([farm.level, amountIn(farm.house, 9201)]).toEqual([4, 0]);
  give(market, 2, 1e6);
  expect((await up(market, 3)).error?.message).toContain('技能');
});

it('an employee who is paid too little can be won over by the manager of another company', async () => {
  const { owner, manager, named, cityGame } = await start();
  const market = named('知意超市');
  const ask = { cityId: 1, isEnterCompany: true, companyMode: 1 };
  const { robotDetails } = (await manager.call('cityGameCompany.searchRobots', ask)).result;
  const unhappy = robotDetails.find(({ loyalty }: { loyalty: number }) => loyalty < 40);
  const offer = (dailyWage: number) => ({ playerCompanyId: market.id, robotId: unhappy.id, dailyWage });
  expect((await owner.call('cityGameCompany.digRobot', offer(99))).error).toEqual(denied);
  expect((await manager.call('cityGameCompany.digRobot', offer(unhappy.dailyWage))).error?.message).toContain('大于');
  expect((await manager.call('cityGameCompany.digRobot', offer(99))).error).toBeUndefined();
  expect(market.employees.at(-1)).toMatchObject({ id: unhappy.id, wage: 99 });
  expect(cityGame.companies.byId(unhappy.playerCompanyId)!.employees.some(({ id }) => id === unhappy.id)).toBe(false);
});

it('lines stop for whose power nobody is left', async () => {
  const { owner, manager, named, cityGame } = await start();
  const works = cityGame.companies.of(1001)[0];
  const power = works.employees.reduce((sum, { productPower }) => sum + productPower, 0);
  cityGame.productions.start(works, 10_311, power - 1);
  cityGame.productions.start(works, 10_312, 1);
  await owner.call('cityGameCompany.fireRobot', { playerCompanyId: works.id, robotId: works.employees[0].id });
  expect(works.productions.map(({ state }) => state)).toEqual([0, 0]);
  expect((await manager.call('cityGameCompany.fireRobot', { playerCompanyId: works.id })).error).toEqual(denied);
  expect(named('知意超市').employees).toHaveLength(6);
});

it('a vacancy draws applicants, one of whom becomes manager, is paid at night less the tax, and is compensated when he has to go', async () => {
  const { world, owner, named, cityGame } = await start();
  const { id: playerCompanyId, house } = named('知味楼');
  const ask = { workPlayerCompanyId: playerCompanyId, pageNum: 1, pageSize: 10 };
  await owner.call('cityGameCompany.publishProManagerRecruitInfo', {
    playerCompanyId,
    dailyWage: 5,
    description: '来',
  });
  world.clock.pass(5 * 60_000);
  const { applyDetailInfos } = (await owner.call('cityGameCompany.getProManagerApplyRecord', ask)).result;
  expect(applyDetailInfos).toHaveLength(2);
  const [{ managerUserId }] = applyDetailInfos;
  const hire = { managerUserId, playerCompanyId };
  expect((await owner.call('cityGameCompany.agreeProManagerApply', hire)).error).toBeUndefined();
  const purse = cityGame.people.citizen(managerUserId).house;
  const diamonds = amountIn(purse, 1);
  world.clock.pass(dayMS);
  const tax = { cityId: 1, type: 4, objectIdArr: [1053] };
  const [{ rate }] = (await owner.call('cityGameCity.getCityObjectTax', tax)).result.taxArr;
  expect(amountIn(purse, 1) - diamonds).toBeCloseTo(5 * (1 - rate));
  expect(amountIn(house, 1)).toBeGreaterThan(15);
  await owner.call('cityGameCompany.fireProManager', { ...hire, isPayWage: false });
  expect(amountIn(purse, 1) - diamonds).toBeCloseTo(5 * (1 - rate) + 15);
});

it('residents answer an application after a while, and nobody holds two posts', async () => {
  const { world, owner } = await start();
  const applicant = await visit(world, '18600000009');
  const list = { cityId: 1, state: 1, order: [{ key: 'dailyWage', sort: 'DESC' }] };
  const { recruitDetailList } = (await applicant.call('cityGameCompany.getProManagerRecruitList', list)).result;
  const { workPlayerCompanyId } = recruitDetailList.find(({ skillStrs }: { skillStrs: string }) => !skillStrs);
  const apply = { playerCompanyId: workPlayerCompanyId, cityId: 1 };
  expect((await owner.call('cityGameCompany.applyProManager', apply)).error?.message).toContain('已经是');
  expect((await applicant.call('cityGameCompany.applyProManager', apply)).error).toBeUndefined();
  world.clock.pass(60_000);
  const { company } = (await applicant.call('cityGameCompany.getProManagerCompanyInfo', { proManagerId: applicant.id }))
    .result;
  expect(company.id).toBe(workPlayerCompanyId);
});

it('an event goes from answer to answer, and leaves its effect, its record and nothing to answer', async () => {
  const { owner, named } = await start();
  const { id: playerCompanyId, brandAwareness } = named('知意牧场');
  const titles: string[] = [];
  const detail = async () =>
    (await owner.call('cityGameCompany.getCompanyDetailInfo', { playerCompanyId })).result.companyDetail;
  for (let storyId: number = (await detail()).curStoryId; storyId;) {
    titles.push((await owner.call('cityGameCompany.getStoryConfig', { storyId })).result.story.title);
    const answer = { playerCompanyId, storyId, chooseIndex: 0 };
    storyId = (await owner.call('cityGameCompany.dealStory', answer)).result.nextId;
    expect((await owner.call('cityGameCompany.dealStory', answer)).error?.message).toBe('该事件已经处理过了');
  }
  expect(titles).toEqual(['暴雨将至', '丰收时节', '记者上门']);
  expect(await detail()).toMatchObject({ curStoryId: 0, brandAwareness: brandAwareness + 8 });
  const { buffList } = (await owner.call('cityGameCompany.getBuff', { buffRange: 0, playerCompanyId })).result;
  expect(buffList).toMatchObject([{ name: '干劲十足' }]);
  const unread = { objectId: playerCompanyId, objectType: 2 };
  expect((await owner.call('cityGameCompany.getPlayerIsUnreadEvent', unread)).result.isUnreadEvent).toBe(true);
});

it('counts a day’s wages in that day’s statement', () => {
  const { cityGame, clock } = new World();
  const farm = cityGame.companies.all.find(({ name }) => name === '知意农庄')!;
  const today = dayOf(clock.nowMS);
  clock.pass(startOfDay(today + 1) - clock.nowMS);
  expect(companyReport(cityGame, farm, today).pveWageCostCoin).toBe(dailyWages(farm));
});
