/*
 * Tests the checks on a tax rate, where the limits 0 and 50 are themselves allowed, and the
 * entries sent for a new one.
 */
import type { ResourceRow } from '../../data';
import { changed, faultOf } from './rates';

it.each([
  [null, '请输入数值'],
  [NaN, '请输入数值'],
  [-1, '税率不能小于0'],
  [0, ''],
  [50, ''],
  [50.5, '税率不能大于50%'],
])('judges %j: %s', (percent, fault) => expect(faultOf(percent)).toBe(fault));

it('sets a rate for both kinds of money, exactly', () => {
  // 1.234568 percent divided by 100, with no rounding error allowed.
  const rate = 0.01234568;
  expect(changed(2, { id: 9102, name: '新米', rate: 3, res: {} as ResourceRow }, 1.234568)).toEqual([
    { cityId: 2, type: 1, objectId: 9102, rate },
    { cityId: 2, type: 3, objectId: 9102, rate },
  ]);
  // Without res the row is a type of company, which selects the other pair of tax types.
  expect(changed(2, { id: 1031, name: '农场', rate: 3 }, 7).map(({ type }) => type)).toEqual([2, 4]);
});
