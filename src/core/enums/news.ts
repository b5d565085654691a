/**
 * Numeric codes for a news item's kind and read state.
 */
export enum AppNewsType {
  Notice = 0,
  Privates = 1,
  Group = 2,
}

export enum AppNewsStatus {
  UnRead = 0,
  HaveRead = 1,
}
