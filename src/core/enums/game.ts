export enum GameType {
  Hot = 0,
  Recommend = 1,
}

/** The like state of a game review. */
export enum GameCommentLikeState {
  noCare = 0,
  like = 1,
  dislike = 2,
}

/** The `event` of an energy record. */
export enum EnergyCode {
  ENERGY_AUTO = 100,
  ENERGY_INITIATIVE = 101,
  ENERGY_SIGN = 102,
}

export enum GameLabel {
  MobileGame = 0,
  ChessAndCard = 1,
  Racing = 2,
  Cards = 3,
}

export enum DisEnshrineGameReturnCode {
  EnshrineSuccess = 0,
  EnshrineFail = 1,
  EnshrineLimit = 2,
  EnshrineAlready = 3,
  DisEnshrineSuccess = 10,
  DisEnshrineFail = 11,
  DisEnshrineFail24 = 12,
}

export enum GameEntryReturnCode {
  ENTRY_SUCCESS = 0,
  ENTRY_FAIL = 1,
  GAME_EXIST = 2,
}

export enum CrowdFundingState {
  End = 0,
  Funding = 1,
  HideProgress = 2,
  EndAndHideProgress = 3,
}

export enum CrowdFundingGearGiftType {
  ItemGift = 'ItemGift',
  Token = 'Token',
  InviterToken = 'InviterToken',
  Normal = 'Normal',
}

export enum CrowdFundingGiftType {
  Normal = 'Normal',
}

/** Kind of a game's promotion media (`propagandaType` of a game record). */
export enum FileType {
  Image = 0,
  Video = 1,
}
