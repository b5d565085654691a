/*
 * Walks one post through likes and dislikes against a fake server that first refuses, then
 * accepts, then refuses again. The steps share that post and the list of requests, so the later
 * expectations build on the earlier steps.
 */
import { UserData } from '../../core/data/user-data';
import { LikeItemType, LikeState } from '../../core/enums/community';
import { fakeServer } from '../../core/rpc/fake-server';
import { pageHelp } from '../../framework/page-help';
import { type Judged, switchDislike, switchLike } from './opinions';

it('counts a like at once and once, turns a dislike into it, and takes back what the server refuses', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const toast = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  vi.spyOn(UserData.inst.userInfo, 'getData').mockResolvedValue({ id: 7 } as never);
  let refuses = true;
  const { asked } = fakeServer({
    'community.setLikeState': () => {
      if (refuses) throw { code: 1002, message: '内容已经不在了' };
      return {};
    },
  });
  const post = { id: 3 } as Judged;
  const numbers = () => [post.myLikeState, post.likeNumbers?.numberOfLike, post.likeNumbers?.numberOfDislike];

  await switchLike(post, LikeItemType.post);
  expect(post.myLikeState).toBeUndefined();
  refuses = false;
  // Both run up to their first wait before anything is awaited, so the dislike already shows; the
  // like finds the same record under way and sends nothing.
  const taps = [switchDislike(post, LikeItemType.post), switchLike(post, LikeItemType.post)];
  expect(numbers()).toEqual([LikeState.dislike, 0, 1]);
  await Promise.all(taps);
  await switchDislike(post, LikeItemType.post);
  // The refused like and the dislike; the second dislike in a row asks nothing.
  expect(asked('community.setLikeState')).toHaveLength(2);
  await switchLike(post, LikeItemType.post);
  expect(numbers()).toEqual([LikeState.like, 1, 0]);
  expect(asked('community.setLikeState').at(-1)).toEqual({
    item: { itemType: 'post', itemId: 3, userId: 7, state: 'like' },
  });
  refuses = true;
  // Shows no like and a count of 0 first; the refusal restores the like and its 1.
  await switchLike(post, LikeItemType.post);
  expect(numbers()).toEqual([LikeState.like, 1, 0]);
  expect(toast).toHaveBeenCalledWith('内容已经不在了');
});
