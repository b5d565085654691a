import type { CgGuideWrap } from './guide-wrap';
import { Pointer } from './pointer';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

function setUp() {
  const said: string[] = [];
  // Answers to whatever method name is asked for; an element is written down by its id.
  const overlay = new Proxy({} as CgGuideWrap, {
    get: (_, name) => (value: unknown) => said.push(`${String(name)} ${value instanceof Element ? value.id : value}`),
  });
  const pointer = new Pointer(overlay, () => said.push('gave up'));
  return { pointer, heard: () => said.splice(0) };
}
function element(id: string, left: () => number) {
  const it = Object.assign(document.createElement('i'), { id });
  it.getBoundingClientRect = () => new DOMRect(left(), 0, 10, 10);
  return it;
}

it('points at something once it stands still, and lets taps count once the finger is there', async () => {
  const { pointer, heard } = setUp();
  const start = Date.now();
  // Moves until 500 ms. With a look every 100 ms, the one at 600 is the first to find the same
  // place twice.
  const box = element('box', () => Math.min(500, Date.now() - start));
  void pointer.point(() => (Date.now() - start > 200 ? box : null));
  await vi.advanceTimersByTimeAsync(500);
  expect(heard()).toEqual(['setSend false']);
  await vi.advanceTimersByTimeAsync(100);
  expect(heard()).toEqual(['pointAt box']);
  await vi.advanceTimersByTimeAsync(300);
  expect(heard()).toEqual(['setSend true']);
});

it('points again at something that began to move only once the finger was on its way', async () => {
  const { pointer, heard } = setUp();
  const start = Date.now();
  // Stands at 0 until 150 ms, so the looks at 0 and 100 agree and the finger sets off. When it
  // arrives at 400 ms the box lies at 100, and the search starts over.
  const box = element('box', () => Math.min(100, Math.max(0, Date.now() - start - 150)));
  void pointer.point(() => box);
  await vi.advanceTimersByTimeAsync(1000);
  expect(heard()).toEqual(['setSend false', 'pointAt box', 'pointAt box', 'setSend true']);
});

it('gives up on what never comes, but not on a step that is over', async () => {
  const { pointer, heard } = setUp();
  void pointer.point(() => null);
  await vi.advanceTimersByTimeAsync(5000);
  expect(heard()).toEqual(['setSend false', 'gave up']);
  void pointer.point(() => null);
  // Clears the target, so the search still under way ends without giving up.
  pointer.say('next');
  await vi.advanceTimersByTimeAsync(5000);
  expect(heard()).toEqual(['setSend false', 'setSend true', 'setText next']);
});
