/*
 * Answers the calls about a player's messages, his inviter's code and his feedback. Messages and
 * wallets do the work; here the gifts for both sides are paid and answers are shaped.
 */
import { TokenType, TransferEventCode } from '../../src/core/enums';
import type { Methods } from '../contract';
import { Refusal } from '../refusal';
import { page } from '../list-query';

/** Long enough to leave the page and see that an answer has come. */
const answerMS = 60_000;

/** For who enters a friend's code, and for the friend. */
const inviteGift = 50;

export const meMethods: Methods<'user'> = {
  getMessageList: ({ pageNo, pageSize, type }, { world, session: { me } }) => ({
    list: page(world.messages.of(me.id, type), pageNo, pageSize).map(({ gift: _, type: __, ...message }) => message),
  }),
  getUnReadMessageTotal: ({ type }, { world, session: { me } }) => ({ total: world.messages.unread(me.id, type) }),
  updateMessageStatus({ newsId }, { world, session: { me } }) {
    world.messages.read(me.id, newsId.map(Number));
  },
  setInviteCode({ inviteCode }, { world: { family, wallets }, session: { me } }) {
    // Must come first: it throws for one's own code or a second one, before anything is paid, and
    // it sets the inviter who is read below.
    family.bind(me.id, inviteCode);
    const { SYSTEM_INVITE, SYSTEM_INVITED } = TransferEventCode;
    wallets.change(me.id, TokenType.QXT, inviteGift, { event: SYSTEM_INVITED, desc: '填写邀请码' });
    wallets.change(family.inviterOf(me.id)!, TokenType.QXT, inviteGift, {
      event: SYSTEM_INVITE,
      desc: '好友填写邀请码',
    });
    // The gift times a million: 50 is answered as 50000000, while the wallets move 50.
    return { state: true, QXS: inviteGift * 1e6 };
  },
  sendUserFeedBack({ userUploadText, userUploadImgs }, { world, session: { me } }) {
    // Pictures alone are enough; blank text without them is refused.
    if (!userUploadText.trim() && !userUploadImgs) throw new Refusal(1001, '请输入反馈意见');
    const body = '感谢你的反馈，我们已经转给相关的同事，修复后会再告诉你。';
    world.clock.after(answerMS, () => world.messages.send(me.id, { title: '客服回复', body }));
  },
};
