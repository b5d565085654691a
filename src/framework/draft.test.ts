import { UserData } from '../core/data/user-data';
import { fakeServer } from '../core/rpc/fake-server';
import { keepForPlayer } from '../core/storage/local-storage';
import { Deed } from './deed';
import { Draft, Rewrite, draftFor } from './draft';
import { signedInHere } from './sign-in-here';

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

it('gives a guest’s text to the player who has signed in from its form, and to no guest after him', async () => {
  await comes(0);
  const draft = written('post');
  draft.content = '都在这里';
  hide();
  await comes(9);
  signedInHere.emit({ draft } as object);
  expect(written('post')).toBe(draft); // sending it may have failed
  hide();
  expect(localStorage.getItem('drafts')).toContain('都在这里');
  expect(localStorage.getItem('guestDrafts')).not.toContain('都在这里');

  await comes(0);
  const offer = written('post'); // nothing is written in it
  await comes(9);
  signedInHere.emit({ offer } as object);
  expect(offer.content).toBe('都在这里');
});

it('has no text left that was sent when the phone ends the app right after', async () => {
  await comes(7);
  written().content = '写完了';
  hide();
  written().clear();
  expect(localStorage.getItem('drafts')).toBe('{}');
});

it('leaves alone what the player has sent since in another window, or written on', async () => {
  await comes(7);
  written().content = '写到一半';
  hide();
  for (const there of ['{}', '{"feedback":{"content":"写完了"}}']) {
    localStorage.setItem('drafts', there);
    hide();
    expect(localStorage.getItem('drafts')).toBe(there);
  }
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
