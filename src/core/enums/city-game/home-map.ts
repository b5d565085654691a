/** What a tap on a building of the home map opens, and how its `params` read. */
export enum BuildEntryType {
  /** The companies of several types; `params`: their ids, separated by commas. */
  comanys = 1,
  /** One company; `params`: its type. */
  dircom = 2,
  /** The purchase centre; `params`: the resource to search for. */
  market = 3,
  /** A page; `params`: its selector. */
  other = 4,
  /** The showcase of a company type; `params`: "picture,type,…". */
  partner = 5,
}
