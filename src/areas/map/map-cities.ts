import { api } from '../../core/api';
import type { AreaInfo, TopArea } from '../../core/api/area';
import { areaData } from '../../core/data/area-data';
import type { RpcResult } from '../../core/rpc/call';
import type { MapPoint, Mark } from './marks';

export type RankCriteria = 'yesterdayMine' | 'yesterdayProfit' | 'yesterdayCost' | 'userNumber' | 'userWeekGrowth';
export const criteria: RankCriteria[] = [
  'yesterdayMine',
  'yesterdayProfit',
  'yesterdayCost',
  'userNumber',
  'userWeekGrowth',
];
const hasLord = (city?: AreaInfo | null) => !!city?.lordId && city.lordId !== 1;

/** What the map knows of the cities, filled piece by piece; what can't be loaded leaves the rest as it is. */
export class MapCities {
  readonly cities: MapPoint[] = areaData.cities.map(([code, name, coord]) => ({ code, name, coord, mark: 'free' }));
  /** For the tips. */
  readonly areaDatas = new Map<string, AreaInfo>();
  readonly topCities: Partial<Record<RankCriteria, TopArea[]>> = {};
  homeCityCode = '';
  private ruledCityCodes = new Set<string>();
  private myCityCodes: string[] = [];
  private inSaleCityCodes: string[] = [];

  city(code: string): MapPoint | undefined {
    return this.cities.find(city => city.code === code);
  }
  /** Shown while the map is far away: what concerns the player, what is sold, and the cities of the rankings. */
  get fixed(): MapPoint[] {
    const ranked = Object.values(this.topCities).flatMap(rows => rows.map(({ code }) => code));
    const shown = new Set([this.homeCityCode, ...this.myCityCodes, ...this.inSaleCityCodes, ...ranked]);
    return this.cities.filter(({ code }) => shown.has(code));
  }

  /** Whose they are: with the player's own on top of that, and those in an auction on top of all. */
  async loadMarks(address?: string): Promise<void> {
    this.homeCityCode = address ? areaData.cityOf(address) : '';
    const codes = this.cities.map(({ code }) => code);
    const all = { pageNo: 1, pageSize: 400 };
    const [base, mine, inSale] = await Promise.all([
      api.area.areasForCodes({ codes, customQueryKeys: ['base'] }),
      api.area.areaCodes({ ...all, filters: [{ my: true }] }),
      api.area.areaCodes({ ...all, filters: [{ inSale: true }] }),
    ]);
    const { areas } = base.result ?? {};
    if (areas) this.ruledCityCodes = new Set(codes.filter((_, index) => hasLord(areas[index])));
    for (const city of this.cities) city.mark = this.ruledCityCodes.has(city.code) ? 'normal' : 'free';
    if (mine.result) this.myCityCodes = mine.result.codes ?? [];
    if (inSale.result) this.inSaleCityCodes = inSale.result.codes ?? [];
    this.mark([this.homeCityCode], 'home');
    this.mark(this.myCityCodes, 'my');
    this.mark(this.inSaleCityCodes, 'inSale');
  }
  private mark(codes: string[], mark: Mark) {
    for (const city of this.cities) if (codes.includes(city.code)) city.mark = mark;
  }

  /** What the tip of a city tells. */
  async loadAreaData(code: string): Promise<RpcResult<unknown>['error']> {
    const { error, result } = await api.area.areasForCodes({
      codes: [code],
      customQueryKeys: ['userNumber', 'guildNumber', 'auction', 'lordInfo', 'totalMine'],
    });
    const city = result?.areas?.[0];
    if (city) this.areaDatas.set(code, city);
    return error;
  }
  async loadTop(): Promise<void> {
    const missing = criteria.filter(criterion => !this.topCities[criterion]);
    await Promise.all(
      missing.map(async criterion => {
        const { result } = await api.area.topAreas({ criteria: criterion });
        if (result?.areas) this.topCities[criterion] = result.areas;
      }),
    );
  }
}
