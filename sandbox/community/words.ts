/*
 * Stores texts in one flat map and the opinions on them in another. A text belongs to whatever its
 * host string names, so threads are found by comparing hosts and not by links between objects.
 * Players' texts are checked in write, seeded ones go in unchecked, and both end in add, which
 * gives the id.
 */
import { LikeState } from '../../src/core/enums/community';
import type { Clock } from '../clock';
import { needOwnPictures } from '../platform/pictures/uploads';
import { Refusal } from '../refusal';
import type { Seed } from './seed';

/** What somebody wrote, and where: `host` is "game 1", "post 7", "comment 12" … */
export interface Word {
  id: number;
  host: string;
  authorId: number;
  title?: string;
  content: string;
  images: string[];
  createTimeMS: number;
  /** Opinions of people who have none that is kept. */
  likes: number;
  dislikes: number;
}
export type NewWord = Pick<Word, 'host' | 'authorId' | 'title' | 'content' | 'images'>;

const longest = 500;
const longestTitle = 30;

/** Texts that hang on something, and what each player thinks of them. */
export class Words {
  private readonly all = new Map<number, Word>();
  /**
   * The key is the word's id, a space and the player's id, so a player has one opinion on each
   * word.
   */
  private readonly opinions = new Map<string, LikeState>();

  constructor(private readonly clock: Clock) {}

  /** The oldest first. */
  on(host: string): Word[] {
    // A Map keeps the order of insertion, which is the order of time within a host because seed
    // sorts before adding. The array is new, so callers may sort it.
    return [...this.all.values()].filter(word => word.host === host);
  }
  get(id: number): Word | undefined {
    return this.all.get(Number(id));
  }
  write({ title, content, ...word }: NewWord): Word {
    // A missing title is fine, as comments have none; one that is given must not be blank.
    if (title != null && !title.trim()) throw new Refusal(1001, '请填写标题');
    if (!content?.trim()) throw new Refusal(1001, '请写点什么吧');
    if (content.length > longest || (title?.length ?? 0) > longestTitle) throw new Refusal(1001, '内容太长了');
    needOwnPictures(word.images);
    return this.add({ ...word, title, content, createTimeMS: this.clock.nowMS, likes: 0, dislikes: 0 });
  }
  /** Residents' words from before the start; `hostOf` says where the answers to one hang. */
  seed(host: string, seeds: Seed[], hostOf: (word: Word) => string) {
    // The defaults for likes, dislikes and images come before the seed's own values, while host,
    // author and time come after them. Two hoursAgo means 7,200,000 ms before now.
    for (const { by, hoursAgo, answers = [], ...said } of [...seeds].sort((a, b) => b.hoursAgo - a.hoursAgo)) {
      const createTimeMS = this.clock.nowMS - hoursAgo * 3_600_000;
      const word = this.add({ images: [], likes: 0, dislikes: 0, ...said, host, authorId: by, createTimeMS });
      if (answers.length) this.seed(hostOf(word), answers, hostOf);
    }
  }
  private add(word: Omit<Word, 'id'>): Word {
    // Nothing here removes a word, so size plus one is always a free number. Deleting from the map
    // would make ids repeat.
    const added = { ...word, id: this.all.size + 1 };
    this.all.set(added.id, added);
    return added;
  }

  judge(playerId: number, wordId: number, state: LikeState) {
    if (!this.all.has(Number(wordId))) throw new Refusal(1002, '内容已经不在了');
    this.opinions.set(`${wordId} ${playerId}`, state);
  }
  opinionOf(playerId: number | undefined, wordId: number): LikeState {
    return this.opinions.get(`${wordId} ${playerId}`) ?? LikeState.noCare;
  }
  likeNumbers({ id, likes, dislikes }: Word) {
    // The space after the id matters: without it, word 1 would also count the opinions on word 12.
    // A stored noCare adds to neither number.
    const known = [...this.opinions].filter(([key]) => key.startsWith(`${id} `)).map(([, state]) => state);
    const count = (state: LikeState) => known.filter(one => one === state).length;
    return { numberOfLike: likes + count(LikeState.like), numberOfDislike: dislikes + count(LikeState.dislike) };
  }
}
