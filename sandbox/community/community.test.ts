/*
 * Plays the community and the game reviews through whole calls, as the app would send them. Each
 * test makes its own World, so texts, likes and the clock don't leak between them. The first
 * follows one comment with two visitors, so that shared counts and personal state can be told
 * apart; the second does the same round for reviews with one.
 */
import { expect, it } from 'vitest';
import { visit } from '../testing';
import { World } from '../world';

const first = { offset: 0, limit: 5 };
const latest = { hostType: 'game', hostId: 1, orderBy: ['timeOfComment', 'DESC'], ...first };

it('moves a post up when it is commented on, tells the counts to everybody, and has an answer after a while', async () => {
  const world = new World();
  const writer = await visit(world, '13812345678');
  const reader = await visit(world, '13900000001');
  const idsOf = async (list: object) => (await reader.call('community.postIds', list)).result.ids as number[];
  // Takes a post from beyond the first page, so that finding it first later can come only from the
  // new comment.
  const last = (await idsOf({ ...latest, offset: 10 })).at(-1)!;
  // The item names the reader as author, but the writer sends it; the name checked below shows
  // that the session decides.
  const comment = { hostType: 'post', hostId: last, content: '好帖', authorId: reader.id, images: ['upload-1.jpeg'] };
  const { item } = (await writer.call('community.comment', { item: comment })).result;
  expect(item.userInfo.nickName).toBe('沈知意');
  expect((await idsOf(latest))[0]).toBe(last);
  // Sorted by creation the post stays where it was, since a comment changes only its last time.
  expect((await idsOf({ ...latest, orderBy: ['createDate', 'DESC'] }))[0]).not.toBe(last);

  const like = { itemType: 'comment', itemId: item.id, userId: writer.id, state: 'like' };
  // Three opinions in a row must leave one like and no dislike, because each replaces the one
  // before.
  for (const state of ['like', 'dislike', 'like'])
    await writer.call('community.setLikeState', { item: { ...like, state } });
  const seen = async () => (await reader.call('community.commentsByIds', { ids: [item.id] })).result.comments[0];
  // The reader sees the writer's like in the count, yet his own state stays noCare.
  expect(await seen()).toMatchObject({ likeNumbers: { numberOfLike: 1, numberOfDislike: 0 }, myLikeState: 'noCare' });
  // The resident answers after 45 seconds, so a minute is enough for one reply.
  world.clock.pass(60_000);
  const replies = await reader.call('community.commentReplyIds', { commentId: item.id, ...first });
  expect(replies.result.total).toBe(1);

  // One case for each refusal: only white space, a post that doesn't exist, and an empty title.
  const refused = [
    await writer.call('community.comment', { item: { ...comment, content: ' \n' } }),
    await writer.call('community.comment', { item: { ...comment, hostId: 99_999 } }),
    await writer.call('community.post', {
      item: { hostType: 'game', hostId: 1, title: '', content: '好', images: [] },
    }),
  ];
  expect(refused.map(({ error }) => error?.message)).toEqual(['请写点什么吧', '内容已经不在了', '请填写标题']);
});

it('keeps the reviews of a game with their pictures, replies and likes', async () => {
  const world = new World();
  const { call } = await visit(world, '13812345678');
  const list = async (repliedIndex: number) =>
    (await call('game.comments', { gameId: 4, repliedIndex, ...first, orderBy: ['createDate', 'DESC'] })).result;
  expect(await list(0)).toEqual({ total: 0, comments: [] });
  await call('game.postComment', { comment: { gameId: 4, repliedIndex: 0, content: '耐玩', imgs: 'a.jpg;b.jpg;' } });
  const [review] = (await list(0)).comments;
  expect(review).toMatchObject({ imgs: 'a.jpg;b.jpg;', likes: 0, myLike: 0 });
  // The review's index goes in as repliedIndex, which makes this a reply and keeps it out of the
  // game's own list.
  await call('game.postComment', { comment: { gameId: 4, repliedIndex: review.index, content: '补充一句', imgs: '' } });
  await call('game.setCommentLikeState', { commentId: review.id, state: 1 });
  expect((await list(0)).comments[0]).toMatchObject({ likes: 1, myLike: 1 });
  expect((await list(review.index)).comments[0].content).toBe('补充一句');
});
