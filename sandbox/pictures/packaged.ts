import type { Drawing } from './drawing';
import { companyPagePictures } from './draw/company';
import { playerPictures } from './draw/player';
import { auctionAssets } from './draw/auction';
import { miningAssets } from './draw/mining';
import { platformAssets } from './draw/platform';
import { societyAssets } from './draw/society';
import { CarDirection, background, car, carSizes, expedition, towns } from './draw/city';
import { rocket } from './draw/games/signs';
import { portrait } from './draw/goods';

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
  yield { path: 'imgs/cityGame/land.webp', svg: background(towns.citygamehome_2), size: [160, 120], quality: 0.6 };
  yield { path: 'imgs/cityGame/explore_bg.jpg', svg: expedition(), size: [900, 600] };
  yield {
    path: 'imgs/cityGame/guide.webp',
    svg: portrait(4, { sex: 'female', role: 'allRound' }),
    size: [240, 240],
  };
  yield { path: 'imgs/games/rocket.webp', svg: rocket, size: [220, 220] };
  yield* companyPagePictures();
  yield* playerPictures();
  yield* platformAssets();
  yield* miningAssets();
  yield* auctionAssets();
  yield* societyAssets();
}
