export enum ChatChannelType {
  Public = 1,
  Friend = 2,
  Group = 3,
}

/** Channels with a fixed id; every city has one of its own among the system's, private ones lie above. */
export enum SystemChatChannelID {
  World = 1,
  Trade = 2,
  MaxSystemChannel = 99999,
}

export enum NoticeType {
  Normal = 1,
  RoviVora = 2,
}
