/*
 * Answers the game calls about reviews, which are kept in world.reviews apart from the community's
 * posts. A repliedIndex of 0 means the game itself and any other number the review replied to;
 * hostOf turns this into the host string under which words are stored and found. Pictures travel
 * as one text with semicolons but are stored as a list, so they are split on writing and joined on
 * reading.
 */
import type { GameCommentRecord } from '../../src/core/api/game';
import { LikeState } from '../../src/core/enums/community';
import { GameCommentLikeState } from '../../src/core/enums/game';
import type { Call, Methods } from '../contract';
import { slice } from '../list-query';
import { gameById } from '../platform/games/catalogue';
import { personOf } from '../platform/people';
import { Refusal } from '../refusal';
import type { Word } from './words';

/** Replies hang on the review's number, which no other review of any game has. */
const hostOf = (gameId: number, repliedIndex: number) => (repliedIndex ? `review ${repliedIndex}` : `game ${gameId}`);

function recordOf({ world, session }: Call, gameId: number, word: Word): GameCommentRecord {
  const { words } = world.reviews;
  const { id, content, images, createTimeMS, authorId } = word;
  // Reviews know only like or not: a stored dislike would show as noCare here.
  const isLiked = words.opinionOf(session.player?.id, id) === LikeState.like;
  return {
    ...{ id, gameId, index: id, content, createTimeMS },
    imgs: images.map(name => `${name};`).join(''),
    userInfo: personOf(world, authorId),
    likes: words.likeNumbers(word).numberOfLike,
    myLike: isLiked ? GameCommentLikeState.like : GameCommentLikeState.noCare,
  };
}

export const reviews: Methods<'game'> = {
  comments({ gameId, repliedIndex, orderBy: [, direction], ...part }, call) {
    const found = call.world.reviews.words.on(hostOf(gameId, repliedIndex));
    // on() gives the oldest first in a fresh array, so reversing it leaves the store alone. It
    // must come before slice, or only the page would be turned round.
    if (direction === 'DESC') found.reverse();
    const comments = slice(found, part).map(word => recordOf(call, Number(gameId), word));
    return { total: found.length, comments };
  },
  postComment({ comment: { gameId, repliedIndex, content, imgs } }, { world, session }) {
    // A reply needs its review to exist, a review needs its game.
    if (repliedIndex ? !world.reviews.words.get(repliedIndex) : !gameById(Number(gameId)))
      throw new Refusal(1002, '内容已经不在了');
    // 'a.jpg;b.jpg;' splits into three parts, the last one empty; the filter drops it, and an
    // empty text gives no pictures.
    const images = imgs.split(';').filter(Boolean);
    world.reviews.write(hostOf(gameId, repliedIndex), session.me.id, content, images);
    return {};
  },
  setCommentLikeState({ commentId, state }, { world, session }) {
    // Any state other than like takes the like back.
    const opinion = state === GameCommentLikeState.like ? LikeState.like : LikeState.noCare;
    world.reviews.words.judge(session.me.id, commentId, opinion);
    return {};
  },
};
