import { keepForPlayer } from '../core/data/local-storage';
import { UserData } from '../core/data/user-data';
import { fakeServer } from '../core/rpc/fake-server';
import { Deed } from './deed';
import { Draft, Rewrite, draftFor } from './draft';

let plays = 0;
beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  fakeServer({ 'user.isLogin': () => ({ state: !!plays }), 'user.getUserInfo': () => ({ user: { id: plays } }) });
});
/** Nobody, when the server has ended the last player's session, or else who signs in. */
async function comes(id: number) {
  plays = id;
  if (id) UserData.inst.userChanged(id);
  else UserData.inst.userInfo.clear();
  UserData.inst.isLogin.clear();
  await UserData.inst.userInfo.getData();
}
const hide = () => dispatchEvent(new Event('pagehide'));
const written = (place = 'feedback') => draftFor(place, () => new Draft(new Deed()));

it('keeps what a player has left apart from what is written after his session has ended, and gives each back', async () => {
  await comes(7);
  keepForPlayer('drafts', JSON.stringify({ feedback: { title: '', content: '秘密', photos: [] } }));
  await comes(0);
  expect(written().content).toBe('');
  written().content = '路过';
  hide();

  await comes(7);
  expect(written().content).toBe('秘密');
  hide();
  await comes(8);
  expect(written().content).toBe('');
  hide();
  await comes(0);
  expect(written().content).toBe('路过');
  written().clear();
  hide();
  expect([localStorage.getItem('drafts') ?? '{}', localStorage.getItem('guestDrafts')]).toEqual(['{}', '{}']);
});

it('lets a player write on who signs in again', async () => {
  await comes(7);
  written().content = '写到一半';
  await comes(7);
  expect(written().content).toBe('写到一半');
  written().clear();
});

it('takes of an earlier release’s drafts what fits', async () => {
  await comes(7);
  class Form {
    name = '';
    parts = { price: '1', note: '' };
    check() {
      return this.name.trim();
    }
  }
  const left = {
    post: { content: '一路的风景', photos: [null, { picture: 'data:,' }] },
    form: { name: null, parts: { note: '急' }, check: 'yes' },
    notice: { now: { notice: '新的' }, was: {} },
  };
  keepForPlayer('drafts', JSON.stringify(left));
  vi.spyOn(console, 'warn').mockReturnValue();
  expect(written('post')).toMatchObject({ title: '', content: '一路的风景', photos: { all: [{ picture: 'data:,' }] } });
  const form = draftFor('form', () => new Form());
  expect([form.check(), form.parts]).toEqual(['', { price: '1', note: '急' }]);
  const notice = draftFor('notice', () => new Rewrite<{ name: string; notice: string }>());
  expect(notice.begin({ name: '星火', notice: '旧的' })).toEqual({ name: '星火', notice: '新的' });
});
