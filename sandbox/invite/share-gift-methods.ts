/*
 * Reports opened share links to `ShareGifts` and tells a player what his links brought today.
 */
import type { Methods } from '../contract';
import { aDay } from './share-gifts';

export const shareVisits: Methods<'view'> = {
  enterPage({ inviteCode }, { world, session }) {
    // A visitor who has not signed in counts by his session.
    world.shareGifts.visit(inviteCode, String(session.player?.id ?? session.id));
    return {};
  },
};
export const visitGifts: Methods<'wallet'> = {
  todayGivedHzm: (_, { world, session }) => ({ value: world.shareGifts.today(session.me.id), max: aDay }),
};
