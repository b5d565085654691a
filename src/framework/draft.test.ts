import { keepForPlayer } from '../core/data/local-storage';
import { UserData } from '../core/data/user-data';
import { fakeServer } from '../core/rpc/fake-server';
import { Deed } from './deed';
import { Draft, draftFor } from './draft';

it('keeps what a player has left from whoever is here after his session has ended, and gives it back to him', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  fakeServer({ 'user.isLogin': () => ({ state: false }) });
  UserData.inst.userChanged(7);
  keepForPlayer('drafts', JSON.stringify({ feedback: { title: '', content: '秘密', photos: [] } }));
  const feedback = () => draftFor('feedback', () => new Draft(new Deed()));
  expect(feedback().content).toBe('');
  dispatchEvent(new Event('pagehide'));

  UserData.inst.userChanged(7);
  UserData.inst.userInfo.setData({ id: 7 } as never);
  expect(feedback().content).toBe('秘密');
  feedback().clear();
  dispatchEvent(new Event('pagehide'));
  expect(localStorage.getItem('drafts')).toBe('{}');
});
