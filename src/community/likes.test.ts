/*
 * Checks that a like survives a list being read anew at the same moment, for posts and for
 * reviews. The fake server holds back the second reading and the like, so the test decides which
 * is answered first. A like that was accepted must outlast an older reading that doesn't know of
 * it, and a refused one must vanish again.
 */
import { TestBed } from '@angular/core/testing';
import { UserData } from '../core/data/user-data';
import { fakeServer } from '../core/rpc/fake-server';
import { pageHelp } from '../framework/page-help';
import { GameCommunityComponent } from './posts/game-community.component';
import { GameCommentListComponent } from './reviews/game-comment-list.component';

const lists = {
  posts: [GameCommunityComponent, (it: GameCommunityComponent) => it.posts],
  reviews: [GameCommentListComponent, (it: GameCommentListComponent) => it.items],
} as const;

// The two numbers are the likes shown after the reading has come in, and those shown once the like
// is answered too.
it.each([
  ['posts', 'counts', [1, 1]],
  ['posts', 'is taken back when refused', [1, 0]],
  ['reviews', 'counts', [1, 1]],
  ['reviews', 'is taken back when refused', [1, 0]],
] as const)('a like given while a list of %s is read anew %s', async (kind, outcome, counts) => {
  const answers: (() => void)[] = [];
  // Queues the answer instead of giving it; calling the queued function lets it through. The queue
  // keeps the order of the requests.
  const later = <A>(answer: A) => new Promise<A>(resolve => answers.push(() => resolve(answer)));
  const like = async () => {
    await later({});
    if (outcome !== 'counts') throw { code: 1002, message: '内容已经不在了' };
  };
  let reads = 0;
  // One record serves both lists, so it carries the fields of a post and of a comment; its likes
  // stay 0 in each reading.
  const record = { id: 7, content: '', title: '', likes: 0, likeNumbers: { numberOfLike: 0, numberOfDislike: 0 } };
  // The first reading is answered at once to fill the list; later ones wait in the queue.
  const read = (answer: object) => (reads++ ? later(answer) : answer);
  fakeServer({
    'community.postIds': () => ({ ids: [7], total: 1 }),
    'community.commentIds': () => ({ ids: [], total: 0 }),
    'community.postsByIds': () => read({ posts: [record] }),
    'game.comments': ({ repliedIndex }: { repliedIndex: number }) =>
      repliedIndex === 0 ? read({ comments: [record] }) : { comments: [] },
    'community.setLikeState': like,
    'game.setCommentLikeState': like,
  });
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(pageHelp, 'toast').mockReturnValue();
  vi.spyOn(UserData.inst.userInfo, 'getData').mockResolvedValue({ id: 7 } as never);
  const [component, listOf] = lists[kind];
  const fixture = TestBed.createComponent<GameCommunityComponent | GameCommentListComponent>(component);
  fixture.componentRef.setInput('gameId', 3);
  fixture.autoDetectChanges();
  const list = listOf(fixture.componentInstance as never);
  await list.more();
  // Looked up anew each time after change detection, since a fresh reading may have replaced the
  // element.
  const button = () => (
    fixture.detectChanges(),
    fixture.nativeElement.querySelector('[aria-label^=赞]') as HTMLElement
  );
  const shown = () => Number(button().textContent);

  // Not awaited here: the reading must still be open when the like is given, which makes it
  // answers[0] and the like answers[1].
  const reading = list.restart();
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  button().click();
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  // The accepted like is settled first, then the reading brings its old 0; the count must still be
  // 1.
  if (outcome === 'counts') answers[1](); // before what was asked earlier
  await new Promise(resolve => setTimeout(resolve, 20));
  answers[0]();
  await reading;
  // In the refused case the like is still open here and shows as 1; only the refusal below brings
  // it down to 0.
  const before = shown();
  // For an accepted like this is the second call, which does nothing, as a promise resolves only
  // once.
  answers[1]();
  await new Promise(resolve => setTimeout(resolve, 20));
  expect([before, shown()]).toEqual(counts);
});
