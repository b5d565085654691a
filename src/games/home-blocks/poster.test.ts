/*
 * Pins the order in which a picture is chosen: the poster, the first source or plain address, the
 * wide picture, and finally an empty text.
 */
import { posterOf } from './poster';

const first = 'https://pictures/first.jpg';
it.each([
  [{ propagandaSrc: JSON.stringify([{ src: first }, { src: 'second.jpg' }]) }, first],
  [{ propagandaSrc: '[{"src":"video.mp4"}]', propagandaPoster: first }, first],
  [{ propagandaSrc: first, propagandaPoster: '' }, first],
  [{ propagandaSrc: '[]', backImg: first }, first],
  [{}, ''],
])('of %o is "%s"', (game, address) => expect(posterOf({ id: 1, name: '', icon: '', ...game })).toBe(address));
