/*
 * Keeps the reviews of games and the replies to them in a Words of its own, so their ids are
 * counted apart from those of posts. The constructor fills in the first reviews, and each write
 * plans a resident's like and answer.
 */
import { LikeState } from '../../src/core/enums/community';
import { neighbours } from '../citygame/people/residents';
import type { Clock } from '../clock';
import { firstReviews } from './first-reviews';
import { Words } from './words';

const thanks = ['说得中肯。', '看了你的评论去下载的，不后悔！', '同感。'];

/** What players say of the games themselves, and the replies to it. */
export class Reviews {
  readonly words: Words;

  constructor(private readonly clock: Clock) {
    this.words = new Words(clock);
    for (const [gameId, reviews] of Object.entries(firstReviews))
      this.words.seed(`game ${gameId}`, reviews, ({ id }) => `review ${id}`);
  }
  write(host: string, authorId: number, content: string, images: string[]) {
    const { id } = this.words.write({ host, authorId, content, images });
    this.clock.after(60_000, () => {
      const resident = neighbours[id % neighbours.length].id;
      this.words.judge(resident, id, LikeState.like);
      const answer = { authorId: resident, content: thanks[id % thanks.length], images: [] };
      // Goes to words.write and not to this class's write, so an answer never brings a further
      // answer. A reply is answered beside itself, under the same review.
      this.words.write({ ...answer, host: host.startsWith('review ') ? host : `review ${id}` });
    });
  }
}
