/*
 * Checks how market orders and system shop offers become rows for display. Orders pass through the
 * fake server's resource and permission configurations, which are loaded afresh for each case;
 * systemListings needs only its arguments.
 */
import type { ResourceConfig } from '../../core/api/city-game-resource';
import type { TradeDetail } from '../../core/api/city-game-trade';
import { SpecialResType } from './enums';
import { fakeServer, freshStart } from './fake-server';
import { addSystemSellTradeRes, assemblyTradeRes, systemListings } from './market';

const order = (rest: Partial<TradeDetail>): TradeDetail => ({
  id: 1,
  sellerId: 7,
  sellerHouseType: 1,
  type: 2,
  resId: 11,
  totalNum: '10',
  remainNum: '2.5',
  costResId: 2,
  unitPrice: '1.234567',
  state: 1,
  sellername: '小明',
  ...rest,
});

beforeEach(async () => {
  fakeServer({
    'cityGameResource.getResourceConfigs': () => ({ resInfos: [{ id: 11, name: '小麦', icon: 'wheat', grade: 1 }] }),
    'cityGameCompany.getCompanyTradeOrWorkConfigs': () => ({ configs: [[{ resId: 11, level: 2, buy: 1 }]] }),
  });
  await freshStart();
});

it('shows orders with numbers and resources, and leaves out what the game no longer knows', async () => {
  expect(await assemblyTradeRes([order({ resId: 99 }), order({ id: 5 })])).toEqual([
    expect.objectContaining({ id: 5, resName: '小麦', icon: 'wheat', totalNum: 10, remainNum: 2.5, unitPrice: 1.2346 }),
  ]);
});

// Retail is open to anyone. Wholesale needs a permission, which is looked up only for a company
// type above 0 and here exists for level 2; other order types are refused even with it.
it.each([
  ['retail', 2, 0, 0, true],
  ['wholesale, the player himself', 1, 0, 0, false],
  ['wholesale, a company that may', 1, 1031, 2, true],
  ['wholesale, the same one at a lower level', 1, 1031, 1, false],
  ['contract', 3, 1031, 2, false],
])('who may buy: %s', async (_, type, companyConfigId, level, canBuy) => {
  const [row] = await assemblyTradeRes([order({ type })], companyConfigId, level);
  expect(row.canBuy).toBe(canBuy);
});

it.each([
  ['系统商店', 7, '**公司'],
  ['应急供应链公司', 7, '**公司'],
  ['系统', 1, '应急供应链公司'],
  ['系统', 7, '系统'],
])('shows the seller %s (%d) as %s', async (sellername, sellerId, shown) => {
  const orders = [order({ sellername, sellerId })];
  // The same orders go in twice: if the shown name were written back into them, '系统' would become
  // '应急供应链公司' first and '**公司' the second time.
  for (const time of ['first', 'second']) expect((await assemblyTradeRes(orders))[0].sellername, time).toBe(shown);
});

// A price in money that wasn't asked for counts as 0, and without a price above 0 there is no
// listing. Prices keep two decimals: 2.456 becomes 2.46.
it.each([
  ['both prices, any money', 3, 5, SpecialResType.none, [2, 3]],
  ['both prices, 钻石 asked', 3, 5, SpecialResType.diamond, [1, 5]],
  ['only 钻石', 0, 2.456, SpecialResType.none, [1, 2.46]],
  ['only 钻石, 金币 asked', 0, 5, SpecialResType.coin, undefined],
  ['only 金币, 钻石 asked', 3, undefined, SpecialResType.diamond, undefined],
])('system shop: %s', (_, systemPveSellPrice, systemPvpSellPrice, money, offer) => {
  const config: ResourceConfig = { id: 11, name: '小麦', icon: '', grade: 0, systemPveSellPrice, systemPvpSellPrice };
  const [listing] = systemListings([config], money);
  expect(listing && [listing.costResId, listing.unitPrice]).toEqual(offer);
});

it('system shop: a lost answer is no empty shop', async () => {
  // The fake server has no handler for this request, so the call must reject before the default of
  // an empty `resInfos` can apply.
  await expect(addSystemSellTradeRes('小麦', SpecialResType.none)).rejects.toThrow('no answer');
});
