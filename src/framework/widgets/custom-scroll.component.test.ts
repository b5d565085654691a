/*
 * Checks when the scroll box emits a request and when it holds back. The element's three measures
 * are set by hand before each scroll event, so every result follows from plain arithmetic against
 * the default distance of 50.
 */
import { TestBed } from '@angular/core/testing';
import { CustomScrollComponent } from './custom-scroll.component';

function setUp() {
  const fixture = TestBed.createComponent(CustomScrollComponent);
  fixture.detectChanges();
  const box = fixture.componentInstance;
  const element: HTMLElement = fixture.nativeElement.querySelector('.scroll');
  let asked = 0;
  box.scrollTobottom.subscribe(() => asked++);
  return {
    box,
    /** Scrolls so far in a content of that height, in a window of 800; says how often the next page was asked for. */
    scroll(scrollTop: number, scrollHeight: number) {
      Object.defineProperties(element, {
        scrollTop: { value: scrollTop, writable: true, configurable: true },
        scrollHeight: { value: scrollHeight, configurable: true },
        clientHeight: { value: 800, configurable: true },
      });
      element.dispatchEvent(new Event('scroll'));
      return asked;
    },
  };
}

it('asks for the next page near the end, once at a time and once for a height', () => {
  const { box, scroll } = setUp();
  // 1000 - 149 - 800 leaves 51 pixels, one too many; at 150 exactly 50 are left, and that counts
  // as near.
  expect(scroll(149, 1000)).toBe(0);
  expect(scroll(150, 1000)).toBe(1);
  expect(scroll(400, 1200)).toBe(1);
  box.complete();
  // The scroll during loading had already noted the height 1200, so `complete()` alone brings no
  // new request until the content grows.
  expect(scroll(400, 1200)).toBe(1);
  expect(scroll(600, 1400)).toBe(2);
});

it('asks for a failed page when the player comes back, not when the list’s end moves', () => {
  const { box, scroll } = setUp();
  scroll(200, 1000);
  box.fail();
  expect(scroll(374, 1174)).toBe(1);
  // 274 pixels are left here, which counts as far and clears `failed`; only then can the same end
  // ask again.
  expect(scroll(100, 1174)).toBe(1);
  expect(scroll(374, 1174)).toBe(2);
});
