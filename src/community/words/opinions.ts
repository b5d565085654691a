import { api } from '../../core/api';
import type { CommentReplyRecord } from '../../core/api/community';
import { LikeItemType, LikeState } from '../../core/enums/community';
import { Failure, failureText } from '../../core/rpc/failure';
import type { RpcResult } from '../../core/rpc/call';
import { pageHelp } from '../../framework/page-help';

/** What the player has just thought of something. */
interface Opinion {
  /** Kind and id of the record. */
  of: string;
  show(record: object): void;
}
const underWay = new Set<Opinion>();
/** For each list that is being read what its answer may not know of. */
const unread = new Set<Set<Opinion>>();

/**
 * Changes a record at once and sends what has changed; taken back when that fails or nobody is signed in. Taps on the
 * same record do nothing meanwhile.
 */
export async function changeAtOnce<R extends { id: number }>(
  kind: string,
  record: R,
  change: (record: R) => Partial<R>,
  send: (userId: number) => Promise<RpcResult<unknown>>,
): Promise<void> {
  const before = new Map<R, Partial<R>>();
  const show = (one: R) => {
    const now = change(one);
    before.set(one, Object.fromEntries(Object.keys(now).map(key => [key, one[key as keyof R]])) as Partial<R>);
    Object.assign(one, now);
  };
  const opinion = { of: `${kind} ${record.id}`, show };
  if ([...underWay].some(({ of }) => of === opinion.of)) return;
  for (const opinions of [underWay, ...unread]) opinions.add(opinion);
  show(record);
  const takeBack = () => {
    for (const [one, was] of before) Object.assign(one, was);
    for (const opinions of unread) opinions.delete(opinion);
  };
  try {
    const user = await pageHelp.userInfoOrToLoginPage();
    const { error } = user ? await send(user.id) : {};
    if (error) throw Failure.of(error, 'like: ');
    if (!user) takeBack();
  } catch (error) {
    console.error(error);
    takeBack();
    pageHelp.toast(failureText(error, '操作失败，请稍后再试'));
  }
  underWay.delete(opinion);
}

/** Reads records for a list. What the player has said meanwhile, on the rows that they replace, shows on them, too. */
export async function withOpinions<R extends { id: number }>(
  kind: string,
  read: () => Promise<R[] | undefined>,
): Promise<R[]> {
  const opinions = new Set(underWay);
  unread.add(opinions);
  try {
    const records = (await read()) ?? [];
    for (const opinion of opinions)
      for (const record of records) if (opinion.of === `${kind} ${record?.id}`) opinion.show(record);
    return records;
  } finally {
    unread.delete(opinions);
  }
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
  const change = ({ likeNumbers, myLikeState }: Judged) => {
    const { numberOfLike = 0, numberOfDislike = 0 } = likeNumbers ?? {};
    const more = (one: LikeState) => Number(state === one) - Number(myLikeState === one);
    return {
      myLikeState: state,
      likeNumbers: {
        numberOfLike: numberOfLike + more(LikeState.like),
        numberOfDislike: numberOfDislike + more(LikeState.dislike),
      },
    };
  };
  return changeAtOnce(itemType, item, change, userId =>
    api.community.setLikeState({ item: { itemType, itemId: item.id, userId, state } }),
  );
}
