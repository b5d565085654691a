/*
 * Checks which numbers may be bought, what a purchase does to its row, and that the system shop
 * gets no order once its price has changed. The first two tests work on plain rows; the last runs
 * `buy` against a fake server.
 */
import { fakeServer } from '../../../core/rpc/fake-server';
import { type MarketRow, SpecialResType } from '../../data';
import { buy, isOffered, purchaseFault, takeOff } from './purchase';

const listing = { id: 1, resId: 9102, remainNum: 5, unitPrice: 2 } as MarketRow;
/**
 * Less than nothing is left here, yet 8000 pass: for the shop this count isn't compared.
 */
const shop = { ...listing, isSystem: true, remainNum: -101 } as MarketRow;
const coins = { ...listing, resId: 2, remainNum: 400 } as MarketRow;

// After the row and the number come the results of `isOffered` and `purchaseFault`. For null, 0
// and 150 coins the first is true and there is a fault all the same.
it.each([
  ['an empty field', listing, null, true, '请输入正整数的购买数量'],
  ['nothing', listing, 0, true, '请输入正整数的购买数量'],
  ['all that is left', listing, 5, true, ''],
  ['more than is left', listing, 6, false, '请输入整数，且不超过售卖数量'],
  ['parts of a piece', listing, 2.5, false, '请输入整数，且不超过售卖数量'],
  ['much of the system shop', shop, 8000, true, ''],
  ['parts of a piece there', shop, 2.5, false, '请输入整数，且不超过售卖数量'],
  ['money by the hundred', coins, 200, true, ''],
  ['money in odd amounts', coins, 150, true, '货币交易的数量需为100的整数倍'],
])('buying %s', (_, row, num, offered, fault) => {
  expect([isOffered(row, num), purchaseFault(row, num)]).toEqual([offered, fault]);
});

it('sells a listing out, and never the shop', () => {
  // Copies, because `takeOff` changes the row that it is given.
  const [row, system] = [{ ...listing }, { ...shop }];
  takeOff({ row, num: 2 });
  expect(row).toMatchObject({ remainNum: 3, sold: false });
  takeOff({ row, num: 3 });
  takeOff({ row: system, num: 3 });
  expect([row, system]).toMatchObject([{ remainNum: 0, sold: true }, { remainNum: -101 }]);
});

it('buys from the shop only at the price that stood in the box', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  let systemPveSellPrice = 2;
  const { asked } = fakeServer({
    'cityGameResource.getSystemSellResourceConfigs': () => ({ resInfos: [{ id: 9102, systemPveSellPrice }] }),
    'cityGameTrade.systemBuy': () => ({}),
  });
  const row = { ...shop, costResId: SpecialResType.coin } as MarketRow;
  expect((await buy({ row, num: 3 }, undefined, 7)).error).toBeUndefined();
  systemPveSellPrice = 200;
  // 3 pieces at 200 make 600, while the row still says 3 times 2.
  expect((await buy({ row, num: 3 }, undefined, 7)).error?.message).toBe('价格已变为600金币，请确认后再继续');
  expect(asked('cityGameTrade.systemBuy')).toHaveLength(1);
  fakeServer({});
  await expect(buy({ row, num: 3 }, undefined, 7)).rejects.toThrow('no answer'); // and not that it doesn’t sell it
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
