import type { PostRecord } from '../../src/core/api/community';
import { CommentHostType, LikeItemType, LikeState, PostHostType } from '../../src/core/enums/community';
import { neighbours } from '../citygame/people/residents';
import type { Call, Methods } from '../contract';
import { personOf } from '../platform/people';
import { Refusal } from '../refusal';
import type { World } from '../world';
import { firstPosts } from './posts';
import { type NewWord, type Word, Words } from './words';

/** What a word hangs on tells what it is. */
const kindOf = ({ host }: Word): LikeItemType =>
  host.startsWith(`${CommentHostType.post} `)
    ? LikeItemType.comment
    : host.startsWith('comment ')
      ? LikeItemType.commentReply
      : LikeItemType.post;
const under = (word: Word) => `${kindOf(word)} ${word.id}`;

const friendlyWords = [
  '说得真好，学到了。',
  '我也是这么想的！',
  '收藏了，今晚就去试试。',
  '哈哈，有画面了。',
  '支持一下。',
];

/** Posts on games, their comments, and the replies to these. */
export class Community {
  readonly words: Words;

  constructor(private readonly world: Pick<World, 'clock'>) {
    this.words = new Words(world.clock);
    for (const [gameId, posts] of Object.entries(firstPosts))
      this.words.seed(`${PostHostType.game} ${gameId}`, posts, under);
  }
  /** When somebody last wrote below a post; without comments its own time. */
  lastTimeMS(post: Word): number {
    return this.words.on(under(post)).at(-1)?.createTimeMS ?? post.createTimeMS;
  }
  /** A resident answers after a while: below a post or a comment, and to a reply beside it. */
  write(word: NewWord): Word {
    const written = this.words.write(word);
    const { authorId, id } = written;
    this.world.clock.after(45_000, () => {
      const resident = neighbours[id % neighbours.length].id;
      this.words.judge(resident, id, LikeState.like);
      const host = kindOf(written) === LikeItemType.commentReply ? written.host : under(written);
      const content = friendlyWords[(id + authorId) % friendlyWords.length];
      this.words.write({ host, authorId: resident, content, images: [] });
    });
    return written;
  }
}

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

const slice = (words: Word[], { offset, limit }: { offset: number; limit: number }) => ({
  total: words.length,
  ids: words.slice(offset, offset + limit).map(({ id }) => id),
});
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
    const timeOf = (post: Word) => (key === 'createDate' ? post.createTimeMS : community.lastTimeMS(post));
    const posts = community.words.on(`${hostType} ${hostId}`).sort((a, b) => timeOf(b) - timeOf(a) || b.id - a.id);
    return slice(posts, page);
  },
  postsByIds: ({ ids }, call) => ({ posts: recordsOf(call, ids, LikeItemType.post) }),
  post: ({ item: { hostType, hostId, title, content, images } }, call) =>
    write(call, { host: `${hostType} ${hostId}`, title, content, images }),
  commentIds: ({ hostId, ...page }, { world }) => slice(world.community.words.on(`post ${hostId}`), page),
  commentsByIds: ({ ids }, call) => ({ comments: recordsOf(call, ids, LikeItemType.comment) }),
  comment: ({ item: { hostId, content, images } }, call) =>
    write(call, { host: under(known(call, hostId, LikeItemType.post)), content, images }),
  commentReplyIds: ({ commentId, ...page }, { world }) => slice(world.community.words.on(`comment ${commentId}`), page),
  commentRepliesByIds: ({ ids }, call) => ({ replies: recordsOf(call, ids, LikeItemType.commentReply) }),
  replyComment: ({ item: { commentId, content } }, call) =>
    write(call, { host: under(known(call, commentId, LikeItemType.comment)), content, images: [] }),
  setLikeState({ item: { itemType, itemId, state } }, call) {
    call.world.community.words.judge(call.session.me.id, known(call, itemId, itemType).id, state);
    return {};
  },
};
