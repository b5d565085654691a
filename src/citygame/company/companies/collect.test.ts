/*
 * Feeds made-up company records through `collect` and `totalsOf` and checks which companies are
 * listed, in what order, with what state and with what sums. The helpers build complete records,
 * so a test names just the fields that matter to it.
 */
import type { CompanyConfig, ManageCompanyInfo } from '../../../core/api/city-game-company';
import { CompanyOpeningType, SpecialCompanyType } from '../../data';
import { collect, totalsOf } from './collect';

const me = 7;
/**
 * Three types at levels 1 and 2. A company of level 3 finds no record here.
 */
const configs = [1, 2].flatMap(level =>
  [1031, 1053, SpecialCompanyType.bank].map(id => ({ id, level, name: `${id}`, icon: 'farm' }) as CompanyConfig),
);
/**
 * `rest` is spread last and overrides the defaults: an open company owned by `me` and run by
 * nobody.
 */
const company = (id: number, rest: Partial<ManageCompanyInfo> = {}) =>
  ({
    ...{ id, companyId: 1031, level: 1, name: `公司${id}`, bossId: me, proManagerId: 0, rentEndTimeS: 9e9 },
    ...{ pvpCoinNum: 1234.6, companyValue: 1.5, companyResValue: 2.4, loanPvpCoinNum: 0, robotNum: 3 },
    ...rest,
  }) as ManageCompanyInfo;

it('lists the own companies but the banks, those that the owner runs himself first, each at its own level', () => {
  // Company 2 drops out as a bank, 3 because somebody else owns it, and 5 because no record exists
  // for its level. Company 4 moves to the front, while 1 and 6 keep their order.
  const list = collect(
    [
      company(1, { level: 2 }),
      company(2, { companyId: SpecialCompanyType.bank }),
      company(3, { bossId: 8, proManagerId: me }),
      company(4, { companyId: 1053, proManagerId: me, rentEndTimeS: 1 }),
      company(5, { level: 3 }),
      company(6),
    ],
    configs,
    me,
  );
  expect(list.map(({ id, isManage }) => [id, isManage])).toEqual([
    [4, true],
    [1, false],
    [6, false],
  ]);
  const [stopped, grown] = list.map(({ cdata }) => cdata);
  expect(stopped).toMatchObject({ state: CompanyOpeningType.stop, configId: 1053, data: { player: { id: 4 } } });
  expect(grown).toMatchObject({ state: CompanyOpeningType.open, level: 2, data: { player: { playerCompanyId: 1 } } });
});

it('adds up what the cards show', () => {
  const list = collect([company(1), company(2, { companyValue: 2.4, robotNum: undefined })], configs, me);
  expect(list[0].curdata).toMatchObject({ pvpCoinNum: '1,235', companyValue: '2' });
  expect(list[1].curdata.robotNum).toBe('--');
  // The sums add rounded figures, to agree with the cards: 1235 + 1235 = 2470, where the raw
  // 1234.6 twice would give 2469. The unknown `robotNum` counts as 0, leaving 3.
  expect(totalsOf(list)).toMatchObject({ num: '2', pvpCoinNum: '2,470', companyValue: '4', robotNum: '3' });
});
