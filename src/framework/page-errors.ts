import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { failureText } from '../core/rpc/failure';
import { outsideZone } from '../core/util/outside-zone';
import { PageLife } from './page-life';
import { pageHelp } from './page-help';

/** Errors that nobody caught: in full to the console, as one plain sentence to the user. */
@Injectable()
export class PageErrors implements ErrorHandler {
  private readonly injector = inject(Injector);
  private quietUntil = 0;

  constructor() {
    // whoever taps hears what came of it
    outsideZone(() => document.addEventListener('click', () => (this.quietUntil = 0), true));
  }
  handleError(error: unknown) {
    console.error(error);
    // one page with a failing template stops the round of change detection: the others still get theirs
    this.injector.get(PageLife).refreshOthers();
    if (performance.now() < this.quietUntil) return;
    this.quietUntil = performance.now() + 5000; // a failing timer must not fill the screen
    pageHelp.toast(plainText(error));
  }
}

function plainText(error: unknown): string {
  const cause = (error as { rejection?: unknown } | undefined)?.rejection ?? error; // zone.js wraps what a promise failed with
  return failureText(cause, navigator.onLine ? '出了点问题，请稍后再试' : '网络已断开，请检查网络后重试');
}
