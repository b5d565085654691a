import { api } from '../../core/api';
import type { GameCommentRecord } from '../../core/api/game';
import { GameCommentLikeState } from '../../core/enums/game';
import { changeAtOnce } from '../words/opinions';

const judge = (record: GameCommentRecord, state: GameCommentLikeState, more: number) =>
  changeAtOnce(record, { myLike: state, likes: (record.likes ?? 0) + more }, () =>
    api.game.setCommentLikeState({ commentId: record.id, state }),
  );
export const like = (record: GameCommentRecord) => judge(record, GameCommentLikeState.like, 1);
export const cancelLike = (record: GameCommentRecord) => judge(record, GameCommentLikeState.noCare, -1);

/** Each name is followed by a semicolon. */
export const imagesFromComment = ({ imgs }: GameCommentRecord) => (imgs ?? '').split(';').filter(Boolean);
