/*
 * Connects the wallet's red packet calls to world.packets, which keeps the packets and moves the
 * money. What goes out passes through recordOf or is cut down to id and code, except for
 * grabHongbao, which returns the result of open as it is.
 */
import type { HongbaoRecord } from '../../src/core/api/wallet';
import { needPayPassword } from '../accounts/proofs';
import type { Methods } from '../contract';
import { page } from '../list-query';
import type { Packet } from './packets';

/**
 * Takes out the amounts still to be drawn and the phones that opened the packet; of the parts just
 * their number is told.
 */
const recordOf = ({ parts, ownerId: _, openedBy: __, ...packet }: Packet): HongbaoRecord => ({
  ...packet,
  remainSize: parts.length,
});
export const packetMethods: Methods<'wallet'> = {
  createHongbao({ tokenType, value, size, message }, call) {
    const { me } = call.session;
    // Has to come before create, which takes the money at once.
    needPayPassword(me, call);
    return { hongbao: recordOf(call.world.packets.create(me.id, tokenType, value, size, message)) };
  },
  getMyHongbaoIds({ pageNo, pageSize }, { world, session }) {
    const mine = page(world.packets.of(session.me.id), pageNo, pageSize);
    return { hongbaoIds: mine.map(({ id, code }) => ({ id, code })) };
  },
  getHongbaoListByIds({ hongbaoIds }, { world, session }) {
    // Looks among the player's own packets only: ids of others' packets or unknown ones are left
    // out, so the answer can be shorter than the question.
    const mine = new Map(world.packets.of(session.me.id).map(packet => [packet.id, packet]));
    return { hongbaos: hongbaoIds.flatMap(id => (mine.has(id) ? [recordOf(mine.get(id)!)] : [])) };
  },
  grabHongbao: ({ hongbaoId, code, phone }, { world }) => world.packets.open(hongbaoId, code, phone),
};
