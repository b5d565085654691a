import { expect, it } from 'vitest';
import type { HomeBuilding, Point } from '../../data';
import { getClickBuildding } from './hit';
import { MapView } from './view';

function phone() {
  const view = new MapView();
  view.resize([390, 620]);
  view.moveToBuidding([1250, 780]);
  return view;
}

it('starts on the middle of town at the largest scale', () => {
  const view = phone();
  expect([view.newCanvasHeight, view.newCanvasWidth]).toEqual([1550, 1756.63]);
  expect([view.newCanvasLeft, view.newCanvasTop]).toEqual([-650, -405.6]); // 0.52 pixels for a unit, both ways
});

it('pans up to the edges of the map and no further', () => {
  const view = phone();
  view.addPosition(10, -20);
  expect([view.newCanvasLeft, view.newCanvasTop]).toEqual([-640, -425.6]);
  view.addPosition(5000, 5000);
  expect([view.newCanvasLeft, view.newCanvasTop]).toEqual([0, 0]);
  view.addPosition(-5000, -5000);
  expect([view.newCanvasLeft, view.newCanvasTop]).toEqual([390 - 1756.63, 620 - 1550]);
});

it('zooms between its limits, around the place between the fingers', () => {
  const view = phone();
  const fingers: Point = [100, 400];
  view.pinch(50, fingers);
  expect(view.curScale).toBe(2.5);
  const between = view.toMap(fingers);
  for (let frame = 0; frame < 60; frame++) view.pinch(-1, fingers);
  expect(view.curScale).toBeCloseTo(2.3);
  expect(view.toMap(fingers)).toEqual(between.map(value => expect.closeTo(value, 0)));
  view.pinch(-3000, fingers);
  expect(view.curScale).toBe(1.5);
  expect(view.newCanvasWidth).toBeGreaterThan(390);
});

it('fills a wide frame at every scale and keeps its place when the frame changes', () => {
  const view = phone();
  const middle = view.toMap([195, 310]);
  view.resize([1000, 400]);
  expect(view.toMap([500, 200])).toEqual(middle.map(value => expect.closeTo(value, -1)));
  view.pinch(-3000, [500, 200]);
  expect(view.newCanvasWidth).toBeGreaterThanOrEqual(999);
});

it('finds the building under a finger by the middle of its picture', () => {
  const building = (name: string, pos: Point): HomeBuilding => {
    return { name, entry: 1, bg: name, posi: pos, size: [100, 100], animation: { name, pos, size: [100, 100] } };
  };
  const buildings = [building('bank', [0, 0]), building('school', [50, 50])];
  const at = (place: Point) => getClickBuildding(place, buildings)?.name;
  expect(at([50, 50])).toBe('bank');
  expect(at([70, 70])).toBe('bank'); // both: the first counts
  expect(at([85, 85])).toBe('school');
  expect(at([5, 50])).toBeUndefined();
});
