import type { HomeBuilding, Point } from '../../data';

interface Area {
  pos: Point;
  size: Point;
}

/** Whether a place lies in the part of an area between two shares of its width and height. */
const inside = ([x, y]: Point, { pos, size }: Area, from: number, to: number) =>
  x > pos[0] + from * size[0] && x < pos[0] + to * size[0] && y > pos[1] + from * size[1] && y < pos[1] + to * size[1];

/** The building at a place of the map, none under the cloud. Pictures have air around the building: only their middle counts. */
export function getClickBuildding<B extends HomeBuilding>(place: Point, buildings: B[], cloud?: Area): B | undefined {
  if (cloud && inside(place, cloud, 0, 1)) return undefined;
  return buildings.find(({ animation, posi, size }) => inside(place, animation ?? { pos: posi, size }, 0.1, 0.8));
}
