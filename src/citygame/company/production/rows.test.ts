/*
 * Pins the rows of the production slide at a fixed server time. Most cases change a few fields of
 * one running record or of the company and go through `productionRows`, so that state, clock and
 * order are tested together; the last test calls `getNewProdceTime` alone.
 */
import type { CompanyProduction } from '../../../core/api/city-game-company';
import { NewProductionState, type ResourceRow, RoviVora } from '../../data';
import { type ProductionLine, type Works, getNewProdceTime, productionRows } from './rows';

const { Producing, Stop } = RoviVora.ProductState;
const nowS = 1_700_000_000;
const good = (resId: number, remainNum: number) => ({ resId, remainNum, resName: String(resId) }) as ResourceRow;
const line: ProductionLine = {
  config: { id: 1, name: '种植新米', productResStr: '9102,10', productCostStr: '9208,20', maxCollectFrequency: 3 },
  products: [good(9102, 0)],
  recipe: [good(9208, 20)],
};
/**
 * Settled 55 s ago, and shown to begin 5 s after that: 50 of 100 s are done, which gives 50
 * percent and 50 seconds left.
 */
const running: CompanyProduction = {
  id: 5,
  playerCompanyId: 7,
  productionConfigId: 1,
  state: Producing,
  realCycleS: 100,
  latestSettleMentTimeS: nowS - 55,
  waitCollectFrequency: 0,
  waitCollectRes: '',
  productPower: 0,
};
const works: Works = { isOpen: true, isPvp: false, productPower: 30 };

// 19 of the 20 units needed make 0 whole runs. A full line stays full without any water, since the
// limit is checked before the stock. Lack of power changes the text, not the state.
it.each<[string, Partial<CompanyProduction> | null, number, Partial<Works>, NewProductionState, string, number]>([
  ['never ran', null, 60, {}, NewProductionState.close, '尚未开始', 2],
  ['half done', {}, 60, {}, NewProductionState.underway, '50秒', 50],
  ['short of water', {}, 19, {}, NewProductionState.notenough, '资源不足', 2],
  [
    'full',
    { waitCollectFrequency: 3, waitCollectRes: '9102,30' },
    0,
    {},
    NewProductionState.overload,
    '请收取生产的资源',
    98,
  ],
  ['off, with goods', { state: Stop, waitCollectFrequency: 1 }, 60, {}, NewProductionState.remain, '尚未开始', 2],
  ['nobody works', {}, 60, { productPower: 0 }, NewProductionState.underway, '没有生产力', 2],
  ['without power of its own', {}, 60, { isPvp: true }, NewProductionState.underway, '没有生产力', 2],
  ['company closed', {}, 60, { isOpen: false }, NewProductionState.underway, '停业中', 2],
])('a line that %s', (_, production, water, more, state, countdown, progress) => {
  const productions = production ? [{ ...running, ...production }] : [];
  const [row] = productionRows([line], productions, [good(9208, water)], { ...works, ...more }, nowS);
  expect(row).toMatchObject({ state, countdown, progress, inventory: Math.floor(water / 20) });
});

it('says of no line that it lacks materials while nobody knows what is there', () => {
  const [row] = productionRows([line], [running], undefined, works, nowS);
  expect(row).toMatchObject({ state: NewProductionState.underway, inventory: undefined });
});

it('shows what waits, and lines that ask for something first', () => {
  const second = { ...line, config: { ...line.config, id: 2 } };
  // Given second but expected first, as a full line sorts above one under way.
  const full = { ...running, productionConfigId: 2, waitCollectFrequency: 3, waitCollectRes: '9102,30;9701,2' };
  const rows = productionRows([line, second], [running, full], [good(9208, 60)], works, nowS);
  expect(rows.map(({ take, products }) => [take, products[0].remainNum])).toEqual([
    [true, 30],
    [false, 0],
  ]);
});

it('keeps the bar between its ends, however short a cycle is', () => {
  const cycle = { realCycleS: 10, latestSettleMentTimeS: nowS };
  expect(getNewProdceTime(cycle, nowS)).toEqual({ progress: 2, countdown: '10秒' });
  // 50 s into a cycle of 10 s would be 500 percent, which is cut to 98.
  expect(getNewProdceTime(cycle, nowS + 50)).toEqual({ progress: 98, countdown: '--' });
});
