import { Component } from '@angular/core';
import { UserData } from '../../core/data/user-data';
import { ChcpConfig, chcpHelp } from '../../core/hotupdate/chcp-help';
import { storage } from '../../core/storage/storage';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import type { PageEntry } from '../../framework/pages';
import { startTestApp } from '../../framework/test-app';
import { goBack } from '../back/back-key';
import { tabsPages } from './pages';

const heard: string[] = [];
class TabPage extends BLKComponent {
  willEnter() {
    heard.push(`${this.pageName} enters`);
  }
  didLeave() {
    heard.push(`${this.pageName} left`);
  }
}
@Component({ selector: 'page-home', template: '' })
class HomePage extends TabPage {
  override pageName = 'home';
}
@Component({ selector: 'page-game', template: '' })
class GamePage extends TabPage {
  override pageName = 'games';
}
@Component({ selector: 'page-login', template: '' })
class LoginPage extends TabPage {
  override pageName = 'login';
}
const pages: Record<string, PageEntry> = {
  ...tabsPages,
  HomePage: { selector: 'page-home', load: async () => HomePage },
  GamePage: { selector: 'page-game', load: async () => GamePage },
  LoginPage: { selector: 'page-login', load: async () => LoginPage },
};
const tap = (name: string) =>
  Array.from(document.querySelectorAll<HTMLElement>('nav button'))
    .find(button => button.textContent?.trim() === name)!
    .click();

let stored: string | null;
let release: Partial<ChcpConfig> | undefined;
beforeEach(() => {
  heard.length = 0;
  stored = null;
  release = undefined;
  vi.spyOn(storage, 'get').mockImplementation(async () => stored as never);
  vi.spyOn(storage, 'set').mockResolvedValue();
  vi.spyOn(UserData.inst.isLogin, 'getData').mockResolvedValue(false);
  vi.spyOn(chcpHelp, 'newVersionChcp').mockImplementation(async () => release as ChcpConfig);
  vi.spyOn(chcpHelp, 'chcpConfigFromCDN').mockImplementation(async () => release as ChcpConfig);
  vi.spyOn(chcpHelp, 'fetchUpdate').mockResolvedValue(true);
  chcpHelp.hotVersion = '10311';
  startTestApp(pages);
});
afterEach(() => vi.restoreAllMocks());

it('tells the tabs’ pages when they come and go, and sends strangers from the mine to the sign-in page', async () => {
  await pageHelp.setRoot('TabsPage');
  await vi.waitFor(() => expect(heard).toEqual(['home enters']));
  tap('游戏');
  await vi.waitFor(() => expect(heard).toEqual(['home enters', 'home left', 'games enters']));
  pageHelp.selectTab(0);
  expect(heard.slice(3)).toEqual(['games left', 'home enters']);
  heard.length = 0;
  tap('挖矿');
  await vi.waitFor(() => expect(heard).toEqual(['login enters', 'home left'])); // the sign-in page covers the tabs
  await pageHelp.pop();
  expect(heard.slice(2)).toEqual(['home enters', 'login left']);
});

it('goes back from a tab’s page to the tab, then to what lies under the tabs', async () => {
  const depth = () => document.querySelector('ion-app > ion-nav')!.childElementCount;
  await pageHelp.setRoot('LoginPage');
  await pageHelp.push('TabsPage');
  await vi.waitFor(() => expect(heard).toContain('home enters'));
  await pageHelp.open('GamePage');
  heard.length = 0;
  expect(goBack()).toBe(true);
  await vi.waitFor(() => expect(heard).toEqual(['home enters', 'games left']));
  expect(depth()).toBe(2);
  expect(goBack()).toBe(true);
  await vi.waitFor(() => expect(depth()).toBe(1));
  expect(goBack()).toBe(false);
});

it.each([
  [null, {}, false],
  ['10311', {}, false],
  ['10300', {}, true],
  ['10300', { release: '10312' }, false],
  ['10300', { updateType: 'silence', lowestHotVersion: '10300' }, false],
  ['10299', { updateType: 'silence', lowestHotVersion: '10300' }, true],
] as [string | null, Partial<ChcpConfig>, boolean][])(
  'after %s ran before, with %o: says it %s',
  async (last, config, says) => {
    stored = last;
    release = { release: '10311', updateType: 'option', description: '更快', ...config };
    const alert = vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
    await pageHelp.setRoot('TabsPage');
    await vi.waitFor(() => expect(storage.set).toHaveBeenCalledWith('lastHotVersion', '10311'));
    await new Promise(resolve => setTimeout(resolve));
    expect(alert.mock.calls).toEqual(says ? [['已更新到新版本. 更快']] : []);
  },
);

it('offers an optional update once, and a forced one until it is taken', async () => {
  const optional = vi.spyOn(pageHelp, 'alertOptionalHotUpdate').mockReturnValue();
  const forced = vi.spyOn(pageHelp, 'alertForceHotUpate').mockReturnValue();
  let now = Date.now();
  vi.spyOn(Date, 'now').mockImplementation(() => now);
  const change = async (tab: number, afterMS: number) => {
    now += afterMS;
    pageHelp.selectTab(tab);
    await new Promise(resolve => setTimeout(resolve));
  };
  await pageHelp.setRoot('TabsPage');
  release = { release: '10312', updateType: 'option', description: '更快' };
  await change(1, 0);
  await change(0, 5000);
  expect(optional.mock.calls).toEqual([['更快']]);
  release = { release: '10313', updateType: 'force', description: '' };
  await change(1, 5000);
  await change(0, 3000); // too soon to ask again
  await change(1, 2000);
  expect(forced).toHaveBeenCalledTimes(2);
});
