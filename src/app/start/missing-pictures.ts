/**
 * A picture that didn't arrive keeps its place, with a calm shade and without the browser's mark (parts/elements.css), and is
 * asked for again once the network is back.
 */
export function watchPictures(): void {
  const on = (event: 'error' | 'load', then: (picture: HTMLImageElement) => void) =>
    document.addEventListener(event, ({ target }) => target instanceof HTMLImageElement && then(target), true);
  on('error', picture => picture.setAttribute('data-missing', ''));
  on('load', picture => picture.removeAttribute('data-missing'));
  addEventListener('online', () => {
    for (const picture of document.querySelectorAll<HTMLImageElement>('img[data-missing]'))
      picture.setAttribute('src', picture.src);
  });
}
