import type { GameUserRecord } from '../../../src/core/api/user';
import { gameById } from '../games/catalogue';

/** The remarks of the accounts that everybody has from before. */
const remarksIn = (gameId: number): string[] => {
  if (gameId === 1) return ['主号', ''];
  return gameId === 3 || !isForSale(gameId) ? ['和朋友一起玩'] : [];
};
export const isForSale = (gameId: number) => gameById(gameId)?.createUserCostValue !== undefined;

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
