import { api } from '../../core/api';
import type { CommentReplyRecord } from '../../core/api/community';
import { LikeItemType, LikeState } from '../../core/enums/community';
import { Failure, failureText } from '../../core/rpc/failure';
import type { RpcResult } from '../../core/rpc/call';
import { pageHelp } from '../../framework/page-help';

const changing = new WeakSet<object>();

/**
 * Changes a record at once and sends what has changed; taken back when that fails or nobody is signed in. Taps on the
 * same record do nothing meanwhile.
 */
export async function changeAtOnce<R extends object>(
  record: R,
  change: Partial<R>,
  send: (userId: number) => Promise<RpcResult<unknown>>,
): Promise<void> {
  if (changing.has(record)) return;
  changing.add(record);
  const before = Object.fromEntries(Object.keys(change).map(key => [key, record[key as keyof R]]));
  Object.assign(record, change);
  try {
    const user = await pageHelp.userInfoOrToLoginPage();
    const { error } = user ? await send(user.id) : {};
    if (error) throw Failure.of(error, 'like: ');
    if (!user) Object.assign(record, before);
  } catch (error) {
    console.error(error);
    Object.assign(record, before);
    pageHelp.toast(failureText(error, '操作失败，请稍后再试'));
  }
  changing.delete(record);
}

export type Judged = Pick<CommentReplyRecord, 'id' | 'likeNumbers' | 'myLikeState'>;

/** Likes, or takes the like back; a dislike turns into a like. */
export function switchLike(item: Judged, itemType: LikeItemType): Promise<void> {
  return judge(item, itemType, item.myLikeState === LikeState.like ? LikeState.noCare : LikeState.like);
}
/** Nothing takes a dislike back but a like. */
export async function switchDislike(item: Judged, itemType: LikeItemType): Promise<void> {
  if (item.myLikeState !== LikeState.dislike) await judge(item, itemType, LikeState.dislike);
}
function judge(item: Judged, itemType: LikeItemType, state: LikeState) {
  const { numberOfLike = 0, numberOfDislike = 0 } = item.likeNumbers ?? {};
  const change = (one: LikeState) => Number(state === one) - Number(item.myLikeState === one);
  const likeNumbers = {
    numberOfLike: numberOfLike + change(LikeState.like),
    numberOfDislike: numberOfDislike + change(LikeState.dislike),
  };
  return changeAtOnce(item, { myLikeState: state, likeNumbers }, userId =>
    api.community.setLikeState({ item: { itemType, itemId: item.id, userId, state } }),
  );
}
