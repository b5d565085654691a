import type { ResourceRow, RoviVora } from '../data';

/** Whom a trade is for: one of the player's companies, with its type and level; left out, the player himself. */
export interface MarketParams {
  companyId?: number;
  companyConfigId?: number;
  companyLv?: number;
  type?: RoviVora.TradeType;
  /** The first search, and the title in place of "采购中心". */
  search?: string;
  title?: string;
  /** The search stands as it is: the page has no search box. */
  nonstop?: boolean;
  tag?: string;
  /** Only this resource, until the player searches for something else. */
  directResId?: number;
  /** Only what everybody may buy. */
  formPerson?: boolean;
  /** Go back once a purchase has brought as much as the opener needs. */
  back?: boolean;
  needNum?: number;
}

/** A row of the seller's warehouse; without a company the player sells. */
export interface SellParams extends ResourceRow {
  playerCompanyId?: number;
  companyConfigId?: number;
  companyLv?: number;
  formPerson?: boolean;
  type?: RoviVora.TradeType;
}

/** The company whose contracts these are. */
export interface ContractParams {
  id?: number;
}
/** Its type and level decide what it may order. */
export interface ContractReleaseParams extends ContractParams {
  companyConfigId?: number;
  companyLv?: number;
}
