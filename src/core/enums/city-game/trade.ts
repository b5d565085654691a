/** How a market listing is sold. */
export enum TradeType {
  Wholesale = 1,
  Retailsale = 2,
  Constract = 3,
  SystemTrade = 4,
}

export enum TradeState {
  Selling = 1,
  Closed = 2,
}

/** Trade taxes are per resource, withdraw (income) taxes per company type. */
export enum TaxType {
  PvpTrade = 1,
  PvpWithdraw = 2,
  PveTrade = 3,
  PveWithdraw = 4,
}

/** `state` of a supply contract. */
export enum ConstractState {
  NoSign = 0,
  Execution = 1,
  NomralEnd = 2,
  BreachConstract = 3,
  cancel = 4,
}

/** Which side broke a contract: A published it, B signed it. */
export enum ContractBreachState {
  None = 0,
  ABreach = 1,
  BBreach = 2,
  BothBreach = 3,
}
