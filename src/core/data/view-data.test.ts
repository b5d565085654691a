/*
 * Checks that red dots answer false at once, then show the fake server's answer; the repeated name
 * finds the first call's entry, so two requests serve three dots.
 */
import { fakeServer } from '../rpc/fake-server';
import { viewData } from './view-data';

it('asks the server once for each red dot, and shows it when the answer is there', async () => {
  const { asked } = fakeServer({ 'view.redDot': ({ name }: { name: string }) => ({ visible: name === 'new' }) });
  const dots = () => ['new', 'old', 'new'].map(name => viewData.redDotVisible('tab', name));
  expect(dots()).toEqual([false, false, false]);
  await vi.waitFor(() => expect(dots()).toEqual([true, false, true]));
  expect(asked('view.redDot')).toHaveLength(2);
  vi.unstubAllGlobals();
});
