import type { Drawing } from './list';
import { badge, badgeNames } from './draw/platform';
import { CarDirection, background, car, carSizes } from './draw/city';

/** Pictures that come with the app, by their path under src/assets/. */
export function* packaged(): Generator<Drawing> {
  const cars: CarDirection[] = ['top', 'left', 'bottom', 'right'];
  for (const [index, direction] of cars.entries()) {
    const [width, height] = carSizes[direction];
    yield { path: `imgs/cityGame/dynamic/car${index + 1}.png`, svg: car(direction), size: [width * 2, height * 2] };
  }
  // the wild corner of the city's land
  const land = background(7).replace(
    /width="4000" height="3000" viewBox="[^"]*"/,
    'width="900" height="600" viewBox="20 0 900 600"',
  );
  yield { path: 'imgs/cityGame/explore_bg.jpg', svg: land, size: [750, 500] };
  for (const name of badgeNames) yield { path: `imgs/VIP/${name}.png`, svg: badge(name), size: [96, 96] };
}
