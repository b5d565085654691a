/** What an auction sells: a city, a mine pit, physical goods, or a small-change lot. */
export enum AuctionItemType {
  mine = 'mine',
  minePit = 'minePit',
  entity = 'entity',
  asymmetry = 'asymmetry',
}

export enum AuctionItemState {
  waitBid = 0,
  bidding = 1,
  waitPay = 2,
  dealed = 3,
  fail = 4,
}

export enum GoodsType {
  entity = 'entity',
  virtual = 'virtual',
}

/** Goods between players: a sell offer and a buy request. */
export enum GoodsC2CSubType {
  default = 'c2cDefault',
  demand = 'c2cdemand',
}

/** On sale, off sale. */
export enum GoodsState {
  default = 'default',
  hide = 'hide',
}

export enum GoodsOrderState {
  checking = 'checking',
  place = 'place',
  sent = 'sent',
  received = 'received',
  cancel = 'cancel',
  /** The buyer wants his money back. */
  interrupt = 'interrupt',
}

/** `common` is the default address. */
export enum GoodsAddressType {
  common = 'common',
  failed = 'failed',
}
