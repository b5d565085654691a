import type { MainPageConfig } from '../../../src/core/api/city-game-system';
import { BuildEntryType } from '../../../src/core/enums/city-game';
import { onMap } from '../../pictures/map';
import { BuildingPicture, buildingPictures, cityPictures, landmarkPictures } from '../picture-names';

/** What a tap on a building opens, with its `params`. */
const opens = {
  companies: (...ids: number[]) => ({ entry: BuildEntryType.comanys, params: ids.join() }),
  companyType: (id: number) => ({ entry: BuildEntryType.dircom, params: String(id) }),
  page: (selector: string) => ({ entry: BuildEntryType.other, params: selector }),
  partner: (background: string, id: number) => ({ entry: BuildEntryType.partner, params: `${background},${id},1` }),
};

const buildings: Record<BuildingPicture, { entry: BuildEntryType; params: string }> = {
  farm: opens.companies(1031, 1032, 1033),
  orchard: opens.companyType(1032),
  mine: opens.companyType(1034),
  ranch: opens.companyType(1033),
  bank: opens.page('city-game-person-deposit'),
  exchange: opens.page('city-game-company-rank'),
  serviceCentre: opens.page('city-game-city-visitor'),
  institute: opens.companyType(1062),
  supermarket: opens.companies(1052, 1053, 1051),
  school: opens.page('city-game-skill'),
  clothesShop: opens.partner('clothesShop', 1051),
  foodFactory: opens.companyType(1043),
  townHall: opens.page('city-game-city-visitor'),
  talentMarket: opens.page('city-game-employee-rank'),
  restaurant: opens.companyType(1053),
  funfair: opens.companyType(1054),
  steelworks: opens.companies(1041, 1042),
  machineFactory: opens.companyType(1042),
  port: opens.companyType(1061),
  starHarbour: opens.page('tabs'),
};
/** Buildings that a city needs some level for. */
const neededLevel: Partial<Record<BuildingPicture, number>> = { exchange: 3, institute: 3, funfair: 6 };

const names = Object.keys(buildings) as BuildingPicture[];

const record = (name: BuildingPicture, cityId: number, open: boolean): MainPageConfig => ({
  name: buildingPictures[name],
  configId: names.indexOf(name) + 1,
  cityId,
  open,
  ...buildings[name],
  ...onMap(name),
});

/** Each city has its own; the first one's stands for cities without. */
const landmark = (index: number, cityId: number): MainPageConfig => {
  const nothing = { entry: 0, params: '', open: false };
  return { name: '地标', configId: names.length + 1, cityId, ...nothing, ...onMap(landmarkPictures[index]) };
};

/** The buildings that every city has, and for each city its background and what its level doesn't allow yet. */
export function homeMap(cities: { cityId: number; level: number }[]): MainPageConfig[] {
  const grounds = cityPictures;
  return [
    ...names.map(name => record(name, 0, true)),
    landmark(0, 0), // last, so that a tap finds the buildings beside it
    ...cities.flatMap(({ cityId, level }, index) => [
      { name: '', bg: grounds[index], posi: '0,0', size: '4000,3000', configId: 0, cityId, entry: 0, open: false },
      landmark(index, cityId),
      ...names.filter(name => level < (neededLevel[name] ?? 1)).map(name => record(name, cityId, false)),
    ]),
  ];
}
