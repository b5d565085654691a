/** What a guild's president does with a member; sent as the type of an appointment or removal. */
export enum GuildMemberOperationTypeCode {
  /** Hands the presidency over. */
  OPERATION_PRESIDENT = 0,
  OPERATION_VICE_PRESIDENT = 1,
  OPERATION_MEMBER = 2,
  DISSMISS = 3,
}

/** A member's post. */
export enum GuildPositionCode {
  GUILD_PRESIDENT = 1,
  GUILD_VICE_PRESIDENT = 2,
  GUILD_MEMBER = 3,
}

/** The decision on applications. */
export enum GuildMemberCheckTypeCode {
  GUILD_MEMBER_PASS = 0,
  GUILD_MEMBER_REJECT = 1,
}

/** What becomes of an application: who applies joins at once, or the guild decides. */
export enum CheckTypeCode {
  CHECK_PASS = 0,
  CHECK_TO_AUDIT = 1,
}

/** How an appointment, a removal or the decision on an application ended. */
export enum GuildAppointRemoveCode {
  GUILD_APPOINT_REMOVE_SUCCESS = 0,
  /** The player may not do that. */
  GUILD_APPOINT_REMOVE_PROMIESS = 1,
  /** No longer a member. */
  GUILD_APPOINT_REMOVE_EXIST = 2,
  GUILD_IS_MYSELF = 3,
  GUILD_AREDY_POSITION = 4,
  GUILD_GAME_NO_EXIST = 5,
  GUILD_GAME_NO_LEVEL = 6,
  /** Appointed or relieved too recently. */
  GUILD_APPLY_DIS_APPOINT_TIME = 7,
  GUILD_APPLY_NO_EXIST = 8,
  GUILD_VICE_CHARMAN_MORE = 9,
  GUILD_APPLY_OVER_VIP_LEVEL = 10,
  GUILD_MEMBER_LIMIT = 11,
}

/** How an application to a guild ended. */
export enum GuildApplyReturnCode {
  /** Joined at once. */
  GUILD_APPLY_SUCCESS = 0,
  GUILD_APPLY_OVER_VIP_LEVEL = 1,
  GUILD_APPLY_EXIST = 2,
  /** Joined or left too recently. */
  GUILD_APPLY_ESC = 3,
  GUILD_NO_EXIST = 4,
  GUILD_MEMBER_LIMIT = 5,
  /** Already in another guild of the game. */
  GUILD_APPLY_OTHER_EXIST = 6,
  /** These three: an application waits for the guild's decision. */
  GUILD_APPLY_LOADING = 7,
  GUILD_APPLY_OTHER_LOADING = 8,
  GUILD_APPLY_IN_SUCCESS = 9,
}
