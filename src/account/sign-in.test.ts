import { Component } from '@angular/core';
import { CommonData } from '../core/data/common-data';
import { UserData } from '../core/data/user-data';
import { AuthTypeCode } from '../core/enums/app';
import { LoginReturnCode } from '../core/enums/user';
import { fakeServer } from '../core/rpc/fake-server';
import { keepCookies } from '../core/rpc/cookies';
import { keepForPlayer, readLocal } from '../core/storage/local-storage';
import { windowReload } from '../core/util/page-address';
import { draftFor } from '../framework/draft';
import { rootStack } from '../framework/on-screen';
import { pageHelp } from '../framework/page-help';
import { signInHere } from '../framework/sign-in-here';
import { startTestApp } from '../framework/test-app';
import { AuthCorePage } from './partner/auth-core.page';
import { enterApp, signedIn } from './sign-in';

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each([
  ['starts the app anew', AuthTypeCode.None, 'restart'],
  ['goes on to the partner game’s request alone', AuthTypeCode.RechargeToken, 'AuthCorePage'],
])('a sign-in %s, with nothing left of the previous user', async (_, authType, next) => {
  let id = 1;
  fakeServer({ 'user.isLogin': () => ({ state: true }), 'user.getUserInfo': () => ({ user: { id } }) });
  await UserData.inst.userInfo.getData();
  UserData.inst.guildProLists = { 5: { pro: 10 } };
  const went: string[] = [];
  vi.spyOn(windowReload, 'reLoad').mockImplementation(() => void went.push('restart'));
  vi.spyOn(pageHelp, 'setRoot').mockImplementation(async page => !!went.push(page));

  id = 2;
  void enterApp(authType);
  expect(went).toEqual([next]);
  expect(await UserData.inst.userInfo.getData()).toEqual({ id: 2 });
  expect(UserData.inst.guildProLists).toBeNull();
});

it('leaves nothing of the last player when the phone ends the app right after a sign-in', () => {
  UserData.inst.userChanged(7);
  keepForPlayer('drafts', '{"feedback":{}}');
  void signedIn('13800000000', { result: { code: LoginReturnCode.LoginSuccess, userId: 8 } });
  expect(readLocal('drafts')).toBeNull();
});

@Component({ selector: 'page-his', template: '' })
class HisPage {}
@Component({ selector: 'page-login', template: '' })
class LoginPage {}

it.each([
  ['comes back to his pages', 1, ['page-his', 'page-auth-core', 'page-login', 'page-auth-core'], ['asked']],
  ['finds none of the player before him', 2, ['page-auth-core'], ['restart']],
])('who signs in after a session has ended %s', async (_, id, left, next) => {
  vi.useRealTimers();
  const load = (page: unknown) => async () => page as never;
  startTestApp({
    HisPage: { selector: 'page-his', load: load(HisPage) },
    LoginPage: { selector: 'page-login', load: load(LoginPage) },
    AuthCorePage: { selector: 'page-auth-core', load: load(AuthCorePage) },
  });
  const user = { id: 0 };
  fakeServer({ 'user.isLogin': () => ({ state: !!user.id }), 'user.getUserInfo': () => ({ user }) });
  const native = vi.fn();
  vi.stubGlobal('cordova', { exec: native });
  const went: string[] = [];
  vi.spyOn(windowReload, 'reLoad').mockImplementation(() => void went.push('restart'));
  const sessionEnds = () => {
    user.id = 0;
    UserData.inst.isLogin.setData(false);
    UserData.inst.userInfo.setData({ id: 1 } as never);
  };
  const signsIn = (authType: AuthTypeCode) => {
    user.id = id;
    void enterApp(authType, id);
  };

  await pageHelp.open('HisPage');
  sessionEnds();
  await signInHere(() => went.push('asked'));
  signsIn(AuthTypeCode.None);
  await vi.waitFor(() => expect(went).toEqual(next));

  await pageHelp.setRoot('HisPage' as never);
  sessionEnds();
  CommonData.inst.rpcLoginBy3rd = { appId: 2 };
  await pageHelp.push('AuthCorePage', { authTypeVal: AuthTypeCode.Login });
  const pages = () => Array.from(rootStack()!.el.children, ({ localName }) => localName);
  await vi.waitFor(() => expect(pages()).toHaveLength(3));
  signsIn(AuthTypeCode.Login);
  await vi.waitFor(() => expect(pages()).toEqual(left));
  expect(native.mock.calls.join()).not.toContain('endWith3rd'); // the game still waits
});

@Component({ selector: 'page-form', template: '' })
class FormPage {
  draft = draftFor('post', () => ({ content: '' }));
}
it('keeps what a guest has written for him, also when he was back there before the sign-in was answered', async () => {
  vi.useRealTimers();
  const load = (page: unknown) => async () => page as never;
  startTestApp({
    FormPage: { selector: 'page-form', load: load(FormPage) },
    LoginPage: { selector: 'page-login', load: load(LoginPage) },
  });
  fakeServer({ 'user.isLogin': () => ({ state: false }) });
  vi.spyOn(windowReload, 'reLoad').mockReturnValue();
  UserData.inst.userChanged();
  await UserData.inst.userInfo.getData();
  await pageHelp.open('FormPage');
  Object.assign((rootStack()!.activePage as FormPage).draft, { content: '都在这里' });
  await signInHere(() => undefined);
  await pageHelp.pop();
  void enterApp(AuthTypeCode.None, 3);
  dispatchEvent(new Event('pagehide'));
  expect(localStorage.getItem('drafts')).toContain('都在这里');
  expect(localStorage.getItem('guestDrafts')).not.toContain('都在这里');
});

it('opens the city at once where the phone doesn’t store the session: a restart would lose it', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  const restart = vi.spyOn(windowReload, 'reLoad').mockReturnValue();
  const opened = vi.spyOn(pageHelp, 'setRoot').mockResolvedValue(true);
  keepCookies({ session: { value: 'player' } });
  await enterApp(AuthTypeCode.None);
  expect(opened).toHaveBeenCalledWith('CityGameHome');
  expect(restart).not.toHaveBeenCalled();
});
