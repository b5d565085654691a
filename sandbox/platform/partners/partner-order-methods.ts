import { randomUUID } from 'node:crypto';
import { BusinessReturnCode, TokenType, TransferEventCode } from '../../../src/core/enums';
import { needPayPassword } from '../../accounts/proofs';
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { gameById } from '../games/catalogue';
import type { PaidOrder } from './partner-orders';

/** What a partner game asks for, as its kit sends it. */
interface Request {
  appId?: string | number;
  cpOrderId?: string;
  qxt?: number;
  payType?: string;
  payValue?: number;
}

const gameOf = ({ appId }: Request) => {
  const game = gameById(Number(appId));
  if (!game) throw new Refusal(BusinessReturnCode.BuyFail, '没有这个游戏');
  return game;
};

export const partnerMethods: Methods<'user'> = {
  loginFor3rdApp({ request, gameUserId }, { world, session }) {
    const { id } = gameOf(request);
    const accounts = world.gameAccounts.of(session.me.id, id);
    const account = accounts.find(account => !gameUserId || account.gameUserId === gameUserId);
    if (!account) throw new Refusal(BusinessReturnCode.BuyFail, '没有这个游戏账号');
    return { result: { code: 0, appId: id, gameUserId: account.gameUserId, token: randomUUID() } };
  },
  payFor3rdApp({ request }, call) {
    const { world, session } = call;
    const { appId, cpOrderId, qxt, payType, payValue }: Request = request;
    const game = gameOf(request);
    const key = `${game.id} ${cpOrderId}`;
    const known = world.partnerOrders.paid.get(key);
    if (known) return { result: known };
    needPayPassword(session.me, call);
    const [ticker, value] = qxt == null ? [payType, payValue] : ['QXT', qxt];
    const type = TokenType[ticker as keyof typeof TokenType];
    if (typeof type !== 'number' || !(Number(value) > 0)) return { result: { code: 1, errMsg: '订单金额不正确' } };
    if (world.wallets.balance(session.me.id, type) < Number(value))
      return { result: { code: 1, errMsg: `${ticker}余额不足` } };
    world.wallets.change(session.me.id, type, -Number(value), {
      event: TransferEventCode.COST_CP_GAME,
      payload: String(game.id),
      desc: `《${game.name}》消费`,
    });
    const paid: PaidOrder = { code: 0, appId, cpOrderId, orderId: randomUUID() };
    world.partnerOrders.paid.set(key, paid);
    return { result: paid };
  },
};
