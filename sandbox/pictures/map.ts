import type { MainPageConfig } from '../../src/core/api/city-game-system';
import { BuildingPicture, buildingPictures } from '../citygame/picture-names';
import { framesPlace, place, sites } from './draw/city';

/** How a building is drawn at its place on the map; its pictures fit no other place, since the view is in perspective. */
export function drawingOf(name: BuildingPicture) {
  const ground = sites.find(({ kind }) => kind === name)!.ground;
  const { sign, moves } = buildingPictures[name];
  return { ground, options: { place: ground, sign, still: moves } };
}

/** What a record of the home map says of a building's pictures: their names, places and sizes. */
export function onMap(name: BuildingPicture): Pick<MainPageConfig, 'bg' | 'posi' | 'size' | 'animation' | 'dynamic'> {
  const { ground, options } = drawingOf(name);
  const { posi, size } = place(name, ground, options);
  const moving = buildingPictures[name].moves ? framesPlace(name, ground, options) : undefined;
  const pictures = [0, 1, 2, 3].map(index => `${name}-${index}`);
  return {
    bg: name,
    posi: posi.join(),
    size: size.join(),
    animation: `${name}-touched;${posi};${size}`,
    dynamic: moving && `${cyclesASecond[name] ?? 1};${moving.posi};${moving.size};${pictures}`,
  };
}

const cyclesASecond: Partial<Record<BuildingPicture, number>> = { funfair: 0.5, clothesShop: 0.5, exchange: 0.4 };
