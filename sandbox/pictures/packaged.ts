import type { Drawing } from './list';
import { badge, badgeNames } from './draw/platform';
import { CarDirection, background, car, carSizes, towns } from './draw/city';

/** Pictures that come with the app, by their path under src/assets/. */
export function* packaged(): Generator<Drawing> {
  const cars: CarDirection[] = ['top', 'left', 'bottom', 'right'];
  for (const [index, direction] of cars.entries()) {
    const [width, height] = carSizes[direction];
    yield { path: `imgs/cityGame/dynamic/car${index + 1}.png`, svg: car(direction), size: [width * 2, height * 2] };
  }
  const lit = `<svg xmlns="http://www.w3.org/2000/svg" width="60" height="44"><radialGradient id="lit">
<stop offset="0" stop-color="#ffe6a8" stop-opacity=".8"/><stop offset=".5" stop-color="#ffd98a" stop-opacity=".3"/>
<stop offset="1" stop-color="#ffd98a" stop-opacity="0"/></radialGradient><ellipse cx="30" cy="22" rx="30" ry="22" fill="url(#lit)"/></svg>`;
  yield { path: 'imgs/cityGame/dynamic/light.png', svg: lit, size: [60, 44] };
  // the wild corner of the city's land
  const land = background(towns.citygamehome_2).replace(
    /width="4000" height="3000" viewBox="[^"]*"/,
    'width="900" height="600" viewBox="20 0 900 600"',
  );
  yield { path: 'imgs/cityGame/explore_bg.jpg', svg: land, size: [750, 500] };
  for (const name of badgeNames) yield { path: `imgs/VIP/${name}.png`, svg: badge(name), size: [96, 96] };
}
