import { CommentHostType, LikeItemType, LikeState, PostHostType } from '../../src/core/enums/community';
import { neighbours } from '../citygame/people/residents';
import type { Clock } from '../clock';
import { firstPosts } from './posts';
import { type NewWord, type Word, Words } from './words';

/** What a word hangs on tells what it is. */
export const kindOf = ({ host }: Word): LikeItemType =>
  host.startsWith(`${CommentHostType.post} `)
    ? LikeItemType.comment
    : host.startsWith('comment ')
      ? LikeItemType.commentReply
      : LikeItemType.post;
export const under = (word: Word) => `${kindOf(word)} ${word.id}`;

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

  constructor(private readonly clock: Clock) {
    this.words = new Words(clock);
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
    this.clock.after(45_000, () => {
      const resident = neighbours[id % neighbours.length].id;
      this.words.judge(resident, id, LikeState.like);
      const host = kindOf(written) === LikeItemType.commentReply ? written.host : under(written);
      const content = friendlyWords[(id + authorId) % friendlyWords.length];
      this.words.write({ host, authorId: resident, content, images: [] });
    });
    return written;
  }
}
