/** What a guild's president does with a member; sent as the type of an appointment or removal. */
export enum GuildMemberOperationTypeCode {
  /** Hands the presidency over. */
  OPERATION_PRESIDENT = 0,
  OPERATION_VICE_PRESIDENT = 1,
  OPERATION_MEMBER = 2,
  DISSMISS = 3,
}
