import { api } from '../../core/api';
import type { GameCommentRecord } from '../../core/api/game';
import { GameCommentLikeState } from '../../core/enums/game';
import { answerOf } from '../../core/rpc/answer-of';
import { changeAtOnce, withOpinions } from '../words/opinions';

const { like: liked, noCare } = GameCommentLikeState;

/** Likes, or takes the like back. */
export function toggleLike(record: GameCommentRecord) {
  const state = record.myLike === liked ? noCare : liked;
  const change = ({ likes, myLike }: GameCommentRecord) => ({
    myLike: state,
    likes: (likes ?? 0) + Number(state === liked) - Number(myLike === liked),
  });
  return changeAtOnce('review', record, change, () => api.game.setCommentLikeState({ commentId: record.id, state }));
}
/** A page of reviews, or of replies to one. */
export const readReviews = (query: Parameters<typeof api.game.comments>[0]) =>
  withOpinions('review', async () => (await answerOf(api.game.comments(query))).comments);

/** Each name is followed by a semicolon. */
export const imagesFromComment = ({ imgs }: GameCommentRecord) => (imgs ?? '').split(';').filter(Boolean);
