/*
 * Checks how a stored address is turned into the text and the type of goods that pages show.
 */
import type { GoodsAddress } from '../../core/api/goods-records';
import { GoodsAddressType, GoodsType } from '../../core/enums/market';
import { deliveryOf } from './address-text';

const { entity, virtual } = GoodsType;
const record = { id: 1, uId: 2, name: '沈知意', phone: '13812345678', addressType: GoodsAddressType.common };

// The last three tell no type: one isn't JSON, one parses to null, one has no parts. They get the
// fallback passed below.
it.each([
  ['{"c":"北京市东城区","d":"长灯胡同22号"}', '北京市东城区长灯胡同22号', entity],
  ['{"v":"云上茶馆 二区"}', '云上茶馆 二区', virtual],
  ['{"c":"","d":"","v":"甲"}', '甲', virtual],
  ['上海市 6 号', '上海市 6 号', virtual],
  ['null', 'null', virtual],
  ['{}', '', virtual],
])('reads %s', (address, text, type) => {
  const delivery = deliveryOf({ ...record, address } as GoodsAddress, virtual);
  expect(delivery).toMatchObject({ address: text, type });
});
