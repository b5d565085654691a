import { fakeServer } from '../../../core/rpc/fake-server';
import { RoviVora } from '../../data';
import { sellBack } from './buy-back';

it('sells to the system only for the price that stood in the box', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  let systemPveBuyBackPrice = 3;
  const { asked } = fakeServer({
    'cityGameResource.getResourceConfigs': () => ({ resInfos: [{ id: 9102, systemPveBuyBackPrice }] }),
    'cityGameTrade.systemBuyBack': () => ({}),
  });
  const goods = { remainNum: 500, resItem: { id: 9102, num: 200 }, type: RoviVora.SellResType.Pve, price: 3 };
  expect((await sellBack(goods)).error).toBeUndefined();
  systemPveBuyBackPrice = 1;
  expect((await sellBack(goods)).error?.message).toBe('价格已变为200金币，请确认后再继续');
  expect(asked('cityGameTrade.systemBuyBack')).toHaveLength(1);
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
