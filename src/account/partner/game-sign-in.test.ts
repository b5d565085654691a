import type { GameRecord } from '../../core/api/game';
import { TokenType } from '../../core/enums/token-type';
import { fakeServer } from '../../core/rpc/fake-server';
import { pageHelp } from '../../framework/page-help';
import { startTestApp } from '../../framework/test-app';
import { GameSignIn } from './game-sign-in';

it.each([
  ['at once where the game names no price', {}, 'new', 0],
  ['at once where it costs nothing', { createUserCostType: TokenType.QXS, createUserCostValue: 0 }, 'new', 0],
  ['for a price only once he agrees', { createUserCostType: TokenType.QXS, createUserCostValue: 120 }, '', 1],
  ['not for a price without its token', { createUserCostValue: 120 }, '', 0],
  ['not where the game’s record doesn’t come', null, '', 0],
])('gives who has no account in a game his first one: %s', async (_, price, chosen, asked) => {
  vi.spyOn(console, 'log').mockReturnValue();
  startTestApp({});
  const confirm = vi.spyOn(pageHelp, 'modalPayConfirm').mockReturnValue();
  const game = { id: 1, name: '', icon: '', ...price } as GameRecord;
  fakeServer({
    'game.getGameInfoByIds': () => ({ gameList: price ? [game] : [] }),
    'user.getGameUsers': () => ({ createdNum: 0, gameUsers: [] }),
    'user.createGameUser': () => ({ gameUser: { gId: 1, uId: 1, gameUserId: 'new', remarke: '' } }),
  });
  const signIn = new GameSignIn(game);
  await signIn.load();
  expect(signIn.selectGameUserId).toBe(chosen);
  expect(confirm).toHaveBeenCalledTimes(asked);
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});
