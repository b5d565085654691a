import { expect, it } from 'vitest';
import type { VipConfigRecord } from '../../core/api/vip-system';
import { rebateRules } from './payback-rules';

it('pays whole amounts of what a level costs more than the one below', () => {
  const levels = [1000, 0, 300, 100].map((value, i) => ({
    ...{ value, level: [3, 0, 2, 1][i], type: 2, rebateRatio: 12_000 },
    rebateDays: value === 1000 ? 0 : 30,
  }));
  expect(rebateRules(levels as VipConfigRecord[])).toMatchObject([
    { title: '白银会员', upPrice: '100', reward: '4', days: '30', income: '120', ticker: 'QXS' },
    { upPrice: '200', reward: '8', income: '240' },
    { upPrice: '700', reward: '-', days: '-', income: '-' },
  ]);
});
