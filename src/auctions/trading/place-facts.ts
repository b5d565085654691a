/*
 * Finds the area that belongs to each auctioned city or mine pit and keeps it under the item's
 * type and id. `load` parts the items by type and runs one lookup for each kind; both end in the
 * same request for areas by their codes. Cards read the outcome through `of`, which gives null
 * until a lookup has stored something.
 */
import { api } from '../../core/api';
import type { AreaFacts, AreaInfo } from '../../core/api/area';
import type { AuctionItem } from '../../core/api/market';
import { AuctionItemType } from '../../core/enums';
import type { PlaceFacts } from '../list/auction-card.component';

const customQueryKeys: AreaFacts[] = ['base', 'userNumber', 'guildNumber', 'lordInfo', 'totalMine'];
/** Cities and mine pits may have the same id. */
const keyOf = ({ type, itemId }: Pick<AuctionItem, 'type' | 'itemId'>) => `${type} ${itemId}`;

/** What is known of the cities that are sold, or in which a mine pit lies. What can't be loaded stays unknown. */
export class CityFacts {
  /**
   * Filled page by page: a later load adds entries or replaces those with the same key, and none
   * are removed.
   */
  private readonly cityDic = new Map<string, PlaceFacts>();

  of(item: AuctionItem): PlaceFacts | null {
    return this.cityDic.get(keyOf(item)) ?? null;
  }
  async load(items: AuctionItem[]): Promise<void> {
    const idsOf = (wanted: AuctionItemType) => items.filter(({ type }) => type === wanted).map(({ itemId }) => itemId);
    // The two lookups run side by side. If one fails, `load` rejects, but the other still stores
    // what it finds.
    await Promise.all([this.loadCities(idsOf(AuctionItemType.mine)), this.loadPits(idsOf(AuctionItemType.minePit))]);
  }
  private async loadCities(ids: number[]) {
    if (!ids.length) return;
    // The page is as long as the list of ids, so one request has room for an area for each.
    const { result } = await api.area.areaCodes({ pageNo: 1, pageSize: ids.length, filters: [{ ids }] });
    for (const area of await this.areas(result?.codes))
      if (area.id) this.cityDic.set(keyOf({ type: AuctionItemType.mine, itemId: area.id }), area);
  }
  private async loadPits(ids: number[]) {
    if (!ids.length) return;
    const { result } = await api.area.minePitsForIds({ ids });
    const pits = result?.pits ?? [];
    // Several pits may lie in one area: pits in areas A, A and B ask for A and B once each.
    const areas = await this.areas([...new Set(pits.map(({ areaCode }) => areaCode))]);
    for (const pit of pits) {
      const area = areas.find(({ code }) => code === pit.areaCode);
      // Stored under the pit's id, not the area's, because `of` is asked with the auctioned item.
      if (area) this.cityDic.set(keyOf({ type: AuctionItemType.minePit, itemId: pit.id }), area);
    }
  }
  private async areas(codes: string[] = []): Promise<AreaInfo[]> {
    if (!codes.length) return [];
    const { result } = await api.area.areasForCodes({ codes, customQueryKeys });
    // Drops empty entries, as both callers read fields of each area.
    return (result?.areas ?? []).filter(area => !!area);
  }
}
