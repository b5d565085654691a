/*
 * Pins the order and choice of tutorial sections that `sectionsToCome` derives from the unfinished
 * guide ids and the farm's level.
 */
import { guideIds, sectionsToCome } from './sections';

// The last row lacks 100, so nothing comes although 12 and 13 are unfinished.
it.each([
  { who: 'is about to found', unfinished: guideIds, level: 0, come: ['create'] },
  { who: 'has put the founding off', unfinished: [5, 7, 12, 13, 100], level: 0, come: [] },
  { who: 'has founded', unfinished: guideIds, level: 1, come: ['deposit', 'employ', 'produce', 'sell'] },
  { who: 'was interrupted', unfinished: [12, 13, 100], level: 1, come: ['produce', 'sell'] },
  { who: 'has a bigger farm', unfinished: [12, 13, 100], level: 2, come: ['sell'] },
  { who: 'is through with the whole tutorial', unfinished: [12, 13], level: 1, come: [] },
])('knows what is next for who $who', ({ unfinished, level, come }) => {
  expect(sectionsToCome(unfinished, level)).toEqual(come);
});
