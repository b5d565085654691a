/*
 * Answers the app's community calls: lists of ids, records by id, writing and likes. Reading goes
 * in two steps: a list call returns the total and one page of ids, and a second call turns ids
 * into records as the caller sees them. The texts live in world.community.words, tied together by
 * host strings such as "post 7". Writing goes through Community.write, which also plans a
 * resident's answer, while likes go straight to Words.
 */
import type { PostRecord } from '../../src/core/api/community';
import type { Slice } from '../../src/core/api/list-query';
import { LikeItemType } from '../../src/core/enums/community';
import type { Call, Methods } from '../contract';
import { slice } from '../list-query';
import { personOf } from '../platform/people';
import { Refusal } from '../refusal';
import { kindOf, under } from './community';
import type { NewWord, Word } from './words';

/**
 * Works without a signed-in player too: opinionOf then gets undefined for the player. The counts
 * are the same for everybody, and only myLikeState depends on who asks.
 */
function recordOf({ world, session }: Call, word: Word): PostRecord {
  const { id, title = '', content, images, createTimeMS, authorId } = word;
  return {
    ...{ id, title, content, images, createTimeMS },
    userInfo: personOf(world, authorId),
    likeNumbers: world.community.words.likeNumbers(word),
    myLikeState: world.community.words.opinionOf(session.player?.id, id),
  };
}
/** Those that exist, of this kind. */
const recordsOf = (call: Call, ids: number[], kind: LikeItemType) =>
  ids
    .flatMap(id => call.world.community.words.get(id) ?? [])
    .filter(word => kindOf(word) === kind)
    .map(word => recordOf(call, word));

/**
 * The total counts the whole list before the page is cut, so 12 words with a limit of 5 give total
 * 12 and at most 5 ids.
 */
const idsOf = (words: Word[], part: Slice) => ({ total: words.length, ids: slice(words, part).map(({ id }) => id) });
/**
 * Checks the kind as well as the id, because posts, comments and replies share one numbering. A
 * comment's id passed as a post is refused like an unknown one.
 */
function known({ world }: Call, id: number, kind: LikeItemType): Word {
  const word = world.community.words.get(id);
  if (!word || kindOf(word) !== kind) throw new Refusal(1002, '内容已经不在了');
  return word;
}
/** The author is who is signed in, whatever the call says. */
function write(call: Call, word: Omit<NewWord, 'authorId'>) {
  return { item: recordOf(call, call.world.community.write({ ...word, authorId: call.session.me.id })) };
}

export const community: Methods<'community'> = {
  postIds({ hostType, hostId, orderBy: [key], ...page }, { world: { community } }) {
    // Any key but createDate sorts by the last comment, which for a post without comments is its
    // own time.
    const timeOf = (post: Word) => (key === 'createDate' ? post.createTimeMS : community.lastTimeMS(post));
    // Sorting in place is harmless, as on() builds a new array. Equal times put the higher id
    // first, so pages keep a steady order.
    const posts = community.words.on(`${hostType} ${hostId}`).sort((a, b) => timeOf(b) - timeOf(a) || b.id - a.id);
    return idsOf(posts, page);
  },
  postsByIds: ({ ids }, call) => ({ posts: recordsOf(call, ids, LikeItemType.post) }),
  post: ({ item: { hostType, hostId, title, content, images } }, call) =>
    write(call, { host: `${hostType} ${hostId}`, title, content, images }),
  commentIds: ({ hostId, ...page }, { world }) => idsOf(world.community.words.on(`post ${hostId}`), page),
  commentsByIds: ({ ids }, call) => ({ comments: recordsOf(call, ids, LikeItemType.comment) }),
  // The host is built from the post that was found, so a comment can't hang on a missing post or
  // on another comment.
  comment: ({ item: { hostId, content, images } }, call) =>
    write(call, { host: under(known(call, hostId, LikeItemType.post)), content, images }),
  commentReplyIds: ({ commentId, ...page }, { world }) => idsOf(world.community.words.on(`comment ${commentId}`), page),
  commentRepliesByIds: ({ ids }, call) => ({ replies: recordsOf(call, ids, LikeItemType.commentReply) }),
  replyComment: ({ item: { commentId, content } }, call) =>
    write(call, { host: under(known(call, commentId, LikeItemType.comment)), content, images: [] }),
  setLikeState({ item: { itemType, itemId, state } }, call) {
    // The opinion is stored for the signed-in player; a userId sent in the item isn't read.
    call.world.community.words.judge(call.session.me.id, known(call, itemId, itemType).id, state);
    return {};
  },
};
