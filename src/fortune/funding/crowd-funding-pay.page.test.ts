/*
 * Plays a payment whose answer is lost while the player's records can't be read either. The fake
 * server switches from one stage to the next through `records`, and the test taps the pay button
 * at each stage. One payment request may be sent in all, however often he taps and although the
 * page is built anew in between.
 */
import { UserData } from '../../core/data/user-data';
import { fakeServer } from '../../core/rpc/fake-server';
import { activeStack } from '../../framework/on-screen';
import { pageHelp } from '../../framework/page-help';
import { startTestApp } from '../../framework/test-app';
import { CrowdFundingPayPage } from './crowd-funding-pay.page';

it('pays nothing again after a lost answer until the records tell what became of it, also when he left meanwhile', async () => {
  let records: object | undefined = { logs: [] };
  const { asked } = fakeServer({
    'system.getServerTimeMS': () => Date.now(),
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 1 } }),
    'game.crowdFundingGears': () => ({ gears: [{ id: 4010, name: '船票', value: 60, gifts: '' }] }),
    'game.crowdFundingGearsStatisticsByIds': () => ({ statistics: [{ fundTotalNumber: 7 }] }),
    'game.crowdFundingItemsStatisticsByIds': () => ({ statistics: [null] }),
    'game.myCrowdFundingLogs': () => {
      if (records) return records;
      throw { code: 1, message: '服务器忙' };
    },
    'wallet.fundForCrowdFunding': () => {
      // From the payment on the records fail as well, so nothing can tell yet whether it went
      // through.
      records = undefined;
      throw { code: -1, message: 'post error: timeout' };
    },
  });
  vi.spyOn(console, 'error').mockReturnValue();
  // Agrees at once in the player's place; its count of calls shows whether another payment was
  // offered.
  const confirm = vi.spyOn(pageHelp, 'modalPayConfirm').mockImplementation(({ callback }) => void callback(''));
  UserData.inst.userChanged();
  startTestApp({ CrowdFundingPayPage: { selector: 'page-crowd-funding-pay', load: async () => CrowdFundingPayPage } });
  const project = { item: { id: 401, name: '纸船邮局' } } as never;
  await pageHelp.open('CrowdFundingPayPage' as never, project);
  const page = () => document.querySelector('page-crowd-funding-pay')!;
  const shows = (text: string) => vi.waitFor(() => expect(page().textContent).toContain(text));
  const back = () => [...page().querySelectorAll('button')].find(it => it.textContent?.trim() === '去支持')!.click();
  await shows('我已支持0份');
  back();
  // The second round replaces the page, so the memory of the open payment has to outlast the
  // component.
  for (const leaves of [false, true]) {
    if (leaves) await activeStack()!.setRoot('CrowdFundingPayPage' as never, project);
    await shows('服务器忙');
    back();
    // A dialog opened by mistake would come a little later, so it gets time to show up.
    await new Promise(resolve => setTimeout(resolve, 50));
    expect(confirm).toHaveBeenCalledOnce();
  }

  // Now a record of this package exists: the next tap reads it and shows one share instead of
  // paying.
  records = { logs: [{ gearId: 4010, createTimeMS: 1, name: '船票', sortNumber: 8, value: 60 }] };
  back();
  await shows('我已支持1份');
  expect(asked('wallet.fundForCrowdFunding')).toEqual([{ gearId: 4010 }]);
});
