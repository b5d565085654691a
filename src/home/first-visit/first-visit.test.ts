/*
 * Checks that the first-visit pages go away by themselves when time runs out or they have nothing
 * to show, and that an introduction is noted as seen. Each test starts on a plain page underneath,
 * and a page has left when that one is on show again.
 */
import { Component } from '@angular/core';
import { storage } from '../../core/storage/storage';
import { StorageKeys } from '../../core/storage/storage-keys';
import { activeStack } from '../../framework/on-screen';
import { pageHelp } from '../../framework/page-help';
import { startTestApp } from '../../framework/test-app';
import { homePages } from '../pages';

@Component({ selector: 'page-under', template: '' })
class UnderPage {}

const { FirstIntroPage, WelcomePage } = homePages;
const onShow = () => activeStack()?.active?.localName;
const left = () => vi.waitUntil(() => onShow() === 'page-under');
const flags = () => storage.get(StorageKeys.isNotFirstIntro);

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockReturnValue(); // no store here: it is kept for this run
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe = () => {};
      disconnect = () => {};
    },
  );
  startTestApp({ FirstIntroPage, WelcomePage, UnderPage: { selector: 'page-under', load: async () => UnderPage } });
  // Both flags start as due, so a test sees which one was taken down and that the other was kept.
  await storage.set(StorageKeys.isNotFirstIntro, { guildIntro: true, gamePageIntro: true });
  await pageHelp.open('UnderPage');
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it('introduces a screen for at most a minute, and notes that it did', async () => {
  // Only the interval is faked, as the page's time limit uses it; other timers run on.
  vi.useFakeTimers({ toFake: ['setInterval'] });
  await pageHelp.open('FirstIntroPage', { pageType: 'gameList' });
  expect(document.querySelector('page-first-intro img')).toHaveProperty(
    'src',
    expect.stringContaining('/introduceBeta/gameListIntro.jpg'),
  );
  expect(await flags()).toEqual({ guildIntro: true, gamePageIntro: false });
  // One millisecond short of the 60,000 that the page waits; the next one closes it.
  vi.advanceTimersByTime(59_999);
  expect(onShow()).toBe('page-first-intro');
  vi.advanceTimersByTime(1);
  vi.useRealTimers();
  await left();
});

// `toString` would be found on a plain object, as every object inherits it; the page's Map doesn't
// know it.
it.each([{ pageType: 'toString' }, undefined])('closes at once for %o, which introduces nothing', async params => {
  await pageHelp.open('FirstIntroPage', params);
  await left();
  await pageHelp.modal('FirstIntroPage', params);
  await left();
  expect(await flags()).toEqual({ guildIntro: true, gamePageIntro: true });
});

it.each([
  ['WelcomePage', undefined],
  ['FirstIntroPage', { pageType: 'guildIntro' }],
])('%s leaves when its picture can’t be loaded', async (page, params) => {
  await pageHelp.open(page, params);
  expect(onShow()).not.toBe('page-under');
  // No picture is really fetched: the event stands for the failed load.
  for (const image of document.querySelectorAll('ion-nav img')) image.dispatchEvent(new Event('error'));
  await left();
});
