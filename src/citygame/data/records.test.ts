/*
 * Checks the functions that turn contracts, employees, loans and skills into what the screens
 * show. They are called directly with small records, cast where fields are left out, so no server
 * or signed-in player is involved.
 */
import type { CompanyConfig, LoanDetail, RobotDetail } from '../../core/api/city-game-company';
import { contractTexts } from './contracts';
import { assemblyRobotDesc } from './employees';
import { loanRows } from './loans';
import { skillSteps } from './skills';

// Columns are state, breach, the signer's text, the publisher's text and the button. The breach
// tells the texts apart only in state 3: 1 blames the publisher, 2 the signer, 3 both. The button
// reads the same for either side.
it.each([
  [0, 0, '暂无厂商接受合同', '暂无厂商接受合同', '取消合同'],
  [1, 0, '合同进行中', '合同进行中', '放弃合同'],
  [2, 0, '合同已履行完成', '合同已履行完成', '合同完成'],
  [3, 1, '发布方(对方)已违约', '发布方(己方)已违约', '合同违约'],
  [3, 2, '签约方(己方)已违约', '签约方(对方)已违约', '合同违约'],
  [3, 3, '双方均违约', '双方均违约', '合同违约'],
  [4, 0, '合同已取消', '合同已取消', '已经取消'],
])('a contract in state %d, broken by %d', (state, breach, signer, publisher, btnText) => {
  expect(contractTexts(state, breach, true)).toEqual({ stateText: signer, btnText });
  expect(contractTexts(state, breach, false)).toEqual({ stateText: publisher, btnText });
});

it('shows loans in percent and days, and leaves out those of unknown companies', () => {
  const loan = { companyId: 1031, companyLevel: 2, rate: 0.05, dayRate: 0.0012345678, state: 1 } as LoanDetail;
  const configs = [{ id: 1031, level: 2, companyValueStr: '11,5' }] as CompanyConfig[];
  // Built in local time one minute before midnight, so the expected day holds only if the date is
  // also written in local time.
  const accepted = { ...loan, acceptTimeS: new Date(2026, 0, 31, 23, 59).getTime() / 1000, state: 3 };
  // The second loan is dropped because a configuration must match in level as well as id. Rates
  // come out in percent: 0.05 gives 5, and 0.0012345678 gives 0.1235 after rounding to four
  // decimals.
  expect(loanRows([loan, { ...loan, companyLevel: 3 }, accepted], configs)).toMatchObject([
    { rate: 5, dayRate: 0.1235, time: '', stateStr: '贷款中', pledgeRes: '11,5' },
    { time: '2026-01-31', stateStr: '已违约' },
  ]);
});

it.each([
  ['not hired', {}, ['待入职', '--', undefined]],
  ['normal mode', { playerCompanyId: 15, companyName: '农场', companyMode: 0 }, ['农场', '8金币/天', '9.5金币/天']],
  [
    'competitive mode',
    { playerCompanyId: 15, companyName: '农场', companyMode: 1 },
    ['农场', '12.35钻石/天', '9.5钻石/天'],
  ],
])('an employee: %s', (_, employer, [joinTime, salary, expectSalary]) => {
  const employee = {
    type: 4,
    attr_1: 5,
    attr_2: 7,
    attr_3: 7,
    pveDailyWage: 8,
    pvpDailyWage: 12.346,
    expectDailyWage: 9.5,
  };
  const record = { ...employee, ...employer } as RobotDetail;
  // A copy from before the call: the row must carry all these fields, and the record passed in
  // must still equal it afterwards. A shallow copy is enough, as each field is a plain value.
  const untouched = { ...record };
  const [row] = assemblyRobotDesc([record]);
  expect(row).toMatchObject({ ...untouched, maximum: 3, typeDesc: '综合型', joinTime, salary });
  expect(row.expectSalary).toBe(expectSalary);
  expect(record).toEqual(untouched);
});

it('lists learned skills with their next step, then those to begin', () => {
  const cost = (num: number) => [{ id: 2, num }];
  const configs = [4, 5, 6].flatMap(id => [1, 2, 3].map(level => ({ id, level, resCosts: cost(level) })));
  // Skill 5 at level 2 is offered level 3 at cost 3; skill 6 has no level after 3 and so no costs;
  // skill 4 isn't learned and starts at level 1.
  const steps = skillSteps(configs, [{ skillId: 5, level: 2 }, { skillId: 6, level: 3 }]); // prettier-ignore
  expect(steps.map(({ config, state, costs }) => [config.id, config.level, state, costs])).toEqual([
    [5, 2, 1, cost(3)],
    [6, 3, 2, undefined],
    [4, 1, 0, cost(1)],
  ]);
});
