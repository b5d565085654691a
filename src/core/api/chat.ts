import { method, namespace } from './method';

export const chat = namespace('chat', {
  getChannelIdByFriendId: method(),
  getUnreadChatChannel: method(),
  sendChat: method(),
  enterChannel: method(),
  getChatChannelUserName: method(),
  getChatRecordByRecordId: method(),
});
