/** For tests: a finger's tap, which `ignoreSecondTap` may hold back. A script's `click()` always counts. */
export function fingerTap(button: Element, laterMS = 0) {
  const event = new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1 });
  button.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: performance.now() + laterMS }));
}
