import { api } from '../../core/api';
import type { InviteeRecord } from '../../core/api/user';
import { VIPData } from '../../core/data/vip-data';
import { faceUrl } from '../../core/media/picture-data';
import { decimal, safeAdd } from '../../core/util/decimals';
import { formatDateMS } from '../../core/util/format-date';
import { hidePhone } from '../../core/util/texts';
import { answerOf } from '../../core/rpc/answer-of';
import { PagedList, pageOf, sliceOf } from '../../framework/paged-list';

/** An invited player as lists show him. */
export interface InviteeCardData {
  id: number;
  nickName: string;
  phone: string;
  vipLevel: number;
  isBind: boolean;
  headImg: string;
  vipImg?: string;
  createTime: string;
  /** What he has brought in QXT, with two decimals; nothing until it is known. */
  value?: string;
}

export const cardOf = (invitee: InviteeRecord, value?: number): InviteeCardData => ({
  id: invitee.id,
  nickName: invitee.nickName ?? '',
  phone: invitee.phone || '--',
  vipLevel: invitee.vipLevel,
  isBind: invitee.isBind,
  headImg: faceUrl(invitee.headImg),
  vipImg: VIPData.inst.badgeUrlForLevel(invitee.vipLevel),
  createTime: formatDateMS(invitee.createDate, 'yyyy-MM-dd'),
  value: value === undefined ? undefined : decimal(value).toFixed(2),
});

/** What each of them has brought the player, by spending in games and on the platform. */
export async function rewardValues(invitedIds: number[]): Promise<number[]> {
  if (!invitedIds.length) return [];
  const [platform, game] = await Promise.all([
    answerOf(api.pay.platformRewardValuesByInvitedIds({ invitedIds })),
    answerOf(api.game.rewardValuesByInvitedIds({ invitedIds })),
  ]);
  return invitedIds.map((_, i) => safeAdd(platform.rewardValues?.[i] ?? 0, game.rewardValues?.[i] ?? 0));
}

/** A friend with those whom he invited himself. Their rewards are only asked for once somebody looks at them. */
export class Invitee {
  folded = true;
  readonly head: InviteeCardData;
  readonly friends: PagedList<InviteeCardData>;

  constructor(record: InviteeRecord, value: number) {
    this.head = cardOf(record, value);
    this.friends = new PagedList(10, async page => {
      const query = { invitedId: record.id, gap: 2 as const, ...sliceOf(page) };
      const { users = [] } = await answerOf(api.user.inviteds(query));
      const values = this.folded ? [] : await rewardValues(users.map(({ id }) => id));
      return pageOf(users, (user, i) => cardOf({ ...user, phone: hidePhone(user.phone) }, values[i]));
    });
  }
  get id() {
    return this.head.id;
  }
  /** Whom he invited is there to see, or wasn't to be had: then unfolding asks again. */
  get opens() {
    return !this.folded || !!this.friends.rows.length || !!this.friends.failure;
  }
  async switch() {
    if (!this.opens) return;
    this.folded = !this.folded;
    if (!this.folded && this.friends.failure) return this.friends.more();
    const unknown = this.friends.rows.filter(({ value }) => value === undefined);
    if (this.folded || !unknown.length) return;
    try {
      const values = await rewardValues(unknown.map(({ id }) => id));
      unknown.forEach((row, i) => (row.value = decimal(values[i]).toFixed(2)));
    } catch (error) {
      console.error(error); // they keep their dashes, and unfolding asks again
    }
  }
  /** Near the end of their box the next ones come. */
  scrolled({ target }: Event) {
    const { scrollHeight, scrollTop, clientHeight } = target as Element;
    if (scrollHeight - scrollTop - clientHeight > 30 || this.friends.noMore || this.friends.loading) return;
    void this.friends.more();
  }
}
