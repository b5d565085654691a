/*
 * Checks `loadPicture` when unpacking is refused: a width of 4000 still gives the picture, 0
 * passes the error on.
 */
import { loadPicture } from './load-picture';

it.each([
  ['a picture that came, though it is too large to be unpacked ahead', 4000, true],
  ['no picture', 0, false],
])('gives %s', async (_, naturalWidth, comes) => {
  // An own property hides the prototype's read-only one.
  const image = Object.defineProperty(new Image(), 'naturalWidth', { value: naturalWidth });
  image.decode = () => Promise.reject(new DOMException('The source image cannot be decoded.', 'EncodingError'));
  const came = await loadPicture('city.jpg', image).then(
    () => true,
    () => false,
  );
  expect(came).toBe(comes);
});
