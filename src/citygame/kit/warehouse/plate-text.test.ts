import { plateText } from './plate-text';

it.each([
  [undefined, ''],
  [0, '0'],
  [402500, '402500'],
  [2.123456, '2.12'],
  [12345.67, '12345'],
  [1234567.89, '123万'],
  [99999999.99, '9999万'],
  [123456789, '1亿'],
])('shows %s on a tile as "%s"', (amount, text) => expect(plateText(amount)).toBe(text));
