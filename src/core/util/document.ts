/** Adds a style sheet ("link") or a script to the page; with an id only once. */
export function importByLabel(url: string, kind: 'link' | 'script', onLoad: () => void, id?: string): void {
  if (id && document.getElementById(id)) return onLoad();
  let element: HTMLLinkElement | HTMLScriptElement;
  if (kind === 'link') {
    element = Object.assign(document.createElement('link'), { rel: 'stylesheet', href: url });
  } else if (kind === 'script') {
    element = Object.assign(document.createElement('script'), { src: url });
  } else return;
  if (id) element.id = id;
  element.addEventListener('load', () => onLoad());
  (kind === 'link' ? document.head : document.body).append(element);
}

/**
 * Whether a key belongs to the input method: Enter takes its word, Esc drops it. Safari ends the word before it tells of the
 * key, which then shows only by its number.
 */
export const isForInputMethod = ({ isComposing, keyCode }: KeyboardEvent): boolean => isComposing || keyCode === 229;
/** Enter that is meant for the page. */
export const isKeyCodeEnter = (event: KeyboardEvent): boolean =>
  !isForInputMethod(event) && (event.key === 'Enter' || event.code === 'Enter' || event.keyCode === 13);

/** Copies at once, also on a page served over http, where the browser has no clipboard object; tells whether it worked. */
export function copysome(text: string): boolean {
  // a selected span, not an input: taking the focus would close the keyboard and fight with an open modal
  const span = Object.assign(document.createElement('span'), { textContent: text });
  span.style.cssText =
    'position: fixed; top: 0; opacity: 0; white-space: pre; user-select: text; -webkit-user-select: text';
  const write = (event: ClipboardEvent) => {
    event.clipboardData?.setData('text/plain', text);
    event.preventDefault();
  };
  document.body.append(span);
  document.addEventListener('copy', write);
  try {
    getSelection()?.selectAllChildren(span);
    return document.execCommand('copy');
  } catch {
    return false;
  } finally {
    document.removeEventListener('copy', write);
    getSelection()?.removeAllRanges();
    span.remove();
  }
}
