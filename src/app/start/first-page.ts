import { Injectable } from '@angular/core';
import { loginFlow } from './login-flow';
import type { WXCallback } from './wx-callback';

const retryMS = 3000;

/** Opens the first page. While the server can't be reached the user is told so, and it goes on trying. */
@Injectable({ providedIn: 'root' })
export class FirstPage {
  /** The server could not be reached: the root component shows that. */
  failed = false;
  trying = false;
  private wxCallback?: WXCallback;
  private again?: () => void;

  /** Ends when the first page stands, or the word that there is none yet. */
  async open(wxCallback?: WXCallback): Promise<void> {
    this.wxCallback = wxCallback;
    if (!(await this.attempt())) void this.keepTrying();
  }
  retry() {
    this.again?.();
  }

  private async attempt(): Promise<boolean> {
    this.trying = true;
    try {
      await loginFlow(this.wxCallback);
      this.failed = false;
    } catch (error) {
      console.error('first page:', error);
      this.failed = true;
    }
    this.wxCallback = undefined; // the code works only once
    this.trying = false;
    return !this.failed;
  }
  private async keepTrying() {
    do
      await new Promise<void>(resolve => {
        this.again = resolve;
        setTimeout(resolve, retryMS);
        addEventListener('online', () => resolve(), { once: true });
      });
    while (!(await this.attempt()));
  }
}
