/*
 * Drives the turntable page through its buttons against a fake server. `openPage` sets up the
 * server, the user and the app and returns the steps a player can take. The first test is about
 * figures that fail for a while and a price that changes meanwhile. The second is about a spin
 * whose answer is lost, where the logs must tell the prize. Both count the spin requests, as each
 * one may cost money.
 */
import { CommonData } from '../../core/data/common-data';
import { UserData } from '../../core/data/user-data';
import { fakeServer } from '../../core/rpc/fake-server';
import { fingerTap } from '../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../framework/box/second-tap';
import { CommonAlert } from '../../framework/common-alert';
import { activeStack } from '../../framework/on-screen';
import { pageHelp } from '../../framework/page-help';
import { startTestApp } from '../../framework/test-app';
import { LuckyTurntablePage } from './lucky-turntable.page';

const nowS = Math.floor(Date.now() / 1000);
const user = { lastPlayTimeS: nowS, playCountTotal: 1, playCountLastDay: 1, extraFreeCount: 0, extraFreeCountUsed: 0 };
const award = { id: 301, name: '100 QXT', image: '', showImage: '' };
/**
 * No free spins are set and the user has no extra ones, so a spin costs the price on show: `10e6`
 * appears as 10QXT.
 */
const facts = {
  activity: { startTimeS: nowS - 1000, endTimeS: nowS + 1000 },
  turntable: { costQXTWei: 10e6, playCountTotal: 60, playCountEveryday: 9, bgColor: '', bgImage: '', rule: '' },
  user,
  awards: [award],
};

/**
 * A test's own `methods` are spread last and so replace the default answers of the same name.
 */
async function openPage(methods: Parameters<typeof fakeServer>[0]) {
  const { asked } = fakeServer({
    'system.getServerTimeMS': () => Date.now(),
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 1 } }),
    'activity.getLuckyTurntable': () => facts,
    'activity.getLuckyTurntableLogs': () => ({ logs: [] }),
    'activity.playLuckyTurntable': () => ({ award }),
    ...methods,
  });
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal('matchMedia', () => ({ matches: true })); // the wheel stands at once
  Element.prototype.animate = () => ({ cancel: () => undefined }) as Animation;
  UserData.inst.userChanged();
  CommonData.inst.curActivityId = 1;
  startTestApp({ LuckyTurntablePage: { selector: 'page-lucky-turntable', load: async () => LuckyTurntablePage } });
  await pageHelp.open('LuckyTurntablePage');
  const page = () => document.querySelector('page-lucky-turntable')!;
  const won = () => vi.waitFor(() => expect(page().querySelector('win-card')).not.toBeNull());
  return {
    // Puts a new page in place of the old one, so what the component itself held is gone.
    leaveAndReturn: () => activeStack()!.setRoot('LuckyTurntablePage' as never, undefined as never),
    shows: (text: string) => vi.waitFor(() => expect(page().textContent).toContain(text)),
    spins: () => asked('activity.playLuckyTurntable').length,
    start: () => page().querySelector<HTMLElement>('.start')!.click(),
    tap: (sinceMS: number) => fingerTap(page().querySelector('.start')!, sinceMS),
    won,
    // Waits until the card has gone, so that the next step doesn't begin while it's still open.
    takePrize: async () => {
      await won();
      page().querySelector<HTMLElement>('win-card .yes')!.click();
      await vi.waitFor(() => expect(page().querySelector('win-card')).toBeNull());
    },
  };
}

it('spins again after its figures could not be loaded for a while, at no other price than the one on show', async () => {
  let answers = true;
  // Read at each request: changing it alters the price in the next answer, not the one on show.
  let costQXTWei = 10e6;
  const { shows, spins, start, tap, won, takePrize } = await openPage({
    'activity.getLuckyTurntable': () => {
      if (answers) return { ...facts, turntable: { ...facts.turntable, costQXTWei } };
      throw { code: 1, message: '服务器忙' };
    },
  });
  await shows('(10QXT1次)');
  start();
  await won();
  // Switched off after the win but before the prize is taken, so the figures asked for after that
  // fail.
  answers = false;
  await takePrize();
  await new Promise(resolve => setTimeout(resolve, 50));

  answers = true;
  costQXTWei = 20e6;
  // This tap only brings the figures back, now at 20QXT; it must not spin at a price he hasn't
  // seen.
  tap(DOUBLE_TAP_MS);
  await shows('(20QXT1次)');
  tap(0); // a double tap's second half
  await new Promise(resolve => setTimeout(resolve, 50));
  // Still the first spin alone: the second half of the double tap doesn't count as a yes to the
  // new price.
  expect(spins()).toBe(1);
  start();
  await takePrize();
  expect(spins()).toBe(2);
});

it.each([
  ['', false],
  [', also to who has left and come back', true],
])('shows what a lost spin has won, instead of taking money for another one%s', async (_, leaves) => {
  let isDown = false;
  const lost = () => {
    throw { code: -1, message: 'post error: lost' };
  };
  // The alert object is shared by both rows, so earlier calls are cleared before these are
  // counted.
  const told = vi.spyOn(CommonAlert.inst, 'createAlert').mockClear().mockReturnValue();
  // Dated a minute after `nowS`, so that it's later than the user's last known spin.
  const logs = [{ createTimeS: nowS + 60, awardName: award.name }];
  const { leaveAndReturn, shows, spins, start, won } = await openPage({
    'activity.getLuckyTurntableLogs': () => (isDown ? lost() : { logs: spins() ? logs : [] }),
    'activity.playLuckyTurntable': lost,
  });
  await shows('(10QXT1次)');
  // Now the logs fail as well, while the figures still load: the price is on show, but the lost
  // spin can't be looked up.
  isDown = true;
  start();
  await vi.waitFor(() => expect(told).toHaveBeenCalledOnce());
  if (leaves) await leaveAndReturn();
  await shows('(10QXT1次)');
  start();
  // The second start brings another message instead of another spin, also on a page opened anew.
  await vi.waitFor(() => expect(told).toHaveBeenCalledTimes(2));
  isDown = false;
  // With the logs back, this start finds the prize of the lost spin and shows its card; the count
  // below stays at 1.
  start();
  await won();
  expect(spins()).toBe(1);
});
