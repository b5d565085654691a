/*
 * Checks which city a district's code leads to and when two codes share one.
 */
import { areaData } from './area-data';

// 650502 first gives 650500, which the table of renumbered codes turns into 652200.
it.each([
  ['110105', '110000', '北京'],
  ['440305', '440300', '深圳'],
  ['469002', '469002', '琼海'],
  ['650502', '652200', '哈密'],
  ['810100', '810000', '香港'],
])('finds the city of %s', (code, city, name) => {
  expect(areaData.cityOf(code)).toBe(city);
  expect(areaData.nameForCode(city)).toBe(name);
});

it.each([
  ['110105', '110000', true],
  ['440106', '440100', true],
  ['440106', '440300', false],
  ['469002', '469005', false],
  ['', '', false],
  [undefined, '110000', false],
])('tells whether %s and %s lie in one city', (a, b, same) => expect(areaData.sameCity(a, b)).toBe(same));
