import type { CommentHostType, LikeItemType, LikeState, PostHostType } from '../enums/community';
import type { OrderBy, Slice } from './list-query';
import { method, namespace } from './method';
import type { Person } from './people';

export interface CommentReplyRecord {
  id: number;
  content: string;
  /** Picture names. */
  images?: string[];
  createTimeMS: number;
  userInfo?: Person;
  likeNumbers?: { numberOfLike: number; numberOfDislike: number };
  /** The signed-in player's opinion; absent: none. */
  myLikeState?: LikeState;
}
export type CommentRecord = CommentReplyRecord;
export interface PostRecord extends CommentRecord {
  title: string;
}

/** What a new post, comment or reply is made of; `authorId` is the signed-in player. */
interface NewRecord {
  content: string;
  authorId: number;
}

/** Lists come in two steps: the ids of a page with the number of all (`total`), then the records of these ids. */
export const community = namespace('community', {
  postIds: method<
    Slice & { hostType: PostHostType; hostId: number; orderBy: OrderBy<'timeOfComment' | 'createDate'> },
    { total: number; ids?: number[] }
  >(),
  postsByIds: method<{ ids: number[] }, { posts?: PostRecord[] }>(),
  post: method<
    { item: NewRecord & { hostType: PostHostType; hostId: number; title: string; images: string[] } },
    { item?: PostRecord }
  >(),
  commentIds: method<Slice & { hostType: CommentHostType; hostId: number }, { total: number; ids?: number[] }>(),
  commentsByIds: method<{ ids: number[] }, { comments?: CommentRecord[] }>(),
  comment: method<
    { item: NewRecord & { hostType: CommentHostType; hostId: number; images: string[] } },
    { item?: CommentRecord }
  >(),
  commentReplyIds: method<Slice & { commentId: number }, { total: number; ids?: number[] }>(),
  commentRepliesByIds: method<{ ids: number[] }, { replies?: CommentReplyRecord[] }>(),
  replyComment: method<
    { item: NewRecord & { commentId: number; metaRepliedId?: number } },
    { item?: CommentReplyRecord }
  >(),
  setLikeState: method<{ item: { itemType: LikeItemType; itemId: number; userId: number; state: LikeState } }>(),
});
