/*
 * Taps on the tutorial's overlay at places given in layout units, which the helper turns into
 * pixels, so the same numbers hold for different unit sizes. The fake clock drives both the timer
 * after which a new target counts and the `Date.now()` check that holds back early taps on a text.
 */
import { TestBed } from '@angular/core/testing';
import { CgGuideWrap } from './guide-wrap';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

/** The overlay on a screen whose layout unit has so many pixels. */
function setUp(unit: number) {
  const fixture = TestBed.createComponent(CgGuideWrap);
  const guide = fixture.componentInstance;
  const heard: string[] = [];
  guide.pitchclick.subscribe(() => heard.push('finger'));
  guide.textclick.subscribe(() => heard.push('text'));
  fixture.detectChanges();
  const host: HTMLElement = fixture.nativeElement;
  // The component takes a hundredth of this width as its layout unit.
  Object.defineProperty(host.querySelector('.unit'), 'offsetWidth', { value: 100 * unit });
  return {
    guide,
    heard,
    tap(x: number, y: number, target = '.over') {
      // Renders first, so that a button that came with the last call can be found.
      fixture.detectChanges();
      const at = { clientX: x * unit, clientY: y * unit, bubbles: true };
      host.querySelector(target)!.dispatchEvent(new MouseEvent('click', at));
      // Empties the record, so each tap returns only what it caused itself.
      return heard.splice(0);
    },
  };
}

it.each([40, 52, 100])('counts taps in the square that the finger points at, with a unit of %i px', unit => {
  const { guide, tap } = setUp(unit);
  // Size 1.5 gives 2.5 to each side, so 1 to 6 on both axes: (1, 6) is a corner that still counts,
  // and 0.99 lies just outside.
  guide.setFriger([4.2, 4.2], [3.5, 3.5], 1.5);
  expect(tap(3.5, 3.5)).toEqual([]); // still on its way
  vi.advanceTimersByTime(300);
  expect(tap(1, 6)).toEqual(['finger']);
  expect(tap(0.99, 3.5)).toEqual([]);
  guide.setSend(false);
  expect(tap(3.5, 3.5)).toEqual([]);
});

it('counts taps all over the element that it points at', () => {
  const { guide, tap } = setUp(50);
  // In units of 50 px the centre is (3.5, 4.4). With 0.12 of air, x counts from 1.88 to 5.12 and y
  // from 3.88 to 4.92.
  guide.pointAt({ getBoundingClientRect: () => new DOMRect(100, 200, 150, 40) } as unknown as Element);
  vi.advanceTimersByTime(300);
  expect(tap(2, 4)).toEqual(['finger']);
  expect(tap(5, 4.8)).toEqual(['finger']);
  expect(tap(5.2, 4.8)).toEqual([]);
  expect(tap(5, 5)).toEqual([]);
});

it('shows a text that only its button answers, and not with the second tap on the last one', () => {
  const { guide, tap } = setUp(50);
  guide.setText('欢迎<br>来到');
  expect(tap(3, 3)).toEqual([]);
  expect(tap(3, 3, 'button')).toEqual([]);
  // Exactly 500 ms is enough, since only less than that is refused.
  vi.advanceTimersByTime(500);
  expect(tap(3, 3, 'button')).toEqual(['text']);
});
