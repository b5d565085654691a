/** For tests: a finger's tap of now, which `ignoreSecondTap` may hold back. A script's `click()` always counts. */
export function fingerTap(button: Element) {
  const event = new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1 });
  button.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: performance.now() }));
}
