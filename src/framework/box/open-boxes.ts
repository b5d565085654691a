// Everything that lies over a page and waits to be closed: boxes, alerts, modal pages. The one opened last is in front,
// and every way back goes there first.

import { DestroyRef, ElementRef, inject } from '@angular/core';
import { focusWhileHere, isOnShow } from './focus';
import { ignoreSecondTap } from './second-tap';

export interface OpenBox {
  element: HTMLElement;
  /** One step back in it, at last out of it. Does nothing where the player has to decide. */
  goBack(): unknown;
  /** The player has closed it; a box that closes after its own button is not left. */
  isLeft?: boolean;
  /** It has a place of its own for what goes wrong in it. */
  isForm?(): boolean;
}
const boxes: OpenBox[] = [];
/** Boxes lie above what a page has over itself, and below the tutorial. */
const FIRST_LAYER = 103;
/** Called with every box that opens. */
export const boxReports: (() => void)[] = [];

/** Gives what has to be called when the box is gone. */
export function boxOpened(box: OpenBox): () => void {
  boxes.push(box);
  hideFrames();
  ignoreSecondTap();
  boxReports.forEach(report => report());
  return () => {
    boxes.splice(boxes.indexOf(box), 1);
    hideFrames();
  };
}
/** For a component or directive that is such a box as long as it is there. */
export function boxWhileHere(goBack: () => unknown, isForm?: () => boolean): OpenBox {
  const box: OpenBox = { element: inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, goBack, isForm };
  const gone = boxOpened(box);
  inject(DestroyRef).onDestroy(() => {
    gone();
    ignoreSecondTap();
  });
  focusWhileHere();
  return box;
}
/** One frame at a time: a second box hides the first, which returns after it. A modal page leaves in sight what it is about. */
function hideFrames() {
  const frames = boxes.filter(({ element }) => element.localName === 'x-box');
  for (const [i, { element }] of frames.entries()) {
    element.classList.toggle('under', i < frames.length - 1);
    element.style.zIndex = String(FIRST_LAYER + i); // whichever component it belongs to
  }
}

const shown = () => boxes.filter(({ element }) => isOnShow(element));
/** The box in front of the player; what another page covers doesn't count. */
export const frontBox = (): OpenBox | undefined => shown().at(-1);
/** The form that he has open, also under a question about it. */
export const frontForm = (): OpenBox | undefined =>
  shown()
    .filter(box => box.isForm?.())
    .at(-1);
export const isStillOpen = (box: OpenBox) => boxes.includes(box);
