/*
 * Signs out against a fake server, once with a plain answer and once with a lost one, and looks at
 * what is stored afterwards. First the guest's draft and session must be gone; then a session that
 * has meanwhile replaced the stored one must stay.
 */
import { cookieValues, cookiesNow, keepCookies } from '../core/rpc/cookies';
import { fakeServer } from '../core/rpc/fake-server';
import { windowReload } from '../core/util/page-address';
import { CommonAlert } from './common-alert';
import { Deed } from './deed';
import { Draft, draftFor } from './draft';
import { signOut } from './sign-out';

/**
 * Sign-out still goes through after this, because user.isLogin then answers with state false.
 */
const lost = () => {
  throw { code: -1, message: 'post error: lost' };
};
it.each([
  ['', () => ({ state: true })],
  [', also when the answer is lost', lost],
])('leaves the next one no guest’s text, and no session but one of his own%s', async (_, logout) => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(windowReload, 'reLoad').mockReturnValue();
  fakeServer({ 'user.logout': logout, 'user.isLogin': () => ({ state: false }) });
  const ask = vi.spyOn(CommonAlert.inst, 'createAlert').mockReturnValue();
  // The alert is mocked, so its first button is pressed by hand; the handler returns the promise
  // of the whole sign-out.
  const leave = async () => {
    signOut(new Deed());
    await ask.mock.lastCall?.[0].button1?.handler?.(undefined);
  };
  keepCookies({ session: { value: 'his' } });
  draftFor('feedback', () => new Draft(new Deed())).content = '登录前写的';
  dispatchEvent(new Event('pagehide'));
  expect(localStorage.getItem('guestDrafts')).toContain('登录前写的');
  await leave();
  expect(cookieValues()).toEqual({});
  // A draft still held in memory would be written again here.
  dispatchEvent(new Event('pagehide'));
  expect(localStorage.getItem('guestDrafts')).toBeNull();

  keepCookies({ session: { value: 'his' } });
  const next = JSON.stringify({ session: { value: 'the next one’s' } });
  // Written straight to the storage, not through keepCookies.
  localStorage.setItem('rpcCookie', next);
  keepCookies({ session: { value: 'nobody’s' } }, cookiesNow()); // to a call from before
  await leave();
  expect(localStorage.getItem('rpcCookie')).toBe(next);
});
