import cities from '../../assets/datas/map/china-city-coords.json';

/** Six-digit administrative code, short name, longitude and latitude of a city's marker on the map. */
export type CityCoordRecord = [code: string, name: string, position: [longitude: number, latitude: number]];

/** Codes that newer lists of regions use for cities of the table. */
const renumbered: Record<string, string> = {
  '460400': '469003',
  '540400': '542600',
  '540500': '542200',
  '540600': '542400',
  '650400': '652100',
  '650500': '652200',
};

/** The cities of China that the map knows, and what their codes tell. */
class AreaData {
  readonly provinceLevelCityCodes = ['110000', '120000', '310000', '500000'];
  cities: CityCoordRecord[] = [];
  private names = new Map<string, string>();

  constructor() {
    this.init();
  }
  init() {
    this.cities = cities as CityCoordRecord[];
    this.names = new Map(this.cities.map(([code, name]) => [code, name]));
  }

  /** Empty for a code that is no city's own. */
  nameForCode(code: string): string {
    return this.names.get(code) ?? '';
  }
  inProvinceLevelCity(code: string): boolean {
    return this.provinceLevelCityCodes.some(city => city.slice(0, 2) === code.slice(0, 2));
  }
  /** The city in which an area lies, by its code: a district gives its city, and a city itself. */
  cityOf(code = ''): string {
    if (this.names.has(code)) return code;
    const province = `${code.slice(0, 2)}0000`;
    if (this.names.has(province)) return province;
    const city = `${code.slice(0, 4)}00`;
    return renumbered[city] ?? city;
  }
  sameCity(codeA = '', codeB = ''): boolean {
    return !!codeA && !!codeB && this.cityOf(codeA) === this.cityOf(codeB);
  }
}

export const areaData = new AreaData();
