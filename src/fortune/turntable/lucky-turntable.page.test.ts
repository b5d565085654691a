import { CommonData } from '../../core/data/common-data';
import { UserData } from '../../core/data/user-data';
import { fakeServer } from '../../core/rpc/fake-server';
import { pageHelp } from '../../framework/page-help';
import { startTestApp } from '../../framework/test-app';
import { LuckyTurntablePage } from './lucky-turntable.page';

const nowS = Math.floor(Date.now() / 1000);
const user = { lastPlayTimeS: nowS, playCountTotal: 1, playCountLastDay: 1, extraFreeCount: 0, extraFreeCountUsed: 0 };
const award = { id: 301, name: '100 QXT', image: '', showImage: '' };
const facts = {
  activity: { startTimeS: nowS - 1000, endTimeS: nowS + 1000 },
  turntable: { costQXTWei: 10e6, playCountTotal: 60, playCountEveryday: 9, bgColor: '', bgImage: '', rule: '' },
  user,
  awards: [award],
};

it('spins again after its figures could not be loaded for a while, at no other price than the one on show', async () => {
  let answers = true;
  let costQXTWei = 10e6;
  const { asked } = fakeServer({
    'system.getServerTimeMS': () => Date.now(),
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 1 } }),
    'activity.getLuckyTurntable': () => {
      if (answers) return { ...facts, turntable: { ...facts.turntable, costQXTWei } };
      throw { code: 1, message: '服务器忙' };
    },
    'activity.getLuckyTurntableLogs': () => ({ logs: [] }),
    'activity.playLuckyTurntable': () => ({ award }),
  });
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal('matchMedia', () => ({ matches: true })); // the wheel stands at once
  Element.prototype.animate = () => ({ cancel: () => undefined }) as Animation;
  UserData.inst.userChanged();
  CommonData.inst.curActivityId = 1;
  startTestApp({ LuckyTurntablePage: { selector: 'page-lucky-turntable', load: async () => LuckyTurntablePage } });
  await pageHelp.open('LuckyTurntablePage');
  const page = document.querySelector('page-lucky-turntable')!;
  const shows = (text: string) => vi.waitFor(() => expect(page.textContent).toContain(text));
  const spins = () => asked('activity.playLuckyTurntable').length;
  const start = () => page.querySelector<HTMLElement>('.start')!.click();
  const won = () => vi.waitFor(() => expect(page.querySelector('win-card')).not.toBeNull());
  const takePrize = async () => {
    await won();
    page.querySelector<HTMLElement>('win-card .yes')!.click();
    await vi.waitFor(() => expect(page.querySelector('win-card')).toBeNull());
  };
  await shows('(10QXT1次)');
  start();
  await won();
  answers = false;
  await takePrize();
  await new Promise(resolve => setTimeout(resolve, 50));

  answers = true;
  costQXTWei = 20e6;
  start();
  await shows('(20QXT1次)');
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(spins()).toBe(1);
  start();
  await takePrize();
  expect(spins()).toBe(2);
});
