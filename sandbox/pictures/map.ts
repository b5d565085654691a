import type { MainPageConfig } from '../../src/core/api/city-game-system';
import { BuildingPicture, LandmarkPicture, buildingPictures } from '../citygame/picture-names';
import { frameCount, framesPlace, place, sites } from './draw/city';

/** How a building is drawn at its place on the map; its pictures fit no other place, since the view is in perspective. */
export function drawingOf(name: BuildingPicture | LandmarkPicture) {
  const ground = sites.find(({ kind }) => kind === name)!.ground;
  const sign = name in buildingPictures ? buildingPictures[name as BuildingPicture] : '';
  return { ground, options: { place: ground, sign, still: true } };
}

/** What a record of the home map says of a building's pictures: their names, places and sizes. */
export function onMap(
  name: BuildingPicture | LandmarkPicture,
): Pick<MainPageConfig, 'bg' | 'posi' | 'size' | 'animation' | 'dynamic'> {
  const { ground, options } = drawingOf(name);
  const { posi, size } = place(name, ground, options);
  const moving = framesPlace(name, ground, options);
  const pictures = Array.from({ length: frameCount }, (_, index) => `${name}-${index}`);
  return {
    bg: name,
    posi: posi.join(),
    size: size.join(),
    animation: name in buildingPictures ? `${name}-touched;${posi};${size}` : undefined,
    dynamic: moving && `${cyclesASecond[name] ?? 1};${moving.posi};${moving.size};${pictures}`,
  };
}

const cyclesASecond: Partial<Record<BuildingPicture | LandmarkPicture, number>> = {
  ...{ bank: 0.6, exchange: 0.3, serviceCentre: 0.8, supermarket: 0.4, school: 0.7, clothesShop: 0.5 },
  ...{ talentMarket: 0.6, restaurant: 0.6, funfair: 0.7, orchard: 0.4, ranch: 0.5, port: 0.2, waterMill: 0.9 },
  ...{ skyTower: 0.7, pagoda: 0.6, foodFactory: 0.7, steelworks: 0.7 },
};
