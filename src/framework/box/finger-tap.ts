import { changedMS } from './second-tap';

let lastMS = -Infinity;

/**
 * For tests: a finger's tap, so long after something has last opened or closed there, but never before the last tap. On
 * the clock of the test a busy machine would make two taps of every double tap. A script's `click()` always counts.
 */
export function fingerTap(button: Element, sinceMS: number) {
  lastMS = Math.max(lastMS, changedMS + sinceMS);
  const event = new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1 });
  button.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: lastMS }));
}
