import { MyGameDetailItem } from '../../core/data/my-games';
import { fakeServer } from '../../core/rpc/fake-server';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { collectEnergy } from './collect-energy';

it.each([
  [-2, '活力值还没有产生', '活力值还没有产生'],
  [-2, '', '网络错误，请重试'],
  [1001, 'unknown', '网络错误，请重试'],
])('a collection refused with %i "%s" tells the player "%s"', async (code, message, said) => {
  vi.spyOn(console, 'log').mockReturnValue();
  const toast = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  fakeServer({ 'energy.setOneEnergy': () => Promise.reject({ code, message }) });
  expect(await collectEnergy(new Deed({ inForm: true }), new MyGameDetailItem(7))).toBe(false);
  expect(toast.mock.calls).toEqual([[said, 1500]]);
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
