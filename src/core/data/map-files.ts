import { appConfig } from '../settings/app-config';
import { getJSON } from '../util/http';

/** A column whose options belong to options of the column before, as cities to their province. */
export interface LinkedColumn {
  options: { text: string; value: string; parentVal?: string }[];
}

/** The map of China: its provinces with their codes. */
export interface Outline {
  type: 'FeatureCollection';
  features: { id?: string; properties: { name: string }; geometry: object }[];
}

/** A file of the content server that hardly ever changes: fetched once a run. Undefined when it can't be had. */
class MapFile<T> {
  private data?: T;
  constructor(private readonly name: string) {}

  async get(): Promise<T | undefined> {
    this.data ??= (await getJSON<T>(appConfig.mapsUrl + this.name)).data;
    return this.data;
  }
}

export const chinaOutline = new MapFile<Outline>('china.json');
/** Provinces, their cities, and their districts, by area code. */
export const regionColumns = new MapFile<LinkedColumn[]>('chinese_cities.json');
