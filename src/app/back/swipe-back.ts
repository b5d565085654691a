import { isPlatform } from '@ionic/angular';
import { outsideZone } from '../../core/util/outside-zone';
import { frontBox } from '../../framework/box/open-boxes';

/**
 * On an iPhone a swipe from the left edge goes back, too. It takes a page away, but not from under what lies over it,
 * and not while the finger moves something by itself, like a map: that has `touch-action: none`.
 */
export function guardSwipeBack() {
  if (!isPlatform('ios')) return;
  const isMoved = (part: EventTarget) => part instanceof Element && getComputedStyle(part).touchAction === 'none';
  const judge = (event: PointerEvent) => {
    const box = frontBox()?.element;
    const isHeld = event.composedPath().some(isMoved);
    for (const nav of document.querySelectorAll('ion-nav')) nav.swipeGesture = !isHeld && (!box || box.contains(nav));
  };
  outsideZone(() => document.addEventListener('pointerdown', judge, true));
}
