import type { GameUserRecord } from '../../../src/core/api/user';
import { BusinessReturnCode, TokenType, TransferEventCode } from '../../../src/core/enums';
import { needPayPassword } from '../../accounts/proofs';
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { gameById } from '../catalogue';

/** The remarks of the accounts that everybody has from before. */
const remarksIn = (gameId: number): string[] => {
  if (gameId === 1) return ['主号', ''];
  return gameId === 3 || !isForSale(gameId) ? ['和朋友一起玩'] : [];
};
const isForSale = (gameId: number) => gameById(gameId)?.createUserCostValue !== undefined;

/** Every player's accounts inside the partner games. */
export class GameAccounts {
  private readonly accounts = new Map<string, GameUserRecord[]>();

  of(playerId: number, gameId: number): GameUserRecord[] {
    const key = `${playerId} ${gameId}`;
    const known = this.accounts.get(key);
    if (known) return known;
    this.accounts.set(key, []);
    for (const remarke of remarksIn(gameId)) this.create(playerId, gameId, remarke);
    return this.of(playerId, gameId);
  }
  create(playerId: number, gameId: number, remarke = ''): GameUserRecord {
    const accounts = this.of(playerId, gameId);
    const gameUserId = String(gameId * 1e8 + playerId * 100 + accounts.length + 1);
    const account = { gId: gameId, uId: playerId, gameUserId, remarke };
    accounts.push(account);
    return account;
  }
  find(playerId: number, gameUserId: string): GameUserRecord | undefined {
    return this.of(playerId, Math.floor(Number(gameUserId) / 1e8)).find(account => account.gameUserId === gameUserId);
  }
}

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
