import { method, namespace } from './method';

export const community = namespace('community', {
  postIds: method(),
  postsByIds: method(),
  post: method(),
  commentIds: method(),
  commentsByIds: method(),
  comment: method(),
  commentReplyIds: method(),
  commentRepliesByIds: method(),
  replyComment: method(),
  setLikeState: method(),
});
