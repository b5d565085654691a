import { levelPrice } from './level-price';

it('knows no price where the server leaves a figure out', () => {
  expect(levelPrice({ value: 100, qxtWei: 40e6 }, null as never)).toBeNaN();
  expect(levelPrice({ qxtWei: 40e6 } as never)).toBeNaN();
});

it.each([
  [100, 0.4, 60],
  [100, 0.41, 59], // as a plain number 59.00000000000001
  [100, 0.415, 59],
  [99, 0.5, 50],
  [500, 0, 500],
  [500, 1, 0],
])('of %s QXS with %s of the experience: %s', (value, share, price) =>
  expect(levelPrice({ value, qxtWei: 40e6 }, Math.round(share * 40e6))).toBe(price),
);
