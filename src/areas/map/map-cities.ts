import { api } from '../../core/api';
import type { AreaInfo, TopArea } from '../../core/api/area';
import { areaData } from '../../core/data/area-data';
import type { RpcResult } from '../../core/rpc/rpc';
import type { MapPoint, Mark } from './marks';

export type RankCriteria = 'yesterdayMine' | 'yesterdayProfit' | 'yesterdayCost' | 'userNumber' | 'userWeekGrowth';
export const criteria: RankCriteria[] = [
  'yesterdayMine',
  'yesterdayProfit',
  'yesterdayCost',
  'userNumber',
  'userWeekGrowth',
];
const hasLord = ({ lordId }: AreaInfo) => !!lordId && lordId !== 1;

/** What the map knows of the cities, filled piece by piece; what can't be loaded leaves the rest as it is. */
export class MapCities {
  readonly cities: MapPoint[] = areaData.cities.map(([code, name, coord]) => ({ code, name, coord, mark: 'free' }));
  /** Shown while the map is far away. */
  readonly fixedCities = new Set<string>();
  readonly areaDatas = new Map<string, AreaInfo>();
  readonly topCities: Partial<Record<RankCriteria, TopArea[]>> = {};
  homeCityCode = '';

  city(code: string): MapPoint | undefined {
    return this.cities.find(city => city.code === code);
  }
  get fixed(): MapPoint[] {
    return this.cities.filter(({ code }) => this.fixedCities.has(code));
  }

  /** Whose they are: with the player's own on top of that, and those in an auction on top of all. */
  async loadMarks(address?: string): Promise<void> {
    const codes = this.cities.map(({ code }) => code);
    const all = { pageNo: 1, pageSize: 400 };
    const [base, mine, inSale] = await Promise.all([
      api.area.areasForCodes({ codes, customQueryKeys: ['base'] }),
      api.area.areaCodes({ ...all, filters: [{ my: true }] }),
      api.area.areaCodes({ ...all, filters: [{ inSale: true }] }),
    ]);
    base.result?.areas?.forEach((area, index) => this.learn(codes[index], area));
    for (const city of this.cities)
      city.mark = hasLord(this.areaDatas.get(city.code) ?? { code: '' }) ? 'normal' : 'free';
    this.homeCityCode = address ? areaData.cityOf(address) : '';
    this.mark([this.homeCityCode], 'home');
    this.mark(mine.result?.codes, 'my');
    this.mark(inSale.result?.codes, 'inSale');
  }
  private mark(codes: string[] = [], mark: Mark) {
    for (const code of codes) {
      const city = this.city(code);
      if (!city) continue;
      city.mark = mark;
      this.fixedCities.add(code);
    }
  }
  private learn(code: string, area?: AreaInfo | null) {
    if (area) this.areaDatas.set(code, { ...this.areaDatas.get(code), ...area });
  }

  /** What the tip of a city tells. */
  async loadAreaData(code: string): Promise<RpcResult<unknown>['error']> {
    const { error, result } = await api.area.areasForCodes({
      codes: [code],
      customQueryKeys: ['userNumber', 'guildNumber', 'auction', 'lordInfo', 'totalMine'],
    });
    this.learn(code, result?.areas?.[0]);
    return error;
  }
  /** Rankings; the cities in them stand on the map even from far away. */
  async loadTop(): Promise<void> {
    const missing = criteria.filter(criterion => !this.topCities[criterion]);
    await Promise.all(
      missing.map(async criterion => {
        const { result } = await api.area.topAreas({ criteria: criterion });
        if (!result?.areas) return;
        this.topCities[criterion] = result.areas;
        for (const { code } of result.areas) if (this.city(code)) this.fixedCities.add(code);
      }),
    );
  }
}
