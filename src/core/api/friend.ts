import { method, namespace } from './method';

/** A player in a list of players. */
export interface UserBrief {
  /** User id. */
  id: number;
  nickName: string;
  /** Picture name. */
  headImg: string;
}

export interface Friend extends UserBrief {
  intimacy?: number;
}

export interface FriendRequest {
  /** The request's own id. */
  id: number;
  /** User id of the player who asks, with his name and picture. */
  friendId: number;
  nickName: string;
  headImg: string;
  msg: string;
}

export const friend = namespace('friend', {
  getAllFriends: method<{}, { friends?: Friend[] }>(),
  sendFriendRequest: method<{ friendId: number; msg: string }, unknown>(),
  getFriendRequests: method<{}, { requests?: FriendRequest[] }>(),
  /** `ok`: accept, otherwise refuse. */
  dealFriendRequest: method<{ requestId: number; ok: boolean }, unknown>(),
  deleteFriend: method<{ friendId: number }, unknown>(),
  /** Players whose nickname holds `key`. */
  searchUser: method<{ key: string }, { users?: UserBrief[] }>(),
});
