import { SpecialResType } from '../../data';

export type SortKey = 'unitPrice' | 'remainNum';
/** 1 ascending, 0 descending. */
export type SortConfig = Record<SortKey, 0 | 1>;

/** What a host hands to its market search as it is. */
export interface SortRequest {
  /** The order: the column tapped last comes first; empty when the list has no column for one of them. */
  sort: { key: SortKey; sort: 'ASC' | 'DESC' }[];
  /** The money to search for; null: any. */
  limit: SpecialResType | null;
}

export const coinLimits = [
  { label: '全部', type: SpecialResType.none },
  { label: '钻石', type: SpecialResType.diamond },
  { label: '金币', type: SpecialResType.coin },
];

export function sortRequest(
  config: SortConfig,
  first: SortKey,
  sortable: boolean,
  coinType: SpecialResType,
): SortRequest {
  const keys: SortKey[] = sortable ? [first, first === 'unitPrice' ? 'remainNum' : 'unitPrice'] : [];
  return {
    sort: keys.map(key => ({ key, sort: config[key] ? 'ASC' : 'DESC' })),
    limit: coinType > 0 ? coinType : null,
  };
}
