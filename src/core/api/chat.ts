import { method, namespace } from './method';

export interface ChatRecord {
  /** Rises within a channel. */
  id: number;
  /** User id; 1 is the system. */
  senderId: number;
  nickName: string;
  /** Picture name. */
  headImg: string;
  content: string;
  timeMS: number;
}

export const chat = namespace('chat', {
  /** The private channel with a friend, and its newest record. */
  getChannelIdByFriendId: method<{ friendId: number }, { channelId: number; maxRecordId?: number }>(),
  /** Channels with records that the player hasn't loaded yet, and the newest record of each. */
  getUnreadChatChannel: method<{}, { channels?: { channelId: number; maxRecordId: number }[] }>(),
  sendChat: method<{ channelId: number; content: string }, unknown>(),
  enterChannel: method<{ channelId: number }, unknown>(),
  /** Names in the order of the ids; a private channel is named after the other player. */
  getChatChannelUserName: method<{ channelIds: number[] }, { names?: (string | null)[] }>({ inOrder: true }),
  /**
   * The record `recordId` and up to `num` beside it: the older ones (`front`) or the newer ones. `recordId` 0 with
   * `front`: the newest records of the channel.
   */
  getChatRecordByRecordId: method<
    { channelId: number; num: number; front: boolean; recordId: number },
    { records?: ChatRecord[] }
  >(),
});
