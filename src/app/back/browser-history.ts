import { getAppVersion } from '../../core/device/app-info';
import { boxReports, frontBox } from '../../framework/box/open-boxes';
import { goBack } from './back-key';

// A phone browser has no back key that the app hears of. Its own back walks through history entries that are made
// for the purpose, and each step closes a box or a page.

const inBrowser = () => !getAppVersion(false);

export function interceptBack() {
  if (!inBrowser()) return;
  for (let i = 0; i < 10; i++) history.pushState('init', `qxora${i}`);
  addEventListener('popstate', () => void back());
  boxReports.push(() => interceptSubscribe('box', 'in'));
}

async function back() {
  const game = await import('../../citygame/data').catch(() => undefined); // without it there is no guide either
  if (!game?.CityGameData.isGuide || isLeftToPlayer()) goBack();
}
/** The city's guide holds the page, and what it speaks of or points at. Other boxes close as ever. */
const isLeftToPlayer = () => !!frontBox() && !document.querySelector('cg-game-guide .over');

/** Every page and every box that comes to the front adds an entry to go back from. */
export function interceptSubscribe(pageName: string | undefined, direction?: 'in') {
  if (!inBrowser()) return;
  if (direction === 'in') history.pushState('go', `qxora-${pageName}`);
  else history.replaceState('back', `qxora-${pageName}`);
}
