/** The kind of a hot update (`updateType` of its configuration). */
export enum UpdateType {
  force = 'force',
  option = 'option',
  silence = 'silence',
}

/** What a link from the server leads to (`pageHelp.toLink`). */
export enum LinkType {
  /** Opens a page by name. */
  pageName = 0,
  /** Opens a game's detail page. */
  gameId = 1,
  /** Calls a method of the current page. */
  method = 2,
  /** Opens a page by its component's selector. */
  selector = 3,
}

/** The build's flavour, held in `appConfig.appContentVersion`. */
export enum AppCustomVersion {
  qxora = 'qxora',
  citygame = 'citygame',
}

/** Kind of the x axis of a statistics chart. */
export enum xAxisType {
  Date = 0,
  String = 1,
  Number = 2,
}

/** The partner game's request that is being served. */
export enum AuthTypeCode {
  Login = 'Login',
  RechargeToken = 'RechargeToken',
  RechargeMoney = 'RechargeMoney',
  None = 'None',
}

export enum CustomEventName {
  pushPage = 'pushPage',
}

export enum ProductID {
  default = 'default',
  android = 'android',
  ios = 'ios',
  debug = 'debug',
}
