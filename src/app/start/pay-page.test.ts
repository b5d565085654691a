import { noteMoneyOrder } from '../../core/data/money-order';
import { UserData } from '../../core/data/user-data';
import { OrderState } from '../../core/enums/wallet';
import { fakeServer } from '../../core/rpc/fake-server';
import { pageHelp } from '../../framework/page-help';
import { backFromPayPage } from './pay-page';

const { PAYING, Completed } = OrderState;
it.each([
  ['comes back from paying', undefined, PAYING, true],
  ['has waited for tokens in vain', PAYING, PAYING, false],
  ['has waited in vain, when they have come', PAYING, Completed, true],
])('leads to his order at the start who %s', async (_, state, rst, isLed) => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(pageHelp, 'openOnRoot').mockResolvedValue(true);
  fakeServer({ 'pay.getOrderState': () => ({ rst }) });
  UserData.inst.userInfo.setData({ id: 7 } as never);
  noteMoneyOrder({ orderId: 'o1', purchase: { tokenType: 2, value: 1000 }, state });
  expect(await backFromPayPage()).toBe(isLed);
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
