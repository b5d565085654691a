import { BusinessReturnCode, TokenType, TransferEventCode } from '../../../src/core/enums';
import { needPayPassword } from '../../accounts/proofs';
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { gameById } from '../games/catalogue';
import { isForSale } from './game-accounts';

export const gameAccountMethods: Methods<'user'> = {
  getGameUsers({ gameId }, { world, session }) {
    const gameUsers = world.gameAccounts.of(session.me.id, gameId);
    return { createdNum: gameUsers.length, gameUsers };
  },
  createGameUser({ gameId, createdNum }, call) {
    const { world, session } = call;
    const { me } = session;
    const game = gameById(gameId);
    if (!game || !isForSale(gameId)) throw new Refusal(BusinessReturnCode.BuyFail, '该游戏暂不开放新账号');
    const { createUserCostType = TokenType.QXS, createUserCostValue = 0 } = game;
    if (createUserCostValue) needPayPassword(me, call);
    // the same wish sent twice makes one account
    if (createdNum !== world.gameAccounts.of(me.id, gameId).length)
      throw new Refusal(BusinessReturnCode.BuyFail, '账号数量已变化，请刷新后再试');
    const reason = {
      event: TransferEventCode.COST_CP_GAME,
      payload: String(gameId),
      desc: `《${game.name}》新账号`,
    };
    if (createUserCostValue) world.wallets.change(me.id, createUserCostType, -createUserCostValue, reason);
    return { gameUser: world.gameAccounts.create(me.id, gameId) };
  },
  updateGameUserRemarke({ gameUserId, remarke }, { world, session }) {
    const account = world.gameAccounts.find(session.me.id, gameUserId);
    if (!account) throw new Refusal(BusinessReturnCode.BuyFail, '没有这个账号');
    account.remarke = remarke;
    return {};
  },
};
