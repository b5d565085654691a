import { method, namespace } from './method';

export const friend = namespace('friend', {
  getAllFriends: method(),
  sendFriendRequest: method(),
  getFriendRequests: method(),
  dealFriendRequest: method(),
  deleteFriend: method(),
  searchUser: method(),
});
