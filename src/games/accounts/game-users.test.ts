/*
 * Plays through a creation whose number is out of date. The fake server compares `createdNum` with
 * the length of its own array and refuses when they differ, so the first `create` fails and loads
 * the list and number anew, and the second one goes through.
 */
import { fakeServer } from '../../core/rpc/fake-server';
import { CommonAlert } from '../../framework/common-alert';
import { GameUsers } from './game-users';

it('makes another account after one that was made elsewhere meanwhile', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const alert = vi.spyOn(CommonAlert.inst, 'createAlert').mockReturnValue(undefined as never);
  const gameUsers = [{ gId: 1, uId: 1, gameUserId: 'a', remarke: '' }];
  fakeServer({
    'system.getServerTimeMS': () => Date.now(),
    'game.getGameInfoByIds': () => ({ gameList: [{ id: 1, createUserCostType: 2, createUserCostValue: 50 }] }),
    'user.getGameUsers': () => ({ createdNum: gameUsers.length, gameUsers: [...gameUsers] }),
    'user.createGameUser': ({ createdNum }: { createdNum: number }) => {
      if (createdNum !== gameUsers.length) throw { code: 3001, message: '账号数量已变化' };
      return { gameUser: { gId: 1, uId: 1, gameUserId: 'c', remarke: '' } };
    },
  });
  const users = new GameUsers(1);
  await users.load();
  gameUsers.push({ gId: 1, uId: 1, gameUserId: 'b', remarke: '' });
  const changed = vi.fn();
  await users.create(changed);
  expect(alert).toHaveBeenCalledOnce();
  // No argument means that the list came anew: the number went from 1 to 2, but no account was
  // made.
  expect(changed).toHaveBeenCalledExactlyOnceWith();
  await users.create(changed);
  expect(users.records?.map(({ gameUserId }) => gameUserId)).toEqual(['a', 'b', 'c']);
});
