/*
 * Checks when a newly added address becomes the chosen one: goods of some type have to be waiting,
 * the new address has to suit them, and the chosen one must not suit them already.
 */
import { api } from '../../core/api';
import type { GoodsAddress } from '../../core/api/goods-records';
import { GoodsAddressType, GoodsType } from '../../core/enums/market';
import { chooseAdded } from './choose-added';

const { common, failed } = GoodsAddressType;
const [home, game] = ['{"c":"北京市","d":"长灯胡同"}', '{"v":"二区"}'];

it.each([
  ['the chosen one is for real goods', [home, common], GoodsType.virtual, 2],
  ['the chosen one fits as well', ['{"v":"一区"}', common], GoodsType.virtual, undefined],
  ['it is for other goods than those', [home, failed], GoodsType.entity, undefined],
  ['nobody waits for it', [home, common], undefined, undefined],
] as const)('sends goods to a new address or not: %s', async (_, [address, addressType], type, chosen) => {
  // The new address is number 2. chooseAdded is given its text but not this id, which it can only
  // get from the list.
  const person = { uId: 1, name: '沈知意', phone: '13812345678' };
  const list: GoodsAddress[] = [
    { ...person, id: 1, address, addressType },
    { ...person, id: 2, address: game, addressType: failed },
  ];
  vi.spyOn(api.market, 'getGoodsAddressByUid').mockResolvedValue({ result: { list } });
  const choose = vi.spyOn(api.market, 'setDefaultGoodsAddres').mockResolvedValue({ result: {} });
  // Spying again on the same method can return the same mock, and calls from an earlier case would
  // then be counted here.
  choose.mockClear();
  await chooseAdded(1, game, type);
  expect(choose.mock.calls.map(([{ id }]) => id)).toEqual(chosen ? [chosen] : []);
});
