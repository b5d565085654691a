import { Injectable } from '@angular/core';
import { windowReload } from '../../core/util/page-address';
import { waitForMS } from '../../core/util/promises';
import { loginFlow } from './login-flow';
import type { WXCallback } from './wx-callback';

const retryMS = 3000;
const patienceMS = 5000;

/** Opens the first page. While the server can't be reached the user is told so, and it goes on trying. */
@Injectable({ providedIn: 'root' })
export class FirstPage {
  /** There is no page yet: the root component says why. */
  missing = false;
  trying = false;
  /** Ends when the first page stands, however long that takes. */
  stands = Promise.resolve();
  private again?: () => void;

  /** Ends when the first page stands, or the word that there is none yet; the app goes on from there. */
  async open(wxCallback?: WXCallback): Promise<void> {
    const opened = this.attempt(wxCallback);
    this.stands = this.keepTrying(opened, wxCallback);
    await Promise.race([opened, waitForMS(patienceMS)]);
    this.missing ||= this.trying;
  }
  /** At once; a server that has been silent for long gets a new connection. */
  retry() {
    if (this.trying) windowReload.reLoad();
    else this.again?.();
  }

  private async attempt(wxCallback?: WXCallback): Promise<boolean> {
    this.trying = true;
    try {
      await loginFlow(wxCallback);
      this.missing = false;
    } catch (error) {
      console.error('first page:', error);
      this.missing = true;
    }
    this.trying = false;
    return !this.missing;
  }
  private async keepTrying(opened: Promise<boolean>, wxCallback?: WXCallback) {
    while (!(await opened)) {
      await new Promise<void>(resolve => {
        this.again = resolve;
        setTimeout(resolve, retryMS);
        addEventListener('online', () => resolve(), { once: true });
      });
      opened = this.attempt(wxCallback);
    }
  }
}
