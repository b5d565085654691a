// Keyboards and screen readers are where the focus is: it goes into what opens over a page, stays there, and comes back.

import { DestroyRef, Directive, ElementRef, afterNextRender, inject } from '@angular/core';
import { outsideZone } from '../../core/util/outside-zone';

export const isOnShow = (element: Element) => element.isConnected && !element.closest('.ion-page-hidden, [hidden]');

/** What has to be answered before the pages under it, the last one in front. */
const dialogs: Element[] = [];
let described = 0;

/** Gives what has to be called when the dialog is gone. */
export function keepFocusIn(dialog: Element): () => void {
  dialogs.push(dialog);
  outsideZone(() => document.addEventListener('focusin', bringBack)); // once
  return () => void dialogs.splice(dialogs.indexOf(dialog), 1);
}
/** A box may stay open under the page that it has led to. */
const isCovered = (dialog: Element) => !isOnShow(dialog) || !!dialog.closest('ion-nav > *')?.nextElementSibling;
function bringBack({ target }: Event) {
  const front = dialogs.filter(dialog => !isCovered(dialog)).at(-1);
  if (front && !front.contains(target as Node)) readOut(front);
}

/** A heading or a dialog: it is read out, and the tab key goes on from there. */
export function readOut(place: Element) {
  place.setAttribute('tabindex', '-1');
  (place as HTMLElement).focus({ preventScroll: true });
}
/** False when the control is gone. A field is left alone: it would bring up the phone's keyboard. */
export function focusAgain(control: Element | null | undefined): boolean {
  if (!control || control === document.body || !isOnShow(control) || control.matches('input, textarea')) return false;
  (control as HTMLElement).focus({ preventScroll: true });
  return true;
}

/** For what holds a dialog (`aria-modal`) as long as it is there. Menus and parts of the page leave the focus alone. */
export function focusWhileHere(isDialog = false) {
  const host = inject<ElementRef<Element>>(ElementRef).nativeElement;
  const before = document.activeElement;
  /** It has taken the focus, and gives it back. */
  let holds = false;
  let gone: (() => void) | undefined;
  afterNextRender(() => {
    const dialog = isDialog || host.matches('[aria-modal]') ? host : host.querySelector('[aria-modal]');
    const now = document.activeElement;
    // part of the page, in the place of the button that has opened it
    const isInPlace = host.matches('[aria-label]:not(button)') && (!now || now === document.body || !isOnShow(now));
    holds = !!dialog || isInPlace;
    if (!dialog && isInPlace) readOut(host);
    if (!dialog) return;
    gone = keepFocusIn(dialog);
    const words = dialog.querySelector('.msg'); // are read after its name
    if (words && words.textContent?.trim() !== dialog.ariaLabel)
      dialog.setAttribute('aria-describedby', (words.id ||= `words-${++described}`));
    if (!dialog.contains(document.activeElement)) readOut(dialog);
  });
  inject(DestroyRef).onDestroy(() => {
    gone?.();
    const now = document.activeElement;
    if (holds && (!now || now === document.body || host.contains(now))) focusAgain(before);
  });
}

/** On what has to be answered and no way back closes; boxes do the same by themselves. */
@Directive({ selector: '[holdsFocus]' })
export class HoldsFocus {
  constructor() {
    focusWhileHere(true);
  }
}
