import { watchKeyboard } from './keyboard';

it.each([
  ['gets smaller for it', { bottom: 500, height: 500, offsetTop: 0 }, [0, 0]],
  ['lies under it', { bottom: 800, height: 500, offsetTop: 0 }, [0, 300]],
  ['is pushed up by it', { bottom: 800, height: 500, offsetTop: 300 }, [200, 0]],
  ['is pushed up a part of the way', { bottom: 800, height: 500, offsetTop: 150 }, [50, 150]],
])('tells what the keyboard takes of a page that %s', (_, { bottom, ...view }, taken) => {
  const seen = Object.assign(new EventTarget(), { scale: 1, ...view });
  vi.stubGlobal('visualViewport', seen);
  const takes = vi.fn();
  const forget = watchKeyboard({ getBoundingClientRect: () => ({ top: 100, bottom }) } as Element, takes);
  seen.dispatchEvent(new Event('scroll'));
  forget();
  seen.dispatchEvent(new Event('resize'));
  expect(takes.mock.calls).toEqual([taken]);
  vi.unstubAllGlobals();
});
