import { guideIds, nextSection } from './sections';

it.each([
  ['the first exploration', guideIds, 1],
  ['its reward', [2, 3, 13, 100, 17, 9, 18], 17],
  ['the farm', [2, 3, 13, 100, 9, 18], 2],
  ['the farm again until its own screens have shown how to sell', [3, 13, 100, 9, 18], 13],
  ['the town hall', [3, 100, 9, 18], 18],
  ['the talent market', [3, 100, 9], 3],
  ['friends', [100, 9], 9],
  ['the last words', [100], 100],
  ['nothing once these are said', [1, 2, 3, 9, 17], undefined],
  ['nothing when the server says nothing', [], undefined],
])('goes on with %s', (_, unfinished, gid) => {
  expect(nextSection(unfinished)?.gid).toBe(gid);
});
