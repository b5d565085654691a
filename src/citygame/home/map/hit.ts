import type { HomeBuilding, Point } from '../../data';

/** The building at a place of the map. Pictures have air around the building: only their middle counts. */
export const getClickBuildding = <B extends HomeBuilding>([x, y]: Point, buildings: B[]): B | undefined =>
  buildings.find(({ animation, posi, size }) => {
    const [left, top] = animation?.pos ?? posi;
    const [width, height] = animation?.size ?? size;
    const [across, down] = [(x - left) / width, (y - top) / height];
    return across > 0.1 && across < 0.8 && down > 0.1 && down < 0.8;
  });
