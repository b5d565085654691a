import type { Point } from '../../data';
import { Gestures } from './gestures';

const trembling = Array.from({ length: 20 }, (_, i): Point => [101 + (i % 2), 100]);

it.each<[string, Point[], number]>([
  ['a finger that trembles where it lies', trembling, 1],
  ['a finger that moves the map, and back', [[130, 100], [101, 100]], 0], // prettier-ignore
])('%s', (_, way, taps) => {
  const element = document.createElement('div');
  const tapped = vi.fn();
  new Gestures(element, { touched: vi.fn(), released: vi.fn(), tapped });
  const send = (type: string, [clientX, clientY]: Point) =>
    element.dispatchEvent(Object.assign(new MouseEvent(type, { clientX, clientY }), { pointerId: 1 }));
  send('pointerdown', [100, 100]);
  for (const place of way) send('pointermove', place);
  for (const type of ['pointerup', 'click']) send(type, way.at(-1)!);
  expect(tapped).toHaveBeenCalledTimes(taps);
});
