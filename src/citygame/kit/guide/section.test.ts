/*
 * Holds back the server's answer about the tutorial until the section has ended, to check that a
 * late answer starts nothing.
 */
import { fakeServer } from '../../../core/rpc/fake-server';
import { CityGameData, ClientGuidePageType } from '../../data';
import type { CgGuideWrap } from './guide-wrap';
import { GuideSection } from './section';

it('begins nothing on a page that was covered before the server answered', async () => {
  let answer: ((result: object) => void) | undefined;
  const completeGuide = vi.fn(() => ({}));
  fakeServer({
    'cityGameSystem.getGuide': () => new Promise(resolve => (answer = resolve)),
    'cityGameSystem.completeGuide': completeGuide,
  });
  const { cityWiki, end } = ClientGuidePageType;
  const section = new GuideSection({ showWrap: vi.fn() } as unknown as CgGuideWrap, cityWiki);
  const begins = section.begins();
  await vi.waitFor(() => expect(answer).toBeDefined());
  // The section isn't running yet, so this only raises the counter that `begins` compares after
  // the answer.
  section.end();
  // Both are unfinished, so by the answer alone it would be this section's turn.
  answer!({ noFinishGuideIds: [cityWiki, end] });
  expect(await begins).toBe(false);
  expect(CityGameData.isGuide).toBe(false);
  expect(completeGuide).not.toHaveBeenCalled();
});
